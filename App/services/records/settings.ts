import { array, boolean, type Infer, object, oneOf, record, required, string, union } from './schema';

/** A feature setting from the shared service. The value of `raffle_toggle` maps category ids to banner URLs. */
const settingSchema = union(
  object({ name: required(oneOf('raffle_toggle')), value: record(string) }),
  object({ name: required(oneOf('game_ball', 'rewards_subscription')), value: object({ switch: boolean }) }),
);
export type ConfigSettingEntry = Infer<typeof settingSchema>;

export const configSettingsSchema = array(settingSchema);
export type ConfigSettings = readonly ConfigSettingEntry[];

/** The feature settings as the app stores them. `raffle` maps category ids to banner URLs. */
export interface FeatureFlags {
  gameball?: boolean;
  raffle?: Readonly<Record<string, string>>;
  rewardSubscription?: boolean;
}
