/** Scroll offset at which a screen's header is completely closed. */
export const HEADER_CLOSED_OFFSET = 40;

/**
 * If scrolling stops while the header is half closed, returns the offset to scroll to. Otherwise returns `undefined`.
 */
export function getSnapOffset(offset: number, threshold?: number) {
  'worklet';
  if (offset <= 0 || offset >= HEADER_CLOSED_OFFSET) return undefined;
  // `threshold` has no default value in the parameter list, because a worklet only captures constants from its body.
  return offset < (threshold ?? HEADER_CLOSED_OFFSET / 2) ? 0 : HEADER_CLOSED_OFFSET;
}

/**
 * Minimum difference between the heights of the content and its view for the header to collapse. With less, the content
 * would no longer scroll once the header is closed, so the user couldn't open it again.
 */
const MIN_OVERFLOW = 150;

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
export function getStableHeight(currentHeight: number, measuredHeight: number, minGrowth: number) {
  const height = Math.trunc(measuredHeight);
  return height < currentHeight - MIN_OVERFLOW || height >= currentHeight + minGrowth ? height : currentHeight;
}
