import { CommonActions } from '@react-navigation/native';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { RootNavigation } from './navigation';
import { getStore, type ServicesState } from './storeHolder';

let pendingAction: (() => void) | undefined;

/**
 * Runs an action that needs an account. If no user is signed in, opens the sign-in screen first and runs the action
 * after a successful sign-in: `onPress={() => whenSignedIn(() => save(ad))}`.
 */
export const whenSignedIn = (action: () => void) => (isSignedIn() ? action() : openSignIn(action));

/**
 * Like `whenSignedIn`, but doesn't run the action after the sign-in: the user has to tap again. For actions that
 * report, delete, pay or post.
 */
export const ifSignedIn = (action: () => void) => (isSignedIn() ? action() : openSignIn());

const isSignedIn = () => Boolean((getStore().getState() as ServicesState).auth.authToken);

function openSignIn(nextAction?: () => void) {
  pendingAction = nextAction;
  RootNavigation.dispatch(CommonActions.navigate(NAVIGATION_SCREENS.signIn));
}

export function takePendingAction() {
  const action = pendingAction;
  pendingAction = undefined;
  return action;
}
