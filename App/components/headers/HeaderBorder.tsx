import { View, type ViewProps } from 'react-native';
import { themedStyles } from '@/theme/themedStyles';

/**
 * Bottom border of a header, which can also wrap the header's content. It is opaque, so that content scrolling below
 * doesn't show through.
 */
export function HeaderBorder(header: Omit<ViewProps, 'style'>) {
  const styles = useStyle();
  return <View {...header} style={styles.rule} />;
}

const useStyle = themedStyles(({ colors }) => ({
  rule: {
    width: '100%',
    paddingBottom: 2,
    borderBottomWidth: 1,
    borderColor: colors.priceColor,
    backgroundColor: colors.background,
  },
}));
