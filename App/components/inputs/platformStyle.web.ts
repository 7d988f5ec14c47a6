/** In a browser the underline shows the focus, a long text makes its field grow, and a line starts on the reading side. */
export const platformStyle = { outlineStyle: 'none', fieldSizing: 'content', textAlign: '-webkit-match-parent' };
