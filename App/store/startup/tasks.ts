import { all, call, delay, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { currentLanguage } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { isRTL } from '@/platform/flags';
import { network } from '@/platform/network';
import { withholdToken } from '@/services/http';
import { leaveSplash } from '@/services/navigation';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { updateConnectionStatus } from '@/utils/connection';
import { IAdDetailActions } from '../adDetail/slice';
import { TokenHasRunOut } from '../auth/selectors';
import { AuthActions, AuthTypes } from '../auth/slice';
import { setBearer } from '../auth/tasks';
import { CategoryActions, CategoryTypes } from '../categories/slice';
import { hasCategories } from '../categories/tasks';
import type { Clients } from '../clients';
import { registerDevice } from '../pushTokens/registerDevice';
import type { RootState } from '../RootReducers';
import { SearchHistoryActions } from '../searchHistory/slice';
import { alone } from '../startTasks';
import { StartupTypes } from './slice';
import { loadSwitches } from './switches';

const getUserData = (state: RootState) => state.auth;

/** Makes the app ready for use. The home comes first, nothing waits long, and what fails is asked for again. */
export function* startup(clients: Clients) {
  yield* setApiHeaders(clients);
  try {
    updateConnectionStatus(yield* call(network.isConnected));
  } catch (error) {
    crashReports.record(error);
    leaveSplash();
    yield* take(newChances);
  }
  yield* fork(alone, loadHome);
  yield* fork(alone, insist, loadSwitches, AuthTypes.SET_CONFIG_SETTING);
  yield* fork(alone, tidyHistory);
  const { isTokenGood } = yield* all({ isTokenGood: renewRunOutToken(), calm: delay(CALM) });

  yield* fork(alone, loadCategories);
  yield* fork(alone, renewOnReturn);
  const { authToken, auth, lowData } = yield* select(getUserData);
  firebaseAnalyticsEvent(ANALYTICS_EVENT.APP_LAYOUT, {
    language: isRTL ? 'Arabic' : 'English',
    dataMode: lowData ? 'Low Data' : 'Normal',
  });
  if (!authToken) return firebaseAnalyticsEvent(ANALYTICS_EVENT.ANONYMOUS_USER);
  firebaseAnalyticsEvent(ANALYTICS_EVENT.LOGGED_IN_USER, { userId: String(auth?.uid ?? '-') });
  yield* race([loadUser(isTokenGood), take(AuthTypes.LOGOUT_SUCCESS)]);
}

/** Requests the home until it has loaded once; until then the rows of the last run are shown. */
function* loadHome() {
  while (true) {
    getStore().dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, {}));
    yield* take([StartupTypes.RECONNECTED, StartupTypes.RETURNED]);
  }
}

/** The home is drawn and still before the heavier answers come in. */
const CALM = 2000;

/** What failed may go well now: the network is back, the user refreshes, or a refused token is gone. */
const newChances = [
  StartupTypes.RECONNECTED,
  AuthTypes.LOGOUT_SUCCESS,
  ({ type, refreshing }: { type: string; refreshing?: unknown }) =>
    type === CategoryTypes.GET_CATEGORIES && refreshing === true,
];

/** Asks, and asks again at each new chance, until the action comes that brings the answer. */
function* insist(ask: () => SagaGenerator<unknown>, answer: string) {
  let answered: object | undefined;
  do {
    yield* fork(ask);
    ({ answered } = yield* race({ answered: take(answer), chance: take(newChances) }));
  } while (!answered);
}

function* setApiHeaders(clients: Clients) {
  const { authToken } = yield* select(getUserData);
  withholdToken((yield* select(TokenHasRunOut)) ? authToken : '');
  if (authToken) setBearer(clients, authToken);
  for (const client of Object.values(clients)) client.setHeader('language', currentLanguage());
}

function* tidyHistory() {
  yield* put(IAdDetailActions.removePropertyRecentAd());
  yield* put(SearchHistoryActions.removeEmptyHistory());
}

/** Until then requests go out as a visitor's, and the splash stays: what a link opens behind it may be the user's own. */
function* renewRunOutToken() {
  if (!(yield* select(TokenHasRunOut))) return true;
  yield* put(AuthActions.refreshTokenRequest());
  const { renewed } = yield* race({
    renewed: take(AuthTypes.REFRESH_TOKEN_SUCCESS),
    failed: take([AuthTypes.REFRESH_TOKEN_FAILURE, AuthTypes.LOGOUT_REQUEST]),
    late: delay(CALM),
  });
  leaveSplash();
  return Boolean(renewed);
}

/** The token may run out while the app stays open. */
function* renewOnReturn() {
  while (true) {
    yield* take([StartupTypes.RETURNED, StartupTypes.RECONNECTED]);
    if (!(yield* select(TokenHasRunOut))) continue;
    withholdToken((yield* select(getUserData)).authToken);
    yield* put(AuthActions.refreshTokenRequest());
  }
}

function* loadCategories() {
  while (!(yield* select(hasCategories))) {
    // The user's own refresh brings what is missing, too.
    const { refreshing } = yield* select((state: RootState) => state.categoryData);
    if (!refreshing) yield* put(CategoryActions.getCategories());
    yield* take(newChances);
  }
}

function* loadUser(isTokenGood: boolean) {
  if (!isTokenGood) yield* insist(renewToken, AuthTypes.REFRESH_TOKEN_SUCCESS);
  yield* fork(insist, askForProfile, AuthTypes.USER_DETAIL_SUCCESS);
  yield* fork(tellDevice);
  yield* fork(insist, renewToken, AuthTypes.REFRESH_TOKEN_SUCCESS);
}

function* askForProfile() {
  yield* put(AuthActions.userDetailRequest());
}

function* tellDevice() {
  while (!(yield* call(registerDevice))) yield* take(newChances);
}

const DAY = 24 * 60 * 60 * 1000;
const DAYS_AHEAD = 5;

/** Renews a token with less than six whole days left, and one that has run out. */
function* renewToken() {
  const { authToken, expiry } = yield* select(getUserData);
  if (authToken && expiry && Math.trunc((expiry * 1000 - Date.now()) / DAY) <= DAYS_AHEAD)
    yield* put(AuthActions.refreshTokenRequest());
}
