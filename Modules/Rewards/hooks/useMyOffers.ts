import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { type AdListKind, CACHE_IDS } from '@/config/CommonEnums';
import { LoggedInSelector } from '@/store/auth/selectors';
import { offerQueries } from '../store/offerQueries';
import { toOfferSection } from '../utils/toOfferSection';

const firstPage = { curPage: 1, perPage: 10, listType: CACHE_IDS.MY_ADS };

/**
 * Returns the signed-in merchant's newest offers as a section of My Ads. There is no section for users who aren't
 * merchants.
 */
export function useMyOffers(listingName: AdListKind) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const getQueryFor = (listing: AdListKind) => (isSignedIn && listing === listingName ? firstPage : skipToken);
  // Don't use cached offers, because payments and the merchant's website may have changed them.
  const queryOptions = { refetchOnMountOrArgChange: true };
  const active = offerQueries.getMerchantActiveOffers.useQuery(getQueryFor('active'), queryOptions);
  const archived = offerQueries.getMerchantUnpublishedOffers.useQuery(getQueryFor('archive'), queryOptions);
  const { currentData, error, isFetching, isUninitialized, refetch } = listingName === 'active' ? active : archived;
  return {
    ...toOfferSection(currentData?.offers, error),
    isFetching,
    reload: () => {
      if (!isUninitialized) void refetch();
    },
  };
}
