/** Phones carry the fonts of texts and of the app's own icons inside the app: `fontFiles.json` names them to the build. */
export function registerFontFaces() {}
