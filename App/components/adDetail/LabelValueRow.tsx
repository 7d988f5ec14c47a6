import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  label: string;
  children: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function LabelValueRow({ label, children, onPress, style }: Props) {
  const styles = useStyle();
  const columns = (
    <>
      <TextDefault small medium numberOfLines={2} style={[styles.column, styles.label]}>
        {label}
      </TextDefault>
      <View style={styles.column}>{children}</View>
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{columns}</View>;
  return (
    <Touchable role="link" onPress={onPress} style={[styles.row, style]}>
      {columns}
    </Touchable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    columnGap: 10,
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PVsmall,
    ...Alignment.MHmedium,
  },
  // `minWidth: 0` keeps both columns equally wide, even if one contains a long word.
  column: { flex: 1, minWidth: 0 },
  label: { textTransform: 'uppercase', color: colors.lightFontColor },
}));
