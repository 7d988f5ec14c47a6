import { CommonActions } from '@react-navigation/native';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { RootNavigation } from './navigation';
import { getStore, type PartialRootState } from './storeHolder';

let pendingAction: (() => void) | undefined;

/**
 * Runs an action that needs an account. If no user is signed in, opens the sign-in screen, and runs the action after
 * the sign-in: `onPress={() => runAfterSignIn(() => save(ad))}`.
 */
export const runAfterSignIn = (action: () => void) => (isSignedIn() ? action() : openSignIn(action));

/**
 * Runs an action if a user is signed in. Otherwise only opens the sign-in screen, and the user has to tap again after
 * the sign-in. Use it for actions that can't be undone, such as reporting or deleting.
 */
export const runIfSignedIn = (action: () => void) => (isSignedIn() ? action() : openSignIn());

const isSignedIn = () => Boolean((getStore().getState() as PartialRootState).auth.authToken);

function openSignIn(nextAction?: () => void) {
  pendingAction = nextAction;
  RootNavigation.dispatch(CommonActions.navigate(NAVIGATION_SCREENS.signIn));
}

export function consumeSignInCallback() {
  const action = pendingAction;
  pendingAction = undefined;
  return action;
}
