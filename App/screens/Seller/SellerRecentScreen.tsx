/*
 * Joins two sources into one list: the seller's offers, which have their own hook, and the other
 * ads, from a store slice that holds one seller at a time. Several of these screens can be open on
 * top of each other, so a key built from both user ids tells whose ads the slice holds. It is
 * compared before ads are shown, loaded or reset.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useSellerOffers } from '@rewards/forScreens';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { MyAdsSectionList } from '@/components/myAds/MyAdsSectionList';
import type { BackEndId } from '@/config/BackEnds';
import { runAfterInteractions } from '@/platform/interactions';
import type { Id } from '@/services/records/schema';
import type { RootState } from '@/store/RootReducers';
import { SellerActiveMainListSelector } from '@/store/sellerAds/selectors';
import { getSellerKey, SellerActiveAdActions } from '@/store/sellerAds/slice';

type Props = {
  uid: Id;
  drupalUid: Id;
  sellerName: string;
  companyUserId: Id;
  /** The back end of the ad from which this screen was opened. */
  zelNextCategory: BackEndId;
};

/** A seller's ads, in sections: offers, properties, cars, and other ads. */
export function SellerRecentScreen({ uid, drupalUid, sellerName, companyUserId, zelNextCategory }: Props) {
  const store = useStore<RootState>();
  const isJustOpened = useSkeletonLoading();
  const { listKey: loadedSellerKey, ...ads } = useAppSelector((state) => SellerActiveMainListSelector(state));
  const currentSellerKey = getSellerKey(uid, drupalUid);
  // While the slice holds another seller's ads, this screen behaves as if nothing were loaded, so
  // those ads don't appear under the wrong name.
  const { adItems, fetching, refreshing, error } = loadedSellerKey === currentSellerKey ? ads : NO_ADS;
  const offers = useSellerOffers(sellerName);
  const sections = [...offers.sections, ...adItems];
  // `every` is true for an empty array, so having no sections at all also counts as empty.
  const isEmpty = sections.every(({ data }) => !data.length);
  const request = (isRefreshing: boolean) =>
    SellerActiveAdActions.sellerActiveAdRequest(isRefreshing, uid, drupalUid, companyUserId, sellerName);

  // If another seller's screen was opened from this one, the store contains that seller's ads. Load this seller's ads
  // again.
  const loadIfMissing = useEffectEvent(() => {
    // Reads the store directly, because its state may have changed since the last render. A
    // request that is already running for this seller counts as loaded, which avoids a second one.
    const sellerAds = store.getState().sellerActiveAds;
    if (sellerAds.listKey !== currentSellerKey || !(sellerAds.sellerAdItems || sellerAds.fetching))
      store.dispatch(request(false));
  });
  // The stable callback makes this run once per focus and not after each render, while the effect
  // event still sees the current props.
  useFocusEffect(useCallback(() => runAfterInteractions(() => loadIfMissing()), []));

  const resetAds = useEffectEvent(() => {
    runAfterInteractions(() => {
      // The key is checked when the callback runs, not when the screen closes. By then, the screen
      // below may have requested its own seller's ads, which a reset would remove.
      if (store.getState().sellerActiveAds.listKey === currentSellerKey)
        store.dispatch(SellerActiveAdActions.sellerActiveAdReset());
    });
  });
  useEffect(() => () => resetAds(), []);

  // `isJustOpened` covers the time before the first request has set `fetching`. An error ends that
  // phase early, so that it isn't hidden by the loading state.
  const isWaiting = fetching || offers.isFetching || (isJustOpened && !error);
  return (
    <MyAdsSectionList
      sellerDetails={{ sellerAdsList: true, sellerId: uid, sellerDrupalId: drupalUid, sellerName, companyUserId }}
      sectionList={sections}
      listingName={zelNextCategory === 'rewards' ? 'seller' : 'active'}
      sectionAdsAction={(isRefreshing) => {
        // The returned action only loads the ads of the slice, so the offers have to be reloaded
        // separately.
        offers.reload();
        return request(isRefreshing);
      }}
      refreshing={refreshing}
      scrollEnabled={!(isEmpty && fetching)}
      isEmptyList={isEmpty}
      isLoading={isWaiting && (isEmpty || !adItems.length)}
      error={error || offers.error}
    />
  );
}

const NO_ADS = { adItems: [], fetching: false, refreshing: false, error: '' };
