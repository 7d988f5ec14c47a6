/** Phones have no focus but that of the screen reader, which goes to the title in the header. */
export const pageFocus = { follow(_page?: string) {} };
