import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { textSize } from '@/platform/textSize';

/** Of the Arabic font, as parts of the text's size: the line that it asks for, and how far "سي" reaches below that. */
const LINE = 1.5;
const BELOW = 0.1;

/**
 * A text shows nothing outside its box, which cuts the dots off such letters and makes others of them. This makes the box
 * taller at the bottom, and moves nothing: what has a box of its own making has that room already.
 */
export function roomBelow(look: StyleProp<TextStyle>): TextStyle | undefined {
  const style = StyleSheet.flatten(look) ?? {};
  const { fontSize = 0, lineHeight = LINE * fontSize } = style;
  const { margin = 0, marginVertical = margin, marginBottom = marginVertical } = style;
  const isBox = style.backgroundColor ?? style.height ?? style.padding ?? style.paddingVertical ?? style.paddingBottom;
  if (isBox !== undefined || typeof marginBottom !== 'number') return undefined;
  const missing = BELOW * fontSize + (LINE * fontSize - lineHeight) / 2;
  const room = Math.max(0, Math.ceil(missing * textSize.scale()));
  return { paddingBottom: room, marginBottom: marginBottom - room };
}
