import type * as phone from './flags';
import { layoutDirection } from './layoutDirection';

/** Browsers get the Android design. */
export const __iOS__: typeof phone.__iOS__ = false;
export const __ANDROID__: typeof phone.__ANDROID__ = true;
export const platformName: typeof phone.platformName = 'android';
export const isRTL: typeof phone.isRTL = layoutDirection.isRTL;
