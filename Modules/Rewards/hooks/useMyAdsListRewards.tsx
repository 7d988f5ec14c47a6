import { useEffect, useEffectEvent, useState } from 'react';
import { EmptyView } from '@/components/lists/EmptyView';
import { getEmptyListMessage } from '@/components/myAds/getEmptyListMessage';
import { PullToRefresh } from '@/components/PullToRefresh';
import type { AdListKind } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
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
 */
export function useMyAdsListRewards(listingName: AdListKind, seller: SellerAdsQuery = {}) {
  const [loadActive, active] = useLazyGetMerchantActiveOffersQuery();
  const [loadArchived, archived] = useLazyGetMerchantUnpublishedOffersQuery();
  const [loadSellerOffers, sellerOffers] = useLazyGetSellerOfferListingQuery();
  const [loadFavourites, favourites] = useLazyGetRewardFavoriteListingQuery();
  const { sellerName = '' } = seller;
  /** The title of the last search. It doesn't change while the user is typing. */
  const [searchedTitle, setSearchedTitle] = useState('');
  const [isRefreshing, setRefreshing] = useState(false);

  const isSeller = listingName === 'seller' || seller.sellerAdsList === true;
  const isFavourites = listingName === 'favourite';
  const myOffers = listingName === 'active' ? active : archived;
  const { currentData, isFetching, error } = isFavourites ? favourites : isSeller ? sellerOffers : myOffers;
  const { offers = [], meta = {} } = currentData ?? {};
  const load = async (curPage: number, searchText = searchedTitle) => {
    const page = { curPage, perPage: OFFERS_PER_PAGE };
    if (isFavourites) await loadFavourites(page);
    else if (isSeller)
      await loadSellerOffers({ ...page, agencyNames: sellerName ? [sellerName] : [], search: searchText });
    else await (listingName === 'active' ? loadActive : loadArchived)({ ...page, title: searchText });
  };
  const { curPage = 1, nextPage } = meta;
  const loadNextPage = async () => {
    if (!nextPage || isFetching) return;
    // If offers were removed from the list, later ones have moved up into the last loaded page. Load that page again,
    // so that none is missing.
    if (offers.length < curPage * OFFERS_PER_PAGE) await load(curPage);
    await load(nextPage);
  };
  const search = (input: string) => {
    const searchText = input.trim();
    if (searchText === searchedTitle) return;
    setSearchedTitle(searchText);
    void load(1, searchText);
  };
  const refresh = async () => {
    setRefreshing(true);
    await load(1);
    setRefreshing(false);
  };

  const loadFirstPage = useEffectEvent(() => void load(1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: both are only triggers: they load another list.
  useEffect(loadFirstPage, [listingName, sellerName]);

  const isEmpty = offers.length === 0;
  const needsReload = isEmpty && nextPage !== undefined && !isFetching && !error;
  useEffect(() => {
    if (needsReload) loadFirstPage();
  }, [needsReload]);

  const hasFailed = error !== undefined && !isFetching;
  return {
    offers,
    search,
    pages: {
      searchText: searchedTitle,
      loading: isEmpty && !hasFailed && (isFetching || needsReload || !currentData),
      empty: (
        <EmptyView
          text={searchedTitle ? t('myAdScreen:noResult') : getEmptyListMessage(listingName, seller)}
          error={hasFailed ? getQueryErrorMessage(error) : undefined}
          onRetry={() => void load(1)}
        />
      ),
      more: {
        loading: nextPage !== undefined && !hasFailed,
        failed: hasFailed,
        load: () => void (hasFailed || loadNextPage()),
        // Without a next page, the failed request was a reload of the first page, so repeat that.
        retry: () => void (nextPage ? loadNextPage() : load(1)),
      },
      refreshControl: <PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} />,
    },
  };
}
