import { useEffect, useRef } from 'react';
import { canCollapse, settled } from './collapse';
import type { ScrollHandler, SettlingScroll } from './useSettlingScroll';

/** A browser does not say when a scroll ends: it has ended when nothing moved for this long (ms). */
const STILL = 100;

export function useSettlingScroll(scroll: SettlingScroll): ScrollHandler {
  const { scrollRef, scrollOffset, heights, momentumEndScroll } = scroll;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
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
