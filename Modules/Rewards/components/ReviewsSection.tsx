import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { useThrottle } from '@/components/hooks/useThrottle';
import { mirrored } from '@/components/icons/mirrored';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { MAX_REVIEWS_ON_DETAIL } from '../config/RewardsConstants';
import type { OfferReviewRecord } from '../store/records';
import { ReviewItem } from './ReviewItem';

type Props = {
  offerId: number;
  /** The first ones. */
  reviews?: readonly OfferReviewRecord[];
  totalCount?: number;
  /** The customer has claimed the offer, and not said yet how it was. */
  canReview?: boolean;
  onReviewSuccess: () => void;
};

/** What others say of an offer, with the way to say something oneself. */
export function ReviewsSection({ offerId, reviews = [], totalCount = 0, canReview, onReviewSuccess }: Props) {
  const navigation = useNavigation();
  const styles = useStyle();
  const write = useThrottle(() =>
    navigation.navigate(NAVIGATION_SCREENS.rewardReviewFormScreen, { offerId, onReviewSuccess }),
  );
  const readAll = useThrottle(() => navigation.navigate(NAVIGATION_SCREENS.rewardReviewListScreen, { offerId }));
  return (
    <View style={styles.section}>
      <TextDefault H5 semiBold numberOfLines={1} role="heading">
        {t('rewardReviews:reviews')}
      </TextDefault>
      {canReview && (
        <Touch onPress={write()} style={styles.write}>
          <TextDefault link medium style={styles.link}>
            {t('rewardReviews:leaveReview')}
          </TextDefault>
          <VectorIcon name="arrow_right" size={Metrics.icons.tiny} color={styles.quiet.color} style={mirrored} />
        </Touch>
      )}
      {reviews.map((review) => (
        <ReviewItem key={review.offerReviewId} {...review} />
      ))}
      {!reviews.length && !totalCount && (
        <TextDefault link style={styles.quiet}>
          {t('rewardReviews:noReviews')}
        </TextDefault>
      )}
      {totalCount > MAX_REVIEWS_ON_DETAIL && (
        <TransparentButton title={t('rewardsCommon:readMore')} onPress={readAll()} viewProps={styles.more} />
      )}
    </View>
  );
}

const line = { borderBottomWidth: Metrics.thinHorizontalLineHeight };

const useStyle = themedStyles(({ colors }) => ({
  section: { ...Alignment.PHmedium, ...Alignment.PTlarge, ...Alignment.PBsmall },
  write: {
    ...line,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderColor: colors.horizontalLineLight,
  },
  link: { color: colors.primary },
  quiet: { color: colors.lightFontColor, ...Alignment.MTsmall },
  more: {
    width: 120,
    alignSelf: 'center',
    borderWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.primary,
    ...Alignment.MTmedium,
  },
}));
