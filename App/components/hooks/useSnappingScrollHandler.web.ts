import { useEffect, useEffectEvent } from 'react';
import { canCollapseHeader, getSnapOffset } from './headerCollapse';
import type { ScrollHandler, SnappingScrollParams } from './useSnappingScrollHandler';

export function useSnappingScrollHandler(scroll: SnappingScrollParams): ScrollHandler {
  const { scrollRef, scrollOffset, heights, minCollapseOffset } = scroll;
  const snap = useEffectEvent((offset: number) => {
    const snapOffset = canCollapseHeader(heights.value) ? getSnapOffset(offset, minCollapseOffset) : undefined;
    if (snapOffset !== undefined) scrollRef.current?.scrollTo({ y: snapOffset, animated: true });
  });
  useEffect(() => {
    // In browsers, this is the DOM element, although React Native's type is different.
    const element = scrollRef.current?.getScrollableNode() as HTMLElement | number | undefined;
    if (!(element instanceof HTMLElement)) return;
    // Turn off scroll anchoring, with which the browser would scroll back when the collapsing header moves the content.
    element.style.setProperty('overflow-anchor', 'none');
    const handleScrollEnd = () => snap(element.scrollTop);
    element.addEventListener('scrollend', handleScrollEnd);
    return () => element.removeEventListener('scrollend', handleScrollEnd);
  }, [scrollRef]);
  return ({ nativeEvent }) => {
    if (canCollapseHeader(heights.value)) scrollOffset.value = nativeEvent.contentOffset.y;
  };
}
