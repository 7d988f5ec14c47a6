export const ArabicTexts = {};
