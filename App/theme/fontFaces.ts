/** Does nothing on phones, because the fonts are part of the native build. */
export function registerFontFaces() {}
