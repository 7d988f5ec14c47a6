import { StyleSheet } from 'react-native';
import type { textSize as Phone } from './textSize';

/** What browsers call normal (px), as in `webStyles.js`. */
const NORMAL = 16;

/** Text follows the size that is set in the browser, as it follows the phone's: `webStyles.js` sets it in `rem`. */
export const textSize: typeof Phone = {
  scale: () =>
    typeof document === 'undefined'
      ? 1
      : Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / NORMAL,
  within(style, { allowFontScaling = true, maxFontSizeMultiplier }) {
    const most = allowFontScaling ? maxFontSizeMultiplier : 1;
    if (!most || textSize.scale() <= most) return style;
    const { fontSize = NORMAL, lineHeight } = StyleSheet.flatten(style) ?? {};
    const limited = (size: number) => (size * most) / textSize.scale();
    return [style, { fontSize: limited(fontSize) }, lineHeight !== undefined && { lineHeight: limited(lineHeight) }];
  },
};
