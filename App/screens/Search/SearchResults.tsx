import { useNavigation, useRoute } from '@react-navigation/native';
import { memo, useState } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useHasTransitionEnded } from '@/components/hooks/useHasTransitionEnded';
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
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import {
  isShowroomCategory,
  SEARCH_PARAMS,
  SKIP_BRAND_NEW_FILTER_IDS,
  SOLD_FILTER_IDS,
} from '@/config/FilterConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { BoolToString } from '@/config/ScreenConstants';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { lazyComponent } from '@/navigation/lazyComponent';
import { AllowedDateSortSelector } from '@/store/auth/selectors';
import { getSubCategoryIdPath, isCarSearch, type SearchValues } from '@/store/search/searchValues';
import { createStyleHook } from '@/theme/createStyleHook';
import { applySortChoice, getActiveSortKey, type SortChoice } from './sorting';
import { useSearchResults } from './useSearchResults';

const SearchResultsReward = lazyComponent(() => import('@rewards/screens/SearchResultsReward'));

/** The results of a search. Offers come from another service, which has its own filters and sort options. */
export const SearchResults = memo(function SearchResults(props: SearchResultsProps) {
  const isReward = Number(props.searchValues?.im_cl_category) === CATEGORIES_IDS.ZelloraRewards;
  return isReward ? <SearchResultsReward {...props} /> : <AdResults {...props} />;
});

function getSortFilterType(category: number) {
  if (category === CATEGORIES_IDS.Jobs) return SortFilterType.jobs;
  return category === CATEGORIES_IDS.JobSeeker ? SortFilterType.jobsSeeker : SortFilterType.ads;
}

function AdResults({ searchValues, categoryName, subcategoryName, isGlobalSearch }: SearchResultsProps) {
  const navigation = useNavigation();
  const { key: source } = useRoute();
  const styles = useStyle();
  const sendEvent = useSearchAnalytics();
  const isSettled = useHasTransitionEnded();
  const canSortByDate = useAppSelector(AllowedDateSortSelector);
  const [sortChoice, setSortChoice] = useState<SortChoice>();
  const { listType, changeListType, isSorting, toggleSortingModal } = useSearchHook();

  const isSortedByUser = sortChoice?.search === searchValues;
  const values = applySortChoice({ ...SEARCH_PARAMS, ...searchValues }, sortChoice, isSortedByUser);
  // A different object starts a new search, so pass the one that the user has changed last.
  const results = useSearchResults(values, isSortedByUser ? sortChoice : searchValues, isSettled);

  const category = Number(searchValues?.im_cl_category);
  const path = getSubCategoryIdPath(values);
  const lastSubCategoryId = Number(path.at(-1));
  const isCars = isCarSearch(values);
  const isShowRoom = isShowroomCategory(path[0]);
  const sortFilterType = getSortFilterType(category);
  const showSoldFilter = SOLD_FILTER_IDS.includes(category);

  const updateSearch = (changes: Partial<SearchValues>) =>
    navigation.setParams({
      searchValues: { ...SEARCH_PARAMS, ...searchValues, ...changes },
      globalSearch: isGlobalSearch,
    });
  const openFilters = () =>
    navigation.navigate(NAVIGATION_SCREENS.filterScreen, {
      searchValues: values,
      isGlobalSearch,
      opener: { source, target: navigation.getState()?.key ?? '' },
    });
  const selectedSort = getActiveSortKey(values, sortChoice);
  const selectSort = (key: number) => {
    toggleSortingModal();
    if (key !== selectedSort) setSortChoice({ key, search: searchValues });
    const subCategoryId = values.job_role || lastSubCategoryId;
    const scope = { categoryId: category, categoryName, subCategoryId, subCategoryName: subcategoryName.at(-1) };
    sendEvent(ANALYTICS_EVENT.APPLIED_SORTING, scope, { isGlobalSearch: String(isGlobalSearch) });
  };

  const header = (
    <SearchResultHeader
      count={results.isCountKnown ? results.count : undefined}
      listType={listType}
      showHeader={results.isActive}
      hideSorting={sortFilterType !== SortFilterType.ads && !canSortByDate}
      toggleModal={toggleSortingModal}
      changeListType={changeListType}
      filterAction={openFilters}
      showSoldFilter={showSoldFilter}
      showBrandNewFilter={showSoldFilter && !SKIP_BRAND_NEW_FILTER_IDS.includes(lastSubCategoryId)}
      isSold={searchValues?.show_sold}
      isBrandNew={searchValues?.brand_new}
      soldFilterToggle={(showSold) => updateSearch({ show_sold: BoolToString[`${showSold}`] })}
      brandNewFilterToggle={(newOnly) => updateSearch({ brand_new: BoolToString[`${newOnly}`] })}
      isShowRoom={isShowRoom}
      showroomData={searchValues?.showroomData}
    />
  );
  return (
    <View style={styles.page}>
      {!isShowRoom && header}
      <OverlayHost>
        <PagedAdList
          cards={results.searchItems}
          searchText={JSON.stringify(values)}
          listType={listType}
          loading={results.loading}
          // A showroom's banner is part of the list, so that it scrolls away and leaves more space for the ads.
          header={isShowRoom ? <View style={styles.banner}>{header}</View> : undefined}
          empty={results.error ? <EmptyView error={results.error} onRetry={results.retry} /> : <NoSearchResults />}
          more={results.more}
          refreshControl={
            results.isActive ? <PullToRefresh refreshing={results.refreshing} onRefresh={results.refresh} /> : undefined
          }
        />
        <ResultSortView
          visible={isSorting}
          selectedSort={selectedSort}
          sortFilterType={sortFilterType}
          zelNextCategory={isCars ? ZEL_NEXT_CATEGORIES.Vehicles : ''}
          selectSort={selectSort}
        />
      </OverlayHost>
    </View>
  );
}

const useStyle = createStyleHook(() => ({
  page: { flex: 1 },
  // A negative margin cancels the list's padding, because the banner has its own.
  banner: { marginHorizontal: -15 },
}));
