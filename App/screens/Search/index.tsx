/*
 * Shows the results of the search held in the route parameters, with a search field in the header.
 * A submitted text is cleaned and written back into those parameters, which renders the screen
 * again, so they are the one place where the current search lives. Except for rewards, the search
 * is then also added to the history and reported to analytics.
 */
import { SearchHeaderInline } from '@/components/headers/SearchHeaderInline';
import { useAppDispatch } from '@/components/hooks/storeHooks';
import { useSearchAnalytics } from '@/components/hooks/useSearchAnalytics';
import { ScreenLayout } from '@/components/ScreenLayout';
import { useSearchCategoryNames } from '@/components/searchResults/useSearchCategoryNames';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { ScreenProps } from '@/navigation/params';
import { runAfterInteractions } from '@/platform/interactions';
import { getSubCategoryIdPath, type SearchValues, sanitizeKeyword } from '@/store/search/searchValues';
import { SearchHistoryActions } from '@/store/searchHistory/slice';
import { Alignment } from '@/theme/alignment';
import { SearchResults } from './SearchResults';

export default function SearchScreen({ navigation, route: { params = {} } }: ScreenProps<'SearchScreen'>) {
  const { searchValues, globalSearch = true, openKeyboard = false } = params;
  const search: SearchValues = searchValues || {};
  const { categoryName, subcategoryName } = useSearchCategoryNames(search);
  const dispatch = useAppDispatch();
  const sendEvent = useSearchAnalytics();

  // The keyword is an argument because `search` still holds the previous one: this function
  // belongs to the render in which the user submitted the text.
  const saveToHistory = (keyword: string) => {
    // A job role replaces the whole sub-category path, so a search with the role 7 is saved with
    // the path [7].
    const path = search.job_role ? [search.job_role] : getSubCategoryIdPath(search);
    const subCategoryName = subcategoryName.at(-1);
    // Without a category, `Number(undefined)` is NaN, which `||` turns into 0, the id under which
    // a global search is saved.
    const scope = { categoryId: Number(search.im_cl_category) || 0, categoryName, subCategoryName };
    const { showroomData } = search;
    dispatch(SearchHistoryActions.addSearchRequest({ key: keyword, ...scope, subCategoryId: path, showroomData }));
    if (search.im_cl_category)
      sendEvent(ANALYTICS_EVENT.BROWSE_SEARCH, { ...scope, subCategoryId: path.at(-1) }, { key: keyword });
    else sendEvent(ANALYTICS_EVENT.GLOBAL_SEARCH, scope, { key: keyword });
  };
  const submit = (text: string) => {
    const keyword = sanitizeKeyword(text);
    // The cleaned text is compared, so submitting the current keyword again neither changes the
    // parameters nor adds another history entry.
    if (keyword === search.keyword) return;
    const isReward = Number(search.im_cl_category) === CATEGORIES_IDS.ZelloraRewards;
    // Copying `search` keeps the category and the filters when the keyword changes. A rewards
    // search also returns to page 1, since a later page of the old results says nothing about the
    // new ones.
    navigation.setParams({ searchValues: { ...search, keyword, ...(isReward && { cur_page: 1 }) } });
    // The history only contains searches for ads, not for offers.
    if (!isReward) runAfterInteractions(() => saveToHistory(keyword));
  };
  return (
    <ScreenLayout
      header={
        <SearchHeaderInline
          headerTitle={subcategoryName.at(-1) ?? categoryName}
          searchKeyword={search.keyword}
          inputProps={{ RNInputProps: { autoFocus: openKeyboard } }}
          setSearchText={({ searchText }) => submit(searchText)}
          clearAction={() => submit('')}
          leftButtonStyle={Alignment.MRxSmall}
        />
      }
    >
      <SearchResults
        searchValues={searchValues || undefined}
        categoryName={categoryName}
        subcategoryName={subcategoryName}
        // If true, the user can remove the category on the filter screen.
        isGlobalSearch={globalSearch || !search.im_cl_category}
      />
    </ScreenLayout>
  );
}
