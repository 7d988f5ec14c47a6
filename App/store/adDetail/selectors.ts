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

// Selectors of an opened ad take its id, back end and draft flag as arguments.

const isLoading = (state: RootState, ...adIdentity: Parameters<typeof createAdKey>) =>
  Object.values(state.itemsDetail.loading).includes(createAdKey(...adIdentity));
const isPreviewLoading = (state: RootState) => state.itemsDetail.previewFetching;

const findOpenedAd = (state: RootState, ...adIdentity: Parameters<typeof createAdKey>) =>
  state.itemsDetail.itemsDetail.find((ad) => getAdKey(ad) === createAdKey(...adIdentity));

function findPreview({ itemsDetail: { itemPreview } }: RootState, id: Id) {
  return itemPreview && String(itemPreview.adId) === String(id) ? itemPreview : undefined;
}

/**
 * An opened ad, with its related ads converted to cards. The conditional type converts each member of the union on its
 * own, so that `zelNextCategory` still tells them apart.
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
 * Whether the selector may return its previous model. This includes a cached ad that reloads, but not an ad that isn't
 * cached yet, which must show its loading state.
 */
const canReuseModel = (previous: DetailModel, next: DetailModel) =>
  isDeepEqual(previous.itemDetail, next.itemDetail) &&
  (previous.fetching === next.fetching || (next.fetching && next.itemDetail !== undefined));

export const AdDetailSelector = createAppSelector(
  [isLoading, findOpenedAd],
  (fetching, ad): DetailModel => ({
    fetching,
    itemDetail: ad && { ...ad, relatedAds: toRelatedCards(ad.relatedAds) },
  }),
  reusePreviousResultIf(canReuseModel),
);

/** After a failed load, the cached ad may be outdated: an edit form based on it would undo later changes. */
const findUpToDateAd = (state: RootState, ...adIdentity: Parameters<typeof createAdKey>) =>
  state.itemsDetail.failed === createAdKey(...adIdentity) ? undefined : findOpenedAd(state, ...adIdentity);

export type EditableAd = MainSiteAdDetail | VehicleDetail | EditableProperty;

function toEditableAd(ad?: AdDetailRecord): EditableAd | undefined {
  // The detail record of a property lacks fields that the form needs; the owner's preview has them.
  if (!ad || ad.zelNextCategory === 'properties' || ad.zelNextCategory === 'rewards') return undefined;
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
export const AdDetailImagesSelector = createResultWeakMapMemoizeSelector(
  [findPreview, findOpenedAd],
  (preview, ad) => ({
    organizedImages: preview ? preview.originalImages : ad ? getUploadedPictures(ad) : [],
    isPublish: preview?.isPublish,
    status: preview?.status,
  }),
);

export function getUploadedPictures(ad: AdDetailRecord | EditableProperty) {
  if (ad.zelNextCategory === 'rewards') return [];
  if (ad.zelNextCategory) return ad.originalImages ?? [];
  const { pictures, jobseeker_photo, company_logo } = ad.latest_revision ?? ad;
  const mainSiteImages: readonly Partial<AdPictureRecord>[] = pictures?.length
    ? pictures
    : [jobseeker_photo ?? company_logo ?? {}];
  return mainSiteImages.filter(({ url }) => url).map((picture) => ({ ...picture, id: picture.id?.toString() }));
}
