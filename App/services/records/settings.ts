import { array, boolean, type Infer, object, oneOf, record, required, string, union } from './schema';

/**
 * A feature setting that the shared service sends when the app starts. That of a raffle has banner URLs by category id.
 */
const settingSchema = union(
  object({ name: required(oneOf('raffle_toggle')), value: record(string) }),
  object({ name: required(oneOf('game_ball', 'rewards_subscription')), value: object({ switch: boolean }) }),
);
export type ConfigSettingEntry = Infer<typeof settingSchema>;

export const configSettingsSchema = array(settingSchema);
export type ConfigSettings = readonly ConfigSettingEntry[];

/** The feature settings as the app stores them; `raffle` has banner URLs by category id. */
export interface ConfigSwitches {
  gameball?: boolean;
  raffle?: Readonly<Record<string, string>>;
  rewardSubscription?: boolean;
}
