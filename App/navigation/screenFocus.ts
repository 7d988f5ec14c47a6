/** Does nothing on phones: they have no keyboard focus, and headers set the focus of the screen reader. */
export const screenFocus = { follow(_page?: string) {} };
