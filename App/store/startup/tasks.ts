import { all, call, delay, put, race, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { GAME_BALL_API } from '@/config/settings';
import { currentLanguage } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { isRTL } from '@/platform/flags';
import { network } from '@/platform/network';
import { initiateQuery } from '@/services/initiateQuery';
import { leaveSplash } from '@/services/navigation';
import type { ConfigSwitches, Settings } from '@/services/records/settings';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { updateConnectionStatus } from '@/utils/connection';
import { IAdDetailActions } from '../adDetail/slice';
import { AuthActions } from '../auth/slice';
import { setBearer } from '../auth/tasks';
import { CategoryActions } from '../categories/slice';
import type { Clients } from '../clients';
import { registerDevice } from '../pushTokens/registerDevice';
import type { RootState } from '../RootReducers';
import { SearchHistoryActions } from '../searchHistory/slice';
import { shell } from '../shell';

const getUserData = (state: RootState) => state.auth;

/** Makes the app ready for use, once a start. The splash waits for the home's ads alone. */
export function* startup(clients: Clients) {
  yield* setApiHeaders(clients);
  try {
    updateConnectionStatus(yield* call(network.isConnected));
  } catch (error) {
    crashReports.record(error);
    return leaveSplash();
  }
  try {
    yield* loadData();
  } catch (error) {
    crashReports.record(error);
  }
  yield* refreshTokenHandler();
}

function* setApiHeaders(clients: Clients) {
  const { authToken } = yield* select(getUserData);
  if (authToken) setBearer(clients, authToken);
  for (const client of Object.values(clients)) client.setHeader('language', currentLanguage());
}

/** The home is drawn and still before the heavier answers come in. */
const CALM = 2000;

function* loadData() {
  yield* put(IAdDetailActions.removePropertyRecentAd());
  yield* put(SearchHistoryActions.removeEmptyHistory());
  getStore().dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, {}));
  const { settings } = yield* all({
    settings: initiateQuery(SharedApi.endpoints.getConfigSettings, undefined),
    calm: delay(CALM),
  });

  const switches = settings.data && switchesOf(settings.data);
  // Another company's service must not keep the app from its categories.
  if (switches?.gameball && GAME_BALL_API)
    yield* race({ started: call(async () => shell.loyalty?.start(GAME_BALL_API)), late: delay(CALM) });

  const { authToken, auth, lowData } = yield* select(getUserData);
  yield* put(CategoryActions.getCategories());
  firebaseAnalyticsEvent(ANALYTICS_EVENT.APP_LAYOUT, {
    language: isRTL ? 'Arabic' : 'English',
    dataMode: lowData ? 'Low Data' : 'Normal',
  });
  // The profile's task reads the switches.
  if (switches) yield* put(AuthActions.setConfigSetting(switches));
  if (!authToken) return firebaseAnalyticsEvent(ANALYTICS_EVENT.ANONYMOUS_USER);
  yield* put(AuthActions.userDetailRequest());
  firebaseAnalyticsEvent(ANALYTICS_EVENT.LOGGED_IN_USER, { userId: String(auth?.uid ?? '-') });
  // It may wait for the user's answer, and nothing waits for it.
  void registerDevice();
}

/** A switch that is not there any more is off, whatever an earlier start has stored. */
function switchesOf(entries: Settings): ConfigSwitches {
  return {
    raffle: entries.find((entry) => entry.name === 'raffle_toggle')?.value,
    gameball: Boolean(entries.find((entry) => entry.name === 'game_ball')?.value?.switch),
    rewardSubscription: Boolean(entries.find((entry) => entry.name === 'rewards_subscription')?.value?.switch),
  };
}

const DAY = 24 * 60 * 60 * 1000;
const DAYS_AHEAD = 5;

/** Renews a token with less than six whole days left, and one that has run out. */
function* refreshTokenHandler() {
  const { authToken, expiry } = yield* select(getUserData);
  if (authToken && expiry && Math.trunc((expiry * 1000 - Date.now()) / DAY) <= DAYS_AHEAD)
    yield* put(AuthActions.refreshTokenRequest());
}
