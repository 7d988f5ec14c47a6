import dayjs from 'dayjs';
import { memo } from 'react';
import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import type { OfferReviewRecord } from '../store/records';
import { StarRating } from './StarRating';
import '@/i18n/DateLocaleSetup';

function formatCount(count = 0, singular: 'singleRating' | 'singleReview', plural: 'ratings' | 'reviews') {
  const noun = count <= 1 ? singular : plural;
  return `${count} ${t(`rewardReviews:${noun}`)}`;
}

export const ReviewItem = memo(function ReviewItem({ rating = 0, reviewedOn, review, reviewer }: OfferReviewRecord) {
  const styles = useStyle();
  const { firstName = '', lastName = '', totalRatings, totalReviews } = reviewer ?? {};
  const date = dayjs(reviewedOn ?? '');
  const counts = [
    formatCount(totalRatings, 'singleRating', 'ratings'),
    formatCount(totalReviews, 'singleReview', 'reviews'),
  ].join(' . ');
  return (
    <View style={styles.item}>
      <TextDefault medium numberOfLines={1} forceRTL={false} style={styles.name}>
        {`${firstName} ${lastName}`.trim()}
      </TextDefault>
      <TextDefault small numberOfLines={1} forceRTL={false} style={styles.mutedText}>
        {`(${counts})`}
      </TextDefault>
      <View style={styles.row}>
        <StarRating rating={rating} starSize={20} />
        <TextDefault small numberOfLines={1} style={styles.mutedText}>
          {date.isValid() ? date.format('MMMM D, YYYY') : ''}
        </TextDefault>
      </View>
      {!!review && (
        <TextDefault link numberOfLines={4} forceRTL={false} style={styles.text}>
          {review}
        </TextDefault>
      )}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  item: {
    rowGap: 6,
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PVmedium,
  },
  name: { color: colors.primary },
  mutedText: { color: colors.lightFontColor },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  text: { lineHeight: 21 },
}));
