import type { BackEnd } from '@/config/BackEnds';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import { isAd, markFavorite } from '../adLists';
import { beginListOf, endList, failList, failure, feature } from '../feature';
import type { SearchRequest, SearchValues } from './searchValues';

export const nothingFound = {
  fetching: false,
  refreshing: false,
  /** The list waits for its first page behind a skeleton. */
  showLoading: false,
  error: '',
  /** The screen whose search this is, by its route key: another screen that comes back to the front searches again. */
  of: '',
  searchItems: [] as ListedAd[],
  hasMore: true,
  /** The last page that came; the first is 1. */
  page: 0,
  count: 0,
};
type Search = typeof nothingFound;

const request = (state: Search, { refreshing, screen }: { refreshing: boolean; screen: string }) =>
  beginListOf(state, { ...nothingFound, showLoading: state.showLoading }, { refreshing, of: screen });

const settled = (state: Search) => {
  endList(state);
  state.showLoading = false;
};

export const {
  Actions: SearchItemsActions,
  Types: SearchItemsType,
  Reducer: SearchItemsReducer,
} = feature({
  state: nothingFound,
  actions: {
    searchItemsRequest: (refreshing: boolean, searchRequest: SearchRequest, screen = '') => ({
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
    searchItemsFailure: failure,
    searchItemsClear: (showLoading = false, screen?: string) => ({ showLoading, screen }),
    updateSearchItemsFavoriteStatus: (id: Id, favorite: boolean, zelNextCategory?: BackEnd) => ({
      id,
      favorite,
      zelNextCategory,
    }),
    updateSearchItemsData: (id: Id, zelNextCategory?: BackEnd) => ({ id, zelNextCategory }),
    markSearchItemFavorite: (adIds: readonly Id[]) => ({ adIds }),
  },
  on: {
    searchItemsRequest: request,
    searchJobItemsRequest: request,
    searchJobSeekerRequest: request,
    searchItemsSuccess: (state, { searchItems, page, hasMore, count }) => {
      settled(state);
      if (page === 1) state.searchItems = [];
      state.searchItems.push(...searchItems);
      Object.assign(state, { page, hasMore, count });
    },
    searchItemsFailure: (state, failed) => {
      failList(state, failed);
      state.showLoading = false;
    },
    // A screen that closes late must not clear the search of the next one.
    searchItemsClear: (state, { showLoading, screen = state.of }) =>
      screen === state.of ? { ...nothingFound, showLoading } : state,
    // Favourite marks may arrive while the next page loads.
    updateSearchItemsFavoriteStatus: (state, { id, favorite, zelNextCategory }) => {
      markFavorite(state.searchItems.find(isAd(id, zelNextCategory)), favorite);
    },
    updateSearchItemsData: (state, { id, zelNextCategory }) => {
      settled(state);
      const left = state.searchItems.filter((ad) => !isAd(id, zelNextCategory)(ad));
      if (left.length < state.searchItems.length) state.count -= 1;
      state.searchItems = left;
    },
    markSearchItemFavorite: (state, { adIds }) => {
      for (const ad of state.searchItems) if ('adId' in ad && adIds.includes(ad.adId)) ad.isFavorite = true;
    },
  },
});
