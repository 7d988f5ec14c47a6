import { CommonActions } from '@react-navigation/native';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { RootNavigation } from './navigation';
import { getStore, type ServicesState } from './storeHolder';

let pendingAction: (() => void) | undefined;

/**
 * Runs an action that needs an account. A visitor signs in first; the action then runs by itself, unless the sign-in
 * was closed: `onPress={() => whenSignedIn(() => save(ad))}`.
 */
export const whenSignedIn = (action: () => void) => (isSignedIn() ? action() : openSignIn(action));

/** Like `whenSignedIn`, but after a sign-in the user has to tap again. For actions that report, delete, pay or post. */
export const ifSignedIn = (action: () => void) => (isSignedIn() ? action() : openSignIn());

const isSignedIn = () => Boolean((getStore().getState() as ServicesState).auth.authToken);

function openSignIn(nextAction?: () => void) {
  pendingAction = nextAction;
  RootNavigation.dispatch(CommonActions.navigate(NAVIGATION_SCREENS.signIn));
}

/** Returns the action that waits for the sign-in, and removes it. */
export function takePendingAction() {
  const action = pendingAction;
  pendingAction = undefined;
  return action;
}
