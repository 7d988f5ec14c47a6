import { useEffect, useEffectEvent } from 'react';
import { canCollapse, settled } from './collapse';
import type { ScrollHandler, SettlingScroll } from './useSettlingScroll';

export function useSettlingScroll(scroll: SettlingScroll): ScrollHandler {
  const { scrollRef, scrollOffset, heights, momentumEndScroll } = scroll;
  const settle = useEffectEvent((offset: number) => {
    const rest = canCollapse(heights.value) ? settled(offset, momentumEndScroll) : undefined;
    if (rest !== undefined) scrollRef.current?.scrollTo({ y: rest, animated: true });
  });
  useEffect(() => {
    // In a browser this is the element itself, whatever the type says.
    const view = scrollRef.current?.getScrollableNode() as HTMLElement | number | undefined;
    if (!(view instanceof HTMLElement)) return;
    // The closing header moves the content, and a browser would scroll back by as much.
    view.style.setProperty('overflow-anchor', 'none');
    const end = () => settle(view.scrollTop);
    view.addEventListener('scrollend', end);
    return () => view.removeEventListener('scrollend', end);
  }, [scrollRef]);
  return ({ nativeEvent }) => {
    if (canCollapse(heights.value)) scrollOffset.value = nativeEvent.contentOffset.y;
  };
}
