import { put, select } from 'typed-redux-saga';
import { GAME_BALL_API } from '@/config/settings';
import { initiateQuery } from '@/services/initiateQuery';
import type { ConfigSettings, FeatureFlags } from '@/services/records/settings';
import { SharedApi } from '@/services/SharedApi';
import { registerLoyaltyPlayer } from '../auth/sagas';
import { AuthActions } from '../auth/slice';
import type { RootState } from '../RootReducers';
import { sagaIntegrations } from '../sagaIntegrations';

/** Loads the feature flags from the shared service. If this fails, the flags of the last successful load apply. */
export function* loadFeatureFlags() {
  const { data } = yield* initiateQuery(SharedApi.endpoints.getConfigSettings, undefined, { forceRefetch: true });
  if (!data) return;
  const { auth, config } = yield* select((state: RootState) => state.auth);
  const switches = toConfigSwitches(data);
  yield* put(AuthActions.setConfigSetting(switches));
  if (!switches.gameball || !GAME_BALL_API) return;
  void sagaIntegrations.loyalty?.start(GAME_BALL_API);
  // The profile may have been loaded before the flag was on. In that case, the player isn't registered yet.
  if (auth && !config.gameball) yield* registerLoyaltyPlayer(auth);
}

/** A flag that the service no longer sends is off, even if it was stored as on. */
const toConfigSwitches = (entries: ConfigSettings): FeatureFlags => ({
  raffle: entries.find((entry) => entry.name === 'raffle_toggle')?.value,
  gameball: Boolean(entries.find((entry) => entry.name === 'game_ball')?.value?.switch),
  rewardSubscription: Boolean(entries.find((entry) => entry.name === 'rewards_subscription')?.value?.switch),
});
