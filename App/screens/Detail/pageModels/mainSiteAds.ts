import type { AdPageModel, ViewingUser } from '@/components/adDetail/AdPageModel';
import {
  parseCoordinates,
  removeEmptyRows,
  toAdEventParams,
  toSellerDetails,
  toStringOrEmpty,
  toUniqueNonEmptyStrings,
} from '@/components/adDetail/adPageHelpers';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { MainSiteAdDetail } from '@/services/records/adDetails';
import { getSingleValue } from '@/utils/ValueHelpers';

/** Converts the fields that all ads of the main site have in common, including jobs. */
export function getCommonMainSiteFields(ad: MainSiteAdDetail, viewer: ViewingUser) {
  return {
    backEnd: '',
    id: toStringOrEmpty(ad.id),
    type: ad.type ?? '',
    url: ad.url ?? '',
    updatedAt: toStringOrEmpty(ad.updated_time),
    isFavorite: !viewer.isPreview && Boolean(ad.favorite ?? ad.isFavorite),
    isSold: ad.is_sold ?? false,
    labels: ad.labels ?? [],
    actions: ad.actions ?? [],
    title: ad.title ?? '',
    opensSellerPage: true,
    viewerUid: viewer.uid,
  } as const;
}

/** In server responses, a picture is an object. In the preview of an ad that isn't posted yet, it is a URL. */
const getPictureUrl = (picture: string | { url: string }) => (typeof picture === 'string' ? picture : picture.url);

/** Converts ads of the main site other than jobs: items, phones, services, and vehicles other than cars. */
export function toClassifiedPageModel(ad: MainSiteAdDetail, viewer: ViewingUser): AdPageModel {
  const subCategory = getSingleValue(ad.subcategory) ?? '';
  const subCategoryId = getSingleValue(ad.subcategory_id);
  const seller = toSellerDetails(ad.poster);
  const pictures = (ad.pictures ?? []).map(getPictureUrl);
  const cover = ad.cover_picture || ad.picture;
  const location = typeof ad.location === 'string' ? ad.location : (ad.location?.locationName ?? '');
  const phoneNumbers = toUniqueNonEmptyStrings(ad.phone || seller.phone);
  return {
    ...getCommonMainSiteFields(ad, viewer),
    categoryId: ad.category_id,
    subCategoryId,
    category: ad.category ?? '',
    subCategory,
    // The first picture is the small one from the ad's card, which is already cached.
    pictures: cover ? [cover, ...pictures.slice(1)] : pictures,
    fullSizePictures: !pictures.length && cover ? [cover] : pictures,
    price: ad.price,
    price_measure: ad.price_measure,
    // Only services can have a text instead of the price.
    price_visibility: ad.category_id === CATEGORIES_IDS.Services ? ad.price_visibility : undefined,
    location: {
      name: location,
      coordinates: parseCoordinates(ad.map_location),
      details: [{ field: 'location', value: location }, ad.zones ?? {}, ad.building ?? {}, ad.street ?? {}],
      showsAddressNumbers: true,
    },
    sections: [
      { kind: 'rows', title: subCategory, rows: removeEmptyRows(ad.details) },
      { kind: 'text', title: 'detailedScreen:description', html: ad.body ?? '' },
      { kind: 'features', features: ad.featureArray ?? [] },
    ],
    adType: ad.ad_type,
    seller,
    owner: seller,
    // The owner of a vehicle isn't a link, as on the pages of cars.
    opensSellerPage: ad.category_id !== CATEGORIES_IDS.Vehicles,
    contacts: [
      { medium: 'sms', targets: phoneNumbers },
      { medium: 'call', targets: phoneNumbers },
      { medium: 'whatsapp', targets: phoneNumbers },
    ],
    analytics: toAdEventParams(
      { id: ad.id, category: ad.category, categoryId: ad.category_id, subCategory, subCategoryId },
      viewer,
    ),
  };
}
