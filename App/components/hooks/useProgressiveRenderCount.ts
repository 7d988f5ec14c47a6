import { startTransition, useEffect, useState } from 'react';
import { runAfterInteractions } from '@/platform/interactions';

const SECTIONS_TO_FILL_SCREEN = 3;

/**
 * Returns how many sections of a long screen to render. The first render contains one section, so that the screen opens
 * quickly. The second one fills the screen. After that, sections are added one by one while no animation is running.
 */
export function useProgressiveRenderCount(sectionCount: number) {
  const [count, setCount] = useState(1);
  useEffect(() => {
    const updateCount = (newCount: number) => startTransition(() => setCount(newCount));
    if (count < SECTIONS_TO_FILL_SCREEN) return updateCount(SECTIONS_TO_FILL_SCREEN);
    if (count < sectionCount) return runAfterInteractions(() => updateCount(count + 1));
  }, [count, sectionCount]);
  return count;
}
