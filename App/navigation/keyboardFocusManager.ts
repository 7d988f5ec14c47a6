/** Does nothing on phones. In browsers, it moves the keyboard focus when the screen changes. */
export const keyboardFocusManager = { follow(_page?: string) {} };
