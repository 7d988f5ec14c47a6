import { useFocusEffect } from '@react-navigation/native';
import { useSellerOffers } from '@rewards/forScreens';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { MyAdsSectionList } from '@/components/myAds/MyAdsSectionList';
import type { BackEnd } from '@/config/BackEnds';
import { afterInteractions } from '@/platform/interactions';
import type { Id } from '@/services/records/readers';
import type { RootState } from '@/store/RootReducers';
import { SellerActiveMainListSelector } from '@/store/sellerAds/selectors';
import { SellerActiveAdActions, sellerKey } from '@/store/sellerAds/slice';

type Props = {
  uid: Id;
  drupalUid: Id;
  sellerName: string;
  companyUserId: Id;
  /** The back end of the ad that led to the seller. */
  zelNextCategory: BackEnd;
};

/** What a seller offers, a row for each back end. The store holds one seller at a time. */
export function SellerRecentScreen({ uid, drupalUid, sellerName, companyUserId, zelNextCategory }: Props) {
  const store = useStore<RootState>();
  const isNew = useSkeletonLoading();
  const { of, ...ads } = useAppSelector((state) => SellerActiveMainListSelector(state));
  const own = sellerKey(uid, drupalUid);
  const { adItems, fetching, refreshing, error } = of === own ? ads : NOTHING;
  const offers = useSellerOffers(sellerName);
  const sections = [...offers.sections, ...adItems];
  const isEmpty = sections.every(({ data }) => !data.length);
  const request = (isPulled: boolean) =>
    SellerActiveAdActions.sellerActiveAdRequest(isPulled, uid, drupalUid, companyUserId, sellerName);

  // The page of another seller may have been open over this one.
  const comeIn = useEffectEvent(() => {
    const held = store.getState().sellerActiveAds;
    if (held.of !== own || !(held.sellerAdItems || held.fetching)) store.dispatch(request(false));
  });
  useFocusEffect(useCallback(() => afterInteractions(() => comeIn()), []));

  const leave = useEffectEvent(() => {
    afterInteractions(() => {
      if (store.getState().sellerActiveAds.of === own) store.dispatch(SellerActiveAdActions.sellerActiveAdReset());
    });
  });
  useEffect(() => () => leave(), []);

  return (
    <MyAdsSectionList
      sellerDetails={{ sellerAdsList: true, sellerId: uid, sellerDrupalId: drupalUid, sellerName, companyUserId }}
      sectionList={sections}
      listingName={zelNextCategory === 'rewards' ? 'seller' : 'active'}
      sectionAdsAction={(isPulled) => {
        offers.reload();
        return request(isPulled);
      }}
      refreshing={refreshing}
      scrollEnabled={!(isEmpty && fetching)}
      isEmptyList={isEmpty}
      isLoading={(isEmpty || !adItems.length) && ((isNew && !error) || fetching || offers.isFetching)}
      error={error || offers.error}
    />
  );
}

const NOTHING = { adItems: [], fetching: false, refreshing: false, error: '' };
