import { useTheme } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';

type Props = {
  rating: number;
  /** If missing, the rating is read-only. */
  onRatingChange?: (rating: number) => void;
  starSize: number;
};

const STARS = [1, 2, 3, 4, 5];

/** Fractions of a star are rounded up. */
export function StarRating({ rating, onRatingChange, starSize }: Props) {
  const { colors } = useTheme();
  const renderStar = (position: number) => (
    <VectorIcon
      key={position}
      iconType={ICON_TYPES.FontAwesome}
      name={position - 1 < rating ? 'star' : 'star-o'}
      size={starSize}
      color={colors.reviewStarYellow}
    />
  );
  const label = `${rating} / 5`;
  if (!onRatingChange)
    return (
      <View accessible role="img" aria-label={label} style={styles.row}>
        {STARS.map(renderStar)}
      </View>
    );
  return (
    <View role="radiogroup" aria-label={t('rewardReviews:singleRating')} style={styles.row}>
      {STARS.map((position) => (
        <Pressable
          key={position}
          role="radio"
          aria-checked={position === rating}
          aria-label={`${position} / 5`}
          hitSlop={8}
          onPress={() => onRatingChange(position)}
          style={styles.star}
        >
          {renderStar(position)}
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  star: { paddingHorizontal: 5 },
});
