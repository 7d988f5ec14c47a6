import { PixelRatio, type StyleProp, type TextStyle } from 'react-native';

type Limits = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number | null };

export const fontScaling = {
  /** The font scale that the user has set in the system, 1 by default. */
  scale: () => PixelRatio.getFontScale(),
  /** Limits the font scale of a text. Only browsers need this: on phones, React Native applies the limits itself. */
  within: (style: StyleProp<TextStyle>, _limits: Limits) => style,
};
