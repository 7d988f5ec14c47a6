import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import type { TextStyle } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { ICON_TYPES } from '@/config/CommonEnums';
import { __iOS__, isRTL } from '@/platform/flags';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';

type Glyph = { name: string; iconType?: string; size?: number; style?: TextStyle; supportsShadow?: true };

const GLYPHS: Record<string, Glyph> = {
  BACK: { name: 'back_white', style: mirroredInRTL, supportsShadow: true },
  SEARCH: { name: 'search-simple' },
  WHATSAPP: { name: 'logo-whatsapp', iconType: ICON_TYPES.Ionicons, style: mirroredInRTL },
  // The icon font only has the right-to-left version of this glyph, so it is mirrored in left-to-right layouts.
  PHONE: { name: 'phone', style: isRTL ? undefined : { transform: [{ scaleX: -1 }] } },
  VERTICAL_DOTS: { name: 'menu-dots' },
  HEART: { name: 'favorite_filled' },
  HEART_O: { name: 'favorite' },
  CLOSE: { name: 'close' },
  SHARE: { name: 'share', size: Metrics.icons.xSmall, supportsShadow: true },
  REFRESH: { name: 'refresh', size: Metrics.icons.xSmall, style: mirroredInRTL, supportsShadow: true },
  REPORT: { name: 'ic-more' },
};

type Props = {
  /** An ID from `ICONS_NAME`, or the name of an Evil Icons glyph. */
  icon?: string;
  iconColor?: string;
  shadow?: boolean;
};

/** The icon of a header button. Without an `icon`, it is a cross. */
export const HeaderIcon = memo(function HeaderIcon({ icon, iconColor, shadow = false }: Props) {
  const { colors } = useTheme();
  const id = icon || 'CLOSE';
  const { name, iconType, size = Metrics.icons.small, style, supportsShadow } = GLYPHS[id] ?? toEvilIcon(id);
  const shadowStyle = [textShadow, __iOS__ && { ...iosShadow, shadowColor: colors.shadowColor }];
  return (
    <VectorIcon
      name={name}
      iconType={iconType}
      size={size}
      // Evil Icons are always drawn in the default colour.
      color={iconType === ICON_TYPES.EvilIcons ? undefined : iconColor}
      style={[style, shadow && supportsShadow && shadowStyle]}
    />
  );
});

const toEvilIcon = (name: string): Glyph => ({
  name,
  iconType: ICON_TYPES.EvilIcons,
  size: Metrics.icons.xMedium,
  style: Alignment.PHxSmall,
});

const textShadow = { textShadowColor: 'black', textShadowOffset: { width: 0, height: -1 }, textShadowRadius: 2 };
const iosShadow = { shadowOffset: { width: 0, height: 0 }, shadowOpacity: 0.5, shadowRadius: 2 };
