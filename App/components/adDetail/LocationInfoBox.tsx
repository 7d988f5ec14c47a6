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
  // Servers send 0, as a number or as text, if the address has no such number.
  const isMissing = !value || Number(value) === 0;
  return (
    <View style={styles.box}>
      <TextDefault H5 bold numberOfLines={1} style={styles.value}>
        {isMissing ? '-' : value}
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
