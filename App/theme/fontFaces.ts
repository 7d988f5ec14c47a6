/** Does nothing on phones: the fonts in `fontFiles.json` are part of the build. */
export function registerFontFaces() {}
