import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { useThrottle } from '@/components/hooks/useThrottle';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { ListFooter } from '@/components/lists/ListFooter';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { showFlashMessage } from '@/utils/flash';
import { MAX_REVIEWS_ON_DETAIL } from '../config/RewardsConstants';
import type { OfferReviewsResponse } from '../store/records';
import { ReviewItem } from './ReviewItem';

type Props = {
  offerId: number;
  answer?: OfferReviewsResponse;
  isFailed: boolean;
  canReview?: boolean;
  /** The error message if loading `canReview` has failed. Shown when the customer tries to write a review. */
  refusal?: string;
  refresh: () => void;
};

export function ReviewsSection({ offerId, answer, isFailed, canReview, refusal, refresh }: Props) {
  const { reviews = [], totalReviews = 0 } = answer ?? {};
  const navigation = useNavigation();
  const styles = useStyle();
  const openReviewForm = useThrottle(() => {
    if (!refusal)
      return navigation.navigate(NAVIGATION_SCREENS.rewardReviewFormScreen, { offerId, onReviewSuccess: refresh });
    showFlashMessage({ message: refusal, alertType: FlashMessageType.WARNING });
    refresh();
  });
  const openAllReviews = useThrottle(() => navigation.navigate(NAVIGATION_SCREENS.rewardReviewListScreen, { offerId }));
  return (
    <View style={styles.section}>
      <TextDefault H5 semiBold numberOfLines={1} role="heading">
        {t('rewardReviews:reviews')}
      </TextDefault>
      {canReview && (
        <Touchable onPress={openReviewForm()} style={styles.write}>
          <TextDefault link medium style={styles.link}>
            {t('rewardReviews:leaveReview')}
          </TextDefault>
          <VectorIcon name="arrow_right" size={Metrics.icons.tiny} color={styles.quiet.color} style={mirroredInRTL} />
        </Touchable>
      )}
      {reviews.map((review) => (
        <ReviewItem key={review.offerReviewId} {...review} />
      ))}
      {!answer && <ListFooter loading={!isFailed} failed={isFailed} onRetry={refresh} />}
      {answer && !reviews.length && !totalReviews && (
        <TextDefault link style={styles.quiet}>
          {t('rewardReviews:noReviews')}
        </TextDefault>
      )}
      {totalReviews > MAX_REVIEWS_ON_DETAIL && (
        <TransparentButton title={t('rewardsCommon:readMore')} onPress={openAllReviews()} viewProps={styles.more} />
      )}
    </View>
  );
}

const bottomBorder = { borderBottomWidth: Metrics.thinHorizontalLineHeight };

const useStyle = createStyleHook(({ colors }) => ({
  section: { ...Alignment.PHmedium, ...Alignment.PTlarge, ...Alignment.PBsmall },
  write: {
    ...bottomBorder,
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
