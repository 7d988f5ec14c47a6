import { CommonActions } from '@react-navigation/native';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { RootNavigation } from './navigation';
import { getStore, type ServicesState } from './storeHolder';

let waiting: (() => void) | undefined;

/**
 * Runs what needs an account: at once, or after the sign-in that this opens for a visitor, over the same screen. A
 * sign-in that is closed drops it: `onPress={() => whenSignedIn(() => save(ad))}`.
 */
export function whenSignedIn(task: () => void) {
  const { auth } = getStore().getState() as ServicesState;
  if (auth.authToken) return task();
  waiting = task;
  RootNavigation.dispatch(CommonActions.navigate(NAVIGATION_SCREENS.signIn));
}

/** For the sign-in screen: what waits for it, which then waits no more. */
export function takeWaiting() {
  const task = waiting;
  waiting = undefined;
  return task;
}
