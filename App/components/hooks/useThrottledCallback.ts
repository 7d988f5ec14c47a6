import { useCallback, useLayoutEffect, useRef } from 'react';

/** Long enough to ignore the second tap of an accidental double tap. */
const MIN_TAP_INTERVAL_MS = 300;

type Callback<Args extends unknown[]> = ((...args: Args) => unknown) | undefined;

/**
 * Returns a handler that runs the first call immediately and ignores further calls within `wait` milliseconds. The
 * handler stays the same function on every render, and always calls the latest `callback`.
 */
export function useThrottledCallback<Args extends unknown[]>(callback: Callback<Args>, wait = MIN_TAP_INTERVAL_MS) {
  const lastRunAt = useRef(Number.NEGATIVE_INFINITY);
  const latestCallback = useRef(callback);
  useLayoutEffect(() => {
    latestCallback.current = callback;
  });
  return useCallback(
    (...args: Args) => {
      // Unlike the system time, `performance.now()` never goes back.
      const now = performance.now();
      if (now - lastRunAt.current < wait) return;
      lastRunAt.current = now;
      latestCallback.current?.(...args);
    },
    [wait],
  );
}
