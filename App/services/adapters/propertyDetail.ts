import { BASE_PROPERTIES_WEB_URL } from '@/config/BaseUrls';
import { CATEGORIES } from '@/config/CategoryConstants';
import {
  BOOLEAN_DROPDOWN_OPTIONS,
  PROPERTIES_KEY_NAME_TO_LABEL,
  PROPERTIES_SUFFIX,
  PROPERTY_IMAGE_STYLES,
} from '@/config/PropertiesConstants';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { webPage } from '@/config/WebLinks';
import { isRTL } from '@/platform/flags';
import { lookUp } from '@/utils/ValueHelpers';
import { getImageUrl } from '../imageUrl';
import { isRecord } from '../params';
import type { AmenityGroup, PropertyDetail } from '../records/adDetails';
import type { PropertyAd } from '../records/properties';
import type { Id } from '../records/readers';
import { commaSeparatedString } from '../sharedHelpers';
import { splitDetails } from './detailRows';
import { appCategoryOf, placeText, priceWording } from './properties';

/** The rows of a property's details come in this order, any others after them. */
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

/** Where a property is; an owner's preview says it at the top of the reply. */
export function placeOf({ location, ...ad }: PropertyAd) {
  const { area, city, country, zone } = location ?? ad;
  const [latitude, longitude] = location ? [location.geo?.lat, location.geo?.lon] : [ad.latitude, ad.longitude];
  return { area, city, country, zone, coordinates: [String(longitude ?? ''), String(latitude ?? '')] };
}

/** One property as its own page shows it; what the server says beyond the record goes along. */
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
  const { area, city, country, zone, coordinates } = placeOf(ad);
  const { price_visibility, price_measure } = priceWording(ad);
  const category_id = appCategoryOf(ad) ?? categoryId;
  const urls = ad.urls ?? [];
  const pictures = (style: PROPERTY_IMAGE_STYLES) =>
    ad.images?.map(({ uri }, index) => ({
      url: getImageUrl(uri, style, styleGenerated, ZEL_NEXT_CATEGORIES.Properties),
      id: `IMAGE_ID_${index}`,
      weight: String(index + 1),
    }));

  const { kept, details } = splitDetails(
    {
      ...members,
      propertyCategoryId,
      propertyTypeId: propertyType?.id,
      category_id,
      companyUserId: ad.companyUser?.id ?? ad.companyUserId,
      contactWhatsapp: ad.companyUser ? ad.whatsAppBusiness : ad.contactWhatsapp,
      category: lookUp(CATEGORIES, category_id),
      subcategory: propertyType?.name,
      body: description,
      isFavorite: false,
      price_visibility,
      price_measure: price_visibility ?? price_measure,
      user: { ...ad.user, name: ownerName(ad) },
      urls,
      url: webPage(BASE_PROPERTIES_WEB_URL, urls[0]?.urlAlias),
      map_location: `POINT (${coordinates.join(' ')})`,
      location: placeText(area, city, country),
      country: country?.name,
      city: city?.name,
      zone: zone?.name,
      street: String(ad.street ?? ''),
      building: String(ad.building ?? ''),
      updatedAt: modifiedDate,
      images: pictures(PROPERTY_IMAGE_STYLES.DETAIL_COVER),
      originalImages: pictures(PROPERTY_IMAGE_STYLES.ORIGINAL),
      downpayment: amountOf(downPayment?.name, downpaymentValue),
      commission: amountOf(ad.commission?.name, commissionValue),
      featureArray: (features ?? []).map(({ name }) => ({ id: name, value: name })),
      amenitiesData: amenityGroups(nearByAmenities),
      relatedAds: [],
      labels: ad.labels ?? [],
      actions: ad.actions ?? [],
    },
    PROPERTIES_KEY_NAME_TO_LABEL,
    PROPERTIES_PREVIEW_TABLE_ORDER,
    (_, value) => ({ value: rowText(value) }),
    ['hasInternet', 'hasKahramaa'],
  );
  return { ...kept, details, isZelNext: true, zelNextCategory: ZEL_NEXT_CATEGORIES.Properties };
}

/** An agency's ad names the agency, and no one when the agency has no name. */
function ownerName({ user, companyUser, companyUserId }: PropertyAd) {
  const company = companyUser?.id ?? companyUserId;
  const isAgency = company !== undefined && company === user?.id;
  return (isAgency ? companyUser?.agencyName || companyUser?.name : user?.name || user?.username) ?? '';
}

/** "50,000 QAR" or "2 %"; other kinds speak for themselves. Without a kind there is nothing to tell. */
function amountOf(kind?: string, amount?: Id) {
  if (!kind) return undefined;
  const suffix = lookUp(PROPERTIES_SUFFIX, kind.toLowerCase());
  return { name: suffix ? `${commaSeparatedString(String(amount ?? ''))} ${suffix}` : kind };
}

function amenityGroups(amenities: PropertyAd['nearByAmenities'] = []) {
  const groups = new Map<string, AmenityGroup>();
  for (const { type, displayName } of amenities) {
    if (!displayName) continue;
    const amenityType = type ?? '';
    const group = groups.get(amenityType) ?? { amenityType, amenityNames: [] };
    group.amenityNames.push(`- ${displayName}`);
    groups.set(amenityType, group);
  }
  return [...groups.values()];
}

function rowText(value: unknown) {
  if (typeof value === 'boolean') return BOOLEAN_DROPDOWN_OPTIONS[value ? 1 : 0].translation[isRTL ? 'ar' : 'en'];
  return String((isRecord(value) ? value.name : value) ?? '');
}
