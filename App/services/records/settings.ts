import { byKey, either, flag, list, needed, oneOf, type Read, record, text } from './readers';

/** A switch that the shared service sets for every start of the app. A raffle has a banner's address by category. */
const setting = either(
  record({ name: needed(oneOf('raffle_toggle')), value: byKey(text) }),
  record({ name: needed(oneOf('game_ball', 'rewards_subscription')), value: record({ switch: flag }) }),
);
export type ConfigSettingEntry = Read<typeof setting>;

export const settings = list(setting);
export type Settings = readonly ConfigSettingEntry[];

/** What the shared service turns on and off at start; `raffle` holds a banner's address by category id. */
export interface ConfigSwitches {
  gameball?: boolean;
  raffle?: Readonly<Record<string, string>>;
  rewardSubscription?: boolean;
}
