import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { EmptyView } from '@/components/lists/EmptyView';
import { PullToRefresh } from '@/components/PullToRefresh';
import type { AdSectionKey, ListingName } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { SellerDescriptor } from '@/navigation/params';
import { afterInteractions } from '@/platform/interactions';
import { LoggedInSelector } from '@/store/auth/selectors';
import { UserAdsListSelector } from '@/store/myAds/selectors';
import { fullListKey, fullListRequest, UserAdsListActions } from '@/store/myAds/slice';
import type { RootState } from '@/store/RootReducers';
import { emptyText } from './emptyText';

/**
 * All ads of one section: the user's own, a seller's or the favourites, page by page. `pages` is what the list that draws
 * them needs.
 */
export function useAdListingHook(seller: SellerDescriptor, listingName: ListingName, section: AdSectionKey) {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(LoggedInSelector);
  const list = useAppSelector((state) => UserAdsListSelector(state));
  const isNew = useSkeletonLoading();
  /** What was searched for last, not what is being typed. */
  const [keyword, setKeyword] = useState('');

  const { sellerId = '', sellerDrupalId = '', sellerName = '', companyUserId = '', sellerAdsList = false } = seller;
  const isKnown = !sellerAdsList || Boolean(sellerId || sellerDrupalId || sellerName || companyUserId);
  const asked = {
    user_id: sellerId,
    userDrupalId: sellerDrupalId,
    username: sellerName,
    companyUserId,
    keyword,
    section,
    listingName: listingName === 'seller' ? 'active' : listingName,
  } as const;
  // The store holds one list at a time, which may belong to another screen.
  const isOwn = list.of === fullListKey(asked);
  const { hasMore = false, fetching = false, refreshing = false, error = '' } = isOwn ? list : {};
  const adItems = isOwn ? list.adItems : [];

  const load = (page: number, isPulled = false, words = keyword) => {
    if (isSignedIn && isKnown) dispatch(fullListRequest({ ...asked, keyword: words }, page, isPulled));
  };
  const search = (typed: string) => {
    const words = typed.trim();
    if (words === keyword) return;
    setKeyword(words);
    load(0, false, words);
  };

  const loadUnlessThere = useEffectEvent(() => {
    if (store.getState().userAdList.of !== fullListKey(asked)) load(0);
  });
  useFocusEffect(useCallback(() => afterInteractions(() => loadUnlessThere()), []));

  const leave = useEffectEvent(() => {
    const own = fullListKey(asked);
    afterInteractions(() => {
      if (store.getState().userAdList.of === own) dispatch(UserAdsListActions.userAdListReset());
    });
  });
  useEffect(() => () => leave(), []);

  // All loaded ads have been removed, but there are more pages.
  const isUsedUp = adItems.length === 0 && hasMore && !fetching && !refreshing && !error;
  const refill = useEffectEvent(() => load(0));
  useEffect(() => {
    if (isUsedUp) refill();
  }, [isUsedUp]);

  const next = () => {
    if (hasMore && adItems.length && !fetching && !refreshing) load(1);
  };
  const loading = adItems.length === 0 && (fetching || isUsedUp || (isNew && !error));
  return {
    search,
    pages: {
      cards: adItems,
      searched: keyword,
      loading,
      empty: (
        <EmptyView
          text={keyword ? t('myAdScreen:noResult') : emptyText(listingName, seller)}
          error={error}
          onRetry={() => load(0)}
        />
      ),
      more: { loading: hasMore && !error, failed: Boolean(error), load: () => !error && next(), retry: next },
      refreshControl: <PullToRefresh refreshing={refreshing} onRefresh={() => load(0, true)} />,
    },
  };
}
