import { StyleSheet } from 'react-native';
import type { fontScaling as NativeFontScaling } from './fontScaling';

/** Default font size of browsers in pixels, as in `webStyles.js`. */
const DEFAULT_FONT_SIZE = 16;

/** The font scale comes from the browser's settings. `webStyles.js` applies it to all texts by using `rem`. */
export const fontScaling: typeof NativeFontScaling = {
  scale: () =>
    typeof document === 'undefined'
      ? 1
      : Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / DEFAULT_FONT_SIZE,
  applyLimits(style, { allowFontScaling = true, maxFontSizeMultiplier }) {
    const maxScale = allowFontScaling ? maxFontSizeMultiplier : 1;
    if (!maxScale || fontScaling.scale() <= maxScale) return style;
    const { fontSize = DEFAULT_FONT_SIZE, lineHeight } = StyleSheet.flatten(style) ?? {};
    const limitSize = (size: number) => (size * maxScale) / fontScaling.scale();
    return [
      style,
      { fontSize: limitSize(fontSize) },
      lineHeight !== undefined && { lineHeight: limitSize(lineHeight) },
    ];
  },
};
