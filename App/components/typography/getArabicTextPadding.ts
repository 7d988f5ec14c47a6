import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { fontScaling } from '@/platform/fontScaling';

/**
 * Metrics of the Arabic font, relative to the font size: its line height, and how far the dots of "سي" extend below the
 * line.
 */
const FONT_LINE_HEIGHT = 1.5;
const DOTS_BELOW_LINE = 0.1;

/** Returns how much of the dots below Arabic letters is cut off at the bottom of a line. */
function getCutOffHeight({ fontSize = 0, lineHeight }: TextStyle) {
  const fontLineHeight = FONT_LINE_HEIGHT * fontSize;
  // A smaller line height cuts off as much at the bottom as at the top.
  const cutOffByLineHeight = lineHeight === undefined ? 0 : (fontLineHeight - lineHeight) / 2;
  const cutOffHeight = DOTS_BELOW_LINE * fontSize + cutOffByLineHeight;
  return Math.max(0, Math.ceil(cutOffHeight * fontScaling.scale()));
}

/**
 * Returns a bottom padding, so that the dots below Arabic letters aren't cut off. Without its dots, a letter looks like
 * another one.
 */
export function getArabicTextPadding(textStyle: StyleProp<TextStyle>): TextStyle | undefined {
  const style = StyleSheet.flatten(textStyle) ?? {};
  // The padding would change how texts with their own background, height or padding look.
  const ownBoxStyle =
    style.backgroundColor ?? style.height ?? style.padding ?? style.paddingVertical ?? style.paddingBottom;
  const bottomMargin = style.marginBottom ?? style.marginVertical ?? style.margin ?? 0;
  if (ownBoxStyle !== undefined || typeof bottomMargin !== 'number') return undefined;
  const padding = getCutOffHeight(style);
  // The smaller margin makes up for the padding, so that the content below doesn't move.
  return { paddingBottom: padding, marginBottom: bottomMargin - padding };
}
