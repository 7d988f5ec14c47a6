import { startTransition, useEffect, useState } from 'react';
import { afterInteractions } from '@/platform/interactions';

/** What fits a window of any phone. */
const AT_ONCE = 3;

/** How many parts of a long screen to draw: first those in sight, then the others one by one, whenever nothing moves. */
export function useGradually(parts: number) {
  const [drawn, setDrawn] = useState(AT_ONCE);
  useEffect(() => {
    if (drawn < parts) return afterInteractions(() => startTransition(() => setDrawn(drawn + 1)));
  }, [drawn, parts]);
  return drawn;
}
