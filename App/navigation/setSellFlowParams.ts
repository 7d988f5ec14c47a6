import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { CreateAdParams } from './params';

/** Updates the route parameters that all screens of the sell flow share. */
export function setSellFlowParams(navigation: Pick<NavigationProp<ParamListBase>, 'getParent'>, ad: CreateAdParams) {
  const sellNavigation = navigation.getParent();
  const { routes, index } = sellNavigation?.getState() ?? { routes: [], index: 0 };
  sellNavigation?.dispatch({ ...CommonActions.setParams(ad), source: routes[index]?.key });
}
