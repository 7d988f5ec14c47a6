/**
 * Renders nothing on phones. In browsers, which lack `adjustsFontSizeToFit`, it reduces the font size of its parent.
 */
export const ShrinkToFit = (_: { text: unknown }) => null;
