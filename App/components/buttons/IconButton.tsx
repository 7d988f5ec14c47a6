import { memo } from 'react';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { ButtonFrame, type ButtonProps } from './ButtonFrame';

/** Small filled button. Despite its name, it only shows a title. */
export const IconButton = memo(function IconButton(props: ButtonProps) {
  const styles = useStyle();
  return (
    <ButtonFrame {...props} frameStyle={styles.frame} spinnerColor={styles.title.color}>
      <TextDefault bold center numberOfLines={1} style={[styles.title, props.textProps, Alignment.PHmedium]}>
        {props.title}
      </TextDefault>
    </ButtonFrame>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  frame: {
    height: scaleByFontScale(35),
    maxWidth: '100%',
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  title: { color: colors.whiteFontColor },
}));
