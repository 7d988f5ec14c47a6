import { array, boolean, type Infer, object, oneOf, record, required, string, union, withoutReport } from './schema';

/** A setting that turns a feature on or off. For `raffle_toggle`, the value maps category ids to banner URLs. */
const settingSchema = union(
  object({ name: required(oneOf('raffle_toggle')), value: record(string) }),
  object({ name: required(oneOf('game_ball', 'rewards_subscription')), value: object({ switch: boolean }) }),
);
export type ConfigSettingEntry = Infer<typeof settingSchema>;

/** The server also has settings that this app doesn't use. */
export const remoteConfigSchema = array(withoutReport(settingSchema));
export type RemoteConfig = readonly ConfigSettingEntry[];

/** The features that the server has turned on. `raffle` maps category ids to the URLs of their raffle banners. */
export const featureFlagsSchema = object({ gameball: boolean, raffle: record(string), rewardSubscription: boolean });
export type FeatureFlags = Infer<typeof featureFlagsSchema>;
