import type { UnknownAction } from '@reduxjs/toolkit';
import { useMyOffers } from '@rewards/forScreens';
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { MyAdsSectionList } from '@/components/myAds/MyAdsSectionList';
import { runAfterInteractions } from '@/platform/interactions';
import {
  UserActiveMainListSelector,
  UserDraftMainListSelector,
  UserHistoryMainListSelector,
} from '@/store/myAds/selectors';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from '@/store/myAds/slice';
import type { RootState } from '@/store/RootReducers';

type TabProps = {
  slice: 'userActiveAds' | 'userDraftAds' | 'userHistoryAds';
  listingName: 'active' | 'draft' | 'archive';
  select: typeof UserActiveMainListSelector;
  load: (refreshing?: boolean) => UnknownAction;
};

function MyAdsTab({ slice, listingName, select, load }: TabProps) {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const { adItems, fetching, refreshing, error } = useAppSelector((state) => select(state));
  const offers = useMyOffers(listingName);
  const sections = [...offers.sections, ...adItems];
  const isJustOpened = useSkeletonLoading();
  const isEmptyList = sections.every(({ data }) => data.length === 0);
  const isWaiting = fetching || (!error && (offers.isFetching || isJustOpened));
  // The other ads may have loaded before the offers. Until these arrive, nobody knows whether the user has any.
  const isWaitingForOffers = isEmptyList && !error && offers.isLoading;

  // Loads the tab's ads if they aren't in the store yet. Posting an ad, for example, only loads the active ads.
  useEffect(
    () =>
      runAfterInteractions(() => {
        const { userAdItems, fetching: isLoading } = store.getState()[slice];
        if (!userAdItems && !isLoading) dispatch(load());
      }),
    [store, dispatch, slice, load],
  );

  return (
    <MyAdsSectionList
      sectionList={sections}
      listingName={listingName}
      sectionAdsAction={(isRefreshing) => {
        offers.reload();
        return load(isRefreshing);
      }}
      refreshing={refreshing}
      scrollEnabled={!(sections.length === 0 && fetching)}
      isEmptyList={isEmptyList}
      isLoading={(adItems.length === 0 && isWaiting) || isWaitingForOffers}
      error={error || offers.error}
    />
  );
}

export const ActiveAds = () => (
  <MyAdsTab
    slice="userActiveAds"
    listingName="active"
    select={UserActiveMainListSelector}
    load={UserActiveAdActions.userActiveAdRequest}
  />
);

export const DraftAds = () => (
  <MyAdsTab
    slice="userDraftAds"
    listingName="draft"
    select={UserDraftMainListSelector}
    load={UserDraftAdActions.userDraftAdRequest}
  />
);

export const ArchiveAds = () => (
  <MyAdsTab
    slice="userHistoryAds"
    listingName="archive"
    select={UserHistoryMainListSelector}
    load={UserHistoryAdActions.userHistoryAdRequest}
  />
);
