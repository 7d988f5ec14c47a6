/** Only browsers need this: phones support `adjustsFontSizeToFit`. */
export const ShrinkToFit = (_: { text: unknown }) => null;
