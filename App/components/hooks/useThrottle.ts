import { useCallback } from 'react';
import { useDebounce } from './useDebounce';

/**
 * `useDebounce` for lists: `onPress={openAd(ad)}` creates a handler for each row. All rows share one timer, so quick
 * taps on two of them open only one ad.
 */
export function useThrottle<Args extends unknown[]>(callback: ((...args: Args) => unknown) | undefined, wait?: number) {
  const debounced = useDebounce(callback, wait);
  return useCallback(
    (...args: Args) =>
      () =>
        debounced(...args),
    [debounced],
  );
}
