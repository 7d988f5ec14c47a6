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

// An opened ad is asked for by its id, its back end and whether it is a draft.

const fetching = (state: RootState, ...which: Parameters<typeof openedAdKey>) =>
  Object.values(state.itemsDetail.loading).includes(openedAdKey(...which));
const previewFetching = (state: RootState) => state.itemsDetail.previewFetching;

const openedAd = (state: RootState, ...which: Parameters<typeof openedAdKey>) =>
  state.itemsDetail.itemsDetail.find((ad) => keyOf(ad) === openedAdKey(...which));

function preview({ itemsDetail: { itemPreview } }: RootState, id: Id) {
  return itemPreview && String(itemPreview.adId) === String(id) ? itemPreview : undefined;
}

/** An opened ad with its related ads as cards; `zelNextCategory` tells the kinds apart. */
type Shown<Ad> = Ad extends AdDetailRecord ? Omit<Ad, 'relatedAds'> & { relatedAds: readonly AdCardRecord[] } : never;
export type ShownAd = Shown<AdDetailRecord>;

interface DetailModel {
  fetching: boolean;
  itemDetail: ShownAd | undefined;
}

/** A known ad that loads again stays as it is; one that is not known yet must show that it loads. */
const mayKeepDetail = (held: DetailModel, fresh: DetailModel) =>
  isEqual(held.itemDetail, fresh.itemDetail) &&
  (held.fetching === fresh.fetching || (fresh.fetching && fresh.itemDetail !== undefined));

export const AdDetailSelector = createAppSelector(
  [fetching, openedAd],
  (fetching, ad): DetailModel => ({ fetching, itemDetail: ad && { ...ad, relatedAds: relatedCards(ad.relatedAds) } }),
  keepIf(mayKeepDetail),
);

/** An older copy would undo what has been changed since. */
const freshAd = (state: RootState, ...which: Parameters<typeof openedAdKey>) =>
  state.itemsDetail.failed === openedAdKey(...which) ? undefined : openedAd(state, ...which);

/** An ad in its owner's form. Offers have a form of their own. */
export type EditedAd = SiteAdDetail | VehicleDetail | EditedHome;

function editedAd(ad?: AdDetailRecord): EditedAd | undefined {
  // The page of a property knows less of it than its owner's preview.
  if (!ad || ad.zelNextCategory === 'properties' || ad.zelNextCategory === 'rewards') return undefined;
  return { ...ad, relatedAds: [] };
}

/** The user's own ad as its edit form takes it. */
export const SelfAdDetailSelector = createResultWeakMapMemoizeSelector(
  [fetching, previewFetching, preview, freshAd],
  (fetching, previewFetching, preview, ad) => ({
    fetching,
    previewFetching,
    itemDetail: preview ?? editedAd(ad),
  }),
);

/** The pictures of the user's own ad; a property also says what its state lets the user change. */
export const AdDetailImagesSelector = createResultWeakMapMemoizeSelector([preview, openedAd], (preview, ad) => ({
  organizedImages: preview ? preview.originalImages : ad ? picturesOf(ad) : [],
  isPublish: preview?.isPublish,
  status: preview?.status,
}));

/** The pictures that an ad has on its server. */
export function picturesOf(ad: AdDetailRecord | EditedHome) {
  if (ad.zelNextCategory === 'rewards') return [];
  if (ad.zelNextCategory) return ad.originalImages ?? [];
  const { pictures, jobseeker_photo, company_logo } = ad.latest_revision ?? ad;
  const stored: readonly Partial<AdPicture>[] = pictures?.length ? pictures : [jobseeker_photo ?? company_logo ?? {}];
  return stored.filter(({ url }) => url).map((picture) => ({ ...picture, id: picture.id?.toString() }));
}
