import { createElement } from 'react';
import { StyleSheet, Text } from 'react-native';
import CustomIconSelection from './CustomIconSelection.json';
import type { GlyphProps } from './iconSet';

const glyphs = new Map(
  CustomIconSelection.icons.map(({ properties: { name, code } }) => [name, String.fromCodePoint(code)]),
);

/** The same glyphs without the library: a browser loads the font by itself (`theme/fontFaces.web.ts`). */
export const CustomIcon = ({ name, size = 12, color, style, ...props }: GlyphProps) =>
  createElement(
    Text,
    { ...props, style: [{ fontSize: size, color }, style, styles.glyph] },
    name && (glyphs.get(name) ?? '?'),
  );

const styles = StyleSheet.create({
  glyph: { fontFamily: 'ZelIcomoon', fontWeight: 'normal', fontStyle: 'normal' },
});
