import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CACHE_IDS, type ListingName } from '@/config/CommonEnums';
import { LoggedInSelector } from '@/store/auth/selectors';
import { offerQueries } from '../store/offerQueries';
import { offerSection } from '../utils/offerSection';

const firstPage = { curPage: 1, perPage: 10, listType: CACHE_IDS.MY_ADS };

/** The newest offers of a merchant, as one more section of My Ads; nobody else has it. */
export function useOwnOffers(listingName: ListingName) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const askFor = (listing: ListingName) => (isSignedIn && listing === listingName ? firstPage : skipToken);
  // Payments and the merchant's web pages change offers, too.
  const fresh = { refetchOnMountOrArgChange: true };
  const active = offerQueries.getMerchantActiveOffers.useQuery(askFor('active'), fresh);
  const archived = offerQueries.getMerchantUnpublishedOffers.useQuery(askFor('archive'), fresh);
  const { currentData, error, isFetching, isUninitialized, refetch } = listingName === 'active' ? active : archived;
  return {
    ...offerSection(currentData?.offers, error),
    isFetching,
    reload: () => {
      if (!isUninitialized) void refetch();
    },
  };
}
