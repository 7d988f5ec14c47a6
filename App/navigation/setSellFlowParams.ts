import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { CreateAdParams } from './params';

/** Updates the route parameters that all screens of the sell flow share: those of the route that contains them. */
export function setSellFlowParams(navigation: Pick<NavigationProp<ParamListBase>, 'getParent'>, ad: CreateAdParams) {
  const parentNavigation = navigation.getParent();
  if (!parentNavigation) return;
  const { routes, index } = parentNavigation.getState();
  parentNavigation.dispatch({ ...CommonActions.setParams(ad), source: routes[index]?.key });
}
