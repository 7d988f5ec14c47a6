import { useTheme } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { ICON_TYPES } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';

type Props = {
  rating: number;
  /** Without it the stars only show. */
  onRatingChange?: (rating: number) => void;
  starSize: number;
};

const STARS = [1, 2, 3, 4, 5];

/** Five stars, as many of them filled as the rating has begun. */
export function StarRating({ rating, onRatingChange, starSize }: Props) {
  const { colors } = useTheme();
  const star = (place: number) => (
    <VectorIcon
      key={place}
      iconType={ICON_TYPES.FontAwesome}
      name={place - 1 < rating ? 'star' : 'star-o'}
      size={starSize}
      color={colors.reviewStarYellow}
    />
  );
  const label = `${rating} / 5`;
  if (!onRatingChange)
    return (
      <View accessible role="img" aria-label={label} style={styles.row}>
        {STARS.map(star)}
      </View>
    );
  return (
    <View role="radiogroup" aria-label={t('rewardReviews:singleRating')} style={styles.row}>
      {STARS.map((place) => (
        <Pressable
          key={place}
          role="radio"
          aria-checked={place === rating}
          aria-label={`${place} / 5`}
          hitSlop={8}
          onPress={() => onRatingChange(place)}
          style={styles.star}
        >
          {star(place)}
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  star: { paddingHorizontal: 5 },
});
