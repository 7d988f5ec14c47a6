import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

type Navigation = Omit<NavigationProp<ParamListBase>, 'getParent'>;

/** Leaves what was chosen in the parameters of the screen below. */
export function tellBelow(navigation: Navigation, answer: object) {
  const { routes, index } = navigation.getState();
  const below = routes[index - 1];
  if (below) navigation.dispatch({ ...CommonActions.setParams(answer), source: below.key });
}

/** Does so, and goes back. */
export function answerBelow(navigation: Navigation, answer: object) {
  // On a second tap this screen is closing already.
  if (!navigation.isFocused()) return;
  tellBelow(navigation, answer);
  navigation.goBack();
}
