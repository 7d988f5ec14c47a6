import { BASE_PROPERTIES_WEB_URL } from '@/config/BaseUrls';
import { CATEGORIES } from '@/config/CategoryConstants';
import {
  BOOLEAN_DROPDOWN_OPTIONS,
  PROPERTIES_KEY_NAME_TO_LABEL,
  PROPERTIES_SUFFIX,
  PROPERTY_IMAGE_STYLES,
} from '@/config/PropertiesConstants';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { getWebPageUrl } from '@/config/WebLinks';
import { isRTL } from '@/platform/flags';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { getImageUrl } from '../imageUrl';
import type { AmenityGroup, PropertyDetail } from '../records/adDetails';
import type { PropertyAd } from '../records/properties';
import type { Id } from '../records/schema';
import { isPlainObject } from '../requestParams';
import { commaSeparatedString } from '../sharedHelpers';
import { extractDetailRows } from './detailRows';
import { formatPropertyLocation, getAppCategoryId, getPriceDisplayFields } from './properties';

/** Fields whose detail rows come first, in this order. */
export const PROPERTIES_PREVIEW_TABLE_ORDER: readonly string[] = [
  'bedroom',
  'bathroom',
  'furnishing',
  'acType',
  'kitchen',
  'parking',
  'kahramaa',
  'internet',
  'squareMeters',
  'rentalPeriod',
  'fittings',
  'deposit',
  'commission',
  'downPayment',
  'freeMonth',
  'gender',
  'referenceNumber',
  'realEstateType',
];

/**
 * Returns a property's address and its coordinates, longitude first. In the response for the owner's preview, they are
 * top-level fields. In all other responses, they are in `location`.
 */
export function getPropertyLocation({ location, ...ad }: PropertyAd) {
  const { area, city, country, zone } = location ?? ad;
  const [latitude, longitude] = location ? [location.geo?.lat, location.geo?.lon] : [ad.latitude, ad.longitude];
  return { area, city, country, zone, coordinates: [String(longitude ?? ''), String(latitude ?? '')] };
}

/**
 * Converts a property to the record of the detail screen. `categoryId` is the app's category, for a property whose
 * response doesn't contain enough to derive it.
 */
export function transformPropertiesDetailAd(
  ad: PropertyAd,
  categoryId?: number,
  propertyCategoryId?: number,
): PropertyDetail {
  const {
    downPayment,
    downpaymentValue,
    commissionValue,
    propertyType,
    priceFrequency,
    description,
    modifiedDate,
    styleGenerated,
    features,
    adPlaceImageUri,
    nearByAmenities,
    ...members
  } = ad;
  const { area, city, country, zone, coordinates } = getPropertyLocation(ad);
  const { price_visibility, price_measure } = getPriceDisplayFields(ad);
  const category_id = getAppCategoryId(ad) ?? categoryId;
  const urls = ad.urls ?? [];
  const getPictures = (style: PROPERTY_IMAGE_STYLES) =>
    ad.images?.map(({ uri }, index) => ({
      url: getImageUrl(uri, style, styleGenerated, ZEL_NEXT_CATEGORIES.Properties),
      id: `IMAGE_ID_${index}`,
      weight: String(index + 1),
    }));

  const { otherFields, details } = extractDetailRows(
    {
      ...members,
      propertyCategoryId,
      propertyTypeId: propertyType?.id,
      category_id,
      companyUserId: ad.companyUser?.id ?? ad.companyUserId,
      contactWhatsapp: ad.companyUser ? ad.whatsAppBusiness : ad.contactWhatsapp,
      category: lookUpByKey(CATEGORIES, category_id),
      subcategory: propertyType?.name,
      body: description,
      isFavorite: false,
      price_visibility,
      price_measure: price_visibility ?? price_measure,
      user: { ...ad.user, name: getSellerName(ad) },
      urls,
      url: getWebPageUrl(BASE_PROPERTIES_WEB_URL, urls[0]?.urlAlias),
      map_location: `POINT (${coordinates.join(' ')})`,
      location: formatPropertyLocation(area, city, country),
      country: country?.name,
      city: city?.name,
      zone: zone?.name,
      street: String(ad.street ?? ''),
      building: String(ad.building ?? ''),
      updatedAt: modifiedDate,
      images: getPictures(PROPERTY_IMAGE_STYLES.DETAIL_COVER),
      originalImages: getPictures(PROPERTY_IMAGE_STYLES.ORIGINAL),
      downpayment: formatAmount(downPayment?.name, downpaymentValue),
      commission: formatAmount(ad.commission?.name, commissionValue),
      featureArray: (features ?? []).map(({ name }) => ({ id: name, value: name })),
      amenitiesData: groupAmenities(nearByAmenities),
      relatedAds: [],
      labels: ad.labels ?? [],
      actions: ad.actions ?? [],
    },
    {
      labels: PROPERTIES_KEY_NAME_TO_LABEL,
      firstFields: PROPERTIES_PREVIEW_TABLE_ORDER,
      keepIfEmpty: ['hasInternet', 'hasKahramaa'],
      toRow: (_, value) => ({ value: formatRowValue(value) }),
    },
  );
  return { ...otherFields, details, isZelNext: true, zelNextCategory: ZEL_NEXT_CATEGORIES.Properties };
}

/** Returns the agency's name if the agency itself has posted the ad, otherwise the name of the user who posted it. */
function getSellerName({ user, companyUser, companyUserId }: PropertyAd) {
  const companyId = companyUser?.id ?? companyUserId;
  const isAgency = companyId !== undefined && companyId === user?.id;
  if (isAgency) return companyUser?.agencyName || companyUser?.name || '';
  return user?.name || user?.username || '';
}

/** Formats a down payment or commission, such as "50,000 QAR" or "2 %". Other options are shown by name. */
function formatAmount(optionName?: string, amount?: Id) {
  if (!optionName) return undefined;
  const suffix = lookUpByKey(PROPERTIES_SUFFIX, optionName.toLowerCase());
  return { name: suffix ? `${commaSeparatedString(String(amount ?? ''))} ${suffix}` : optionName };
}

function groupAmenities(amenities: PropertyAd['nearByAmenities'] = []): AmenityGroup[] {
  const namesByType = new Map<string, string[]>();
  for (const { type = '', displayName } of amenities) {
    if (!displayName) continue;
    const names = namesByType.get(type) ?? [];
    names.push(`- ${displayName}`);
    namesByType.set(type, names);
  }
  return [...namesByType].map(([amenityType, amenityNames]) => ({ amenityType, amenityNames }));
}

function formatRowValue(value: unknown) {
  if (typeof value === 'boolean') return BOOLEAN_DROPDOWN_OPTIONS[value ? 1 : 0].translation[isRTL ? 'ar' : 'en'];
  return String((isPlainObject(value) ? value.name : value) ?? '');
}
