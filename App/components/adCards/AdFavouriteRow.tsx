import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { COLORS, Metrics } from '@/theme';

type Props = { pictureCount?: number; rowStyle?: StyleProp<ViewStyle> };

/** Lies over the bottom of a card's picture and says how many pictures there are. */
export const AdFavouriteRow = memo(function AdFavouriteRow({ pictureCount = 0, rowStyle }: Props) {
  if (pictureCount < 2) return null;
  return (
    <View aria-hidden style={[styles.row, rowStyle]}>
      <TextDefault small textColor={styles.count}>
        {` ${pictureCount} `}
      </TextDefault>
      <VectorIcon name="cam" size={Metrics.icons.tiny} color={COLORS.white} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: COLORS.blackO1,
    pointerEvents: 'none',
  },
  count: { color: COLORS.white },
});
