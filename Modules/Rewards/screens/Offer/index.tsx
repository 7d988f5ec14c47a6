import { DetailScreenLoading } from '@/components/adDetail/DetailScreenLoading';
import { isOpenedFromMyAds } from '@/components/adDetail/isOpenedFromMyAds';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenLayout } from '@/components/ScreenLayout';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { getAdIdentity } from '@/store/adDetail/adIdentity';
import { AdDetailSelector } from '@/store/adDetail/selectors';
import { AdReportErrorSelector } from '@/store/adReport/selectors';
import { LoggedInSelector, UserInfoSelector } from '@/store/auth/selectors';
import { isOwnAd } from '@/store/isOwnAd';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { useGetFavoriteStatusQuery } from '../../store/OffersApi';
import { useGetOfferDetailQuery, useGetOwnOfferQuery, usePreviewOfferQuery } from '../../store/offerQueries';
import { offerDetailRecordSchema } from '../../store/records';
import { RewardDetailScreen } from './RewardDetailScreen';

/** Loads and shows an offer. Merchants can also open their own unpublished offers. */
export default function OfferScreen({ route: { params } }: Pick<ScreenProps<'DetailedScreen'>, 'route'>) {
  const offerId = Number(params.id);
  const isFromMyAds = isOpenedFromMyAds(params);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const isSignedIn = useAppSelector(LoggedInSelector);
  const isActing = useAppSelector(OwnerAdSelector).fetching;
  const isReporting = useAppSelector(AdReportErrorSelector).fetching;
  const options = { refetchOnMountOrArgChange: true };
  const publicOffer = useGetOfferDetailQuery({ offerId }, { ...options, skip: isFromMyAds });
  const myOffer = usePreviewOfferQuery({ offerId }, { ...options, skip: !isFromMyAds });
  const favourites = useGetFavoriteStatusQuery(
    { offerIds: [offerId] },
    { ...options, skip: isFromMyAds || !isSignedIn },
  );

  const { currentData, isFetching, error, refetch } = isFromMyAds ? myOffer : publicOffer;
  const { itemDetail } = useAppSelector((state) => AdDetailSelector(state, ...getAdIdentity(params)));
  // If the offer hasn't loaded yet, or can't be loaded offline, show the copy from the recently viewed ads. It may be
  // incomplete if an older app version has stored it.
  const offer = currentData ?? (isFromMyAds ? undefined : offerDetailRecordSchema(itemDetail));
  // After a merchant has changed an offer, for example with "Unpublish", the public offer isn't loaded again, but this
  // query is. So it provides the labels and actions for merchants who have found their offer like a customer.
  const isOwnPublicOffer = !isFromMyAds && offer && isOwnAd(offer, userInfo);
  const { currentData: ownOffer } = useGetOwnOfferQuery({ offerId }, { ...options, skip: !isOwnPublicOffer });
  if (offer) {
    // Merchants always have at least one action for their offer, so a response without actions is invalid.
    const { labels, actions } = ownOffer?.actions?.length ? ownOffer : offer;
    return (
      <RewardDetailScreen
        itemDetail={{ ...offer, labels, actions }}
        isPreviewDetail={isFromMyAds}
        isFavorite={favourites.currentData?.includes(offerId)}
        selfAd={isOwnAd(offer, userInfo)}
        isLoading={isActing || isReporting}
      />
    );
  }
  if (isFetching || !error) return <DetailScreenLoading />;
  return (
    <ScreenLayout
      header={{ headerTitle: t('detailedScreen:description') }}
      missingData={{ error: getQueryErrorMessage(error), onRetry: refetch }}
    />
  );
}
