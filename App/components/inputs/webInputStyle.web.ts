/**
 * Removes the focus outline, as the underline shows the focus. Lets fields grow with their text, and aligns text by the
 * reading direction.
 */
export const webInputStyle = { outlineStyle: 'none', fieldSizing: 'content', textAlign: '-webkit-match-parent' };
