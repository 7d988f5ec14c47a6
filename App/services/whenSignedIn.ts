import { CommonActions } from '@react-navigation/native';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { RootNavigation } from './navigation';
import { getStore, type ServicesState } from './storeHolder';

let waiting: (() => void) | undefined;

/**
 * Runs what needs an account: at once, or after the sign-in that this opens for a visitor, over the same screen. A
 * sign-in that is closed drops it: `onPress={() => whenSignedIn(() => save(ad))}`.
 */
export const whenSignedIn = (task: () => void) => (isSignedIn() ? task() : signIn(task));

/** The same for what accuses, deletes, pays or posts: after a sign-in it waits for another tap. */
export const ifSignedIn = (task: () => void) => (isSignedIn() ? task() : signIn());

const isSignedIn = () => Boolean((getStore().getState() as ServicesState).auth.authToken);

function signIn(goOn?: () => void) {
  waiting = goOn;
  RootNavigation.dispatch(CommonActions.navigate(NAVIGATION_SCREENS.signIn));
}

/** For the sign-in screen: what waits for it, which then waits no more. */
export function takeWaiting() {
  const task = waiting;
  waiting = undefined;
  return task;
}
