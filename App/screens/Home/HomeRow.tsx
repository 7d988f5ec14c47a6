import { useNavigation } from '@react-navigation/native';
import { memo, useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { AdCarousel } from '@/components/adCards/AdCarousel';
import { SeeAllButton } from '@/components/buttons/SeeAllButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { Spinner } from '@/components/loaders/Spinner';
import { TextDefault } from '@/components/typography/TextDefault';
import { DEFAULT_ADS_LIST } from '@/config/FilterConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { SEE_ALL_BTN_HIDE } from '@/config/ScreenConstants';
import { sharedEndpoints } from '@/services/SharedApi';
import { HomeSectionAdItemSelector, RECENTLY_VIEWED_KEY } from '@/store/home/selectors';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = {
  /** Key of the home section: a category id, "featured" or "recently_viewed". */
  filterItemKey: string;
  /** Title of the home section. */
  filterCategory?: string;
};

/** A section of the home screen: a title, a horizontal list of ads, and a button to see all of them. */
export const HomeRow = memo(function HomeRow({ filterItemKey, filterCategory = '' }: Props) {
  const navigation = useNavigation();
  const styles = useStyle();
  const row = useAppSelector((state) => HomeSectionAdItemSelector(state, filterItemKey));
  // Opening an ad also updates the recently viewed ads. The update is deferred, so that the ad's screen renders first.
  const { items, hasMore, keyTime } = useDeferredValue(row);
  const [page, setPage] = useState(1);
  const dispatch = useAppDispatch();
  const [isFetching, setFetching] = useState(false);

  const isRecentlyViewed = filterItemKey === RECENTLY_VIEWED_KEY;
  const visibleItems = isRecentlyViewed ? items.slice(0, page * DEFAULT_ADS_LIST.number_of_ads) : items;
  if (!visibleItems.length) return null;

  const loadMore = async () => {
    // Only the last 20 opened ads are stored, so there is no third page.
    if (isRecentlyViewed) return setPage(2);
    // Checks `row`, because the deferred `hasMore` may be outdated.
    if (!row.hasMore || isFetching) return;
    const nextPage = { itemKey: filterItemKey };
    setFetching(true);
    await dispatch(sharedEndpoints.getHomeFeaturedAds.initiate(nextPage, { forceRefetch: true, subscribe: false }));
    setFetching(false);
  };
  return (
    <>
      <TextDefault H5 semiBold role="heading" numberOfLines={2} style={styles.title}>
        {filterCategory}
      </TextDefault>
      <AdCarousel
        key={keyTime}
        ads={visibleItems.map(({ adId, ...card }) => ({ ...card, id: adId }))}
        hideFavourite
        onEndReached={loadMore}
        footer={hasMore && (isFetching ? <Spinner style={styles.more} /> : <View style={styles.more} />)}
      />
      {!SEE_ALL_BTN_HIDE.includes(filterItemKey) && (
        <SeeAllButton
          sectionName={filterCategory}
          onPress={() =>
            navigation.navigate(NAVIGATION_SCREENS.subCategoryScreen, {
              categoryId: Number(filterItemKey),
              categoryName: filterCategory,
            })
          }
        />
      )}
    </>
  );
});

const useStyle = createStyleHook(() => ({
  title: { ...Alignment.PHmedium, ...Alignment.MTlarge, ...Alignment.MBsmall },
  more: { height: 130, width: 60 },
}));
