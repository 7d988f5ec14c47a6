import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { type AnimatedRef, type SharedValue, scrollTo, useAnimatedScrollHandler } from 'react-native-reanimated';
import { __ANDROID__ } from '@/platform/flags';
import { canCollapseHeader, getSnapOffset, type ScrollHeights } from './headerCollapse';

export type SnappingScrollParams = {
  scrollRef: AnimatedRef<ScrollView>;
  scrollOffset: SharedValue<number>;
  heights: SharedValue<ScrollHeights>;
  /** If a fling ends with the header half closed, the header opens below this scroll offset and closes above it. */
  momentumEndScroll: number;
};

export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * Returns a scroll handler that updates `scrollOffset`. If scrolling stops while the header is half closed, it scrolls
 * on until the header is open or closed.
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
      // Android ignores the first call, because the drag hasn't quite ended, so call it again.
      if (__ANDROID__) scrollTo(scrollRef, 0, snapOffset, true);
    },
    onMomentumEnd({ contentOffset }) {
      if (!__ANDROID__ || !canCollapseHeader(heights.value)) return;
      const snapOffset = getSnapOffset(contentOffset.y, momentumEndScroll);
      if (snapOffset !== undefined) scrollTo(scrollRef, 0, snapOffset, true);
    },
  });
}
