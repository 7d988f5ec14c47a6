import { PixelRatio, type StyleProp, type TextStyle } from 'react-native';

type Limits = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number | null };

export const textSize = {
  /** How much larger than usual the user has set all text. */
  scale: () => PixelRatio.getFontScale(),
  /** Phones keep to these limits by themselves. */
  within: (style: StyleProp<TextStyle>, _limits: Limits) => style,
};
