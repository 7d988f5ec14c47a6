import type { AdPageModel, AdViewer } from '@/components/adDetail/AdPageModel';
import {
  getUniquePhoneNumbers,
  parseCoordinates,
  removeEmptyRows,
  toAdAnalytics,
  toSellerDetails,
  toText,
} from '@/components/adDetail/adPageHelpers';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { MainSiteAdDetail } from '@/services/records/adDetails';
import { getSingleValue } from '@/utils/ValueHelpers';

/** Converts the fields that all ads of the main site have in common, including jobs. */
export function toMainSiteBaseModel(ad: MainSiteAdDetail, viewer: AdViewer) {
  return {
    backEnd: '',
    id: toText(ad.id),
    type: ad.type ?? '',
    url: ad.url ?? '',
    updatedAt: toText(ad.updated_time),
    isFavorite: !viewer.isPreview && Boolean(ad.favorite ?? ad.isFavorite),
    isSold: ad.is_sold ?? false,
    labels: ad.labels ?? [],
    actions: ad.actions ?? [],
    title: ad.title ?? '',
    leadsToSeller: true,
    viewer: viewer.uid,
  } as const;
}

/** While an ad is being written, its pictures are plain URLs. */
const getPictureUrl = (picture: string | { url: string }) => (typeof picture === 'string' ? picture : picture.url);

/** Converts ads of the main site other than jobs: items, phones, services, and vehicles other than cars. */
export function toClassifiedPageModel(ad: MainSiteAdDetail, viewer: AdViewer): AdPageModel {
  const subCategory = getSingleValue(ad.subcategory) ?? '';
  const subCategoryId = getSingleValue(ad.subcategory_id);
  const seller = toSellerDetails(ad.poster);
  const pictures = (ad.pictures ?? []).map(getPictureUrl);
  const cover = ad.cover_picture || ad.picture;
  const location = typeof ad.location === 'string' ? ad.location : (ad.location?.locationName ?? '');
  const phoneNumbers = getUniquePhoneNumbers(ad.phone || seller.phone);
  return {
    ...toMainSiteBaseModel(ad, viewer),
    categoryId: ad.category_id,
    subCategoryId,
    category: ad.category ?? '',
    subCategory,
    // `pictures` starts with the small cover, which lists have already loaded. `originals` are the full-size pictures.
    pictures: cover ? [cover, ...pictures.slice(1)] : pictures,
    originals: !pictures.length && cover ? [cover] : pictures,
    price: ad.price,
    price_measure: ad.price_measure,
    price_visibility: ad.category_id === CATEGORIES_IDS.Services ? ad.price_visibility : undefined,
    place: {
      name: location,
      coordinates: parseCoordinates(ad.map_location),
      details: [{ field: 'location', value: location }, ad.zones ?? {}, ad.building ?? {}, ad.street ?? {}],
      hasNumbers: true,
    },
    sections: [
      { part: 'rows', title: subCategory, rows: removeEmptyRows(ad.details) },
      { part: 'text', title: 'detailedScreen:description', html: ad.body ?? '' },
      { part: 'features', features: ad.featureArray ?? [] },
    ],
    adType: ad.ad_type,
    seller,
    owner: seller,
    leadsToSeller: ad.category_id !== CATEGORIES_IDS.Vehicles,
    contacts: [
      { medium: 'sms', to: phoneNumbers },
      { medium: 'call', to: phoneNumbers },
      { medium: 'whatsapp', to: phoneNumbers },
    ],
    analytics: toAdAnalytics(
      { id: ad.id, category: ad.category, categoryId: ad.category_id, subCategory, subCategoryId },
      viewer,
    ),
  };
}
