import { useCallback } from 'react';
import { useDebounce } from './useDebounce';

/**
 * The same guard for rows: `onPress={open(ad)}` gives each row a handler bound to its values.
 * All handlers of one hook share its clock, so a tap on two cards opens one of them.
 */
export function useThrottle<Args extends unknown[]>(callback: ((...args: Args) => unknown) | undefined, wait?: number) {
  const run = useDebounce(callback, wait);
  return useCallback(
    (...args: Args) =>
      () =>
        run(...args),
    [run],
  );
}
