import { memo } from 'react';
import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';

export const TabBadge = memo(function TabBadge({ count }: { count: number | string }) {
  const styles = useStyle();
  return (
    <View style={styles.disc}>
      <TextDefault semiBold center numberOfLines={1} allowFontScaling={false} style={styles.count}>
        {count}
      </TextDefault>
    </View>
  );
});

const useStyle = createStyleHook(() => ({
  disc: {
    width: 20,
    height: 20,
    borderRadius: 20,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.primaryOrange,
  },
  count: { fontSize: 10, lineHeight: 14, color: COLORS.white },
}));
