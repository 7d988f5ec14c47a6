import { Platform } from 'react-native';
import { isRTL } from '@/platform/flags';

/**
 * Add the returned value to a horizontal scroll offset to get the distance from the left end. Only browsers need this
 * correction: in right-to-left layouts, their offsets are 0 at the right end and negative further left.
 */
export const getRTLScrollCorrection = (scrollRange: number) => (isRTL && Platform.OS === 'web' ? scrollRange : 0);
