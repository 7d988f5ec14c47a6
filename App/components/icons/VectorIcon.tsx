import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { CustomIcon } from './CustomIcon';
import type { GlyphProps } from './iconSet';
import { isPublished, usePublishedSet } from './publishedSets';

/** An icon that a component of the kit can be given; what is left out takes that component's own default. */
export type IconProps = {
  iconType?: string;
  iconName?: string;
  iconSize?: number;
  iconColor?: string;
};

export type VectorIconProps = Partial<GlyphProps> & { iconType?: string };

/** Names that have changed since the app's tables were written. */
const RENAMED: Record<string, string> = { 'AntDesign checkcircle': 'check-circle' };

/** One glyph of a published font, or of the app's own for any other type. It is never mirrored here. */
export const VectorIcon = memo(function VectorIcon({
  name = '',
  iconType = 'custom',
  color,
  ...props
}: VectorIconProps) {
  const { colors } = useTheme();
  // An icon says nothing to a screen reader, unless it was given a label.
  const glyph = {
    'aria-hidden': !props.accessibilityLabel && !props['aria-label'],
    ...props,
    color: color ?? colors.primary,
  };
  return isPublished(iconType) ? (
    <PublishedIcon {...glyph} name={RENAMED[`${iconType} ${name}`] ?? name} iconType={iconType} />
  ) : (
    <CustomIcon {...glyph} name={name} />
  );
});

function PublishedIcon({ iconType, ...props }: GlyphProps & { iconType: string }) {
  const Glyph = usePublishedSet(iconType);
  return Glyph ? <Glyph {...props} /> : <View style={{ width: props.size, height: props.size }} />;
}

/** The same glyph for callers that build an icon inside another component's drawing. */
export const VectorIconFnc = (props: VectorIconProps) => <VectorIcon {...props} />;
