import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { textSize } from '@/platform/textSize';

/** How far "سي" reaches below the room that the Arabic font asks for, as a part of the text's size. */
const LOWEST = 0.12;

/**
 * A text shows nothing outside its box, which cuts the dots off such letters and makes others of them. This makes the box
 * taller at the bottom, and moves nothing: what has a box of its own making has that room already.
 */
export function roomBelow(look: StyleProp<TextStyle>): TextStyle | undefined {
  const style = StyleSheet.flatten(look);
  const { fontSize = 0, margin = 0, marginVertical = margin, marginBottom = marginVertical } = style;
  const isBox = style.backgroundColor ?? style.height ?? style.padding ?? style.paddingVertical ?? style.paddingBottom;
  if (isBox !== undefined || typeof marginBottom !== 'number') return undefined;
  const room = Math.ceil(LOWEST * fontSize * textSize.scale());
  return { paddingBottom: room, marginBottom: marginBottom - room };
}
