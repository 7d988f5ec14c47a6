import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import type { AdListKind } from '@/config/CommonEnums';
import type { SellerAdsQuery } from '@/navigation/params';
import { runAfterInteractions } from '@/platform/interactions';
import { type AdListSection, FIRST_PAGE, NEXT_PAGE, type RequestedPage } from '@/store/adLists';
import { LoggedInSelector } from '@/store/auth/selectors';
import { UserAdsListSelector } from '@/store/myAds/selectors';
import { createLoadSeeAllListAction, getSeeAllListKey, UserAdsListActions } from '@/store/myAds/slice';
import type { RootState } from '@/store/RootReducers';
import { useSeeAllPages } from './useSeeAllPages';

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
  const [searchText, setSearchText] = useState('');

  const { sellerId = '', sellerDrupalId = '', sellerName = '', companyUserId = '', sellerAdsList = false } = seller;
  const hasSellerIds = !sellerAdsList || Boolean(sellerId || sellerDrupalId || sellerName || companyUserId);
  const listQuery = {
    user_id: sellerId,
    userDrupalId: sellerDrupalId,
    username: sellerName,
    companyUserId,
    keyword: searchText,
    section,
    listingName: listingName === 'seller' ? 'active' : listingName,
  } as const;
  // The store holds only one list at a time, which may have been loaded by another screen.
  const isInStore = list.listKey === getSeeAllListKey(listQuery);
  const { hasMore = false, fetching = false, refreshing = false, error = '' } = isInStore ? list : {};
  const cards = isInStore ? list.adItems : [];

  const load = (page: RequestedPage, { keyword = searchText, isRefresh = false } = {}) => {
    if (isSignedIn && hasSellerIds) dispatch(createLoadSeeAllListAction({ ...listQuery, keyword }, page, isRefresh));
  };

  const loadIfNeeded = useEffectEvent(() => {
    if (store.getState().userAdList.listKey !== getSeeAllListKey(listQuery)) load(FIRST_PAGE);
  });
  useFocusEffect(useCallback(() => runAfterInteractions(() => loadIfNeeded()), []));

  const resetList = useEffectEvent(() => {
    const ownKey = getSeeAllListKey(listQuery);
    runAfterInteractions(() => {
      if (store.getState().userAdList.listKey === ownKey) dispatch(UserAdsListActions.userAdListReset());
    });
  });
  useEffect(() => () => resetList(), []);

  const { search, pages } = useSeeAllPages({
    listingName,
    seller,
    isEmpty: cards.length === 0,
    hasMore,
    isStarting: isJustMounted,
    isFetching: fetching,
    isRefreshing: refreshing,
    error,
    searchText,
    setSearchText,
    loadFirstPage: (keyword) => load(FIRST_PAGE, { keyword }),
    loadNextPage: () => load(NEXT_PAGE),
    refresh: () => load(FIRST_PAGE, { isRefresh: true }),
  });
  return { search, pages: { ...pages, cards } };
}
