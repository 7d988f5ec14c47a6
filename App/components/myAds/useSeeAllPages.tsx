import { useEffect, useEffectEvent } from 'react';
import { EmptyView } from '@/components/lists/EmptyView';
import { PullToRefresh } from '@/components/PullToRefresh';
import type { AdListKind } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { SellerAdsQuery } from '@/navigation/params';

type SeeAllList = {
  listingName: AdListKind;
  seller: SellerAdsQuery;
  isEmpty: boolean;
  hasMore: boolean;
  /** True until the first request has been sent. */
  isStarting: boolean;
  isFetching: boolean;
  isRefreshing: boolean;
  error: string;
  /** The submitted search text, not the one that is being typed. */
  searchText: string;
  setSearchText: (text: string) => void;
  /** Loads the first page for a new search text, or for the current one. */
  loadFirstPage: (newSearchText?: string) => void;
  loadNextPage: () => void;
  refresh: () => void;
};

function getEmptyListMessage({ searchText, seller, listingName }: SeeAllList) {
  if (searchText) return t('myAdScreen:noResult');
  if (seller.sellerAdsList) return t('myAdScreen:sellerEmptyList', { seller: seller.sellerName ?? '' });
  return t('myAdScreen:myAdsEmptyList', { ads: t(`myAdScreen:${listingName === 'seller' ? 'active' : listingName}`) });
}

/**
 * What the "See all" lists of ads and of offers have in common, wherever their data comes from: searching, reloading,
 * and the states of the list. The returned `pages` are props for `PagedAdList`, without the cards.
 *
 * Search results follow other rules, see `useSearchResults`.
 */
export function useSeeAllPages(list: SeeAllList) {
  const { isEmpty, hasMore, isFetching, isRefreshing, error, searchText, loadFirstPage, loadNextPage } = list;
  const canLoad = hasMore && !isFetching && !isRefreshing && !error;

  // The user has removed all loaded ads, but the server has more.
  const needsReload = isEmpty && canLoad;
  const reload = useEffectEvent(() => loadFirstPage());
  useEffect(() => {
    if (needsReload) reload();
  }, [needsReload]);

  const search = (input: string) => {
    const newText = input.trim();
    if (newText === searchText) return;
    list.setSearchText(newText);
    loadFirstPage(newText);
  };
  return {
    search,
    pages: {
      searchText,
      loading: isEmpty && (isFetching || needsReload || (list.isStarting && !error)),
      empty: <EmptyView text={getEmptyListMessage(list)} error={error} onRetry={() => loadFirstPage()} />,
      more: {
        loading: hasMore && !error,
        failed: Boolean(error),
        load: () => {
          if (canLoad && !isEmpty) loadNextPage();
        },
        // Without a next page, the failed request was a reload of the first page, so repeat that.
        retry: () => (hasMore ? loadNextPage() : loadFirstPage()),
      },
      refreshControl: <PullToRefresh refreshing={isRefreshing} onRefresh={list.refresh} />,
    },
  };
}
