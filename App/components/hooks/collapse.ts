/** How far a screen scrolls until its header is closed. */
export const CLOSED_AT = 40;

/** Where a scroll that stopped at `offset` goes on to, so that the header is never left half closed. */
export function settled(offset: number, turn?: number) {
  'worklet';
  if (offset <= 0 || offset >= CLOSED_AT) return undefined;
  // A worklet brings the constants of its body to the UI thread, not those of a default value.
  return offset < (turn ?? CLOSED_AT / 2) ? 0 : CLOSED_AT;
}

/** Content has to be this much taller than its view, or closing the header would leave nothing to scroll. */
const MARGIN = 150;

export interface Heights {
  view: number;
  content: number;
}

export function canCollapse({ view, content }: Heights) {
  'worklet';
  return view > 0 && content > 0 && content - MARGIN > view;
}

/** Small changes of the height are ignored: the closing header causes them. */
export function followHeight(known: number, measured: number, growth: number) {
  const height = Math.trunc(measured);
  return height < known - MARGIN || height >= known + growth ? height : known;
}
