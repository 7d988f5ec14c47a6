import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from '@/components/hooks/storeHooks';
import type { AdListKind } from '@/config/CommonEnums';
import { LoggedInSelector } from '@/store/auth/selectors';
import { MY_ADS_OFFERS_QUERY, offerQueries } from '../store/offerQueries';
import { toOfferSection } from '../utils/toOfferSection';

/**
 * Returns the signed-in merchant's newest offers as a section of My Ads. Without offers there is no section, so other
 * users don't see one. A tap on My Ads loads the offers again, see `initialAdsListsLoading`.
 */
export function useMyOffers(listingName: AdListKind) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const isActiveList = listingName === 'active';
  // Don't use cached offers, because payments and the merchant's website may have changed them.
  const queryOptions = { refetchOnMountOrArgChange: true };
  const active = offerQueries.getMerchantActiveOffers.useQuery(
    isSignedIn && isActiveList ? MY_ADS_OFFERS_QUERY : skipToken,
    queryOptions,
  );
  const archived = offerQueries.getMerchantUnpublishedOffers.useQuery(
    isSignedIn && listingName === 'archive' ? MY_ADS_OFFERS_QUERY : skipToken,
    queryOptions,
  );
  const { currentData, error, isFetching, isUninitialized, refetch } = isActiveList ? active : archived;
  return {
    // A user who had no offers when they were last loaded doesn't miss any if loading them again fails.
    ...toOfferSection(currentData?.offers, currentData ? undefined : error),
    isFetching,
    /** Whether the offers are loading for the first time. */
    isLoading: isFetching && !currentData,
    reload: () => {
      if (!isUninitialized) void refetch();
    },
  };
}
