import { Text } from 'react-native';
import { fontScaling } from '@/platform/fontScaling';
import CustomIconSelection from './CustomIconSelection.json';
import type { GlyphProps } from './GlyphComponent';

const GLYPHS = new Map(
  CustomIconSelection.icons.map(({ properties: { name, code } }) => [name, String.fromCodePoint(code)]),
);

const FONT = { fontFamily: 'ZelIcomoon', fontWeight: 'normal', fontStyle: 'normal' } as const;
const NO_FONT_SCALING = { allowFontScaling: false };

/**
 * A glyph of the app's own icon font. `npm run icons` generates the font and its list of glyphs from
 * `dev/icons/glyphs`.
 */
export const CustomIcon = ({ name, size = 12, color, style, ...props }: GlyphProps) => (
  <Text
    selectable={false}
    {...NO_FONT_SCALING}
    {...props}
    style={fontScaling.applyLimits([{ fontSize: size, color }, style, FONT], NO_FONT_SCALING)}
  >
    {GLYPHS.get(name) ?? (name && '?')}
  </Text>
);
