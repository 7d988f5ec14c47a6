import type { AppUpdate, CheckStoreVersion } from './storeVersion';

/** The result of `checkStoreVersion` in browsers. Tests change it to simulate an update. */
export const simulatedStoreVersion: AppUpdate = { isNeeded: false, storeUrl: '' };

export const checkStoreVersion: CheckStoreVersion = async () => simulatedStoreVersion;
