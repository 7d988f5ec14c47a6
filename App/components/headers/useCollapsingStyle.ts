import { HEADER_COLLAPSED_OFFSET } from '@/components/hooks/headerCollapse';
import { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from '@/platform/motion';

/**
 * Style of a search row that fades out and collapses while the user scrolls down. `display: 'none'` then removes the
 * collapsed row from keyboard navigation and screen readers.
 */
export function useCollapsingStyle(offset: SharedValue<number> | undefined, height: number) {
  return useAnimatedStyle(() => {
    const y = offset?.value || 0;
    return {
      opacity: interpolate(y, [0, 30], [1, 0], Extrapolation.CLAMP),
      height: interpolate(y, [0, HEADER_COLLAPSED_OFFSET], [height, 0], Extrapolation.CLAMP),
      display: y < HEADER_COLLAPSED_OFFSET ? 'flex' : 'none',
    };
  });
}
