import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

/** Goes back, and leaves what was chosen in the parameters of the screen below. */
export function answerBelow(navigation: Omit<NavigationProp<ParamListBase>, 'getParent'>, answer: object) {
  const { routes, index } = navigation.getState();
  const below = routes[index - 1];
  // A second tap finds a screen that is leaving already.
  if (!below || !navigation.isFocused()) return;
  navigation.dispatch({ ...CommonActions.setParams(answer), source: below.key });
  navigation.goBack();
}
