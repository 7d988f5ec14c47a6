import { memo } from 'react';
import { View } from 'react-native';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { Alignment } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';
import { ButtonFrame, type ButtonProps } from './ButtonFrame';

type Props = ButtonProps & { disabled?: boolean; textIcon?: IconProps };

export const ColoredButton = memo(function ColoredButton({ textIcon, ...props }: Props) {
  const styles = useStyle();
  return (
    <ButtonFrame {...props} frame={styles.frame} activeOpacity={0.7} spinnerColor={styles.title.color}>
      <View style={styles.row}>
        <TextDefault medium style={[styles.title, props.textProps]}>
          {props.title}
        </TextDefault>
        {textIcon && (
          <VectorIcon
            iconType={textIcon.iconType}
            name={textIcon.iconName}
            size={textIcon.iconSize ?? 17}
            color={textIcon.iconColor ?? styles.title.color}
            style={isRTL && styles.mirrored}
          />
        )}
      </View>
    </ButtonFrame>
  );
});

const useStyle = themedStyles(({ colors }) => ({
  frame: {
    height: 50,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  row: { flexDirection: 'row', alignItems: 'center', ...Alignment.PHsmall },
  title: { color: colors.whiteFontColor, ...Alignment.PHxSmall },
  mirrored: { transform: [{ scaleX: -1 }] },
}));
