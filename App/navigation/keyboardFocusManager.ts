/** Does nothing, because phones have no keyboard focus. */
export const keyboardFocusManager = { follow(_page?: string) {} };
