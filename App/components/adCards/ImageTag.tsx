import { memo } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';

type Props = { title?: string; containerStyles?: StyleProp<ViewStyle>; textProps?: StyleProp<TextStyle> };

/** Coloured label on an ad, such as "Featured". */
export const ImageTag = memo(function ImageTag({ title, containerStyles, textProps }: Props) {
  const styles = useStyle();
  if (!title) return null;
  return (
    <TextDefault small medium numberOfLines={1} style={[styles.tag, containerStyles, textProps]}>
      {title}
    </TextDefault>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  tag: {
    top: 5,
    maxWidth: '100%',
    paddingVertical: scaleByFontScale(1),
    paddingHorizontal: 7,
    borderRadius: 4,
    backgroundColor: colors.primary,
    color: colors.whiteFontColor,
    lineHeight: 18,
  },
}));
