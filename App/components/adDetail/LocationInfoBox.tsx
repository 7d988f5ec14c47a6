import { memo } from 'react';
import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { createStyleHook } from '@/theme/createStyleHook';

/** One number of an address, such as the street number, with its label below. */
export const LocationInfoBox = memo(function LocationInfoBox({
  label,
  value,
}: {
  label: string;
  value?: string | number;
}) {
  const styles = useStyle();
  return (
    <View style={styles.box}>
      <TextDefault H5 bold numberOfLines={1} style={styles.value}>
        {value || '-'}
      </TextDefault>
      <TextDefault terms style={styles.label}>
        {label}
      </TextDefault>
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  box: { flex: 1, maxWidth: '33%' },
  value: { color: colors.primary },
  label: { color: colors.lightFontColor },
}));
