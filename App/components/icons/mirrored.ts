import type { TextStyle } from 'react-native';
import { isRTL } from '@/platform/flags';

/** The style of a glyph that points somewhere: Arabic turns it over. Glyphs without a direction go without. */
export const mirrored: TextStyle | undefined = isRTL ? { transform: [{ scaleX: -1 }] } : undefined;
