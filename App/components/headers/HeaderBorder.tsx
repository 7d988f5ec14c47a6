import { View, type ViewProps } from 'react-native';
import { createStyleHook } from '@/theme/createStyleHook';

/**
 * Bottom border of a header. Place it below the header, or wrap the header in it. The opaque background hides content
 * that scrolls under the border.
 */
export function HeaderBorder(header: Omit<ViewProps, 'style'>) {
  const styles = useStyle();
  return <View {...header} style={styles.line} />;
}

const useStyle = createStyleHook(({ colors }) => ({
  line: {
    width: '100%',
    paddingBottom: 2,
    borderBottomWidth: 1,
    borderColor: colors.priceColor,
    backgroundColor: colors.background,
  },
}));
