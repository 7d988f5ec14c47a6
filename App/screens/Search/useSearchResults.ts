import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FIRST_PAGE, NEXT_PAGE, type RequestedPage } from '@/store/adLists';
import type { RootState } from '@/store/RootReducers';
import { createSearchRequestParams, type SearchValues } from '@/store/search/searchValues';
import { SearchAdItemsSelector } from '@/store/search/selectors';
import { SearchItemsActions } from '@/store/search/slice';
import { showErrorMessage } from '@/utils/flash';

const { searchItemsRequest, searchJobItemsRequest, searchJobSeekerRequest, searchItemsClear } = SearchItemsActions;

function createRequest(values: SearchValues, page: RequestedPage, refreshing: boolean, screen: string) {
  switch (Number(values.im_cl_category)) {
    case CATEGORIES_IDS.Jobs:
      return searchJobItemsRequest(refreshing, { ...values, page }, screen);
    case CATEGORIES_IDS.JobSeeker:
      return searchJobSeekerRequest(refreshing, { ...values, page }, screen);
    default:
      return searchItemsRequest(refreshing, createSearchRequestParams(values, page), screen);
  }
}

/**
 * Loads the results of a search. The store only holds the results of one screen, so they are loaded again if another
 * screen has replaced them. A new search starts whenever `search` is a different object.
 *
 * This shares no code with the "See all" lists (`useSeeAllPages`): they have their own search text and reload when they
 * have become empty, while the parameters of the screen define this search, and its first failure closes the screen.
 */
export function useSearchResults(values: SearchValues, search: object | undefined, isSettled: boolean) {
  const { key: screen } = useRoute();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const store = useStore<RootState>();
  const { dispatch } = store;
  const {
    listKey: resultsScreen,
    error,
    fetching,
    refreshing,
    hasMore,
    ...results
  } = useAppSelector((state) => SearchAdItemsSelector(state, screen));
  const isActive = Boolean(values.keyword || values.im_cl_category);
  const hasOwnResults = resultsScreen === screen;
  const isEmpty = !results.searchItems.length;
  const loadPage = (page: RequestedPage, { isRefresh = false } = {}) =>
    void dispatch(createRequest(values, page, isRefresh, screen));

  const startSearch = useEffectEvent(() => loadPage(FIRST_PAGE));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a different `search` object starts a new search.
  useEffect(() => {
    if (!isActive) return;
    startSearch();
    return () => void dispatch(searchItemsClear(false, screen));
  }, [search, isActive, dispatch, screen]);

  const reloadIfReplaced = useEffectEvent(() => {
    if (isActive && store.getState().searchItems.listKey !== screen) loadPage(FIRST_PAGE);
  });
  useEffect(() => {
    if (isFocused) reloadIfReplaced();
  }, [isFocused]);

  const [initialSearch] = useState(search);
  const handleError = useEffectEvent(() => {
    if (!navigation.isFocused()) return;
    // Close the screen if its first search failed, but not if the user would lose the keyword that they have entered.
    const isLeaving = isEmpty && search === initialSearch && !values.keyword && navigation.canGoBack();
    // Without results, the error is already visible in the empty list.
    if (isLeaving || !isEmpty) showErrorMessage(error);
    if (isLeaving) navigation.goBack();
  });
  useEffect(() => {
    if (error && isSettled) handleError();
  }, [error, isSettled]);
  // Without a next page, the failed request was a refresh, so repeat that.
  const retry = () => loadPage(isEmpty || !hasMore ? FIRST_PAGE : NEXT_PAGE);

  const loading = !isSettled || (isActive && !error && (!hasOwnResults || (fetching && isEmpty)));
  return {
    ...results,
    error,
    isActive,
    refreshing,
    loading,
    isCountKnown: !loading && !(error && isEmpty),
    refresh: () => loadPage(FIRST_PAGE, { isRefresh: true }),
    retry,
    more: {
      loading: fetching,
      failed: !!error,
      retry,
      // After an error, scrolling doesn't load more. The user has to press "retry".
      load: () => {
        if (!fetching && !refreshing && !error && hasMore && !isEmpty) loadPage(NEXT_PAGE);
      },
    },
  };
}
