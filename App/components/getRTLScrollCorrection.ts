import { Platform } from 'react-native';
import { isRTL } from '@/platform/flags';

/**
 * Returns what to add to a horizontal scroll offset to measure it from the left end. Only needed for right-to-left
 * layouts in browsers, which count from 0 at the right end down to `-scrollRange`.
 */
export const getRTLScrollCorrection = (scrollRange: number) => (isRTL && Platform.OS === 'web' ? scrollRange : 0);
