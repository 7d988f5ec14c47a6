import type { BackEnd } from '@/config/BackEnds';
import type { AdSectionKey, ListingName } from '@/config/CommonEnums';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import { type AdSections, removeAd } from '../adLists';
import { begin, beginList, beginListOf, endList, failList, failure, feature, none } from '../feature';

const initialTabState = {
  error: '',
  fetching: false,
  refreshing: false,
  userAdItems: undefined as AdSections | undefined,
};
type TabState = typeof initialTabState;

const listRequestPayload = (refreshing = false) => ({ refreshing });
const listPayload = (userAdItems: AdSections) => ({ userAdItems });
const adPayload = (id: Id, section?: keyof AdSections) => ({ id, section });

const startTabLoad = (state: TabState) => {
  begin(state);
  state.refreshing = false;
};
const storeTab = (state: TabState, { userAdItems }: { userAdItems: AdSections }) => {
  endList(state);
  state.userAdItems = userAdItems;
};
const removeFromTab = (state: TabState, { id, section }: ReturnType<typeof adPayload>) => {
  endList(state);
  if (section) removeAd(state.userAdItems?.[section], id);
};

// All three tables below contain `initialListingLoading`, so that one action sets all tabs to loading.

export const {
  Actions: UserActiveAdActions,
  Types: UserActiveAdTypes,
  Reducer: UserActiveAdReducer,
} = feature({
  state: initialTabState,
  actions: {
    userActiveAdRequest: listRequestPayload,
    userActiveAdSuccess: listPayload,
    userActiveAdFailure: failure,
    updateActiveAdsData: adPayload,
    initialListingLoading: none,
    userActiveAdReset: none,
  },
  on: {
    userActiveAdRequest: beginList,
    userActiveAdSuccess: storeTab,
    userActiveAdFailure: failList,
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
    userDraftAdRequest: listRequestPayload,
    userDraftAdItemsSuccess: listPayload,
    userDraftAdItemsFailure: failure,
    userDraftAdDelete: (nid: Id, section?: keyof AdSections) => ({ nid, section }),
    initialListingLoading: none,
    userDraftAdItemsReset: none,
  },
  on: {
    userDraftAdRequest: beginList,
    userDraftAdItemsSuccess: storeTab,
    userDraftAdItemsFailure: failList,
    userDraftAdDelete: (state, { nid, section }) => {
      if (section) removeAd(state.userAdItems?.[section], nid);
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
    userHistoryAdRequest: listRequestPayload,
    userHistoryAdSuccess: listPayload,
    userHistoryAdFailure: failure,
    updateUserHistoryData: adPayload,
    initialListingLoading: none,
    userHistoryAdReset: none,
  },
  on: {
    userHistoryAdRequest: beginList,
    userHistoryAdSuccess: storeTab,
    userHistoryAdFailure: failList,
    updateUserHistoryData: removeFromTab,
    initialListingLoading: startTabLoad,
    userHistoryAdReset: () => initialTabState,
  },
});

export const PAGE = 20;

type FullListParams = {
  listingName: ListingName;
  section: AdSectionKey;
  user_id?: Id;
  userDrupalId?: Id;
  username?: string;
  companyUserId?: Id;
  keyword?: string;
};

/** A full list with all pages loaded so far: the user's own ads, a seller's ads, or favourites. */
const initialListState = {
  error: '',
  page: 0,
  /** Number of ads that were removed from the list since its last page was loaded. */
  gone: 0,
  fetching: false,
  refreshing: false,
  hasMore: false,
  /** Identifies the list, see `getFullListKey`. */
  of: '',
  /** The parameters of the list, to load it again. */
  asked: undefined as FullListParams | undefined,
  items: [] as ListedAd[],
};

export const fullListKey = ({
  listingName,
  section,
  user_id,
  userDrupalId,
  username,
  companyUserId,
  keyword,
}: FullListParams) => [listingName, section, user_id, userDrupalId, username, companyUserId, keyword].join('/');

const getUniqueId = (ad: ListedAd) => `${ad.zelNextCategory}/${'adId' in ad ? ad.adId : ad.id}`;

export const {
  Actions: UserAdsListActions,
  Types: UserAdsListTypes,
  Reducer: UserAdListReducer,
} = feature({
  state: initialListState,
  actions: {
    /** `page` 0 requests the first page, any other number the page after the last loaded one. */
    userAdListRequest: (
      refreshing: boolean,
      page: number,
      user_id: Id,
      userDrupalId: Id,
      username: string,
      companyUserId: Id,
      keyword: string,
      section: AdSectionKey,
      listingName: ListingName,
    ) => ({ refreshing, page, user_id, userDrupalId, username, companyUserId, keyword, section, listingName }),
    userAdListSuccess: (items: ListedAd[], page: number, hasMore: boolean) => ({ items, page, hasMore }),
    userAdListFailure: failure,
    updateAdListItem: (id: Id, zelNextCategory?: BackEnd) => ({ id, zelNextCategory }),
    userAdListReset: none,
  },
  on: {
    userAdListRequest: (state, { refreshing, ...asked }) => {
      beginListOf(state, initialListState, { refreshing, of: fullListKey(asked) });
      state.asked = asked;
    },
    userAdListSuccess: (state, { items, page, hasMore }) => {
      const loadedAds = state.refreshing || page === 1 ? [] : state.items;
      const loadedIds = new Set(loadedAds.map(getUniqueId));
      const newAds = items.filter((ad) => !loadedIds.has(getUniqueId(ad)));
      state.items = [...loadedAds, ...newAds];
      // A page without new ads is the last one, unless ads were removed: then a page may repeat earlier ads.
      Object.assign(state, { page, hasMore: hasMore && (newAds.length > 0 || state.gone > 0), gone: 0 });
      endList(state);
    },
    userAdListFailure: failList,
    updateAdListItem: (state, { id, zelNextCategory }) => {
      endList(state);
      if (removeAd(state.items, id, zelNextCategory)) state.gone += 1;
    },
    userAdListReset: () => initialListState,
  },
});

/** Creates the request for a page of this list: `page` 0 is the first page, 1 the next one. */
export const fullListRequest = (list: FullListParams, page = 0, isPullToRefresh = false) =>
  UserAdsListActions.userAdListRequest(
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
