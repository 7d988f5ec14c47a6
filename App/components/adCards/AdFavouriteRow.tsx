import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import type { BackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { COLORS } from '@/theme/colors';
import { Metrics } from '@/theme/metrics';
import { FavoriteIcon } from './FavoriteIcon';

type Props = {
  id?: Id;
  adCategoryId?: string;
  zelNextCategory?: BackEndId;
  pictureCount?: number;
  isFavorite?: boolean;
  rowStyle?: StyleProp<ViewStyle>;
  showFavoriteIcon?: boolean;
};

/** Strip at the bottom of a card's picture, with the number of pictures and the favourite button. */
export const AdFavouriteRow = memo(function AdFavouriteRow(props: Props) {
  const { id, adCategoryId, zelNextCategory, isFavorite, pictureCount = 0, rowStyle, showFavoriteIcon = true } = props;
  const hasFavoriteButton = showFavoriteIcon && id !== undefined;
  if (pictureCount < 2 && !hasFavoriteButton) return null;
  return (
    <View style={[styles.row, rowStyle]}>
      <View aria-hidden style={styles.count}>
        {pictureCount > 1 && (
          <>
            <TextDefault small medium textColor={styles.number}>
              {` ${pictureCount} `}
            </TextDefault>
            <VectorIcon name="cam" size={Metrics.icons.tiny} color={COLORS.white} style={styles.shade} />
          </>
        )}
      </View>
      {hasFavoriteButton && (
        <FavoriteIcon
          key={`${zelNextCategory} ${id}`}
          adId={id}
          isFavorite={isFavorite}
          categoryId={adCategoryId}
          zelNextCategory={zelNextCategory}
        />
      )}
    </View>
  );
});

/** Shadow that keeps white text and icons readable on light pictures. */
const iconShadow = { textShadowColor: COLORS.blackO6, textShadowOffset: { width: 0, height: 0 }, textShadowRadius: 3 };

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
    pointerEvents: 'box-none',
  },
  count: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  number: { color: COLORS.white, ...iconShadow },
  shade: iconShadow,
});
