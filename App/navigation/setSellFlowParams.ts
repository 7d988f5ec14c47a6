import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { CreateAdParams } from './params';

/** Sets the category and ad that the sell flow works on, as parameters of its route: all its screens use them. */
export function setSellFlowParams(navigation: Pick<NavigationProp<ParamListBase>, 'getParent'>, ad: CreateAdParams) {
  const sellNavigation = navigation.getParent();
  const { routes, index } = sellNavigation?.getState() ?? { routes: [], index: 0 };
  sellNavigation?.dispatch({ ...CommonActions.setParams(ad), source: routes[index]?.key });
}
