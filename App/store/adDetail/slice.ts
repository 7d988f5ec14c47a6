import type { BackEnd } from '@/config/BackEnds';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import type { ListedAd } from '@/services/records/adCards';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { ZelNextCategory } from '@/services/records/ads';
import type { PropertyEditValues } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';
import { isAd, isSameId, markFavorite } from '../adLists';
import { feature, none } from '../feature';
import { isOwnAd } from '../isOwnAd';

const MOST = 20;

/** Ids count within one back end, and a draft is not the ad that it may become. */
export const openedAdKey = (id: Id, zelNextCategory: BackEnd = '', isDraft = false) =>
  `${isDraft ? 'draft' : zelNextCategory}/${id}`;

export const keyOf = (ad: AdDetailRecord) =>
  openedAdKey(ad.offerId ?? ad.adId ?? ad.id ?? '', ad.zelNextCategory, Boolean(ad.draft_id));

const nothingOpened = {
  fetching: false,
  previewFetching: false,
  /** The ads opened last, the latest first: what the detail screen draws and the home shows as recently viewed. */
  itemsDetail: [] as AdDetailRecord[],
  /** The user's own property, as its edit form takes it. */
  itemPreview: null as PropertyEditValues | null,
};
type Opened = typeof nothingOpened;

const load = (state: Opened) => {
  state.fetching = true;
  state.itemPreview = null;
};

const remove = (state: Opened, key: string) => {
  state.itemPreview = null;
  state.itemsDetail = state.itemsDetail.filter((ad) => keyOf(ad) !== key);
};

const find = (state: Opened, ...which: Parameters<typeof openedAdKey>) =>
  state.itemsDetail.find((ad) => keyOf(ad) === openedAdKey(...which));

const open = (state: Opened, { item }: { item: AdDetailRecord }) => {
  remove(state, keyOf(item));
  state.itemsDetail = [item, ...state.itemsDetail].slice(0, MOST);
};

const whichAd = (id: Id, zelNextCategory: BackEnd, isDraft = false) => ({ id, zelNextCategory, isDraft });

export const {
  Actions: IAdDetailActions,
  Types: IAdDetailTypes,
  Reducer: AdsDetailReducer,
} = feature({
  state: nothingOpened,
  actions: {
    sendAdDetailRequest: (id: Id, unpublished?: boolean) => ({ id, unpublished }),
    sendDraftDetailRequest: (id: Id) => ({ id }),
    sendZelNextDetailRequest: (id: Id, isEditAd = false) => ({ id, isEditAd }),
    sendPropertiesDetailRequest: (id: Id, categoryId?: Id, propertyCategoryId?: Id, isPreviewDetail?: boolean) => ({
      id,
      categoryId,
      propertyCategoryId,
      isPreviewDetail,
    }),
    sendJobDetailRequest: (entity_id: Id) => ({ entity_id }),
    sendJobSeekerDetailRequest: (entity_id: Id) => ({ entity_id }),
    sendPropertiesPreviewRequest: (id: Id, adUserId?: Id) => ({ id, adUserId }),
    adItemsDetail: (item: AdDetailRecord) => ({ item }),
    /** The other end of a load: the ad is gone, or could not be reached. */
    adItemsDetailFailure: whichAd,
    addRewardOfferDetail: (item: AdDetailRecord) => ({ item }),
    adItemsPreview: (item: PropertyEditValues) => ({ item }),
    resetPreviewState: none,
    removeRecentAd: whichAd,
    removeOwnerAdsDetail: (userId?: Id, zelNextUserId?: Id) => ({ userId, zelNextUserId }),
    removePropertyRecentAd: none,
    updateRelatedAds: (
      adId: Id,
      relatedAds: readonly ListedAd[],
      favIds: readonly Id[],
      zelNextCategory: ZelNextCategory,
    ) => ({ adId, relatedAds, favIds, zelNextCategory }),
    updateAdDetailFavoriteStatus: (id: Id, favorite: boolean, zelNextCategory: BackEnd) => ({
      id,
      favorite,
      zelNextCategory,
    }),
    /** `item_id` is the opened ad, `id` the related one; both are on one back end. */
    updateRelatedAdFavoriteStatus: (item_id: Id, id: Id, favorite: boolean, zelNextCategory: BackEnd) => ({
      item_id,
      id,
      favorite,
      zelNextCategory,
    }),
    clearHistoryAd: none,
    resetDetailStore: none,
  },
  on: {
    sendAdDetailRequest: load,
    sendDraftDetailRequest: load,
    sendZelNextDetailRequest: load,
    sendPropertiesDetailRequest: load,
    sendJobDetailRequest: load,
    sendJobSeekerDetailRequest: load,
    sendPropertiesPreviewRequest: (state) => {
      state.previewFetching = true;
      state.itemPreview = null;
    },
    adItemsDetail: (state, loaded) => {
      open(state, loaded);
      state.fetching = false;
    },
    adItemsDetailFailure: (state, { id, zelNextCategory, isDraft }) => {
      remove(state, openedAdKey(id, zelNextCategory, isDraft));
      state.fetching = false;
    },
    addRewardOfferDetail: open,
    adItemsPreview: (state, { item }) => {
      state.itemPreview = item;
      state.previewFetching = false;
    },
    resetPreviewState: (state) => {
      state.itemPreview = null;
      state.previewFetching = false;
    },
    removeRecentAd: (state, { id, zelNextCategory, isDraft }) => {
      if (id) remove(state, openedAdKey(id, zelNextCategory, isDraft));
    },
    removeOwnerAdsDetail: (state, { userId, zelNextUserId }) => {
      if (!userId && !zelNextUserId) return;
      state.itemPreview = null;
      state.itemsDetail = state.itemsDetail.filter(
        (ad) => !isOwnAd(ad, { uid: userId, zelnext_user_id: zelNextUserId }),
      );
    },
    removePropertyRecentAd: (state) => {
      state.itemPreview = null;
      state.itemsDetail = state.itemsDetail.filter(
        (ad) => ad.zelNextCategory === 'properties' || !ZELNP_PROPERTIES_IDS.includes(Number(ad.category_id)),
      );
    },
    updateRelatedAds: (state, { adId, relatedAds, favIds, zelNextCategory }) => {
      const ad = find(state, adId, zelNextCategory);
      if (!ad) return;
      const isFavorite = (id: Id | undefined) => favIds.some((favorite) => isSameId(favorite, id));
      ad.isFavorite = isFavorite(adId);
      ad.relatedAds = favIds.length
        ? relatedAds.map((related) => ({ ...related, isFavorite: 'adId' in related && isFavorite(related.adId) }))
        : relatedAds;
    },
    updateAdDetailFavoriteStatus: (state, { id, favorite, zelNextCategory }) => {
      const ad = find(state, id, zelNextCategory);
      if (ad) Object.assign(ad, { favorite, isFavorite: favorite });
    },
    updateRelatedAdFavoriteStatus: (state, { item_id, id, favorite, zelNextCategory }) => {
      markFavorite(find(state, item_id, zelNextCategory)?.relatedAds?.find(isAd(id)), favorite);
    },
    clearHistoryAd: () => nothingOpened,
    resetDetailStore: () => nothingOpened,
  },
});
