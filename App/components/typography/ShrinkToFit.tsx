/** Renders nothing on phones, which support `adjustsFontSizeToFit`. */
export const ShrinkToFit = (_: { text: unknown }) => null;
