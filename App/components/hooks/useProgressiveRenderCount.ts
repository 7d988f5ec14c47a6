import { startTransition, useEffect, useState } from 'react';
import { runAfterInteractions } from '@/platform/interactions';

/** Number of parts that fills the screen of any phone. */
const FIRST_PARTS = 3;

/**
 * Returns how many parts of a long screen to render. To open the screen quickly, it starts with one part, continues
 * with enough parts to fill the screen, and then adds one at a time while no animation is running.
 */
export function useProgressiveRenderCount(parts: number) {
  const [count, setCount] = useState(1);
  useEffect(() => {
    const updateCount = (newCount: number) => startTransition(() => setCount(newCount));
    if (count < FIRST_PARTS) return updateCount(FIRST_PARTS);
    if (count < parts) return runAfterInteractions(() => updateCount(count + 1));
  }, [count, parts]);
  return count;
}
