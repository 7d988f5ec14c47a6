/** Ids of the owner actions, the same on all back ends of ads. */
export enum STATUS_ACTIONS_IDS {
  EDIT = 1,
  PUBLISH = 2,
  SAVE = 3,
  REFRESH = 4,
  FEATURE = 5,
  PROMOTE = 6,
  MARK_AS_SOLD = 7,
  MARK_AVAILABLE = 8,
  MARK_AS_CLOSE = 9,
  MARK_AS_AVAILABLE = 10,
  REMOVE = 11,
}

export const OWNER_AD_ACTION = {
  EDIT: 'EDIT',
  SAVE: 'SAVE',
  SOLD: 'SOLD',
  CLOSE: 'CLOSE',
  REMOVE: 'REMOVE',
  REFRESH: 'REFRESH',
  PROMOTE: 'PROMOTE',
  PUBLISH: 'PUBLISH',
  FEATURE: 'FEATURE',
  AVAILABLE: 'AVAILABLE',
  UNPUBLISH: 'UNPUBLISH',
} as const;
export type OwnerActionName = keyof typeof OWNER_AD_ACTION;

/** Names of owner actions, keyed by id. An action with any other id is called "CUSTOM". */
export const OWNER_ACTION_IDS = {
  1: 'EDIT',
  2: 'PUBLISH',
  3: 'SAVE',
  4: 'REFRESH',
  5: 'FEATURE',
  6: 'PROMOTE',
  7: 'SOLD',
  8: 'AVAILABLE',
  9: 'CLOSE',
  10: 'AVAILABLE',
  11: 'REMOVE',
} as const satisfies Record<STATUS_ACTIONS_IDS, OwnerActionName>;

/** After these owner actions, the list of archived ads is reloaded. */
export const ARCHIVE_ACTION: readonly string[] = ['REMOVE', 'CLOSE', 'SOLD'] satisfies OwnerActionName[];
/** After these owner actions, the list of active ads is reloaded. */
export const ACTIVE_ACTION: readonly string[] = ['AVAILABLE'] satisfies OwnerActionName[];
