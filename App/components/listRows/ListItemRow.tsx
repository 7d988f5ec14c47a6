import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { __iOS__ } from '@/platform/flags';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  title?: string;
  /** Shows `countText` and an arrow at the end of the row. */
  showCount?: boolean;
  countText?: string;
  keyItem?: string;
  onTapped?: () => void;
  btnStyle?: StyleProp<ViewStyle>;
};

export const ListItemRow = memo(function ListItemRow(props: Props) {
  const { title, showCount = true, countText = '', keyItem, onTapped, btnStyle } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const handlePress = useThrottledCallback(onTapped);
  if (!title) return null;
  return (
    <View style={styles.box}>
      <Touchable key={keyItem} onPress={() => handlePress()} style={[styles.row, btnStyle]}>
        <TextDefault link style={styles.title}>
          {title}
        </TextDefault>
        {showCount && (
          <>
            <TextDefault small style={styles.count}>
              {commaSeparatedString(countText)}
            </TextDefault>
            <VectorIcon
              name="arrow-right"
              size={Metrics.icons.tiny}
              color={colors.placeholderFontColor}
              style={mirroredInRTL}
            />
          </>
        )}
      </Touchable>
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  box: { borderBottomWidth: 0.3, borderColor: colors.horizontalLineSame },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    ...Alignment.PLxSmall,
    ...Alignment.PRmedium,
    ...Alignment.PVmedium,
  },
  title: { flex: 1, paddingTop: __iOS__ ? 2 : 0 },
  count: { color: colors.primary, ...Alignment.PRxSmall },
}));
