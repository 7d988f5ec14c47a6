import { memo } from 'react';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { createStyleHook } from '@/theme/createStyleHook';
import type { ButtonProps } from './ButtonFrame';

type Props = Pick<ButtonProps, 'title' | 'onPress' | 'btnStyle' | 'textProps'> & { disabled?: boolean };

export const LinkButton = memo(function LinkButton(props: Props) {
  const { title, onPress, btnStyle, textProps: titleStyle, disabled = false } = props;
  const styles = useStyle();
  return (
    <Pressable
      role="button"
      disabled={disabled}
      hitSlop={12}
      onPress={onPress}
      style={({ pressed }) => [styles.touch, btnStyle, pressed && styles.pressed]}
    >
      <TextDefault medium link style={[styles.title, titleStyle]}>
        {title}
      </TextDefault>
    </Pressable>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  touch: { backgroundColor: 'transparent' },
  pressed: { opacity: 0.5 },
  title: { color: colors.primary },
}));
