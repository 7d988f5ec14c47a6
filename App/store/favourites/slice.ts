import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import { type AdSections, removeAd } from '../adLists';
import { beginList, endList, failList, failure, feature, none } from '../feature';

/** `action` "0" removes the favourite mark, any other value adds it. */
export interface FavoriteToggleRequest {
  entity_id: Id;
  action: string;
  category: string;
  zelNextCategory: BackEnd;
  /** Whether the user tapped the heart in the picture carousel of the detail screen. */
  fromSwiper: boolean;
}

export interface FavoriteDeleteRequest {
  item_id: Id;
  category: string;
  zelNextCategory: BackEnd;
}

const initialState = {
  error: '',
  /** The ad whose favourite mark couldn't be changed: its heart icon is reset. */
  adId: undefined as Id | undefined,
  fetching: false,
  refreshing: false,
  countFetching: false,
  removeFetching: false,
  favouriteItems: undefined as AdSections | undefined,
  /** Total of all back ends. Between requests, it is adjusted when the user adds or removes a favourite. */
  count: 0,
};

/** Removes a favourite. If the ad isn't on a loaded page, `count` stays unchanged until the next count request. */
function removeFavourite(state: typeof initialState, id: Id, section: keyof AdSections) {
  if (removeAd(state.favouriteItems?.[section], id)) state.count = Math.max(0, state.count - 1);
}

export const {
  Actions: FavoriteActions,
  Types: FavoriteTypes,
  Reducer: FavoriteReducer,
} = feature({
  state: initialState,
  actions: {
    favoriteListRequest: (refreshing = false) => ({ refreshing }),
    favoriteItemsSuccess: (favouriteItems: AdSections) => ({ favouriteItems }),
    favoriteItemsFailure: (error: string, adId?: Id) => ({ error, adId }),
    updateFavoriteItemRequest: (data: FavoriteToggleRequest) => ({ data }),
    updateFavoriteItemSuccess: (entity_id: Id, favorite: boolean, section?: keyof AdSections) => ({
      entity_id,
      favorite,
      section,
    }),
    favoriteItemCountRequest: none,
    favoriteItemCountSuccess: (count: number) => ({ count }),
    favoriteItemCountFailure: failure,
    deleteFavoriteRequest: (data: FavoriteDeleteRequest) => ({ data }),
    deleteFavoriteSuccess: (id: Id, section?: keyof AdSections) => ({ id, section }),
    favoriteResetError: none,
    resetFavoriteState: none,
  },
  on: {
    favoriteListRequest: (state, request) => {
      beginList(state, request);
      state.adId = undefined;
    },
    favoriteItemsSuccess: (state, { favouriteItems }) => {
      endList(state);
      state.removeFetching = false;
      state.favouriteItems = favouriteItems;
    },
    favoriteItemsFailure: (state, failed) => {
      failList(state, failed);
      state.removeFetching = false;
      state.adId = failed.adId;
    },
    updateFavoriteItemRequest: (state) => {
      state.fetching = true;
      state.error = '';
    },
    updateFavoriteItemSuccess: (state, { entity_id, favorite, section }) => {
      endList(state);
      if (!entity_id || !section) return;
      if (favorite) state.count += 1;
      else removeFavourite(state, entity_id, section);
    },
    favoriteItemCountRequest: (state) => {
      state.countFetching = true;
      state.adId = undefined;
      state.error = '';
    },
    favoriteItemCountSuccess: (state, { count }) => {
      state.countFetching = false;
      state.error = '';
      state.count = count;
    },
    favoriteItemCountFailure: (state, { error }) => {
      state.fetching = false;
      state.countFetching = false;
      state.error = error;
    },
    deleteFavoriteRequest: (state) => {
      state.removeFetching = true;
      state.adId = undefined;
      state.error = '';
    },
    deleteFavoriteSuccess: (state, { id, section }) => {
      endList(state);
      state.removeFetching = false;
      if (id && section) removeFavourite(state, id, section);
    },
    favoriteResetError: (state) => {
      endList(state);
      state.removeFetching = false;
    },
    resetFavoriteState: () => initialState,
  },
});
