import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { type AnimatedRef, type SharedValue, scrollTo, useAnimatedScrollHandler } from 'react-native-reanimated';
import { __ANDROID__ } from '@/platform/flags';
import { canCollapseHeader, getSnapOffset, type ScrollHeights } from './headerCollapse';

export type SnappingScrollParams = {
  scrollRef: AnimatedRef<ScrollView>;
  scrollOffset: SharedValue<number>;
  heights: SharedValue<ScrollHeights>;
  /** If a fling ends before this offset, the header opens again; otherwise it closes. */
  momentumEndScroll: number;
};

export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * Returns a scroll handler that tracks the scroll offset, and scrolls on if the user stops while the header is half
 * closed.
 */
export function useSnappingScrollHandler(scroll: SnappingScrollParams): ScrollHandler {
  const { scrollRef, scrollOffset, heights, momentumEndScroll } = scroll;
  return useAnimatedScrollHandler({
    onScroll({ contentOffset }) {
      if (canCollapseHeader(heights.value)) scrollOffset.value = contentOffset.y;
    },
    onEndDrag({ contentOffset }) {
      const snapOffset = canCollapseHeader(heights.value) ? getSnapOffset(contentOffset.y) : undefined;
      if (snapOffset === undefined) return;
      scrollTo(scrollRef, 0, snapOffset, true);
      // Android ignores the first call, because the drag is just ending.
      if (__ANDROID__) scrollTo(scrollRef, 0, snapOffset, true);
    },
    onMomentumEnd({ contentOffset }) {
      if (!__ANDROID__ || !canCollapseHeader(heights.value)) return;
      const snapOffset = getSnapOffset(contentOffset.y, momentumEndScroll);
      if (snapOffset !== undefined) scrollTo(scrollRef, 0, snapOffset, true);
    },
  });
}
