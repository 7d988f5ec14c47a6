import { Platform } from 'react-native';
import { isRTL } from '@/platform/flags';

/**
 * What to add to the offset of a row, which can scroll by `room`, for its way from the left end. Phones always count from
 * there; where a row runs from right to left, browsers go down from 0 at its right end.
 */
export const leftEnd = (room: number) => (isRTL && Platform.OS === 'web' ? room : 0);
