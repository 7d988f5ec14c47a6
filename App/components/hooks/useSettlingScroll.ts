import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { type AnimatedRef, type SharedValue, scrollTo, useAnimatedScrollHandler } from 'react-native-reanimated';
import { __ANDROID__ } from '@/platform/flags';
import { canCollapse, type Heights, settled } from './collapse';

export type SettlingScroll = {
  scrollRef: AnimatedRef<ScrollView>;
  scrollOffset: SharedValue<number>;
  heights: SharedValue<Heights>;
  /** If a fling ends before this offset, the header opens again; otherwise it closes. */
  momentumEndScroll: number;
};

export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/**
 * Returns a scroll handler that tracks the scroll offset, and scrolls on if the user stops while the header is half
 * closed.
 */
export function useSettlingScroll(scroll: SettlingScroll): ScrollHandler {
  const { scrollRef, scrollOffset, heights, momentumEndScroll } = scroll;
  return useAnimatedScrollHandler({
    onScroll({ contentOffset }) {
      if (canCollapse(heights.value)) scrollOffset.value = contentOffset.y;
    },
    onEndDrag({ contentOffset }) {
      const snapOffset = canCollapse(heights.value) ? settled(contentOffset.y) : undefined;
      if (snapOffset === undefined) return;
      scrollTo(scrollRef, 0, snapOffset, true);
      // Android ignores the first call, because the drag is just ending.
      if (__ANDROID__) scrollTo(scrollRef, 0, snapOffset, true);
    },
    onMomentumEnd({ contentOffset }) {
      if (!__ANDROID__ || !canCollapse(heights.value)) return;
      const snapOffset = settled(contentOffset.y, momentumEndScroll);
      if (snapOffset !== undefined) scrollTo(scrollRef, 0, snapOffset, true);
    },
  });
}
