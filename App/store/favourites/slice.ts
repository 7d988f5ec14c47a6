import type { BackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { type AdListSection, type AdsBySection, removeAdById } from '../adLists';
import {
  clearListLoadingState,
  createEmptyPayload,
  createErrorPayload,
  feature,
  setListError,
  startListLoading,
} from '../feature';

export interface FavoriteToggleRequest {
  entity_id: Id;
  /** "0" removes the ad from the favourites, any other value adds it. */
  action: string;
  category: string;
  zelNextCategory: BackEndId;
  /** Whether the user tapped the heart in the picture carousel of the detail screen. */
  fromSwiper: boolean;
}

export interface FavoriteDeleteRequest {
  item_id: Id;
  category: string;
  zelNextCategory: BackEndId;
}

const initialState = {
  error: '',
  /** The ad whose favourite status couldn't be changed. Its heart icon returns to the previous state. */
  adId: undefined as Id | undefined,
  fetching: false,
  refreshing: false,
  countFetching: false,
  removeFetching: false,
  favouriteItems: undefined as AdsBySection | undefined,
  count: 0,
};

/** If the ad isn't in the loaded list, `count` stays unchanged until the next count request. */
function removeFavourite(state: typeof initialState, id: Id, section: AdListSection) {
  if (removeAdById(state.favouriteItems?.[section], id)) state.count = Math.max(0, state.count - 1);
}

export const {
  Actions: FavoriteActions,
  Types: FavoriteTypes,
  Reducer: FavoriteReducer,
} = feature({
  state: initialState,
  actions: {
    favoriteListRequest: (refreshing = false) => ({ refreshing }),
    favoriteItemsSuccess: (favouriteItems: AdsBySection) => ({ favouriteItems }),
    favoriteItemsFailure: (error: string, adId?: Id) => ({ error, adId }),
    updateFavoriteItemRequest: (data: FavoriteToggleRequest) => ({ data }),
    updateFavoriteItemSuccess: (entity_id: Id, favorite: boolean, section?: AdListSection) => ({
      entity_id,
      favorite,
      section,
    }),
    favoriteItemCountRequest: createEmptyPayload,
    favoriteItemCountSuccess: (count: number) => ({ count }),
    favoriteItemCountFailure: createErrorPayload,
    deleteFavoriteRequest: (data: FavoriteDeleteRequest) => ({ data }),
    deleteFavoriteSuccess: (id: Id, section?: AdListSection) => ({ id, section }),
    favoriteResetError: createEmptyPayload,
    resetFavoriteState: createEmptyPayload,
  },
  on: {
    favoriteListRequest: (state, request) => {
      startListLoading(state, request);
      state.adId = undefined;
    },
    favoriteItemsSuccess: (state, { favouriteItems }) => {
      clearListLoadingState(state);
      state.removeFetching = false;
      state.favouriteItems = favouriteItems;
    },
    favoriteItemsFailure: (state, failed) => {
      setListError(state, failed);
      state.removeFetching = false;
      state.adId = failed.adId;
    },
    updateFavoriteItemRequest: (state) => {
      state.fetching = true;
      state.error = '';
    },
    updateFavoriteItemSuccess: (state, { entity_id, favorite, section }) => {
      clearListLoadingState(state);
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
      clearListLoadingState(state);
      state.removeFetching = false;
      if (id && section) removeFavourite(state, id, section);
    },
    favoriteResetError: (state) => {
      clearListLoadingState(state);
      state.removeFetching = false;
    },
    resetFavoriteState: () => initialState,
  },
});
