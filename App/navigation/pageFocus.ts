/** Phones move their screen reader to a page by themselves, and have no other focus to lose. */
export const pageFocus = { follow(_page?: string) {} };
