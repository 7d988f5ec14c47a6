import { createElement } from 'react';
import { Text, type TextProps, type TextStyle } from 'react-native';
import { textSize } from './textSize.web';

type Props = TextProps & { name?: string; size?: number; color?: string };

/** Stands in for the core of @expo/vector-icons (see metro.config.js): a browser loads a font with its first glyph. */
export default function createIconSet(
  codes: Record<string, number>,
  fontFamily: string,
  file: string,
  fontStyle?: TextStyle,
) {
  const font = new FontFace(fontFamily, `url("${file}")`, { display: 'block' });
  document.fonts.add(font);
  const face = { fontFamily, fontWeight: 'normal', fontStyle: 'normal', ...fontStyle } as const;
  const glyphs = new Map(Object.entries(codes).map(([name, code]) => [name, String.fromCodePoint(code)]));
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each font, as its module loads.
  const Glyph = ({ name = '', size = 12, color, style, ...props }: Props) =>
    createElement(
      Text,
      { ...props, style: textSize.within([{ fontSize: size, color }, style, face], { allowFontScaling: false }) },
      name && (glyphs.get(name) ?? '?'),
    );
  return Object.assign(Glyph, {
    getFontFamily: () => fontFamily,
    getRawGlyphMap: () => codes,
    loadFont: () => font.load(),
  });
}
