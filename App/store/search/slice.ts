import type { BackEndId } from '@/config/BackEnds';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import { createAdMatcher, setFavorite } from '../adLists';
import {
  clearListLoadingState,
  createErrorPayload,
  feature,
  setListError,
  switchListAndStartLoading,
} from '../feature';
import type { SearchRequestParams, SearchValues } from './searchValues';

export const emptySearchState = {
  fetching: false,
  refreshing: false,
  /** Whether a skeleton is shown while the first page loads. */
  showLoading: false,
  error: '',
  /**
   * Route key of the screen that made the search. The store only contains one search, so other screens have to repeat
   * theirs when they are focused again.
   */
  listKey: '',
  searchItems: [] as ListedAd[],
  hasMore: true,
  /** The number of the most recently loaded page; 0 if no page is loaded yet. */
  page: 0,
  count: 0,
};
type SearchState = typeof emptySearchState;

/** Keeps `showLoading`, which `searchItemsClear` may have set for this search. */
function startSearch(state: SearchState, { refreshing, screen }: { refreshing: boolean; screen: string }) {
  const emptyState = { ...emptySearchState, showLoading: state.showLoading };
  switchListAndStartLoading(state, emptyState, { refreshing, listKey: screen });
}

const finishLoading = (state: SearchState) => {
  clearListLoadingState(state);
  state.showLoading = false;
};

export const {
  Actions: SearchItemsActions,
  Types: SearchItemsType,
  Reducer: SearchItemsReducer,
} = feature({
  state: emptySearchState,
  actions: {
    searchItemsRequest: (refreshing: boolean, searchRequest: SearchRequestParams, screen = '') => ({
      refreshing,
      searchRequest,
      screen,
    }),
    searchJobItemsRequest: (refreshing: boolean, searchJobRequest: SearchValues, screen = '') => ({
      refreshing,
      searchJobRequest,
      screen,
    }),
    searchJobSeekerRequest: (refreshing: boolean, searchJobSeekerRequest: SearchValues, screen = '') => ({
      refreshing,
      searchJobSeekerRequest,
      screen,
    }),
    searchItemsSuccess: (searchItems: readonly ListedAd[], page: number, hasMore: boolean, count: number) => ({
      searchItems,
      page,
      hasMore,
      count,
    }),
    searchItemsFailure: createErrorPayload,
    searchItemsClear: (showLoading = false, screen?: string) => ({ showLoading, screen }),
    updateSearchItemsFavoriteStatus: (id: Id, favorite: boolean, zelNextCategory?: BackEndId) => ({
      id,
      favorite,
      zelNextCategory,
    }),
    /** Removes an ad from the search results. */
    updateSearchItemsData: (id: Id, zelNextCategory?: BackEndId) => ({ id, zelNextCategory }),
    markSearchItemFavorite: (adIds: readonly Id[]) => ({ adIds }),
  },
  on: {
    searchItemsRequest: startSearch,
    searchJobItemsRequest: startSearch,
    searchJobSeekerRequest: startSearch,
    searchItemsSuccess: (state, { searchItems, page, hasMore, count }) => {
      finishLoading(state);
      if (page === 1) state.searchItems = [];
      state.searchItems.push(...searchItems);
      Object.assign(state, { page, hasMore, count });
    },
    searchItemsFailure: (state, error) => {
      setListError(state, error);
      state.showLoading = false;
    },
    // A screen that closes late must not clear the search of the next screen.
    searchItemsClear: (state, { showLoading, screen = state.listKey }) =>
      screen === state.listKey ? { ...emptySearchState, showLoading } : state,
    // The next page may be in flight, so the loading state stays unchanged.
    updateSearchItemsFavoriteStatus: (state, { id, favorite, zelNextCategory }) => {
      setFavorite(state.searchItems.find(createAdMatcher(id, zelNextCategory)), favorite);
    },
    updateSearchItemsData: (state, { id, zelNextCategory }) => {
      finishLoading(state);
      const remainingAds = state.searchItems.filter((ad) => !createAdMatcher(id, zelNextCategory)(ad));
      if (remainingAds.length < state.searchItems.length) state.count -= 1;
      state.searchItems = remainingAds;
    },
    markSearchItemFavorite: (state, { adIds }) => {
      for (const ad of state.searchItems) if ('adId' in ad && adIds.includes(ad.adId)) ad.isFavorite = true;
    },
  },
});
