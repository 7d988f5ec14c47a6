import type { BackEnd, NewerBackEnd } from '@/config/BackEnds';
import { isProperty } from '@/config/PropertiesConstants';
import type { ListedAd } from '@/services/records/adCards';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { EditedHome } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';
import { isAd, isSameId, markFavorite, markIn } from '../adLists';
import { feature, none } from '../feature';
import { isOwnAd } from '../isOwnAd';

const MOST = 20;

/** Ids count within one back end, and a draft is not the ad that it may become. */
export const openedAdKey = (id: Id, backEnd: BackEnd = '', isDraft = false) => `${isDraft ? 'draft' : backEnd}/${id}`;

export const keyOf = (ad: AdDetailRecord) =>
  openedAdKey(ad.offerId ?? ad.adId ?? ad.id ?? '', ad.zelNextCategory, Boolean(ad.draft_id));

const nothingOpened = {
  /** The ads that are on their way, by the type of the request: a newer one of a type ends the one before. */
  loading: {} as Record<string, string>,
  /** The ad that could not be loaded last. Its page goes on with what is known of it, a form does not. */
  failed: '',
  previewFetching: false,
  /** The ads opened last, the latest first: what the detail screen draws and the home shows as recently viewed. */
  itemsDetail: [] as AdDetailRecord[],
  /** The user's own property, as its edit form takes it. */
  itemPreview: null as EditedHome | null,
};
type Opened = typeof nothingOpened;

const load =
  (backEnd: BackEnd = '', isDraft = false) =>
  (state: Opened, { type, ...asked }: { type: string } & ({ id: Id } | { entity_id: Id })) => {
    state.loading[type] = openedAdKey('id' in asked ? asked.id : asked.entity_id, backEnd, isDraft);
    state.itemPreview = null;
    state.failed = '';
  };

const endLoad = (state: Opened, key: string) => {
  for (const type in state.loading) if (state.loading[type] === key) delete state.loading[type];
};

const remove = (state: Opened, key: string) => {
  state.itemPreview = null;
  state.itemsDetail = state.itemsDetail.filter((ad) => keyOf(ad) !== key);
};

const find = (state: Opened, ...which: Parameters<typeof openedAdKey>) =>
  state.itemsDetail.find((ad) => keyOf(ad) === openedAdKey(...which));

const open = (state: Opened, { item }: { item: AdDetailRecord }) => {
  const known = state.itemsDetail.find((ad) => keyOf(ad) === keyOf(item));
  remove(state, keyOf(item));
  state.itemsDetail = [keepLateParts(item, known), ...state.itemsDetail].slice(0, MOST);
};

/**
 * The newer back ends tell of related ads in a later answer, and so does that of properties of the favourite's mark:
 * until then what is known of them stands.
 */
function keepLateParts(item: AdDetailRecord, known?: AdDetailRecord): AdDetailRecord {
  if (!known || !('isZelNext' in item)) return item;
  const isFavorite = item.zelNextCategory === 'properties' ? known.isFavorite : item.isFavorite;
  return { ...item, isFavorite, relatedAds: known.relatedAds };
}

const whichAd = (id: Id, zelNextCategory: BackEnd, isDraft = false) => ({ id, zelNextCategory, isDraft });

export const {
  Actions: IAdDetailActions,
  Types: IAdDetailTypes,
  Reducer: AdsDetailReducer,
} = feature({
  state: nothingOpened,
  actions: {
    sendAdDetailRequest: (id: Id, unpublished?: boolean) => ({ id, unpublished }),
    sendDraftDetailRequest: (id: Id, categoryId?: Id) => ({ id, categoryId }),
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
    /** `asked` is the key under which the ad was asked for. */
    adItemsDetail: (item: AdDetailRecord, asked = keyOf(item)) => ({ item, asked }),
    /** The other end of a load. An ad that is gone for good is removed as well. */
    adItemsDetailFailure: (asked: string) => ({ asked }),
    addRewardOfferDetail: (item: AdDetailRecord) => ({ item }),
    adItemsPreview: (item: EditedHome) => ({ item }),
    resetPreviewState: none,
    removeRecentAd: whichAd,
    removeOwnerAdsDetail: (userId?: Id, zelNextUserId?: Id) => ({ userId, zelNextUserId }),
    removePropertyRecentAd: none,
    updateRelatedAds: (
      adId: Id,
      relatedAds: readonly ListedAd[],
      /** The user's favourites among them and the ad itself; missing when they could not be asked for. */
      favIds: readonly Id[] | undefined,
      zelNextCategory: NewerBackEnd,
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
    sendAdDetailRequest: load(),
    sendDraftDetailRequest: load('', true),
    sendZelNextDetailRequest: load('vehicles'),
    sendPropertiesDetailRequest: load('properties'),
    sendJobDetailRequest: load(),
    sendJobSeekerDetailRequest: load(),
    sendPropertiesPreviewRequest: (state) => {
      state.previewFetching = true;
      state.itemPreview = null;
      state.failed = '';
    },
    adItemsDetail: (state, loaded) => {
      open(state, loaded);
      endLoad(state, loaded.asked);
    },
    adItemsDetailFailure: (state, { asked }) => {
      endLoad(state, asked);
      state.failed = asked;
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
        (ad) => ad.zelNextCategory === 'properties' || !isProperty(ad.category_id),
      );
    },
    updateRelatedAds: (state, { adId, relatedAds, favIds, zelNextCategory }) => {
      const ad = find(state, adId, zelNextCategory);
      if (!ad) return;
      const isFavorite = (id: Id | undefined) => favIds?.some((favorite) => isSameId(favorite, id)) ?? false;
      if (favIds) ad.isFavorite = isFavorite(adId);
      ad.relatedAds = favIds?.length
        ? relatedAds.map((related) => ({ ...related, isFavorite: 'adId' in related && isFavorite(related.adId) }))
        : relatedAds;
    },
    updateAdDetailFavoriteStatus: (state, { id, favorite, zelNextCategory }) => {
      const ad = find(state, id, zelNextCategory);
      if (ad) Object.assign(ad, { favorite, isFavorite: favorite });
      const related = state.itemsDetail.map(({ relatedAds }) => relatedAds);
      markIn(related, id, favorite, zelNextCategory);
    },
    updateRelatedAdFavoriteStatus: (state, { item_id, id, favorite, zelNextCategory }) => {
      markFavorite(find(state, item_id, zelNextCategory)?.relatedAds?.find(isAd(id)), favorite);
    },
    clearHistoryAd: () => nothingOpened,
    resetDetailStore: () => nothingOpened,
  },
});
