import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { CreateAdParams } from './params';

/** Updates the parameters of the sell flow's route, which all screens of the flow use. */
export function setSellFlowParams(navigation: Pick<NavigationProp<ParamListBase>, 'getParent'>, ad: CreateAdParams) {
  const sellNavigation = navigation.getParent();
  const { routes, index } = sellNavigation?.getState() ?? { routes: [], index: 0 };
  sellNavigation?.dispatch({ ...CommonActions.setParams(ad), source: routes[index]?.key });
}
