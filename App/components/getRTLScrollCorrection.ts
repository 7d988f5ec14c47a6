import { Platform } from 'react-native';
import { isRTL } from '@/platform/flags';

/**
 * Returns the value to add to a horizontal scroll offset, so that it is measured from the left end. It is only needed
 * in browsers, where the offsets of right-to-left layouts run from 0 at the right end to `-scrollRange` at the left
 * end.
 */
export const getRTLScrollCorrection = (scrollRange: number) => (isRTL && Platform.OS === 'web' ? scrollRange : 0);
