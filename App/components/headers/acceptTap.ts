/**
 * Maximum time between the two taps of a double tap (ms). The second one must not press a button on the screen below.
 */
const DOUBLE_TAP_MS = 500;

export const lastHeaderTap = { at: Number.NEGATIVE_INFINITY };

export function acceptTap(minInterval = DOUBLE_TAP_MS) {
  // Unlike the system time, `performance.now()` never goes back.
  const now = performance.now();
  if (now - lastHeaderTap.at < minInterval) return false;
  lastHeaderTap.at = now;
  return true;
}
