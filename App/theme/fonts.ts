import type { TextStyle } from 'react-native';
import { isRTL } from '@/platform/flags';
import { registerFontFaces } from './fontFaces';

export const FONTS = { PublicSans: 'Public Sans', IBMArabic: 'IBM Plex Sans Arabic' } as const;

export const CUSTOM_FONTS = [FONTS.PublicSans, FONTS.IBMArabic];

export const FONT_FILE_SUFFIX = {
  300: '-Light',
  400: '-Regular',
  500: '-Medium',
  600: '-SemiBold',
  700: '-Bold',
  800: '-ExtraBold',
  normal: '-Regular',
  bold: '-Bold',
  boldItalic: '-BoldItalic',
  original: '-Regular',
} as const;

const size = {
  h1: 38,
  h2: 34,
  h3: 30,
  h4: 24,
  h5: 20,
  h6: 19,
  input: 18,
  normal: 16,
  regular: 17,
  medium: 14,
  small: 12,
  tiny: 8.5,
};

/** Caution: `style.regular` uses `size.normal` (16), and `style.normal` uses `size.regular` (17). */
export const Fonts = {
  type: { base: FONTS.PublicSans },
  size,
  style: {
    h1: { fontSize: size.h1 },
    h2: { fontSize: size.h2 },
    h3: { fontSize: size.h3 },
    h4: { fontSize: size.h4 },
    h5: { fontSize: size.h5 },
    h6: { fontSize: size.h6 },
    regular: { fontSize: size.normal },
    normal: { fontSize: size.regular },
    link: { fontSize: 15 },
    terms: { fontSize: 13 },
    description: { fontSize: size.medium },
    small: { fontSize: size.small },
    extraSmall: { fontSize: 10 },
    tiny: { fontSize: size.tiny },
  },
};

export default Fonts;

registerFontFaces();

const family = isRTL ? FONTS.IBMArabic : FONTS.PublicSans;
const createFontStyle = <W extends TextStyle['fontWeight']>(fontWeight: W) => ({ fontFamily: family, fontWeight });

/** Font family and weight for each name. `Heavy` differs, because the Arabic font has no weight above 700. */
export const fontFamily = {
  Light: createFontStyle('300'),
  Medium: createFontStyle('500'),
  Regular: createFontStyle('normal'),
  Bold: createFontStyle('bold'),
  SemiBold: createFontStyle('600'),
  Heavy: createFontStyle(isRTL ? '700' : '800'),
};
