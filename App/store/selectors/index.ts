// What screens read of the store, as one set.
export * from '../adDetail/selectors';
export * from '../adOptions/selectors';
export * from '../adReport/selectors';
export * from '../auth/selectors';
export * from '../categories/levelSelectors';
export * from '../categories/selectors';
export * from '../categories/treeSelectors';
export * from '../coordinates/selectors';
export * from '../favourites/selectors';
export * from '../home/selectors';
export * from '../myAds/selectors';
export * from '../ownerAd/selectors';
export * from '../packages/selectors';
export * from '../posting/selectors';
export * from '../search/selectors';
export * from '../searchHistory/selectors';
export * from '../sellerAds/selectors';
