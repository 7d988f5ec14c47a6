import { DetailScreenLoading } from '@/components/adDetail/DetailScreenLoading';
import { isFromMyAds } from '@/components/adDetail/isFromMyAds';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { Screen } from '@/components/Screen';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { textOf } from '@/services/queryFailures';
import { askedAd } from '@/store/adDetail/askedAd';
import { AdDetailSelector } from '@/store/adDetail/selectors';
import { AdReportErrorSelector } from '@/store/adReport/selectors';
import { LoggedInSelector, UserInfoSelector } from '@/store/auth/selectors';
import { isOwnAd } from '@/store/isOwnAd';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { useGetFavoriteStatusQuery } from '../../store/OffersApi';
import { useGetOfferDetailQuery, usePreviewOfferQuery } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/offers';
import { RewardDetailScreen } from './RewardDetailScreen';

/** The history holds offers as this module has made them. */
const isWhole = (ad: object | undefined): ad is OfferDetailRecord =>
  ad !== undefined && 'offerId' in ad && 'agency' in ad && 'originalImages' in ad;

/** Loads the offer that the route names; a merchant's own lists also lead to offers that nobody else can see. */
export default function OpenedOffer({ route: { params } }: Pick<ScreenProps<'DetailedScreen'>, 'route'>) {
  const offerId = Number(params.id);
  const isPreviewDetail = isFromMyAds(params);
  const { userInfo } = useAppSelector(UserInfoSelector);
  const isSignedIn = useAppSelector(LoggedInSelector);
  const isActing = useAppSelector(OwnerAdSelector).fetching;
  const isReporting = useAppSelector(AdReportErrorSelector).fetching;
  const options = { refetchOnMountOrArgChange: true };
  const shown = useGetOfferDetailQuery({ offerId }, { ...options, skip: isPreviewDetail });
  const own = usePreviewOfferQuery({ offerId }, { ...options, skip: !isPreviewDetail });
  const saved = useGetFavoriteStatusQuery(
    { offerIds: [offerId] },
    { ...options, skip: isPreviewDetail || !isSignedIn },
  );

  const { currentData, isFetching, error, refetch } = isPreviewDetail ? own : shown;
  const { itemDetail } = useAppSelector((state) => AdDetailSelector(state, ...askedAd(params)));
  // What the phone knows of the offer shows at once, and also without a network.
  const offer = currentData ?? (!isPreviewDetail && isWhole(itemDetail) ? itemDetail : undefined);
  if (offer)
    return (
      <RewardDetailScreen
        itemDetail={offer}
        isPreviewDetail={isPreviewDetail}
        isFavorite={saved.currentData?.includes(offerId)}
        selfAd={isOwnAd(offer, userInfo)}
        isLoading={isActing || isReporting}
      />
    );
  if (isFetching || !error) return <DetailScreenLoading />;
  return (
    <Screen
      header={{ headerTitle: t('detailedScreen:description') }}
      missing={{ error: textOf(error), onRetry: refetch }}
    />
  );
}
