import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { TransparentButton } from '@/components/buttons/TransparentButton';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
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
  response?: OfferReviewsResponse;
  hasFailed: boolean;
  canReview?: boolean;
  /** The error message if loading `canReview` has failed. Shown when the customer tries to write a review. */
  permissionError?: string;
  refresh: () => void;
};

export function ReviewsSection({ offerId, response, hasFailed, canReview, permissionError, refresh }: Props) {
  const { reviews = [], totalReviews = 0 } = response ?? {};
  const navigation = useNavigation();
  const styles = useStyle();
  const openReviewForm = useThrottledCallback(() => {
    if (permissionError) {
      showFlashMessage({ message: permissionError, alertType: FlashMessageType.WARNING });
      return refresh();
    }
    navigation.navigate(NAVIGATION_SCREENS.rewardReviewFormScreen, { offerId, onReviewSuccess: refresh });
  });
  const openAllReviews = useThrottledCallback(() =>
    navigation.navigate(NAVIGATION_SCREENS.rewardReviewListScreen, { offerId }),
  );
  return (
    <View style={styles.section}>
      <TextDefault H5 semiBold numberOfLines={1} role="heading">
        {t('rewardReviews:reviews')}
      </TextDefault>
      {canReview && (
        <Touchable onPress={() => openReviewForm()} style={styles.writeButton}>
          <TextDefault link medium style={styles.link}>
            {t('rewardReviews:leaveReview')}
          </TextDefault>
          <VectorIcon
            name="arrow_right"
            size={Metrics.icons.tiny}
            color={styles.mutedText.color}
            style={mirroredInRTL}
          />
        </Touchable>
      )}
      {reviews.map((review) => (
        <ReviewItem key={review.offerReviewId} {...review} />
      ))}
      {!response && <ListFooter loading={!hasFailed} failed={hasFailed} retry={refresh} />}
      {response && !reviews.length && !totalReviews && (
        <TextDefault link style={styles.mutedText}>
          {t('rewardReviews:noReviews')}
        </TextDefault>
      )}
      {totalReviews > MAX_REVIEWS_ON_DETAIL && (
        <TransparentButton
          title={t('rewardsCommon:readMore')}
          onPress={() => openAllReviews()}
          viewProps={styles.more}
        />
      )}
    </View>
  );
}

const bottomBorder = { borderBottomWidth: Metrics.thinHorizontalLineHeight };

const useStyle = createStyleHook(({ colors }) => ({
  section: { ...Alignment.PHmedium, ...Alignment.PTlarge, ...Alignment.PBsmall },
  writeButton: {
    ...bottomBorder,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderColor: colors.horizontalLineLight,
  },
  link: { color: colors.primary },
  mutedText: { color: colors.lightFontColor, ...Alignment.MTsmall },
  more: {
    width: 120,
    alignSelf: 'center',
    borderWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.primary,
    ...Alignment.MTmedium,
  },
}));
