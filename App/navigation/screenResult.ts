import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

type Navigation = Omit<NavigationProp<ParamListBase>, 'getParent'>;

/** Returns a result to the previous screen in the stack, by setting its route parameters. */
export function setPreviousScreenParams(navigation: Navigation, result: object) {
  const { routes, index } = navigation.getState();
  const previousRoute = routes[index - 1];
  if (previousRoute) navigation.dispatch({ ...CommonActions.setParams(result), source: previousRoute.key });
}

export function goBackWithResult(navigation: Navigation, result: object) {
  // Ignore a second tap while this screen is closing.
  if (!navigation.isFocused()) return;
  setPreviousScreenParams(navigation, result);
  navigation.goBack();
}
