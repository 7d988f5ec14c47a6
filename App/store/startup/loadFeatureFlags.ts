import { put, select } from 'typed-redux-saga';
import { GAME_BALL_API } from '@/config/settings';
import { initiateQuery } from '@/services/initiateQuery';
import type { FeatureFlags, RemoteConfig } from '@/services/records/settings';
import { SharedApi } from '@/services/SharedApi';
import { registerLoyaltyPlayer } from '../auth/sagas';
import { AuthActions } from '../auth/slice';
import { featureRegistry } from '../featureRegistry';
import type { RootState } from '../RootReducers';

/** Loads the feature flags from the shared service. If this fails, the flags of the last successful load apply. */
export function* loadFeatureFlags() {
  const { data } = yield* initiateQuery(SharedApi.endpoints.getConfigSettings, undefined, { forceRefetch: true });
  if (!data) return;
  const { auth: user, config: previousFlags } = yield* select((state: RootState) => state.auth);
  const flags = toFeatureFlags(data);
  yield* put(AuthActions.setConfigSetting(flags));
  if (!flags.gameball || !GAME_BALL_API) return;
  void featureRegistry.loyalty?.start(GAME_BALL_API);
  // If the flag was off when the user's profile was loaded, the player hasn't been registered yet.
  if (user && !previousFlags.gameball) yield* registerLoyaltyPlayer(user);
}

/** Flags that are missing in the response are off. */
const toFeatureFlags = (entries: RemoteConfig): FeatureFlags => ({
  raffle: entries.find((entry) => entry.name === 'raffle_toggle')?.value,
  gameball: Boolean(entries.find((entry) => entry.name === 'game_ball')?.value?.switch),
  rewardSubscription: Boolean(entries.find((entry) => entry.name === 'rewards_subscription')?.value?.switch),
});
