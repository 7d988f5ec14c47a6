import { ScrollView } from 'react-native';
import { AdGallery } from '@/components/adDetail/AdGallery';
import { AdInfoRow } from '@/components/adDetail/AdInfoRow';
import { AdOwnerLink } from '@/components/adDetail/AdOwnerLink';
import { useOwnerActions } from '@/components/adDetail/adPageActions';
import { getContactActions } from '@/components/adDetail/contactActions';
import { DetailBottomTab } from '@/components/adDetail/DetailBottomTab';
import { TransparentStatusBar } from '@/components/headers/TransparentStatusBar';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenLayout } from '@/components/ScreenLayout';
import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { LoggedInSelector, UserInfoSelector } from '@/store/auth/selectors';
import { createStyleHook } from '@/theme/createStyleHook';
import { ReviewsSection } from '../../components/ReviewsSection';
import { MAX_REVIEWS_ON_DETAIL } from '../../config/RewardsConstants';
import { useExclusiveTask } from '../../hooks/useExclusiveTask';
import { useRewardActions } from '../../hooks/useRewardActions';
import { FORCE_REFETCH } from '../../store/OffersApi';
import { offerQueries, useGetOfferReviewsQuery, useGetRedemptionValidationsQuery } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/records';
import { RewardAdDescription } from './RewardAdDescription';
import { toOfferPageModel } from './toOfferPageModel';
import { refetchClaimPermissions, useClaimActions } from './useClaimActions';

interface RewardDetailProps {
  itemDetail: OfferDetailRecord;
  isFavorite?: boolean;
  selfAd?: boolean;
  isLoading?: boolean;
  /** Whether the merchant has opened the offer from My Ads. */
  isPreviewDetail?: boolean;
  /** Whether this is the preview of an offer that is being written or edited. Then only the publish button works. */
  isPreview?: boolean;
  /** Publishes or updates the offer of a preview. `actionSource` is for analytics. */
  publishOffer?: (actionSource: string) => Promise<unknown>;
}

export function RewardDetailScreen(props: RewardDetailProps) {
  const { itemDetail: offer, isFavorite = false, selfAd = false, isLoading = false } = props;
  const { isPreview = false, isPreviewDetail: isFromMyAds = false, publishOffer } = props;
  const { offerId } = offer;
  const dispatch = useAppDispatch();
  const { userInfo } = useAppSelector(UserInfoSelector);
  const isSignedIn = useAppSelector(LoggedInSelector);
  const { getMerchantOfferActions, isPerformingAction } = useRewardActions();
  const publishing = useExclusiveTask();
  const styles = useStyle();

  // Reviews and claims belong to the stored offer, not to a preview.
  const isUnsaved = isPreview || !offerId;
  const firstReviews = { offerId, curPage: 1, perPage: MAX_REVIEWS_ON_DETAIL };
  const reviews = useGetOfferReviewsQuery(firstReviews, { skip: isUnsaved, refetchOnMountOrArgChange: true });
  const validation = useGetRedemptionValidationsQuery(
    { offerId, forceRefetch: true },
    { skip: isUnsaved || !isSignedIn, refetchOnMountOrArgChange: true },
  );
  // The review and gift forms call this function after sending, possibly after this screen was unmounted. The `refetch`
  // functions of the queries above would throw an error then, so start new requests instead.
  const refresh = () => {
    if (isSignedIn) void refetchClaimPermissions(offerId);
    void dispatch(offerQueries.getOfferReviews.initiate(firstReviews, FORCE_REFETCH));
  };
  const claims = useClaimActions(offer, refresh);

  const uid = String(userInfo?.uid ?? '');
  const model = toOfferPageModel(offer, { uid, isOwner: selfAd, isPreview, mayReadCVs: false });
  const ad = { ...model, isFavorite, actions: getMerchantOfferActions(offerId, model.actions) };
  const { getAction } = useOwnerActions(ad, false);
  const publish = () => void publishing.run(async () => publishOffer?.(ANALYTICS_EVENT_PARAM.PREVIEW));
  const isBusy = isLoading || claims.busy || publishing.busy || isPerformingAction;
  return (
    <ScreenLayout busy={isBusy}>
      <TransparentStatusBar />
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <AdGallery
          ad={ad}
          isPreview={isPreview}
          isPreviewDetail={isFromMyAds}
          selfAd={selfAd}
          publishAction={publish}
        />
        <AdInfoRow data={{ category: ad.category, subcategory: ad.subCategory }} isNextCategory />
        <RewardAdDescription
          ad={ad}
          offer={offer}
          validation={validation.currentData}
          isPreview={isPreview}
          claim={claims.claim}
          gift={claims.gift}
        />
        {!isPreview && (
          <ReviewsSection
            offerId={offerId}
            response={reviews.currentData}
            hasFailed={reviews.isError}
            canReview={validation.currentData?.canReview}
            permissionError={validation.error && getQueryErrorMessage(validation.error)}
            refresh={refresh}
          />
        )}
        <AdOwnerLink ad={ad} isOwner={selfAd} isPreview={isPreview} />
      </ScrollView>
      <DetailBottomTab
        options={getContactActions(ad, () => undefined)}
        onEdit={getAction(STATUS_ACTIONS_IDS.EDIT)}
        disabled={isPreview || isFromMyAds}
      />
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(() => ({
  // Space for the round buttons of the bottom bar, which overlap the page.
  content: { paddingBottom: 30 },
}));
