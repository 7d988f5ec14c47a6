/** Phones shrink a text with `adjustsFontSizeToFit` by themselves. */
export const ShrinkToFit = (_: { text: unknown }) => null;
