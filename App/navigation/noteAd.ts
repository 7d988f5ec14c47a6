import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { CreateAdParams } from './params';

/** Notes on the sell flow's own route which ad is written: all its screens read it there. */
export function noteAd(screen: Pick<NavigationProp<ParamListBase>, 'getParent'>, ad: CreateAdParams) {
  const flow = screen.getParent();
  const { routes, index } = flow?.getState() ?? { routes: [], index: 0 };
  flow?.dispatch({ ...CommonActions.setParams(ad), source: routes[index]?.key });
}
