import { memo } from 'react';
import { View } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { ButtonFrame, type ButtonProps } from './ButtonFrame';

type Props = ButtonProps & { disabled?: boolean; textIcon?: IconProps };

export const ColoredButton = memo(function ColoredButton({ textIcon, ...props }: Props) {
  const styles = useStyle();
  return (
    <ButtonFrame {...props} frameStyle={styles.frame} activeOpacity={0.7} spinnerColor={styles.title.color}>
      <View style={styles.row}>
        <TextDefault medium center style={[styles.title, props.textProps]}>
          {props.title}
        </TextDefault>
        {textIcon && (
          <VectorIcon
            iconType={textIcon.iconType}
            name={textIcon.iconName}
            size={textIcon.iconSize ?? 17}
            color={textIcon.iconColor ?? styles.title.color}
            style={mirroredInRTL}
          />
        )}
      </View>
    </ButtonFrame>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  frame: {
    height: scaleByFontScale(50),
    maxWidth: '100%',
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  row: { flexDirection: 'row', alignItems: 'center', ...Alignment.PHsmall },
  title: { flexShrink: 1, color: colors.whiteFontColor, ...Alignment.PHxSmall },
}));
