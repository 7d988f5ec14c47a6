import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';

type Props = { pictureCount?: number; rowStyle?: StyleProp<ViewStyle> };

/** The strip over the bottom of a card's picture: how many pictures there are. */
export const AdFavouriteRow = memo(function AdFavouriteRow({ pictureCount = 0, rowStyle }: Props) {
  if (pictureCount < 2) return null;
  return (
    <View aria-hidden style={[styles.row, rowStyle]}>
      <View style={styles.count}>
        <TextDefault small medium textColor={styles.number}>
          {` ${pictureCount} `}
        </TextDefault>
        <VectorIcon name="cam" size={Metrics.icons.tiny} color={COLORS.white} style={styles.shade} />
      </View>
    </View>
  );
});

/** Sets white apart from a white picture. */
const shade = { textShadowColor: COLORS.blackO6, textShadowOffset: { width: 0, height: 0 }, textShadowRadius: 3 };

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 3,
    paddingHorizontal: 5,
    backgroundColor: COLORS.blackO1,
    pointerEvents: 'none',
  },
  count: { flexDirection: 'row', alignItems: 'center' },
  number: { color: COLORS.white, ...shade },
  shade,
});
