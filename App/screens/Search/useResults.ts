import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { RootState } from '@/store/RootReducers';
import { adRequest, type SearchValues } from '@/store/search/searchValues';
import { SearchAdItemsSelector } from '@/store/search/selectors';
import { SearchItemsActions } from '@/store/search/slice';
import { onReconnect } from '@/utils/connection';
import { showErrorMessage } from '@/utils/flash';

const { searchItemsRequest, searchJobItemsRequest, searchJobSeekerRequest, searchItemsClear } = SearchItemsActions;

function requestOf(values: SearchValues, page: 0 | 1, refreshing: boolean, screen: string) {
  switch (Number(values.im_cl_category)) {
    case CATEGORIES_IDS.Jobs:
      return searchJobItemsRequest(refreshing, { ...values, page }, screen);
    case CATEGORIES_IDS.JobSeeker:
      return searchJobSeekerRequest(refreshing, { ...values, page }, screen);
    default:
      return searchItemsRequest(refreshing, adRequest(values, page), screen);
  }
}

/**
 * The results of one search, which this screen has to itself: another screen's search takes their place, and they are
 * asked for again when this one comes back. `search` is another object whenever the user searches for something else.
 */
export function useResults(values: SearchValues, search: object | undefined, settled: boolean) {
  const { key: screen } = useRoute();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const store = useStore<RootState>();
  const { dispatch } = store;
  const { of, error, fetching, refreshing, hasMore, ...found } = useAppSelector((state) =>
    SearchAdItemsSelector(state, screen),
  );
  const isActive = Boolean(values.keyword || values.im_cl_category);
  const isOwn = of === screen;
  const isEmpty = !found.searchItems.length;
  const ask = (page: 0 | 1, refresh = false) => void dispatch(requestOf(values, page, refresh, screen));

  const start = useEffectEvent(() => ask(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another search starts anew.
  useEffect(() => {
    if (!isActive) return;
    start();
    return () => void dispatch(searchItemsClear(false, screen));
  }, [search, isActive, dispatch, screen]);

  const comeBack = useEffectEvent(() => {
    if (isActive && store.getState().searchItems.of !== screen) ask(0);
  });
  useEffect(() => {
    if (isFocused) comeBack();
  }, [isFocused]);

  const [opened] = useState(search);
  const fail = useEffectEvent(() => {
    if (!navigation.isFocused()) return;
    // What the user has typed, or chosen here, stays.
    const isLeaving = isEmpty && search === opened && !values.keyword && navigation.canGoBack();
    // The empty list tells it by itself.
    if (isLeaving || !isEmpty) showErrorMessage(error);
    if (isLeaving) navigation.goBack();
  });
  const retry = () => ask(isEmpty ? 0 : 1);
  // An empty list does that by itself.
  const goOn = useEffectEvent(() => {
    if (!isEmpty) ask(1);
  });
  useEffect(() => {
    if (!error || !settled) return;
    fail();
    return onReconnect(goOn);
  }, [error, settled]);

  const loading = !settled || (isActive && !error && (!isOwn || (fetching && isEmpty)));
  return {
    ...found,
    error,
    isActive,
    refreshing,
    loading,
    isKnown: !loading && !(error && isEmpty),
    refresh: () => ask(0, true),
    retry,
    more: {
      loading: fetching,
      failed: !!error,
      retry,
      // After a failure the user asks again, not the list.
      load: () => {
        if (!fetching && !refreshing && !error && hasMore && !isEmpty) ask(1);
      },
    },
  };
}
