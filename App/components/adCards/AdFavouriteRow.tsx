import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { COLORS } from '@/theme';

type Props = { pictureCount?: number; rowStyle?: StyleProp<ViewStyle> };

/** Lies over the bottom of a card's picture and says how many pictures there are. */
export const AdFavouriteRow = memo(function AdFavouriteRow({ pictureCount = 0, rowStyle }: Props) {
  if (pictureCount < 2) return null;
  return (
    <View aria-hidden style={[styles.row, rowStyle]}>
      <View style={styles.count}>
        <TextDefault small medium textColor={styles.number}>
          {pictureCount}
        </TextDefault>
        <VectorIcon name="cam" size={12} color={COLORS.white} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 6,
    pointerEvents: 'none',
  },
  count: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 20,
    paddingHorizontal: 7,
    borderRadius: 10,
    backgroundColor: COLORS.blackO6,
  },
  number: { color: COLORS.white, lineHeight: 16 },
});
