import { PixelRatio, type StyleProp, type TextStyle } from 'react-native';

type Limits = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number | null };

export const textSize = {
  /** The font scale that the user has set in the system, 1 by default. */
  scale: () => PixelRatio.getFontScale(),
  /**
   * Returns the style unchanged, because React Native applies the limits itself. Only the browser version applies them.
   */
  within: (style: StyleProp<TextStyle>, _limits: Limits) => style,
};
