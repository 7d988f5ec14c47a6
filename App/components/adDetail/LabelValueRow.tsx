import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  label: string;
  children: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function LabelValueRow({ label, children, onPress, style }: Props) {
  const styles = useStyle();
  const halves = (
    <>
      <TextDefault small medium numberOfLines={2} style={[styles.half, styles.label]}>
        {label}
      </TextDefault>
      <View style={styles.half}>{children}</View>
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{halves}</View>;
  return (
    <Touchable role="link" onPress={onPress} style={[styles.row, style]}>
      {halves}
    </Touchable>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    columnGap: 10,
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PVsmall,
    ...Alignment.MHmedium,
  },
  // `minWidth: 0` keeps a long word from making its half wider than the other.
  half: { flex: 1, minWidth: 0 },
  label: { textTransform: 'uppercase', color: colors.lightFontColor },
}));
