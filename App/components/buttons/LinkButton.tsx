import { memo } from 'react';
import { TouchableOpacity } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { themedStyles } from '@/theme/themedStyles';
import type { ButtonProps } from './ButtonFrame';

type Props = Pick<ButtonProps, 'title' | 'onPress' | 'btnStyle' | 'textProps'> & { disabled?: boolean };

export const LinkButton = memo(function LinkButton({ title, onPress, btnStyle, textProps, disabled = false }: Props) {
  const styles = useStyle();
  return (
    <TouchableOpacity
      role="button"
      disabled={disabled}
      activeOpacity={0.5}
      onPress={onPress}
      style={[styles.touch, btnStyle]}
    >
      <TextDefault medium link style={[styles.title, textProps]}>
        {title}
      </TextDefault>
    </TouchableOpacity>
  );
});

const useStyle = themedStyles(({ colors }) => ({
  touch: { backgroundColor: 'transparent' },
  title: { color: colors.primary },
}));
