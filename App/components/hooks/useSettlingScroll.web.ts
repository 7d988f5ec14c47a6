import { useEffect, useRef } from 'react';
import { canCollapse, settled } from './collapse';
import type { ScrollHandler, SettlingScroll } from './useSettlingScroll';

/** A browser does not say when a scroll ends: it has ended when nothing moved for this long (ms). */
const STILL = 100;

export function useSettlingScroll(scroll: SettlingScroll): ScrollHandler {
  const { scrollRef, scrollOffset, heights, momentumEndScroll } = scroll;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    // The closing header moves the content, and a browser would scroll back by as much.
    const view: HTMLElement | undefined = scrollRef.current?.getScrollableNode();
    view?.style.setProperty('overflow-anchor', 'none');
    return () => clearTimeout(timer.current);
  }, [scrollRef]);
  return ({ nativeEvent }) => {
    clearTimeout(timer.current);
    if (!canCollapse(heights.value)) return;
    const { y } = nativeEvent.contentOffset;
    scrollOffset.value = y;
    const rest = settled(y, momentumEndScroll);
    if (rest === undefined) return;
    timer.current = setTimeout(() => scrollRef.current?.scrollTo({ y: rest, animated: true }), STILL);
  };
}
