/** Scroll offset at which a screen's header is completely closed. */
export const HEADER_CLOSED_OFFSET = 40;

/** Returns the offset to scroll to if scrolling stops while the header is half closed, otherwise `undefined`. */
export function getSnapOffset(offset: number, threshold?: number) {
  'worklet';
  if (offset <= 0 || offset >= HEADER_CLOSED_OFFSET) return undefined;
  // A worklet captures the constants that its body uses, but not those in default values of its parameters.
  return offset < (threshold ?? HEADER_CLOSED_OFFSET / 2) ? 0 : HEADER_CLOSED_OFFSET;
}

/**
 * The header collapses only if the content is at least this much taller than its view. Otherwise the closed header
 * would leave nothing to scroll.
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

/** Ignores small height changes, because the collapsing header causes them itself. */
export function skipSmallHeightChange(currentHeight: number, measuredHeight: number, minGrowth: number) {
  const height = Math.trunc(measuredHeight);
  return height < currentHeight - MIN_OVERFLOW || height >= currentHeight + minGrowth ? height : currentHeight;
}
