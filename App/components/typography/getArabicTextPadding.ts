import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { fontScaling } from '@/platform/fontScaling';

/**
 * Metrics of the Arabic font, relative to the font size: its line height, and how far the dots of "سي" extend below the
 * line.
 */
const LINE_HEIGHT = 1.5;
const DOTS_BELOW_LINE = 0.1;

/**
 * Returns a bottom padding, so that the dots below Arabic letters aren't cut off. Without its dots, a letter looks like
 * another one. The bottom margin shrinks by the same amount, which keeps the layout unchanged. Returns `undefined` for
 * texts with their own background, height or padding, because the extra padding would change how they look.
 */
export function getArabicTextPadding(textStyle: StyleProp<TextStyle>): TextStyle | undefined {
  const style = StyleSheet.flatten(textStyle) ?? {};
  const { fontSize = 0, lineHeight = LINE_HEIGHT * fontSize } = style;
  const { margin = 0, marginVertical = margin, marginBottom = marginVertical } = style;
  const ownBoxStyle =
    style.backgroundColor ?? style.height ?? style.padding ?? style.paddingVertical ?? style.paddingBottom;
  if (ownBoxStyle !== undefined || typeof marginBottom !== 'number') return undefined;
  // A smaller line height cuts off as much at the bottom as at the top.
  const cutOffByLineHeight = (LINE_HEIGHT * fontSize - lineHeight) / 2;
  const overflow = DOTS_BELOW_LINE * fontSize + cutOffByLineHeight;
  const padding = Math.max(0, Math.ceil(overflow * fontScaling.scale()));
  return { paddingBottom: padding, marginBottom: marginBottom - padding };
}
