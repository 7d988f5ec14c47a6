import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { type AdListKind, CACHE_IDS } from '@/config/CommonEnums';
import { LoggedInSelector } from '@/store/auth/selectors';
import { offerQueries } from '../store/offerQueries';
import { toOfferSection } from '../utils/toOfferSection';

const firstPage = { curPage: 1, perPage: 10, listType: CACHE_IDS.MY_ADS };

/**
 * Returns the signed-in merchant's newest offers as a section of My Ads. Without offers there is no section, so other
 * users don't see one.
 */
export function useMyOffers(listingName: AdListKind) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const isActiveList = listingName === 'active';
  // Don't use cached offers, because payments and the merchant's website may have changed them.
  const queryOptions = { refetchOnMountOrArgChange: true };
  const active = offerQueries.getMerchantActiveOffers.useQuery(
    isSignedIn && isActiveList ? firstPage : skipToken,
    queryOptions,
  );
  const archived = offerQueries.getMerchantUnpublishedOffers.useQuery(
    isSignedIn && listingName === 'archive' ? firstPage : skipToken,
    queryOptions,
  );
  const { currentData, error, isFetching, isUninitialized, refetch } = isActiveList ? active : archived;
  return {
    ...toOfferSection(currentData?.offers, error),
    isFetching,
    reload: () => {
      if (!isUninitialized) void refetch();
    },
  };
}
