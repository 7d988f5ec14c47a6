/**
 * Maximum time between the taps of a double tap (ms). If the first tap opens or closes a screen, the second one must
 * not press a header button of the screen that appears.
 */
const DOUBLE_TAP_MS = 500;

export const lastHeaderTap = { time: Number.NEGATIVE_INFINITY };

/** Calls `onPress`, unless any header button was pressed within the last `minInterval` milliseconds. */
export function debounceHeaderTap(onPress?: () => void, minInterval = DOUBLE_TAP_MS) {
  // Unlike the system time, `performance.now()` never goes back.
  const now = performance.now();
  if (now - lastHeaderTap.time < minInterval) return;
  lastHeaderTap.time = now;
  onPress?.();
}
