import { useEffect, useEffectEvent, useState } from 'react';
import { useSeeAllPages } from '@/components/myAds/useSeeAllPages';
import type { AdListKind } from '@/config/CommonEnums';
import type { SellerAdsQuery } from '@/navigation/params';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { OFFERS_PER_PAGE } from '../config/RewardsConstants';
import { useLazyGetRewardFavoriteListingQuery } from '../store/OffersApi';
import {
  useLazyGetMerchantActiveOffersQuery,
  useLazyGetMerchantUnpublishedOffersQuery,
  useLazyGetSellerOfferListingQuery,
} from '../store/offerQueries';

/**
 * Loads a list of offers page by page: the merchant's own active or archived offers, a seller's offers, or the user's
 * favourites. Only the favourites can't be searched.
 *
 * The offers are read from the query cache, because offers that the user deletes, unpublishes or removes from the
 * favourites disappear from it. `usePagedList` wouldn't notice that: it keeps its own copy of each page.
 */
export function useMyAdsListRewards(listingName: AdListKind, seller: SellerAdsQuery = {}) {
  const [loadActive, active] = useLazyGetMerchantActiveOffersQuery();
  const [loadArchived, archived] = useLazyGetMerchantUnpublishedOffersQuery();
  const [loadSellerOffers, sellerOffers] = useLazyGetSellerOfferListingQuery();
  const [loadFavourites, favourites] = useLazyGetRewardFavoriteListingQuery();
  const { sellerName = '' } = seller;
  const [searchText, setSearchText] = useState('');
  const [isRefreshing, setRefreshing] = useState(false);

  const isFavourites = listingName === 'favourite';
  const isOtherMerchant = listingName === 'seller' || seller.sellerAdsList === true;
  const getQuery = () => {
    if (isFavourites) return favourites;
    if (isOtherMerchant) return sellerOffers;
    return listingName === 'active' ? active : archived;
  };
  const { currentData, isFetching, error } = getQuery();
  const { offers = [], meta = {} } = currentData ?? {};
  const { curPage: lastLoadedPage = 1, nextPage } = meta;

  const load = async (curPage: number, title = searchText) => {
    const page = { curPage, perPage: OFFERS_PER_PAGE };
    const agencyNames = sellerName ? [sellerName] : [];
    if (isFavourites) await loadFavourites(page);
    else if (isOtherMerchant) await loadSellerOffers({ ...page, agencyNames, search: title });
    else if (listingName === 'active') await loadActive({ ...page, title });
    else await loadArchived({ ...page, title });
  };
  const loadNextPage = async () => {
    if (!nextPage) return;
    // If offers were removed from the list, later ones have moved up into the last loaded page. Load that page again,
    // so that none is missing.
    if (offers.length < lastLoadedPage * OFFERS_PER_PAGE) await load(lastLoadedPage);
    await load(nextPage);
  };
  const refresh = async () => {
    setRefreshing(true);
    await load(1);
    setRefreshing(false);
  };

  const loadFirstPage = useEffectEvent(() => void load(1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: both are only triggers: they load another list.
  useEffect(loadFirstPage, [listingName, sellerName]);

  const { search, pages } = useSeeAllPages({
    listingName,
    seller,
    isEmpty: offers.length === 0,
    hasMore: nextPage !== undefined,
    isStarting: !currentData,
    isFetching,
    isRefreshing,
    // During a retry, the query still has the previous error.
    error: error && !isFetching ? getQueryErrorMessage(error) : '',
    searchText,
    setSearchText,
    loadFirstPage: (title) => void load(1, title),
    loadNextPage: () => void loadNextPage(),
    refresh: () => void refresh(),
  });
  return { offers, search, pages };
}
