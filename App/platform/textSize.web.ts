import { StyleSheet } from 'react-native';
import type { textSize as NativeTextSize } from './textSize';

/** Default font size of browsers in pixels, as in `webStyles.js`. */
const DEFAULT_FONT_SIZE = 16;

/** The font scale comes from the browser's settings. `webStyles.js` applies it to all texts by using `rem`. */
export const textSize: typeof NativeTextSize = {
  scale: () =>
    typeof document === 'undefined'
      ? 1
      : Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / DEFAULT_FONT_SIZE,
  within(style, { allowFontScaling = true, maxFontSizeMultiplier }) {
    const maxScale = allowFontScaling ? maxFontSizeMultiplier : 1;
    if (!maxScale || textSize.scale() <= maxScale) return style;
    const { fontSize = DEFAULT_FONT_SIZE, lineHeight } = StyleSheet.flatten(style) ?? {};
    const limitSize = (size: number) => (size * maxScale) / textSize.scale();
    return [
      style,
      { fontSize: limitSize(fontSize) },
      lineHeight !== undefined && { lineHeight: limitSize(lineHeight) },
    ];
  },
};
