import type { SoftInput } from './softInput';

/** A browser keeps the focused field in view by itself. */
export const softInput: SoftInput = {
  configure: () => undefined,
  setEnabled: () => undefined,
  onHeight: () => () => undefined,
  // Here any scrolling would count as a drag.
  whenDragged: 'none',
};
