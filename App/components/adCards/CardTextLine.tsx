import { TextDefault, type TextDefaultProps } from '@/components/typography/TextDefault';
import { createStyleHook } from '@/theme/createStyleHook';

/** Small grey text on a card, one line by default. Renders nothing if the text is empty. */
export function CardTextLine({ children, ...props }: Omit<TextDefaultProps, 'children'> & { children?: string }) {
  const styles = useStyle();
  if (!children) return null;
  return (
    <TextDefault small numberOfLines={1} forceRTL={false} textColor={styles.line} {...props}>
      {children}
    </TextDefault>
  );
}

const useStyle = createStyleHook(({ colors }) => ({ line: { color: colors.placeholderFontColor } }));
