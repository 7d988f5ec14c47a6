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

/** Smallest growth of the scroll view and of its content that isn't ignored. */
const MIN_VIEW_GROWTH = 50;
const MIN_CONTENT_GROWTH = 10;

/**
 * State of a screen whose header collapses on scroll. Pass the ref and the handlers to a vertical
 * `Animated.ScrollView`, `scrollOffset` to the header, and `flatlistPadding` to an empty view above the content.
 *
 * @param toInterpolate Height of the empty view while the header is open, and after it has collapsed.
 * @param momentumEndScroll If a fling ends with a partly collapsed header, the header opens below this scroll offset,
 * and collapses otherwise. Has no effect on an iPhone.
 */
export function useAnimatedScrollView(toInterpolate: readonly [number, number] = [5, 40], momentumEndScroll = 30) {
  const scrollRef = useAnimatedRef<ScrollView>();
  const scrollOffset = useSharedValue(0);
  const heights = useSharedValue<ScrollHeights>({ view: 0, content: 0 });
  // A shared value is updated asynchronously, so a ref keeps the latest heights for the next change.
  const latestHeights = useRef<ScrollHeights>({ view: 0, content: 0 });
  const scrollHandler = useSnappingScrollHandler({
    scrollRef,
    scrollOffset,
    heights,
    minCollapseOffset: momentumEndScroll,
  });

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
      // If the header is above the scroll view instead of inside, only the first height counts: later changes come from
      // the collapsing header.
      const isAtTop = layout.y >= 0 && layout.y < 2;
      if (view && !isAtTop) return;
      updateHeights({ view: ignoreSmallHeightChange(view, layout.height, MIN_VIEW_GROWTH) });
    },
    onContentSizeChange(_width: number, height: number) {
      const { content } = latestHeights.current;
      updateHeights({ content: ignoreSmallHeightChange(content, height, MIN_CONTENT_GROWTH) });
    },
  };
}
