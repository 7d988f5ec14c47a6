import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { Extrapolation, interpolate, useAnimatedRef, useAnimatedStyle, useSharedValue } from '@/platform/motion';
import {
  canCollapseHeader,
  HEADER_COLLAPSED_OFFSET,
  ignoreSmallHeightChange,
  type ScrollHeights,
} from './headerCollapse';
import { useSnappingScrollHandler } from './useSnappingScrollHandler';

/**
 * State of a screen whose header collapses on scroll. Pass the ref and the handlers to a vertical
 * `Animated.ScrollView`, `scrollOffset` to the header, and `flatlistPadding` to an empty view above the content.
 */
export function useAnimatedScrollView(toInterpolate: readonly [number, number] = [5, 40], momentumEndScroll = 30) {
  const scrollRef = useAnimatedRef<ScrollView>();
  const scrollOffset = useSharedValue(0);
  const heights = useSharedValue<ScrollHeights>({ view: 0, content: 0 });
  // A shared value is updated asynchronously, so a ref keeps the latest heights for the next change.
  const latestHeights = useRef<ScrollHeights>({ view: 0, content: 0 });
  const scrollHandler = useSnappingScrollHandler({ scrollRef, scrollOffset, heights, momentumEndScroll });

  const updateHeights = (changes: Partial<ScrollHeights>) => {
    // Browsers report the height 0 for a screen that is hidden below others.
    if (Object.values(changes).includes(0)) return;
    latestHeights.current = { ...latestHeights.current, ...changes };
    heights.value = latestHeights.current;
    // If the content is too short to scroll, show the header, because the user couldn't open it by scrolling.
    if (!canCollapseHeader(latestHeights.current)) scrollOffset.value = 0;
  };

  const [from, to] = toInterpolate;
  const flatlistPadding = useAnimatedStyle(() => ({
    paddingTop: interpolate(scrollOffset.value, [0, HEADER_COLLAPSED_OFFSET], [from, to], Extrapolation.CLAMP),
  }));

  return {
    scrollRef,
    scrollOffset,
    scrollHandler,
    flatlistPadding,
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      const { view } = latestHeights.current;
      if (view && (layout.y < 0 || layout.y >= 2)) return;
      updateHeights({ view: ignoreSmallHeightChange(view, layout.height, 50) });
    },
    onContentSizeChange(_width: number, height: number) {
      updateHeights({ content: ignoreSmallHeightChange(latestHeights.current.content, height, 10) });
    },
  };
}
