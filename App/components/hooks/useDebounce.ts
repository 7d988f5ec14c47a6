import { useCallback, useLayoutEffect, useRef } from 'react';

/** Longer than a double tap, shorter than two taps that are both meant (ms). */
const TAP_WAIT = 300;

type Callback<Args extends unknown[]> = ((...args: Args) => unknown) | undefined;

/**
 * Guards a tap: the first of several quick calls runs at once, the others within `wait` are dropped.
 * The handler stays the same function for the life of the component and always runs the newest callback.
 */
export function useDebounce<Args extends unknown[]>(callback: Callback<Args>, wait = TAP_WAIT) {
  const ranAt = useRef(Number.NEGATIVE_INFINITY);
  const newest = useRef(callback);
  useLayoutEffect(() => {
    newest.current = callback;
  });
  return useCallback(
    (...args: Args) => {
      // The wall clock can be set back; this one only grows.
      const now = performance.now();
      if (now - ranAt.current < wait) return;
      ranAt.current = now;
      newest.current?.(...args);
    },
    [wait],
  );
}
