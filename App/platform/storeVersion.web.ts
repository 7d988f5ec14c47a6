import type { CheckStoreVersion, StoreVersion } from './storeVersion';

/** What the store will say; a browser always has the newest version. */
export const storeAnswer: StoreVersion = { isNeeded: false, storeUrl: '' };

export const checkStoreVersion: CheckStoreVersion = async () => storeAnswer;
