/** Does nothing, because phones have no keyboard focus. */
export const keyboardFocus = { follow(_page?: string) {} };
