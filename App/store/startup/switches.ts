import { put, select } from 'typed-redux-saga';
import { GAME_BALL_API } from '@/config/settings';
import { initiateQuery } from '@/services/initiateQuery';
import type { ConfigSwitches, Settings } from '@/services/records/settings';
import { SharedApi } from '@/services/SharedApi';
import { AuthActions } from '../auth/slice';
import { registerPlayer } from '../auth/tasks';
import type { RootState } from '../RootReducers';
import { shell } from '../shell';

/** Turns parts of the app on and off, as the shared service says. Without an answer, the last one holds. */
export function* loadSwitches() {
  const { data } = yield* initiateQuery(SharedApi.endpoints.getConfigSettings, undefined, { forceRefetch: true });
  if (!data) return;
  const { auth, config } = yield* select((state: RootState) => state.auth);
  const switches = switchesOf(data);
  yield* put(AuthActions.setConfigSetting(switches));
  if (!switches.gameball || !GAME_BALL_API) return;
  void shell.loyalty?.start(GAME_BALL_API);
  // The profile, which registers the player, may have come before the switch.
  if (auth && !config.gameball) yield* registerPlayer(auth);
}

/** A switch that is not there any more is off, whatever an earlier start has stored. */
const switchesOf = (entries: Settings): ConfigSwitches => ({
  raffle: entries.find((entry) => entry.name === 'raffle_toggle')?.value,
  gameball: Boolean(entries.find((entry) => entry.name === 'game_ball')?.value?.switch),
  rewardSubscription: Boolean(entries.find((entry) => entry.name === 'rewards_subscription')?.value?.switch),
});
