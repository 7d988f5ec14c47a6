import { View } from 'react-native';
import { themedStyles } from '@/theme/themedStyles';

/** The line under every header. */
export function HeaderRule({ filled = false }: { filled?: boolean }) {
  const styles = useStyle();
  return <View style={[styles.rule, filled && styles.filled]} />;
}

const useStyle = themedStyles(({ colors }) => ({
  rule: { width: '100%', height: 3, borderBottomWidth: 1, borderColor: colors.priceColor },
  filled: { backgroundColor: colors.background },
}));
