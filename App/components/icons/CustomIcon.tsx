import { Text } from 'react-native';
import { textSize } from '@/platform/textSize';
import CustomIconSelection from './CustomIconSelection.json';
import type { GlyphProps } from './iconSet';

const GLYPHS = new Map(
  CustomIconSelection.icons.map(({ properties: { name, code } }) => [name, String.fromCodePoint(code)]),
);

const FACE = { fontFamily: 'ZelIcomoon', fontWeight: 'normal', fontStyle: 'normal' } as const;
const OWN_SIZE = { allowFontScaling: false };

/** The app's own glyphs. `npm run icons` draws the font and this list of its names from `dev/icons/glyphs`. */
export const CustomIcon = ({ name, size = 12, color, style, ...props }: GlyphProps) => (
  <Text
    selectable={false}
    {...OWN_SIZE}
    {...props}
    style={textSize.within([{ fontSize: size, color }, style, FACE], OWN_SIZE)}
  >
    {GLYPHS.get(name) ?? (name && '?')}
  </Text>
);
