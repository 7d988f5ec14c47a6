import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { Extrapolation, interpolate, useAnimatedRef, useAnimatedStyle, useSharedValue } from '@/platform/motion';
import { CLOSED_AT, canCollapse, followHeight, type Heights } from './collapse';
import { useSettlingScroll } from './useSettlingScroll';

/**
 * A screen whose header closes while it scrolls. Wire it to one vertical `Animated.ScrollView`; the header takes the
 * `scrollOffset`, and a spacer at the top of the content the `flatlistPadding`, which grows over `toInterpolate`.
 */
export function useAnimatedScrollView(toInterpolate: readonly [number, number] = [5, 40], momentumEndScroll = 30) {
  const scrollRef = useAnimatedRef<ScrollView>();
  const scrollOffset = useSharedValue(0);
  const heights = useSharedValue<Heights>({ view: 0, content: 0 });
  const scrollHandler = useSettlingScroll({ scrollRef, scrollOffset, heights, momentumEndScroll });

  const measured = (known: Heights) => {
    heights.value = known;
    // A header that is closed over short content could not be opened by scrolling.
    if (!canCollapse(known)) scrollOffset.value = 0;
  };

  const [from, to] = toInterpolate;
  const flatlistPadding = useAnimatedStyle(() => ({
    paddingTop: interpolate(scrollOffset.value, [0, CLOSED_AT], [from, to], Extrapolation.CLAMP),
  }));

  return {
    scrollRef,
    scrollOffset,
    scrollHandler,
    flatlistPadding,
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      const { view, content } = heights.value;
      if (view && (layout.y < 0 || layout.y >= 2)) return;
      measured({ view: followHeight(view, layout.height, 50), content });
    },
    onContentSizeChange(_width: number, height: number) {
      const { view, content } = heights.value;
      measured({ view, content: followHeight(content, height, 10) });
    },
  };
}
