import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { type AnimatedRef, type SharedValue, scrollTo, useAnimatedScrollHandler } from 'react-native-reanimated';
import { __ANDROID__ } from '@/platform/flags';
import { canCollapse, type Heights, settled } from './collapse';

export type SettlingScroll = {
  scrollRef: AnimatedRef<ScrollView>;
  scrollOffset: SharedValue<number>;
  heights: SharedValue<Heights>;
  /** Where a fling that comes to rest turns back. */
  momentumEndScroll: number;
};

export type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** Keeps the offset while the screen scrolls, and moves on a scroll that stops half way through the header's closing. */
export function useSettlingScroll(scroll: SettlingScroll): ScrollHandler {
  const { scrollRef, scrollOffset, heights, momentumEndScroll } = scroll;
  return useAnimatedScrollHandler({
    onScroll({ contentOffset }) {
      if (canCollapse(heights.value)) scrollOffset.value = contentOffset.y;
    },
    onEndDrag({ contentOffset }) {
      const rest = canCollapse(heights.value) ? settled(contentOffset.y) : undefined;
      if (rest === undefined) return;
      scrollTo(scrollRef, 0, rest, true);
      // Twice: Android ignores the first call, because the drag is just ending.
      if (__ANDROID__) scrollTo(scrollRef, 0, rest, true);
    },
    onMomentumEnd({ contentOffset }) {
      if (!__ANDROID__ || !canCollapse(heights.value)) return;
      const rest = settled(contentOffset.y, momentumEndScroll);
      if (rest !== undefined) scrollTo(scrollRef, 0, rest, true);
    },
  });
}
