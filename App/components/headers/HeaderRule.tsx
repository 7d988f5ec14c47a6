import { View, type ViewProps } from 'react-native';
import { themedStyles } from '@/theme/themedStyles';

/** The line under every header, or under what stands in it. Nothing shows through it where a page scrolls by below. */
export function HeaderRule(header: Omit<ViewProps, 'style'>) {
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
