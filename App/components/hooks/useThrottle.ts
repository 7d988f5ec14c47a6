import { useCallback } from 'react';
import { useThrottledCallback } from './useThrottledCallback';

/**
 * Returns a function that creates the press handlers of a list's rows: `onPress={createOpenHandler(ad)}`. After a press
 * on one row, all rows ignore presses for `wait` milliseconds, so that a double tap opens only one ad.
 */
export function useThrottle<Args extends unknown[]>(callback: ((...args: Args) => unknown) | undefined, wait?: number) {
  const throttledCallback = useThrottledCallback(callback, wait);
  return useCallback(
    (...args: Args) => {
      const handlePress = () => throttledCallback(...args);
      return handlePress;
    },
    [throttledCallback],
  );
}
