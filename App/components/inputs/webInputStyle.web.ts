/**
 * Removes the browser's focus outline, because the field's underline already shows the focus. Also lets multiline
 * fields grow with their text, and aligns text to the start of the reading direction.
 */
export const webInputStyle = { outlineStyle: 'none', fieldSizing: 'content', textAlign: '-webkit-match-parent' };
