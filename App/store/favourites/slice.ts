import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import { type AdSections, removeAd } from '../adLists';
import { beginList, endList, failList, failure, feature, none } from '../feature';

/** `action` "0" takes the mark away; anything else sets it. */
export interface FavoriteToggleRequest {
  entity_id: Id;
  action: string;
  category: string;
  zelNextCategory: BackEnd;
  /** The heart sits on the pictures of the detail screen. */
  fromSwiper: boolean;
}

export interface FavoriteDeleteRequest {
  item_id: Id;
  category: string;
  zelNextCategory: BackEnd;
}

const noFavourites = {
  error: '',
  /** The ad whose mark could not be changed last; its heart goes back. */
  adId: undefined as Id | undefined,
  fetching: false,
  refreshing: false,
  countFetching: false,
  removeFetching: false,
  /** The first page of each back end. */
  favouriteItems: undefined as AdSections | undefined,
  /** Over all back ends; between two counts it follows the user's own changes. */
  count: 0,
};

/** An ad outside the loaded pages leaves the count to the next count. */
function forget(state: typeof noFavourites, id: Id, section: keyof AdSections) {
  if (removeAd(state.favouriteItems?.[section], id)) state.count = Math.max(0, state.count - 1);
}

export const {
  Actions: FavoriteActions,
  Types: FavoriteTypes,
  Reducer: FavoriteReducer,
} = feature({
  state: noFavourites,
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
      else forget(state, entity_id, section);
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
      if (id && section) forget(state, id, section);
    },
    favoriteResetError: (state) => {
      endList(state);
      state.removeFetching = false;
    },
    resetFavoriteState: () => noFavourites,
  },
});
