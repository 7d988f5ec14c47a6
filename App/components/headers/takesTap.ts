/** The second tap of a double tap comes within this time (ms), and would hit the header of the screen below. */
const DOUBLE_TAP = 500;

/** When a button of any header was last pressed. */
export const lastTap = { at: Number.NEGATIVE_INFINITY };

export function takesTap(wait = DOUBLE_TAP) {
  // The wall clock can be set back; this one only grows.
  const now = performance.now();
  if (now - lastTap.at < wait) return false;
  lastTap.at = now;
  return true;
}
