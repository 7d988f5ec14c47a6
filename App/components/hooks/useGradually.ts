import { startTransition, useEffect, useState } from 'react';
import { afterInteractions } from '@/platform/interactions';

/** What fits a window of any phone. */
const AT_ONCE = 3;

/**
 * How many parts of a long screen to draw: one, so that the screen soon comes in; while it does, those in sight; then the
 * others one by one, whenever nothing moves.
 */
export function useGradually(parts: number) {
  const [drawn, setDrawn] = useState(1);
  useEffect(() => {
    const draw = (next: number) => startTransition(() => setDrawn(next));
    if (drawn < AT_ONCE) return draw(AT_ONCE);
    if (drawn < parts) return afterInteractions(() => draw(drawn + 1));
  }, [drawn, parts]);
  return drawn;
}
