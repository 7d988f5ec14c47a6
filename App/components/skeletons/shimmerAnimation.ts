import type { ReactNode } from 'react';
import { isRTL } from '@/platform/flags';

export type ShimmerEffectProps = {
  width: number;
  /** A copy of the skeleton in the highlight colour. */
  children: ReactNode;
};

export const SHIMMER_DURATION_MS = 1500;

export const SHIMMER_WIDTH = 160;

/**
 * Returns the start and end offsets of the shimmer effect. `band` is a narrow view that moves across the skeleton and
 * shows a brighter copy of it. `content` is that copy. It moves in the opposite direction inside the band, so that it
 * stays aligned with the skeleton.
 */
export function getShimmerOffsets(width: number) {
  const direction = isRTL ? -1 : 1;
  const start = -SHIMMER_WIDTH * direction;
  const end = width * direction;
  return { band: [start, end], content: [-start, -end] } as const;
}
