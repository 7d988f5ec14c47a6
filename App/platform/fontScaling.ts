import { PixelRatio, type StyleProp, type TextStyle } from 'react-native';

type Limits = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number | null };

export const fontScaling = {
  /** The font scale that the user has set in the system, 1 by default. */
  scale: () => PixelRatio.getFontScale(),
  /** Limits a text's font scale in browsers. On phones, React Native does this itself, so `style` stays the same. */
  applyLimits: (style: StyleProp<TextStyle>, _limits: Limits) => style,
};
