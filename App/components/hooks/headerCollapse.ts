export const HEADER_COLLAPSED_OFFSET = 40;

/**
 * Returns the scroll offset that opens a partly collapsed header or, from `minCollapseOffset` on, collapses it. Returns
 * `undefined` if the header is already fully open or collapsed.
 */
export function getSnapOffset(offset: number, minCollapseOffset?: number) {
  'worklet';
  if (offset <= 0 || offset >= HEADER_COLLAPSED_OFFSET) return undefined;
  // Not a default value in the parameter list, because a worklet only captures constants that its body uses.
  const threshold = minCollapseOffset ?? HEADER_COLLAPSED_OFFSET / 2;
  return offset < threshold ? 0 : HEADER_COLLAPSED_OFFSET;
}

/**
 * The header only collapses if the content is taller than the scroll view by more than this. Otherwise, collapsing
 * could leave too little content to scroll, and the user couldn't open the header again.
 */
const MIN_OVERFLOW = 150;

const MAX_IGNORED_SHRINKAGE = 150;

export interface ScrollHeights {
  view: number;
  content: number;
}

export function canCollapseHeader({ view, content }: ScrollHeights) {
  'worklet';
  return view > 0 && content > 0 && content - MIN_OVERFLOW > view;
}

/**
 * Returns the measured height, or the current one if they differ little: the collapsing header itself causes such
 * changes.
 */
export function ignoreSmallHeightChange(currentHeight: number, measuredHeight: number, minGrowth: number) {
  const height = Math.trunc(measuredHeight);
  const hasShrunk = height < currentHeight - MAX_IGNORED_SHRINKAGE;
  const hasGrown = height >= currentHeight + minGrowth;
  return hasShrunk || hasGrown ? height : currentHeight;
}
