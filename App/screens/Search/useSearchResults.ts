import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { RootState } from '@/store/RootReducers';
import { createSearchRequestParams, type SearchValues } from '@/store/search/searchValues';
import { SearchAdItemsSelector } from '@/store/search/selectors';
import { SearchItemsActions } from '@/store/search/slice';
import { onReconnect } from '@/utils/connection';
import { showErrorMessage } from '@/utils/flash';

const { searchItemsRequest, searchJobItemsRequest, searchJobSeekerRequest, searchItemsClear } = SearchItemsActions;

function createRequest(values: SearchValues, page: 0 | 1, refreshing: boolean, screen: string) {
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
  const loadPage = (page: 0 | 1, refresh = false) => void dispatch(createRequest(values, page, refresh, screen));

  const startSearch = useEffectEvent(() => loadPage(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a different `search` object starts a new search.
  useEffect(() => {
    if (!isActive) return;
    startSearch();
    return () => void dispatch(searchItemsClear(false, screen));
  }, [search, isActive, dispatch, screen]);

  const reloadIfReplaced = useEffectEvent(() => {
    if (isActive && store.getState().searchItems.listKey !== screen) loadPage(0);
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
  const retry = () => loadPage(isEmpty ? 0 : 1);
  // Called when the network is back. If the list is empty, `EmptyView` loads the first page instead.
  const loadNextPage = useEffectEvent(() => {
    if (!isEmpty) loadPage(1);
  });
  useEffect(() => {
    if (!error || !isSettled) return;
    handleError();
    return onReconnect(loadNextPage);
  }, [error, isSettled]);

  const loading = !isSettled || (isActive && !error && (!hasOwnResults || (fetching && isEmpty)));
  return {
    ...results,
    error,
    isActive,
    refreshing,
    loading,
    isCountKnown: !loading && !(error && isEmpty),
    refresh: () => loadPage(0, true),
    retry,
    more: {
      loading: fetching,
      failed: !!error,
      retry,
      // After an error, scrolling doesn't load more. The user has to press "retry".
      load: () => {
        if (!fetching && !refreshing && !error && hasMore && !isEmpty) loadPage(1);
      },
    },
  };
}
