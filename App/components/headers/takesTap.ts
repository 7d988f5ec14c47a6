/**
 * Maximum time between the two taps of a double tap (ms). The second one must not press a button on the screen below.
 */
const DOUBLE_TAP_MS = 500;

export const lastTap = { at: Number.NEGATIVE_INFINITY };

export function takesTap(minInterval = DOUBLE_TAP_MS) {
  // Unlike the system time, `performance.now()` never goes back.
  const now = performance.now();
  if (now - lastTap.at < minInterval) return false;
  lastTap.at = now;
  return true;
}
