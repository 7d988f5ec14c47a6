import { byKey, either, flag, list, needed, oneOf, type Read, record, text } from './readers';

/**
 * A feature setting that the shared service sends when the app starts. That of a raffle has banner URLs by category id.
 */
const settingSchema = either(
  record({ name: needed(oneOf('raffle_toggle')), value: byKey(text) }),
  record({ name: needed(oneOf('game_ball', 'rewards_subscription')), value: record({ switch: flag }) }),
);
export type ConfigSettingEntry = Read<typeof settingSchema>;

export const settings = list(settingSchema);
export type Settings = readonly ConfigSettingEntry[];

/** The feature settings as the app stores them; `raffle` has banner URLs by category id. */
export interface ConfigSwitches {
  gameball?: boolean;
  raffle?: Readonly<Record<string, string>>;
  rewardSubscription?: boolean;
}
