import type { KeyboardAvoidance } from './keyboardAvoidance';

/** Does nothing, because browsers scroll the focused field into view themselves. */
export const keyboardAvoidance: KeyboardAvoidance = {
  configure: () => undefined,
  setEnabled: () => undefined,
  onHeight: () => () => undefined,
  // In browsers, any scrolling would count as a drag and close the keyboard.
  whenDragged: 'none',
};
