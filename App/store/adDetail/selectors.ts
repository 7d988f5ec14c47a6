import type { AdCardRecord } from '@/services/records/adCards';
import type { AdDetailRecord, SiteAdDetail, VehicleDetail } from '@/services/records/adDetails';
import type { EditedHome } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';
import type { AdPicture } from '@/services/records/siteAds';
import type { RootState } from '../RootReducers';
import { relatedCards } from '../selectors/adCards';
import { createAppSelector, createResultWeakMapMemoizeSelector, keepIf } from '../selectors/factories';
import { isEqual } from '../selectors/isEqual';
import { keyOf, openedAdKey } from './slice';

// Selectors of an opened ad take its id, back end and draft flag as arguments.

const isLoading = (state: RootState, ...adIdentity: Parameters<typeof openedAdKey>) =>
  Object.values(state.itemsDetail.loading).includes(openedAdKey(...adIdentity));
const isPreviewLoading = (state: RootState) => state.itemsDetail.previewFetching;

const findOpenedAd = (state: RootState, ...adIdentity: Parameters<typeof openedAdKey>) =>
  state.itemsDetail.itemsDetail.find((ad) => keyOf(ad) === openedAdKey(...adIdentity));

function findPreview({ itemsDetail: { itemPreview } }: RootState, id: Id) {
  return itemPreview && String(itemPreview.adId) === String(id) ? itemPreview : undefined;
}

/** An opened ad, with its related ads converted to cards. `zelNextCategory` discriminates the union. */
type WithRelatedCards<Ad> = Ad extends AdDetailRecord
  ? Omit<Ad, 'relatedAds'> & { relatedAds: readonly AdCardRecord[] }
  : never;
export type ShownAd = WithRelatedCards<AdDetailRecord>;

interface DetailModel {
  fetching: boolean;
  itemDetail: ShownAd | undefined;
}

/** Keeps the previous model while a cached ad reloads. An ad that isn't cached yet must show its loading state. */
const canReuseModel = (previous: DetailModel, next: DetailModel) =>
  isEqual(previous.itemDetail, next.itemDetail) &&
  (previous.fetching === next.fetching || (next.fetching && next.itemDetail !== undefined));

export const AdDetailSelector = createAppSelector(
  [isLoading, findOpenedAd],
  (fetching, ad): DetailModel => ({
    fetching,
    itemDetail: ad && { ...ad, relatedAds: relatedCards(ad.relatedAds) },
  }),
  keepIf(canReuseModel),
);

/** After a failed load, the cached ad may be outdated: an edit form based on it would undo later changes. */
const findUpToDateAd = (state: RootState, ...adIdentity: Parameters<typeof openedAdKey>) =>
  state.itemsDetail.failed === openedAdKey(...adIdentity) ? undefined : findOpenedAd(state, ...adIdentity);

export type EditedAd = SiteAdDetail | VehicleDetail | EditedHome;

function toEditableAd(ad?: AdDetailRecord): EditedAd | undefined {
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
    organizedImages: preview ? preview.originalImages : ad ? picturesOf(ad) : [],
    isPublish: preview?.isPublish,
    status: preview?.status,
  }),
);

export function picturesOf(ad: AdDetailRecord | EditedHome) {
  if (ad.zelNextCategory === 'rewards') return [];
  if (ad.zelNextCategory) return ad.originalImages ?? [];
  const { pictures, jobseeker_photo, company_logo } = ad.latest_revision ?? ad;
  const siteImages: readonly Partial<AdPicture>[] = pictures?.length
    ? pictures
    : [jobseeker_photo ?? company_logo ?? {}];
  return siteImages.filter(({ url }) => url).map((picture) => ({ ...picture, id: picture.id?.toString() }));
}
