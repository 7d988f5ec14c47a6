import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSearchAnalytics } from '@/components/hooks/useSearchAnalytics';
import { EmptyView } from '@/components/lists/EmptyView';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { PullToRefresh } from '@/components/PullToRefresh';
import { NoSearchResults } from '@/components/searchResults/NoSearchResults';
import { PagedAdList } from '@/components/searchResults/PagedAdList';
import { ResultSortView, SortFilterType } from '@/components/searchResults/ResultSortView';
import { SearchResultHeader } from '@/components/searchResults/SearchResultHeader';
import type { SearchResultsProps } from '@/components/searchResults/searchResultsProps';
import { useSearchHook } from '@/components/searchResults/useSearchHook';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { LoggedInSelector } from '@/store/auth/selectors';
import { getSubCategoryIdPath, type SearchValues } from '@/store/search/searchValues';
import { createStyleHook } from '@/theme/createStyleHook';
import { OFFERS_PER_PAGE } from '../config/RewardsConstants';
import { usePagedList } from '../hooks/usePagedList';
import { FORCE_REFETCH, useGetFavoriteStatusQuery } from '../store/OffersApi';
import { offerQueries } from '../store/offerQueries';

/** The values of `sortBy` in requests, in the order of the sort options. The default order has none. */
const SORT_VALUES = ['', 'New Offers', 'Expiry Date'];

export default function SearchResultsReward(props: SearchResultsProps) {
  const { searchValues = {}, categoryName, subcategoryName, isGlobalSearch } = props;
  const navigation = useNavigation();
  const { key: source } = useRoute();
  const dispatch = useAppDispatch();
  const sendEvent = useSearchAnalytics();
  const styles = useStyle();
  const { listType, changeListType, isSorting, toggleSortingModal } = useSearchHook();

  const loadPage = (page: number) => {
    const values: SearchValues = { per_page: OFFERS_PER_PAGE, ...searchValues, cur_page: page };
    return dispatch(offerQueries.getOfferListing.initiate(values, FORCE_REFETCH));
  };
  const searchKey = JSON.stringify(searchValues);
  const results = usePagedList(
    loadPage,
    ({ offers, meta: { totalResults = 0 } }, page) => {
      const perPage = Number(searchValues.per_page) || OFFERS_PER_PAGE;
      return { items: offers, total: totalResults, hasMore: offers.length > 0 && page * perPage < totalResults };
    },
    searchKey,
  );
  const isSignedIn = useAppSelector(LoggedInSelector);
  const { currentData: favouriteIds = [] } = useGetFavoriteStatusQuery(
    {},
    { skip: !isSignedIn, refetchOnMountOrArgChange: true },
  );

  const { error } = results;
  const isEmpty = !results.items.length;
  const [initialSearchValues] = useState(searchValues);
  // Goes back after the first search has failed; the error message is already visible. If the user has changed the
  // search on this screen, it stays open.
  const goBackIfUnchanged = useEffectEvent(() => {
    if (isEmpty && searchValues === initialSearchValues && navigation.isFocused() && navigation.canGoBack())
      navigation.goBack();
  });
  useEffect(() => {
    if (error) goBackIfUnchanged();
  }, [error]);

  const changeSearch = (changed: Partial<SearchValues>) =>
    navigation.setParams({ searchValues: { ...searchValues, ...changed, cur_page: 1 } });
  const openFilters = () =>
    navigation.navigate(NAVIGATION_SCREENS.filterScreen, {
      searchValues,
      isGlobalSearch,
      opener: { source, target: navigation.getState()?.key ?? '' },
    });
  const selectedSort = Math.max(0, SORT_VALUES.indexOf(searchValues.sortBy ?? ''));
  const selectSort = (key: number) => {
    toggleSortingModal();
    if (key !== selectedSort) changeSearch({ sortBy: SORT_VALUES[key] || undefined });
    const scope = {
      categoryId: Number(searchValues.im_cl_category),
      categoryName,
      subCategoryId: getSubCategoryIdPath(searchValues).at(-1),
      subCategoryName: subcategoryName.at(-1),
    };
    sendEvent(ANALYTICS_EVENT.APPLIED_SORTING, scope, { isGlobalSearch: String(isGlobalSearch) });
  };
  return (
    <View style={styles.page}>
      <SearchResultHeader
        count={error && isEmpty ? undefined : results.total}
        listType={listType}
        showHeader
        toggleModal={toggleSortingModal}
        changeListType={changeListType}
        filterAction={openFilters}
        // "Dorar" is a plan with which merchants pay for each offer. The customer can search for these offers only.
        isDorar={searchValues.isDorarOnly === 'true'}
        dorarFilterToggle={(isOn) => changeSearch({ isDorarOnly: isOn ? 'true' : undefined })}
      />
      <OverlayHost>
        <PagedAdList
          cards={results.items.map((offer) => ({ ...offer, isFavorite: favouriteIds.includes(offer.id) }))}
          searchText={searchKey}
          listType={listType}
          loading={results.loading}
          empty={error ? <EmptyView error={error} onRetry={results.more.retry} /> : <NoSearchResults />}
          more={results.more}
          refreshControl={<PullToRefresh refreshing={results.refreshing} onRefresh={results.refresh} />}
        />
        <ResultSortView
          visible={isSorting}
          selectedSort={selectedSort}
          sortFilterType={SortFilterType.rewards}
          selectSort={selectSort}
        />
      </OverlayHost>
    </View>
  );
}

const useStyle = createStyleHook(() => ({
  page: { flex: 1 },
}));
