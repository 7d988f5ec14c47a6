import { useNavigation } from '@react-navigation/native';
import { memo, useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { AdStrip } from '@/components/adCards/AdStrip';
import { SeeAllButton } from '@/components/buttons/SeeAllButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { Spinner } from '@/components/loaders/Spinner';
import { TextDefault } from '@/components/typography/TextDefault';
import { DEFAULT_ADS_LIST } from '@/config/FilterConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { SEE_ALL_BTN_HIDE } from '@/config/ScreenConstants';
import { sharedEndpoints } from '@/services/SharedApi';
import { HomeSectionAdItemSelector, RECENTLY_VIEWED } from '@/store/home/selectors';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  /** The key of the section. */
  filterItemKey: string;
  /** Its title. */
  filterCategory?: string;
};

/** One section of the home: its title, a strip of cards, and the way to all its ads. */
export const HomeRow = memo(function HomeRow({ filterItemKey, filterCategory = '' }: Props) {
  const navigation = useNavigation();
  const styles = useStyle();
  const row = useAppSelector((state) => HomeSectionAdItemSelector(state, filterItemKey));
  // An ad's page that opens over the home is drawn first: with its ad, the recently viewed ones change as well.
  const { items, hasMore, keyTime } = useDeferredValue(row);
  const [page, setPage] = useState(1);
  const dispatch = useAppDispatch();
  const [isFetching, setFetching] = useState(false);

  const isHistory = filterItemKey === RECENTLY_VIEWED;
  const shown = isHistory ? items.slice(0, page * DEFAULT_ADS_LIST.number_of_ads) : items;
  if (!shown.length) return null;

  const loadMore = async () => {
    if (isHistory) return setPage(2);
    // By what is known now: the row that is drawn may still promise a page that has just come.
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
      <AdStrip
        key={keyTime}
        ads={shown.map(({ adId, ...card }) => ({ ...card, id: adId }))}
        hideFavourite
        onEndReached={loadMore}
        footer={hasMore && (isFetching ? <Spinner style={styles.more} /> : <View style={styles.more} />)}
      />
      {!SEE_ALL_BTN_HIDE.includes(filterItemKey) && (
        <SeeAllButton
          of={filterCategory}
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

const useStyle = themedStyles(() => ({
  title: { ...Alignment.PHmedium, ...Alignment.MTlarge, ...Alignment.MBsmall },
  more: { height: 130, width: 60 },
}));
