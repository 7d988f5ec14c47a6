import type { BackEndId } from '@/config/BackEnds';
import type { AdListKind } from '@/config/CommonEnums';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import { type AdListSection, type AdsBySection, getAdId, removeAdById } from '../adLists';
import {
  clearListLoadingState,
  createEmptyPayload,
  createErrorPayload,
  feature,
  setListError,
  startListLoading,
  switchListAndStartLoading,
} from '../feature';

const initialTabState = {
  error: '',
  fetching: false,
  refreshing: false,
  userAdItems: undefined as AdsBySection | undefined,
};
type TabState = typeof initialTabState;

const createListRequestPayload = (refreshing = false) => ({ refreshing });
const createListPayload = (userAdItems: AdsBySection) => ({ userAdItems });
const createAdPayload = (id: Id, section?: AdListSection) => ({ id, section });

const startTabLoad = (state: TabState) => startListLoading(state, { refreshing: false });
const storeTab = (state: TabState, { userAdItems }: { userAdItems: AdsBySection }) => {
  clearListLoadingState(state);
  state.userAdItems = userAdItems;
};
const removeFromTab = (state: TabState, { id, section }: ReturnType<typeof createAdPayload>) => {
  clearListLoadingState(state);
  if (section) removeAdById(state.userAdItems?.[section], id);
};

// The active, draft and archive slices all handle `initialListingLoading`, so that one action starts loading all three.

export const {
  Actions: UserActiveAdActions,
  Types: UserActiveAdTypes,
  Reducer: UserActiveAdReducer,
} = feature({
  state: initialTabState,
  actions: {
    userActiveAdRequest: createListRequestPayload,
    userActiveAdSuccess: createListPayload,
    userActiveAdFailure: createErrorPayload,
    updateActiveAdsData: createAdPayload,
    initialListingLoading: createEmptyPayload,
    userActiveAdReset: createEmptyPayload,
  },
  on: {
    userActiveAdRequest: startListLoading,
    userActiveAdSuccess: storeTab,
    userActiveAdFailure: setListError,
    updateActiveAdsData: removeFromTab,
    initialListingLoading: startTabLoad,
    userActiveAdReset: () => initialTabState,
  },
});

export const {
  Actions: UserDraftAdActions,
  Types: UserDraftAdTypes,
  Reducer: UserDraftAdReducer,
} = feature({
  state: initialTabState,
  actions: {
    userDraftAdRequest: createListRequestPayload,
    userDraftAdItemsSuccess: createListPayload,
    userDraftAdItemsFailure: createErrorPayload,
    userDraftAdDelete: (nid: Id, section?: AdListSection) => ({ nid, section }),
    initialListingLoading: createEmptyPayload,
    userDraftAdItemsReset: createEmptyPayload,
  },
  on: {
    userDraftAdRequest: startListLoading,
    userDraftAdItemsSuccess: storeTab,
    userDraftAdItemsFailure: setListError,
    userDraftAdDelete: (state, { nid, section }) => {
      if (section) removeAdById(state.userAdItems?.[section], nid);
    },
    initialListingLoading: startTabLoad,
    userDraftAdItemsReset: () => initialTabState,
  },
});

export const {
  Actions: UserHistoryAdActions,
  Types: UserHistoryAdTypes,
  Reducer: UserHistoryAdReducer,
} = feature({
  state: initialTabState,
  actions: {
    userHistoryAdRequest: createListRequestPayload,
    userHistoryAdSuccess: createListPayload,
    userHistoryAdFailure: createErrorPayload,
    updateUserHistoryData: createAdPayload,
    initialListingLoading: createEmptyPayload,
    userHistoryAdReset: createEmptyPayload,
  },
  on: {
    userHistoryAdRequest: startListLoading,
    userHistoryAdSuccess: storeTab,
    userHistoryAdFailure: setListError,
    updateUserHistoryData: removeFromTab,
    initialListingLoading: startTabLoad,
    userHistoryAdReset: () => initialTabState,
  },
});

export const PAGE_SIZE = 20;

/** A seller's ads are an "active" list with the ids of the seller. */
type SeeAllListKind = Exclude<AdListKind, 'seller'>;

type SeeAllListParams = {
  listingName: SeeAllListKind;
  section: AdListSection;
  user_id?: Id;
  userDrupalId?: Id;
  username?: string;
  companyUserId?: Id;
  keyword?: string;
};

/** The "See all" list that was opened last: the user's own ads, a seller's ads, or favourites. */
const initialListState = {
  error: '',
  page: 0,
  /** Number of ads that were removed from the list since the most recent page was loaded. */
  removedCount: 0,
  fetching: false,
  refreshing: false,
  hasMore: false,
  /** Identifies the list, see `getSeeAllListKey`. */
  listKey: '',
  /** The request parameters of the list. They are needed to reload it. */
  requestParams: undefined as SeeAllListParams | undefined,
  items: [] as ListedAd[],
};

export const getSeeAllListKey = ({
  listingName,
  section,
  user_id,
  userDrupalId,
  username,
  companyUserId,
  keyword,
}: SeeAllListParams) => [listingName, section, user_id, userDrupalId, username, companyUserId, keyword].join('/');

const getUniqueId = (ad: ListedAd) => `${ad.zelNextCategory}/${getAdId(ad)}`;

export const {
  Actions: UserAdsListActions,
  Types: UserAdsListTypes,
  Reducer: UserAdListReducer,
} = feature({
  state: initialListState,
  actions: {
    userAdListRequest: (
      refreshing: boolean,
      page: number,
      user_id: Id,
      userDrupalId: Id,
      username: string,
      companyUserId: Id,
      keyword: string,
      section: AdListSection,
      listingName: SeeAllListKind,
    ) => ({ refreshing, page, user_id, userDrupalId, username, companyUserId, keyword, section, listingName }),
    userAdListSuccess: (items: ListedAd[], page: number, hasMore: boolean) => ({ items, page, hasMore }),
    userAdListFailure: createErrorPayload,
    updateAdListItem: (id: Id, zelNextCategory?: BackEndId) => ({ id, zelNextCategory }),
    userAdListReset: createEmptyPayload,
  },
  on: {
    userAdListRequest: (state, { refreshing, ...requestParams }) => {
      switchListAndStartLoading(state, initialListState, { refreshing, listKey: getSeeAllListKey(requestParams) });
      state.requestParams = requestParams;
    },
    userAdListSuccess: (state, { items, page, hasMore }) => {
      const loadedAds = state.refreshing || page === 1 ? [] : state.items;
      const loadedIds = new Set(loadedAds.map(getUniqueId));
      const newAds = items.filter((ad) => !loadedIds.has(getUniqueId(ad)));
      state.items = [...loadedAds, ...newAds];
      // A page without new ads is the last one, unless ads were removed from the list: then more pages may follow.
      Object.assign(state, {
        page,
        hasMore: hasMore && (newAds.length > 0 || state.removedCount > 0),
        removedCount: 0,
      });
      clearListLoadingState(state);
    },
    userAdListFailure: setListError,
    updateAdListItem: (state, { id, zelNextCategory }) => {
      clearListLoadingState(state);
      if (removeAdById(state.items, id, zelNextCategory)) state.removedCount += 1;
    },
    userAdListReset: () => initialListState,
  },
});

/** Loads the first page if `page` is 0, otherwise the next page. */
export function createLoadSeeAllListAction(list: SeeAllListParams, page = 0, isPullToRefresh = false) {
  return UserAdsListActions.userAdListRequest(
    isPullToRefresh,
    page,
    list.user_id ?? '',
    list.userDrupalId ?? '',
    list.username ?? '',
    list.companyUserId ?? '',
    list.keyword ?? '',
    list.section,
    list.listingName,
  );
}
