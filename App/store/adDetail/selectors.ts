import type { AdCardRecord } from '@/services/records/adCards';
import type { AdDetailRecord, MainSiteAdDetail, VehicleDetail } from '@/services/records/adDetails';
import type { AdPictureRecord } from '@/services/records/mainSiteAds';
import type { EditableProperty } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';
import { toRelatedCards } from '../selectors/adCards';
import { createAppSelector, createResultWeakMapMemoizeSelector, reusePreviousResultIf } from '../selectors/factories';
import { isDeepEqual } from '../selectors/isDeepEqual';
import { createAdKey, getAdKey } from './slice';

function isLoading({ itemsDetail }: RootState, ...adIdentity: Parameters<typeof createAdKey>) {
  const keysOfLoadingAds = Object.values(itemsDetail.loading);
  return keysOfLoadingAds.includes(createAdKey(...adIdentity));
}
const isPreviewLoading = (state: RootState) => state.itemsDetail.previewFetching;

const findOpenedAd = (state: RootState, ...adIdentity: Parameters<typeof createAdKey>) =>
  state.itemsDetail.itemsDetail.find((ad) => getAdKey(ad) === createAdKey(...adIdentity));

/** Returns the property that is being edited, if it has this id. */
function findPreview({ itemsDetail: { itemPreview } }: RootState, id: Id) {
  return itemPreview && String(itemPreview.adId) === String(id) ? itemPreview : undefined;
}

/**
 * An opened ad whose related ads are converted to cards. The conditional type is distributive, so the result is still a
 * union with `zelNextCategory` as its discriminant.
 */
type WithRelatedCards<Ad> = Ad extends AdDetailRecord
  ? Omit<Ad, 'relatedAds'> & { relatedAds: readonly AdCardRecord[] }
  : never;
export type DetailScreenAd = WithRelatedCards<AdDetailRecord>;

interface DetailModel {
  fetching: boolean;
  itemDetail: DetailScreenAd | undefined;
}

/**
 * Whether `AdDetailSelector` can return its previous result. It does so while a cached ad reloads, so that the detail
 * screen doesn't re-render. An ad that isn't cached needs a new result to show the loading state.
 */
function canReuseModel(previous: DetailModel, next: DetailModel) {
  const isCachedAdReloading = next.fetching && next.itemDetail !== undefined;
  const isSameLoadingState = previous.fetching === next.fetching;
  return (isSameLoadingState || isCachedAdReloading) && isDeepEqual(previous.itemDetail, next.itemDetail);
}

export const AdDetailSelector = createAppSelector(
  [isLoading, findOpenedAd],
  (fetching, ad): DetailModel => ({
    fetching,
    itemDetail: ad && { ...ad, relatedAds: toRelatedCards(ad.relatedAds) },
  }),
  reusePreviousResultIf(canReuseModel),
);

/**
 * Ignores a cached ad that failed to reload, because it may be outdated: saving an edit form that is based on it would
 * overwrite newer changes.
 */
const findUpToDateAd = (state: RootState, ...adIdentity: Parameters<typeof createAdKey>) =>
  state.itemsDetail.failed === createAdKey(...adIdentity) ? undefined : findOpenedAd(state, ...adIdentity);

export type EditableAd = MainSiteAdDetail | VehicleDetail | EditableProperty;

function toEditableAd(ad?: AdDetailRecord): EditableAd | undefined {
  // The edit form of a property needs fields that its detail record lacks. They are in the `EditableProperty` record,
  // which is loaded separately.
  if (!ad || ad.zelNextCategory === 'properties' || ad.zelNextCategory === 'rewards') return undefined;
  // The form doesn't show the related ads. Without them, it doesn't re-render when they are loaded.
  return { ...ad, relatedAds: [] };
}

export const SelfAdDetailSelector = createResultWeakMapMemoizeSelector(
  [isLoading, isPreviewLoading, findPreview, findUpToDateAd],
  (fetching, previewFetching, preview, ad) => ({
    fetching,
    previewFetching,
    itemDetail: preview ?? toEditableAd(ad),
  }),
);

/** The uploaded pictures of the user's own ad. `isPublish` and `status` are only set for properties. */
export const AdDetailImagesSelector = createResultWeakMapMemoizeSelector([findPreview, findOpenedAd], (preview, ad) => {
  const ownAd = preview ?? ad;
  return {
    organizedImages: ownAd ? getUploadedPictures(ownAd) : [],
    isPublish: preview?.isPublish,
    status: preview?.status,
  };
});

export function getUploadedPictures(ad: AdDetailRecord | EditableProperty) {
  if (ad.zelNextCategory === 'rewards') return [];
  if (ad.zelNextCategory) return ad.originalImages ?? ad.images ?? [];
  const { pictures = [], jobseeker_photo, company_logo } = ad.latest_revision ?? ad;
  const jobPicture = jobseeker_photo ?? company_logo;
  const mainSitePictures: readonly Partial<AdPictureRecord>[] =
    jobPicture && !pictures.length ? [jobPicture] : pictures;
  return mainSitePictures.filter(({ url }) => url).map((picture) => ({ ...picture, id: picture.id?.toString() }));
}
