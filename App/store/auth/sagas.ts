import { OffersApi, offerEndpoints } from '@rewards/forStore';
import { all, call, put, select } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { waitForInteractions } from '@/platform/interactions';
import { sendRequest } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { resumeSendingToken } from '@/services/http';
import { initiateQuery } from '@/services/initiateQuery';
import { RootNavigation } from '@/services/navigation';
import type { UserRecord } from '@/services/records/users';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import { CustomError } from '@/utils/CustomError';
import { IAdDetailActions } from '../adDetail/slice';
import { type ApiClients, setBearerToken } from '../apiClients';
import { FavoriteActions } from '../favourites/slice';
import { featureRegistry } from '../featureRegistry';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { removeStoredToken } from '../persistence';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { AuthActions } from './slice';
import { removeNonBiometricPassword } from './storedPassword';

export function* registerLoyaltyPlayer(user: UserRecord) {
  const { gameball: isLoyaltyEnabled } = yield* select((state: RootState) => state.auth.config);
  if (!isLoyaltyEnabled) return;
  featureRegistry.loyalty?.setPlayer(String(user.uid ?? ''), user.name ?? '').catch(crashReports.record);
}

export function* refreshTokenRequest(clients: ApiClients) {
  const { authToken } = yield* select((state: RootState) => state.auth);
  try {
    const { token, expiry } = yield* sendRequest(clients.main.refreshToken, null, {
      showError: true,
      // Clients don't send an expired token by themselves.
      operationArgument: authToken,
    });
    setBearerToken(clients, token);
    yield* put(AuthActions.refreshTokenSuccess(token, expiry));
  } catch (error) {
    // The app stops sending a token that has expired by the phone's clock. If the server refuses to renew it, the clock
    // may be wrong and the token still valid.
    if (!isServerUnavailable(error)) resumeSendingToken();
    yield* put(AuthActions.refreshTokenFailure(reportErrorAndGetMessage(error)));
  }
}

function isServerUnavailable(error: unknown) {
  return error instanceof CustomError && (error.statusCode === 0 || error.statusCode >= 500);
}

/**
 * Loads the user's profile, which the main site returns in response to an empty profile update. Errors aren't shown,
 * because the profile loads in the background.
 */
export function* profileDetail({ main }: ApiClients) {
  const { user } = yield* sendRequest(main.updateProfile, {});
  if (!user) throw new Error(somethingWentWrong());
  // Also updates the user's rewards tier in the store.
  yield* initiateQuery(offerEndpoints.getDashboardSummary, {}, { forceRefetch: true });
  yield* put(AuthActions.userDetailSuccess(user));
  yield* registerLoyaltyPlayer(user);
}

/** An error in the `try` block is reported, but doesn't stop the sign-out. */
export function* logout(clients: ApiClients) {
  // Remove the stored credentials first: if the app is closed during the sign-out, it must not start signed in.
  yield* all([call(removeStoredToken), call(removeNonBiometricPassword)]);
  try {
    const { auth: user, config } = yield* select((state: RootState) => state.auth);
    // Empty strings mean that nobody is signed in.
    if (config.gameball) featureRegistry.loyalty?.setPlayer('', '').catch(crashReports.record);
    setBearerToken(clients, '');
    RootNavigation.resetRoot({ routes: [{ name: NAVIGATION_SCREENS.home }] });
    yield* put(IAdDetailActions.removeOwnerAdsDetail(user?.uid, user?.zelnext_user_id));
    // Wait for the screens to close: they would flicker if their data disappeared earlier.
    yield* call(waitForInteractions);
  } catch (error) {
    crashReports.record(error);
  }
  yield* put(AuthActions.logoutSuccess());
  // Also ends the loading state of the packages.
  yield* put(AuthActions.resetError());
  yield* put(FavoriteActions.resetFavoriteState());
  yield* put(UserActiveAdActions.userActiveAdReset());
  yield* put(UserDraftAdActions.userDraftAdItemsReset());
  yield* put(UserHistoryAdActions.userHistoryAdReset());
  yield* put(OffersApi.util.resetApiState());
  // Reload the home screen after the old token has been removed. Otherwise, a response that rejects this token would
  // start another sign-out.
  getStore().dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, { force: true }));
}
