import type { BackEnd } from '@/config/BackEnds';
import type { AdSectionKey, ListingName } from '@/config/CommonEnums';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import { type AdSections, removeAd } from '../adLists';
import { begin, beginList, beginListOf, endList, failList, failure, feature, none } from '../feature';

/** The first page of one tab of the user's own ads. */
const noAds = {
  error: '',
  fetching: false,
  refreshing: false,
  userAdItems: undefined as AdSections | undefined,
};
type OwnAds = typeof noAds;

const load = (refreshing = false) => ({ refreshing });
const loaded = (userAdItems: AdSections) => ({ userAdItems });
const place = (id: Id, section?: keyof AdSections) => ({ id, section });

const beginTab = (state: OwnAds) => {
  begin(state);
  state.refreshing = false;
};
const storeTab = (state: OwnAds, { userAdItems }: { userAdItems: AdSections }) => {
  endList(state);
  state.userAdItems = userAdItems;
};
const removeFromTab = (state: OwnAds, { id, section }: ReturnType<typeof place>) => {
  endList(state);
  if (section) removeAd(state.userAdItems?.[section], id);
};

// `initialListingLoading` stands in all three tables: one action starts the three tabs.

export const {
  Actions: UserActiveAdActions,
  Types: UserActiveAdTypes,
  Reducer: UserActiveAdReducer,
} = feature({
  state: noAds,
  actions: {
    userActiveAdRequest: load,
    userActiveAdSuccess: loaded,
    userActiveAdFailure: failure,
    updateActiveAdsData: place,
    initialListingLoading: none,
    userActiveAdReset: none,
  },
  on: {
    userActiveAdRequest: beginList,
    userActiveAdSuccess: storeTab,
    userActiveAdFailure: failList,
    updateActiveAdsData: removeFromTab,
    initialListingLoading: beginTab,
    userActiveAdReset: () => noAds,
  },
});

export const {
  Actions: UserDraftAdActions,
  Types: UserDraftAdTypes,
  Reducer: UserDraftAdReducer,
} = feature({
  state: noAds,
  actions: {
    userDraftAdRequest: load,
    userDraftAdItemsSuccess: loaded,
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
    initialListingLoading: beginTab,
    userDraftAdItemsReset: () => noAds,
  },
});

export const {
  Actions: UserHistoryAdActions,
  Types: UserHistoryAdTypes,
  Reducer: UserHistoryAdReducer,
} = feature({
  state: noAds,
  actions: {
    userHistoryAdRequest: load,
    userHistoryAdSuccess: loaded,
    userHistoryAdFailure: failure,
    updateUserHistoryData: place,
    initialListingLoading: none,
    userHistoryAdReset: none,
  },
  on: {
    userHistoryAdRequest: beginList,
    userHistoryAdSuccess: storeTab,
    userHistoryAdFailure: failList,
    updateUserHistoryData: removeFromTab,
    initialListingLoading: beginTab,
    userHistoryAdReset: () => noAds,
  },
});

/** So many ads make a full page. */
export const PAGE = 20;

type FullList = {
  listingName: ListingName;
  section: AdSectionKey;
  user_id?: Id;
  userDrupalId?: Id;
  username?: string;
  companyUserId?: Id;
  keyword?: string;
};

/** All pages of one section: of the user's own ads, a seller's, or the favourites. */
const noPages = {
  error: '',
  /** The last page that came; 0 before the first. */
  page: 0,
  /** How many ads have left the list since it came. */
  gone: 0,
  fetching: false,
  refreshing: false,
  hasMore: false,
  /** Which list, section, user and search these are. */
  of: '',
  /** The same as it was asked for. */
  asked: undefined as FullList | undefined,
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
}: FullList) => [listingName, section, user_id, userDrupalId, username, companyUserId, keyword].join('/');

const idOf = (ad: ListedAd) => `${ad.zelNextCategory}/${'adId' in ad ? ad.adId : ad.id}`;

export const {
  Actions: UserAdsListActions,
  Types: UserAdsListTypes,
  Reducer: UserAdListReducer,
} = feature({
  state: noPages,
  actions: {
    /** `page` 0 asks for the first page, any other number for the one after the last that came. */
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
      beginListOf(state, noPages, { refreshing, of: fullListKey(asked) });
      state.asked = asked;
    },
    userAdListSuccess: (state, { items, page, hasMore }) => {
      const known = state.refreshing || page === 1 ? [] : state.items;
      const ids = new Set(known.map(idOf));
      const added = items.filter((ad) => !ids.has(idOf(ad)));
      state.items = [...known, ...added];
      // Where a page repeats the last one, so would the next. It may come again after ads have left the list.
      Object.assign(state, { page, hasMore: hasMore && (added.length > 0 || state.gone > 0), gone: 0 });
      endList(state);
    },
    userAdListFailure: failList,
    updateAdListItem: (state, { id, zelNextCategory }) => {
      endList(state);
      if (removeAd(state.items, id, zelNextCategory)) state.gone += 1;
    },
    userAdListReset: () => noPages,
  },
});

/** The request for a page of this list: for the first page, or with `page` 1 for the next. */
export const fullListRequest = (list: FullList, page = 0, isPulled = false) =>
  UserAdsListActions.userAdListRequest(
    isPulled,
    page,
    list.user_id ?? '',
    list.userDrupalId ?? '',
    list.username ?? '',
    list.companyUserId ?? '',
    list.keyword ?? '',
    list.section,
    list.listingName,
  );
