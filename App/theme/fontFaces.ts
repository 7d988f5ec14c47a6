/** Phones carry the text fonts inside the app: `fontFiles.json` names them to the build. */
export function registerFontFaces() {}
