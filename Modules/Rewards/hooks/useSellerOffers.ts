import { skipToken } from '@reduxjs/toolkit/query';
import { useGetSellerOfferListingQuery } from '../store/offerQueries';
import { toOfferSection } from '../utils/toOfferSection';

/** Returns the first offers of a seller as a section of the seller's page. */
export function useSellerOffers(sellerName: string) {
  const { currentData, error, isFetching, isUninitialized, refetch } = useGetSellerOfferListingQuery(
    sellerName ? { curPage: 1, agencyNames: [sellerName] } : skipToken,
  );
  return {
    ...toOfferSection(currentData?.offers, error),
    isFetching,
    reload: () => {
      if (!isUninitialized) void refetch();
    },
  };
}
