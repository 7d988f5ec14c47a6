import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { CustomIcon } from './CustomIcon';
import type { GlyphProps } from './GlyphComponent';
import { isIconLibrary, useGlyphComponent } from './iconLibraries';

/**
 * An icon that is passed as a prop, such as the `leftIcon` of a settings row. Missing values are replaced by the
 * defaults of the component that draws the icon.
 */
export type IconProps = {
  iconType?: string;
  iconName?: string;
  iconSize?: number;
  iconColor?: string;
};

export type VectorIconProps = Partial<GlyphProps> & { iconType?: string };

/** Glyphs that an icon library has renamed. The key is the library and the old name, the value is the new name. */
const RENAMED_GLYPHS: Record<string, string> = { 'AntDesign checkcircle': 'check-circle' };

/**
 * An icon from the library `iconType`. If there is no such library, the icon comes from the app's own icon font. For
 * icons that point left or right, add the style `mirroredInRTL`.
 */
export const VectorIcon = memo(function VectorIcon({
  name = '',
  iconType = 'custom',
  color,
  ...props
}: VectorIconProps) {
  const { colors } = useTheme();
  const glyph = {
    'aria-hidden': !props.accessibilityLabel && !props['aria-label'],
    ...props,
    color: color ?? colors.primary,
  };
  return isIconLibrary(iconType) ? (
    <LibraryIcon {...glyph} name={RENAMED_GLYPHS[`${iconType} ${name}`] ?? name} iconType={iconType} />
  ) : (
    <CustomIcon {...glyph} name={name} />
  );
});

function LibraryIcon({ iconType, ...props }: GlyphProps & { iconType: string }) {
  const Glyph = useGlyphComponent(iconType);
  return Glyph ? <Glyph {...props} /> : <View style={{ width: props.size, height: props.size }} />;
}

/**
 * For code that creates the icon with a function call: `VectorIcon` can't be called, because it is wrapped in `memo`.
 */
export const VectorIconFnc = (props: VectorIconProps) => <VectorIcon {...props} />;
