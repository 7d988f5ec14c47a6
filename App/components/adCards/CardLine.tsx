import { TextDefault, type TextDefaultProps } from '@/components/typography/TextDefault';
import { themedStyles } from '@/theme/themedStyles';

/** A quiet line of a card, or none where there is nothing to say. */
export function CardLine({ children, ...props }: Omit<TextDefaultProps, 'children'> & { children?: string }) {
  const styles = useStyle();
  if (!children) return null;
  return (
    <TextDefault small numberOfLines={1} forceRTL={false} textColor={styles.line} {...props}>
      {children}
    </TextDefault>
  );
}

const useStyle = themedStyles(({ colors }) => ({ line: { color: colors.placeholderFontColor } }));
