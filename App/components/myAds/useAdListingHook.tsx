import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { EmptyView } from '@/components/lists/EmptyView';
import { PullToRefresh } from '@/components/PullToRefresh';
import type { AdListKind } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { SellerAdsQuery } from '@/navigation/params';
import { runAfterInteractions } from '@/platform/interactions';
import type { AdListSection } from '@/store/adLists';
import { LoggedInSelector } from '@/store/auth/selectors';
import { UserAdsListSelector } from '@/store/myAds/selectors';
import { createLoadSeeAllListAction, getSeeAllListKey, UserAdsListActions } from '@/store/myAds/slice';
import type { RootState } from '@/store/RootReducers';
import { getEmptyListMessage } from './getEmptyListMessage';

/**
 * Loads the ads of one section page by page: the user's own ads, a seller's ads or the favourites. The returned `pages`
 * are props for `PagedAdList`.
 */
export function useAdListingHook(seller: SellerAdsQuery, listingName: AdListKind, section: AdListSection) {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(LoggedInSelector);
  const list = useAppSelector((state) => UserAdsListSelector(state));
  const isJustMounted = useSkeletonLoading();
  /** The submitted search text, not the one that is being typed. */
  const [keyword, setKeyword] = useState('');

  const { sellerId = '', sellerDrupalId = '', sellerName = '', companyUserId = '', sellerAdsList = false } = seller;
  const hasSellerIds = !sellerAdsList || Boolean(sellerId || sellerDrupalId || sellerName || companyUserId);
  const listQuery = {
    user_id: sellerId,
    userDrupalId: sellerDrupalId,
    username: sellerName,
    companyUserId,
    keyword,
    section,
    listingName: listingName === 'seller' ? 'active' : listingName,
  } as const;
  // The store holds only one list at a time, which may have been loaded by another screen.
  const isInStore = list.listKey === getSeeAllListKey(listQuery);
  const { hasMore = false, fetching = false, refreshing = false, error = '' } = isInStore ? list : {};
  const adItems = isInStore ? list.adItems : [];

  const load = (page: number, isRefresh = false, searchText = keyword) => {
    if (isSignedIn && hasSellerIds)
      dispatch(createLoadSeeAllListAction({ ...listQuery, keyword: searchText }, page, isRefresh));
  };
  const search = (newText: string) => {
    const searchText = newText.trim();
    if (searchText === keyword) return;
    setKeyword(searchText);
    load(0, false, searchText);
  };

  const loadIfNeeded = useEffectEvent(() => {
    if (store.getState().userAdList.listKey !== getSeeAllListKey(listQuery)) load(0);
  });
  useFocusEffect(useCallback(() => runAfterInteractions(() => loadIfNeeded()), []));

  const resetList = useEffectEvent(() => {
    const ownKey = getSeeAllListKey(listQuery);
    runAfterInteractions(() => {
      if (store.getState().userAdList.listKey === ownKey) dispatch(UserAdsListActions.userAdListReset());
    });
  });
  useEffect(() => () => resetList(), []);

  // True if the user has removed all loaded ads, but the server has more.
  const needsReload = adItems.length === 0 && hasMore && !fetching && !refreshing && !error;
  const reload = useEffectEvent(() => load(0));
  useEffect(() => {
    if (needsReload) reload();
  }, [needsReload]);

  const loadNextPage = () => {
    if (hasMore && adItems.length && !fetching && !refreshing) load(1);
  };
  const loading = adItems.length === 0 && (fetching || needsReload || (isJustMounted && !error));
  return {
    search,
    pages: {
      cards: adItems,
      searchText: keyword,
      loading,
      empty: (
        <EmptyView
          text={keyword ? t('myAdScreen:noResult') : getEmptyListMessage(listingName, seller)}
          error={error}
          onRetry={() => load(0)}
        />
      ),
      more: {
        loading: hasMore && !error,
        failed: Boolean(error),
        load: () => !error && loadNextPage(),
        retry: loadNextPage,
      },
      refreshControl: <PullToRefresh refreshing={refreshing} onRefresh={() => load(0, true)} />,
    },
  };
}
