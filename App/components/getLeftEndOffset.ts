import { Platform } from 'react-native';
import { isRTL } from '@/platform/flags';

/**
 * Returns the scroll offset of the left end of a horizontal scroll view. It is 0, except in browsers in right-to-left
 * layouts: there, the right end has the offset 0, and offsets further left are negative.
 */
export const getLeftEndOffset = (scrollRange: number) => (isRTL && Platform.OS === 'web' ? -scrollRange : 0);
