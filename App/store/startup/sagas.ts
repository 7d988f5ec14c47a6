import { all, call, delay, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { currentLanguage } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { isRTL } from '@/platform/flags';
import { network } from '@/platform/network';
import { stopSendingToken } from '@/services/http';
import { leaveSplash } from '@/services/navigation';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { updateConnectionStatus } from '@/utils/connection';
import { IAdDetailActions } from '../adDetail/slice';
import { type ApiClients, setBearerToken } from '../apiClients';
import { isTokenExpired } from '../auth/selectors';
import { AuthActions, AuthTypes } from '../auth/slice';
import { hasLoadedCategoriesAndOptions } from '../categories/sagas';
import { CategoryActions, CategoryTypes } from '../categories/slice';
import { registerDevice } from '../pushTokens/registerDevice';
import type { RootState } from '../RootReducers';
import { runAndReportErrors } from '../sagaBinding';
import { SearchHistoryActions } from '../searchHistory/slice';
import { loadFeatureFlags } from './loadFeatureFlags';
import { StartupTypes } from './slice';

const selectAuth = (state: RootState) => state.auth;

/** Loads the data that the app needs after its start, beginning with the home screen. Failed requests are repeated. */
export function* startup(clients: ApiClients) {
  yield* setApiHeaders(clients);
  try {
    // If the phone is offline, the startup continues: the requests below fail, and are repeated when it reconnects.
    updateConnectionStatus(yield* call(network.isConnected));
  } catch (error) {
    crashReports.record(error);
    // The check itself has failed, so nothing is requested until the next trigger. The splash screen normally closes
    // after the first response, so close it here.
    leaveSplash();
    yield* take(retryTriggers);
  }
  yield* startInBackground(loadHome);
  yield* startInBackground(() => retryUntil(loadFeatureFlags, AuthTypes.SET_CONFIG_SETTING));
  yield* startInBackground(removeOutdatedHistory);
  // The larger requests below also wait until the home screen has been rendered.
  const { isTokenValid } = yield* all({ isTokenValid: renewExpiredToken(), rendering: delay(HOME_RENDER_TIME_MS) });

  yield* startInBackground(loadCategories);
  yield* startInBackground(renewTokenOnReturn);
  const { authToken, auth: user, lowData } = yield* select(selectAuth);
  firebaseAnalyticsEvent(ANALYTICS_EVENT.APP_LAYOUT, {
    language: isRTL ? 'Arabic' : 'English',
    dataMode: lowData ? 'Low Data' : 'Normal',
  });
  if (!authToken) return firebaseAnalyticsEvent(ANALYTICS_EVENT.ANONYMOUS_USER);
  firebaseAnalyticsEvent(ANALYTICS_EVENT.LOGGED_IN_USER, { userId: String(user?.uid ?? '-') });
  // A sign-out ends the retries.
  yield* race([loadUser(isTokenValid), take(AuthTypes.LOGOUT_SUCCESS)]);
}

/** Starts a saga without waiting for it. An error in it is reported, but doesn't stop the startup. */
const startInBackground = (saga: () => SagaGenerator<unknown>) => fork(runAndReportErrors, saga);

/**
 * Loads the home screen. A failed request is repeated when the app reconnects or returns to the foreground. After a
 * successful request, `prefetch` does nothing.
 */
function* loadHome() {
  while (true) {
    getStore().dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, {}));
    yield* take([StartupTypes.RECONNECTED, StartupTypes.RETURNED]);
  }
}

/** Delay before the larger requests, so that the home screen is rendered first. */
const HOME_RENDER_TIME_MS = 2000;

/**
 * Actions that trigger a retry of failed requests. Sign-out is one of them, because all requests fail while the token
 * is invalid.
 */
const retryTriggers = [
  StartupTypes.RECONNECTED,
  AuthTypes.LOGOUT_SUCCESS,
  ({ type, refreshing }: { type: string; refreshing?: unknown }) =>
    type === CategoryTypes.GET_CATEGORIES && refreshing === true,
];

/** Runs a request, and repeats it after each of the `retryTriggers`, until the success action arrives. */
function* retryUntil(request: () => SagaGenerator<unknown>, successType: string) {
  let success: object | undefined;
  do {
    yield* fork(request);
    ({ success } = yield* race({ success: take(successType), retryTrigger: take(retryTriggers) }));
  } while (!success);
}

function* setApiHeaders(clients: ApiClients) {
  const { authToken } = yield* select(selectAuth);
  if (authToken) setBearerToken(clients, authToken);
  if (yield* select(isTokenExpired)) stopSendingToken(authToken);
  for (const client of Object.values(clients)) client.setHeader('language', currentLanguage());
}

function* removeOutdatedHistory() {
  yield* put(IAdDetailActions.removePropertyRecentAd());
  yield* put(SearchHistoryActions.removeEmptyHistory());
}

/**
 * Renews an expired token, and returns whether the user's token is valid now. The splash screen stays visible during
 * the request, because a deep link may have opened a screen that needs a valid token.
 */
function* renewExpiredToken() {
  if (!(yield* select(isTokenExpired))) return true;
  yield* put(AuthActions.refreshTokenRequest());
  const { renewed } = yield* race({
    renewed: take(AuthTypes.REFRESH_TOKEN_SUCCESS),
    failed: take([AuthTypes.REFRESH_TOKEN_FAILURE, AuthTypes.LOGOUT_REQUEST]),
    timeout: delay(HOME_RENDER_TIME_MS),
  });
  leaveSplash();
  return Boolean(renewed);
}

/** Renews the token if it expired while the app was in the background or offline. */
function* renewTokenOnReturn() {
  while (true) {
    yield* take([StartupTypes.RETURNED, StartupTypes.RECONNECTED]);
    if (!(yield* select(isTokenExpired))) continue;
    const { authToken } = yield* select(selectAuth);
    // The server would reject requests with the expired token, and the app would then sign out the user.
    stopSendingToken(authToken);
    yield* put(AuthActions.refreshTokenRequest());
  }
}

function* loadCategories() {
  while (!(yield* select(hasLoadedCategoriesAndOptions))) {
    // While the user refreshes the categories, the same request is already in flight.
    const { refreshing } = yield* select((state: RootState) => state.categoryData);
    if (!refreshing) yield* put(CategoryActions.getCategories());
    // Wait until the app reconnects, for example. The loop then ends if the request has succeeded, or else repeats it.
    yield* take(retryTriggers);
  }
}

function* loadUser(isTokenValid: boolean) {
  // The requests below need a valid token.
  if (!isTokenValid) yield* retryUntil(renewTokenIfExpiringSoon, AuthTypes.REFRESH_TOKEN_SUCCESS);
  yield* fork(retryUntil, requestProfile, AuthTypes.USER_DETAIL_SUCCESS);
  yield* fork(registerDeviceWithRetries);
  // A valid token is renewed some days before it expires.
  yield* fork(retryUntil, renewTokenIfExpiringSoon, AuthTypes.REFRESH_TOKEN_SUCCESS);
}

function* requestProfile() {
  yield* put(AuthActions.userDetailRequest());
}

function* registerDeviceWithRetries() {
  while (!(yield* call(registerDevice))) yield* take(retryTriggers);
}

const RENEWAL_TIME_MS = 6 * 24 * 60 * 60 * 1000;

/** Renews a token that has expired or will expire within six days. */
function* renewTokenIfExpiringSoon() {
  const { authToken, expiry } = yield* select(selectAuth);
  if (!authToken || !expiry) return;
  const timeLeft = expiry * 1000 - Date.now();
  if (timeLeft < RENEWAL_TIME_MS) yield* put(AuthActions.refreshTokenRequest());
}
