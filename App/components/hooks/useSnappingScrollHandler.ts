import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { type AnimatedRef, type SharedValue, scrollTo, useAnimatedScrollHandler } from 'react-native-reanimated';
import { __ANDROID__ } from '@/platform/flags';
import { canCollapseHeader, getSnapOffset, type ScrollHeights } from './headerCollapse';

export type SnappingScrollParams = {
  scrollRef: AnimatedRef<ScrollView>;
  scrollOffset: SharedValue<number>;
  heights: SharedValue<ScrollHeights>;
  /** If a fling ends with a partly collapsed header, the header collapses from this offset on, and opens below it. */
  minCollapseOffset: number;
};

export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * Returns a scroll handler that updates `scrollOffset`. If a drag ends with a partly collapsed header, the handler
 * scrolls on until the header is fully open or collapsed. On Android, it also does this after a fling.
 */
export function useSnappingScrollHandler(scroll: SnappingScrollParams): ScrollHandler {
  const { scrollRef, scrollOffset, heights, minCollapseOffset: minCollapseOffsetAfterFling } = scroll;
  return useAnimatedScrollHandler({
    onScroll({ contentOffset }) {
      if (canCollapseHeader(heights.value)) scrollOffset.value = contentOffset.y;
    },
    onEndDrag({ contentOffset }) {
      const snapOffset = canCollapseHeader(heights.value) ? getSnapOffset(contentOffset.y) : undefined;
      if (snapOffset === undefined) return;
      scrollTo(scrollRef, 0, snapOffset, true);
      // Android ignores the first call, because the drag hasn't quite ended.
      if (__ANDROID__) scrollTo(scrollRef, 0, snapOffset, true);
    },
    onMomentumEnd({ contentOffset }) {
      if (!__ANDROID__ || !canCollapseHeader(heights.value)) return;
      const snapOffset = getSnapOffset(contentOffset.y, minCollapseOffsetAfterFling);
      if (snapOffset !== undefined) scrollTo(scrollRef, 0, snapOffset, true);
    },
  });
}
