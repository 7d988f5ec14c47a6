import { OffersApi, offerEndpoints } from '@rewards/forStore';
import { all, call, put, select } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { crashReports } from '@/platform/crashReports';
import { stillness } from '@/platform/interactions';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { withholdToken } from '@/services/http';
import { initiateQuery } from '@/services/initiateQuery';
import { RootNavigation } from '@/services/navigation';
import type { UserRecord } from '@/services/records/users';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import { CustomError } from '@/utils/CustomError';
import { IAdDetailActions } from '../adDetail/slice';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { FavoriteActions } from '../favourites/slice';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from '../myAds/slice';
import { forgetToken } from '../persistence';
import type { RootState } from '../RootReducers';
import { shell } from '../shell';
import { removeOpenPassword } from './keptPassword';
import { AuthActions } from './slice';

/** Every later call of every task goes out in this user's name; an empty token stands for nobody. */
export function setBearer(clients: Clients, token: string) {
  for (const client of Object.values(clients)) client.setHeader('Authorization', token && `Bearer ${token}`);
}

/** Registers the user with the loyalty service. The user is not told when that fails. */
export function* registerPlayer(user: UserRecord) {
  const { gameball } = yield* select((state: RootState) => state.auth.config);
  if (gameball) shell.loyalty?.setPlayer(String(user.uid ?? ''), user.name ?? '').catch(crashReports.record);
}

export function* refreshTokenRequest(clients: Clients) {
  const { authToken } = yield* select((state: RootState) => state.auth);
  try {
    const { res } = yield* callServer(clients.main.refreshToken, null, true, false, '', authToken);
    setBearer(clients, res.token);
    yield* put(AuthActions.refreshTokenSuccess(res.token, res.expiry));
  } catch (error) {
    // After a refusal the old token may still be valid, so requests carry it again.
    if (!isSilence(error)) withholdToken('');
    yield* put(AuthActions.refreshTokenFailure(failureMessage(error)));
  }
}

const isSilence = (error: unknown) =>
  error instanceof CustomError && (error.statusCode === 0 || error.statusCode >= 500);

/** The main site answers an empty update of the profile with the profile. It loads unasked, and so fails unseen. */
export function* profileDetail({ main }: Clients) {
  const { res } = yield* callServer(main.updateProfile, {}, false, true);
  if (!res.user) throw new Error(somethingWentWrong());
  yield* initiateQuery(offerEndpoints.getDashboardSummary, {}, { forceRefetch: true });
  yield* put(AuthActions.userDetailSuccess(res.user));
  yield* registerPlayer(res.user);
}

/** Whatever fails on the way, nobody is signed in at the end. */
export function* logout(clients: Clients) {
  // First, so that an app that is closed now does not start in the user's name.
  yield* all([call(forgetToken), call(removeOpenPassword)]);
  try {
    const { auth: user, config } = yield* select((state: RootState) => state.auth);
    if (config.gameball) shell.loyalty?.setPlayer('', '').catch(crashReports.record);
    setBearer(clients, '');
    RootNavigation.resetRoot({ routes: [{ name: NAVIGATION_SCREENS.home }] });
    yield* put(IAdDetailActions.removeOwnerAdsDetail(user?.uid, user?.zelnext_user_id));
    // The screens leave first, and do not flicker when their data goes.
    yield* call(stillness);
  } catch (error) {
    crashReports.record(error);
  }
  yield* put(AuthActions.logoutSuccess());
  yield* put(AuthActions.resetError());
  yield* put(FavoriteActions.resetFavoriteState());
  yield* put(UserActiveAdActions.userActiveAdReset());
  yield* put(UserDraftAdActions.userDraftAdItemsReset());
  yield* put(UserHistoryAdActions.userHistoryAdReset());
  yield* put(OffersApi.util.resetApiState());
  // Last, so that it asks as a visitor: the old token could be refused, and end in another sign-out.
  getStore().dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, { force: true }));
}
