import type { ReactNode } from 'react';
import { isRTL } from '@/platform/flags';

export type SweepProps = {
  /** Of the whole placeholder. */
  width: number;
  /** The placeholder once more, in the colour of the light. */
  children: ReactNode;
};

/** Once over the placeholder (ms). */
export const DURATION = 1500;

export const BAND = 160;

/**
 * The light is a window that travels over the placeholder in reading direction. What shows in it travels against it,
 * and so stands still: two moves, whatever the number of blocks.
 */
export function path(width: number) {
  const side = isRTL ? -1 : 1;
  const window = [-BAND * side, width * side] as const;
  return { window, content: [-window[0], -window[1]] as const };
}
