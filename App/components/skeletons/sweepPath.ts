import type { ReactNode } from 'react';
import { isRTL } from '@/platform/flags';

export type SweepProps = {
  width: number;
  /** A copy of the placeholder in the highlight colour. */
  children: ReactNode;
};

export const DURATION = 1500;

export const BAND = 160;

/**
 * Returns the start and end offsets of the shimmer effect. A window moves across the placeholder and shows a
 * highlighted copy of it. Inside the window, the copy moves in the opposite direction, so that it stays aligned with
 * the original.
 */
export function path(width: number) {
  const side = isRTL ? -1 : 1;
  const window = [-BAND * side, width * side] as const;
  return { window, content: [-window[0], -window[1]] as const };
}
