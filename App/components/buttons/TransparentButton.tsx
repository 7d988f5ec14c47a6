import { memo } from 'react';
import { TextDefault } from '@/components/typography/TextDefault';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { ButtonFrame, type ButtonProps } from './ButtonFrame';

export const TransparentButton = memo(function TransparentButton(props: ButtonProps & { disabled?: boolean }) {
  const styles = useStyle();
  return (
    <ButtonFrame {...props} frameStyle={styles.frame} touchStyle={styles.touch} spinnerStyle={null}>
      <TextDefault medium normal center style={[styles.title, props.textProps]}>
        {props.title}
      </TextDefault>
    </ButtonFrame>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  frame: { width: '100%', borderRadius: 5, backgroundColor: 'transparent' },
  touch: { minHeight: scaleByFontScale(40), alignItems: 'center', justifyContent: 'center' },
  title: { color: colors.primary },
}));
