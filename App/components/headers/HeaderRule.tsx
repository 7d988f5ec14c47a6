import { View } from 'react-native';
import { themedStyles } from '@/theme/themedStyles';

/** The line under every header. Nothing shows through it where a page scrolls by below. */
export function HeaderRule() {
  const styles = useStyle();
  return <View style={styles.rule} />;
}

const useStyle = themedStyles(({ colors }) => ({
  rule: {
    width: '100%',
    height: 3,
    borderBottomWidth: 1,
    borderColor: colors.priceColor,
    backgroundColor: colors.background,
  },
}));
