import { type BackEndId, getBackEndOfCategory, type ZelNextBackEndId } from '@/config/BackEnds';
import type { ListedAd } from '@/services/records/adCards';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { EditableProperty } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';
import { createAdMatcher, isSameId, setFavorite, setFavoriteInLists } from '../adLists';
import { createEmptyPayload, feature } from '../feature';
import { isOwnAd } from '../isOwnAd';

const MAX_OPENED_ADS = 20;

/**
 * The store key of an ad. It contains the back end, because ids are only unique within one. A draft has a key of its
 * own, without a back end: only the main site has drafts.
 */
export const createAdKey = (id: Id, backEnd: BackEndId = '', isDraft = false) => `${isDraft ? 'draft' : backEnd}/${id}`;

export const getAdKey = (ad: AdDetailRecord) =>
  createAdKey(ad.offerId ?? ad.adId ?? ad.id ?? '', ad.zelNextCategory, Boolean(ad.draft_id));

const initialState = {
  /** Maps the type of each running request to the store key of its ad. */
  loading: {} as Record<string, string>,
  /**
   * The store key of the ad whose last request failed. The detail screen may still show its cached copy, but an edit
   * form must not.
   */
  failed: '',
  previewFetching: false,
  /**
   * Recently opened ads, latest first. Used by the detail screen and by the "recently viewed" row of the home screen.
   */
  itemsDetail: [] as readonly AdDetailRecord[],
  itemPreview: null as EditableProperty | null,
};
type OpenedAdsState = typeof initialState;

/**
 * Creates the reducer of an action that requests an ad. `state.loading` contains the store key of the requested ad for
 * each action type. Requests for job ads call the ad's id `entity_id`.
 */
function startLoad({ backEnd, isDraft }: { backEnd?: BackEndId; isDraft?: boolean } = {}) {
  return (state: OpenedAdsState, { type, ...request }: { type: string } & ({ id: Id } | { entity_id: Id })) => {
    const id = 'id' in request ? request.id : request.entity_id;
    state.loading[type] = createAdKey(id, backEnd, isDraft);
    state.itemPreview = null;
    state.failed = '';
  };
}

function endLoad(state: OpenedAdsState, adKey: string) {
  for (const [type, loadingAdKey] of Object.entries(state.loading)) {
    if (loadingAdKey === adKey) delete state.loading[type];
  }
}

function removeAdAndPreview(state: OpenedAdsState, adKey: string) {
  state.itemPreview = null;
  state.itemsDetail = state.itemsDetail.filter((ad) => getAdKey(ad) !== adKey);
}

const findAd = (state: OpenedAdsState, ...adIdentity: Parameters<typeof createAdKey>) =>
  state.itemsDetail.find((ad) => getAdKey(ad) === createAdKey(...adIdentity));

/** Adds an ad as the most recently opened one, in place of its cached copy. */
function addAd(state: OpenedAdsState, { item: loadedAd }: { item: AdDetailRecord }) {
  const key = getAdKey(loadedAd);
  const cachedAd = state.itemsDetail.find((ad) => getAdKey(ad) === key);
  removeAdAndPreview(state, key);
  // Related ads and some favourite statuses are requested after the ad. Until they arrive, show those of the cached ad.
  const openedAd = cachedAd ? copySeparatelyLoadedFields(cachedAd, loadedAd) : loadedAd;
  state.itemsDetail = [openedAd, ...state.itemsDetail].slice(0, MAX_OPENED_ADS);
}

/**
 * Returns the loaded ad with the cached values of fields that are requested after the ad itself: the related ads of
 * cars and properties, and the favourite status of properties.
 */
function copySeparatelyLoadedFields(cachedAd: AdDetailRecord, loadedAd: AdDetailRecord): AdDetailRecord {
  const isCarOrProperty = 'isZelNext' in loadedAd;
  if (!isCarOrProperty) return loadedAd;
  const { isFavorite } = loadedAd.zelNextCategory === 'properties' ? cachedAd : loadedAd;
  return { ...loadedAd, isFavorite, relatedAds: cachedAd.relatedAds };
}

const createAdIdentityPayload = (id: Id, zelNextCategory: BackEndId, isDraft = false) => ({
  id,
  zelNextCategory,
  isDraft,
});

export const {
  Actions: IAdDetailActions,
  Types: IAdDetailTypes,
  Reducer: AdsDetailReducer,
} = feature({
  state: initialState,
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
    /**
     * `adKey` is the store key of the requested ad. The reducer needs it to end the loading state, because the key of
     * the loaded ad may differ.
     */
    adItemsDetail: (item: AdDetailRecord, adKey = getAdKey(item)) => ({ item, adKey }),
    /** Ends the loading state after a failed request. The cached ad isn't removed. */
    adItemsDetailFailure: (adKey: string) => ({ adKey }),
    addRewardOfferDetail: (item: AdDetailRecord) => ({ item }),
    adItemsPreview: (item: EditableProperty) => ({ item }),
    resetPreviewState: createEmptyPayload,
    removeRecentAd: createAdIdentityPayload,
    removeOwnerAdsDetail: (userId?: Id, zelNextUserId?: Id) => ({ userId, zelNextUserId }),
    /** Removes ads that were loaded from the main site, but whose category is on another back end, such as properties. */
    removePropertyRecentAd: createEmptyPayload,
    updateRelatedAds: (
      adId: Id,
      relatedAds: readonly ListedAd[],
      /** Ids of the user's favourites among the related ads and the ad itself; undefined if they couldn't be loaded. */
      favIds: readonly Id[] | undefined,
      zelNextCategory: ZelNextBackEndId,
    ) => ({ adId, relatedAds, favIds, zelNextCategory }),
    updateAdDetailFavoriteStatus: (id: Id, favorite: boolean, zelNextCategory: BackEndId) => ({
      id,
      favorite,
      zelNextCategory,
    }),
    /** `item_id` is the opened ad, `id` the related ad. Both are on the same back end. */
    updateRelatedAdFavoriteStatus: (item_id: Id, id: Id, favorite: boolean, zelNextCategory: BackEndId) => ({
      item_id,
      id,
      favorite,
      zelNextCategory,
    }),
    clearHistoryAd: createEmptyPayload,
    resetDetailStore: createEmptyPayload,
  },
  on: {
    sendAdDetailRequest: startLoad(),
    sendDraftDetailRequest: startLoad({ isDraft: true }),
    sendZelNextDetailRequest: startLoad({ backEnd: 'vehicles' }),
    sendPropertiesDetailRequest: startLoad({ backEnd: 'properties' }),
    sendJobDetailRequest: startLoad(),
    sendJobSeekerDetailRequest: startLoad(),
    sendPropertiesPreviewRequest: (state) => {
      state.previewFetching = true;
      state.itemPreview = null;
      state.failed = '';
    },
    adItemsDetail: (state, loaded) => {
      addAd(state, loaded);
      endLoad(state, loaded.adKey);
    },
    adItemsDetailFailure: (state, { adKey }) => {
      endLoad(state, adKey);
      state.failed = adKey;
    },
    addRewardOfferDetail: addAd,
    adItemsPreview: (state, { item }) => {
      state.itemPreview = item;
      state.previewFetching = false;
    },
    resetPreviewState: (state) => {
      state.itemPreview = null;
      state.previewFetching = false;
    },
    removeRecentAd: (state, { id, zelNextCategory, isDraft }) => {
      if (id) removeAdAndPreview(state, createAdKey(id, zelNextCategory, isDraft));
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
      state.itemsDetail = state.itemsDetail.filter((ad) => {
        const backEnd = getBackEndOfCategory(ad.category_id);
        return !backEnd || ad.zelNextCategory === backEnd;
      });
    },
    updateRelatedAds: (state, { adId, relatedAds, favIds, zelNextCategory }) => {
      const ad = findAd(state, adId, zelNextCategory);
      if (!ad) return;
      const isFavorite = (id: Id | undefined) => favIds?.some((favorite) => isSameId(favorite, id)) ?? false;
      if (favIds) ad.isFavorite = isFavorite(adId);
      ad.relatedAds = favIds?.length
        ? relatedAds.map((related) => ({ ...related, isFavorite: 'adId' in related && isFavorite(related.adId) }))
        : relatedAds;
    },
    updateAdDetailFavoriteStatus: (state, { id, favorite, zelNextCategory }) => {
      const ad = findAd(state, id, zelNextCategory);
      if (ad) Object.assign(ad, { favorite, isFavorite: favorite });
      const related = state.itemsDetail.map(({ relatedAds }) => relatedAds);
      setFavoriteInLists(related, id, favorite, zelNextCategory);
    },
    updateRelatedAdFavoriteStatus: (state, { item_id, id, favorite, zelNextCategory }) => {
      setFavorite(findAd(state, item_id, zelNextCategory)?.relatedAds?.find(createAdMatcher(id)), favorite);
    },
    clearHistoryAd: () => initialState,
    resetDetailStore: () => initialState,
  },
});
