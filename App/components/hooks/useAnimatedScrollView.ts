import { useRef } from 'react';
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
  // Both heights can come in one go, before the shared value tells of the first.
  const known = useRef<Heights>({ view: 0, content: 0 });
  const scrollHandler = useSettlingScroll({ scrollRef, scrollOffset, heights, momentumEndScroll });

  const measured = (news: Partial<Heights>) => {
    known.current = { ...known.current, ...news };
    heights.value = known.current;
    // A header that is closed over short content could not be opened by scrolling.
    if (!canCollapse(known.current)) scrollOffset.value = 0;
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
      const { view } = known.current;
      if (view && (layout.y < 0 || layout.y >= 2)) return;
      measured({ view: followHeight(view, layout.height, 50) });
    },
    onContentSizeChange(_width: number, height: number) {
      measured({ content: followHeight(known.current.content, height, 10) });
    },
  };
}
