import type { AdPageModel, ViewingUser } from '@/components/adDetail/AdPageModel';
import {
  parseCoordinates,
  removeEmptyRows,
  toAdEventParams,
  toStringOrEmpty,
  toUniqueNonEmptyStrings,
} from '@/components/adDetail/adPageHelpers';
import { HIDE_DETAIL_VALUES } from '@/config/AdFormConstants';
import { BASEURL_ZELNV } from '@/config/BaseUrls';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { MONTHS } from '@/config/VehiclesConstants';
import { currentLanguage, t } from '@/i18n/translate';
import type { PropertyDetail, VehicleDetail } from '@/services/records/adDetails';
import type { DetailTableRow } from '@/services/records/mainSiteAds';
import { isPropertyForSale } from '@/utils/checks';
import { getSingleValue } from '@/utils/ValueHelpers';

/** Converts the fields that cars and properties have in common. */
function toBaseModel(ad: VehicleDetail | PropertyDetail, viewer: ViewingUser) {
  const getUrls = (list: typeof ad.images = []) => list.map(({ url }) => url);
  const subCategory = getSingleValue(ad.subcategory) ?? '';
  return {
    id: toStringOrEmpty(ad.adId ?? ad.id),
    type: '',
    url: ad.url ?? '',
    categoryId: ad.category_id,
    // Translated by the category's id, because `ad.category` is always English.
    category: t([`category:${ad.category_id}`, ad.category ?? '']),
    subCategory,
    updatedAt: ad.updatedAt ?? '',
    pictures: getUrls(ad.images),
    fullSizePictures: getUrls(ad.originalImages ?? ad.images),
    isFavorite: !viewer.isPreview && Boolean(ad.favorite ?? ad.isFavorite),
    isSold: false,
    labels: ad.labels ?? [],
    actions: ad.actions ?? [],
    price: ad.price,
    price_measure: ad.price_measure,
    viewerUid: viewer.uid,
  };
}

export function toCarPageModel(ad: VehicleDetail, viewer: ViewingUser): AdPageModel {
  const base = toBaseModel(ad, viewer);
  const { location = {}, user = {} } = ad;
  const phoneNumbers = toUniqueNonEmptyStrings(
    ad.contactMobile_1 || user.mobile,
    ad.contactMobile_2,
    ad.contactMobile_3,
  );
  const whatsappNumbers = toUniqueNonEmptyStrings(ad.contactWhatsapp_1, ad.contactWhatsapp_2, ad.contactWhatsapp_3);
  const locationName = location.locationName ?? '';
  const subCategoryId = getSingleValue(ad.subcategory_id);
  return {
    ...base,
    backEnd: 'vehicles',
    subCategoryId,
    title: ad.customTitle?.trim() || ad.title || '',
    location: {
      name: locationName,
      coordinates: parseCoordinates(`(${location.mapLong} ${location.mapLat})`),
      details: [{ field: 'location', value: locationName }],
      showsAddressNumbers: true,
    },
    sections: [
      {
        kind: 'rows',
        title: base.subCategory,
        rows: removeEmptyRows([...(ad.details ?? []), ...toWarrantyAndInspectionRows(ad)]),
      },
      { kind: 'text', title: 'detailedScreen:description', html: ad.description ?? '' },
      { kind: 'features', features: ad.featureArray ?? [] },
    ],
    seller: {
      name: user.username ?? '',
      phone: user.mobile ?? '',
      email: user.email ?? '',
      createdDate: user.createdDate ?? '',
      uid: user.userId?.toString(),
      drupalUid: user.drupalUid?.toString(),
    },
    owner: { name: user.username || user.name, picture: user.picture },
    opensSellerPage: false,
    contacts: [
      { medium: 'sms', targets: phoneNumbers },
      { medium: 'call', targets: phoneNumbers },
      { medium: 'whatsapp', targets: whatsappNumbers.length ? whatsappNumbers : phoneNumbers },
    ],
    analytics: toAdEventParams({ ...base, id: ad.adId, category: ad.category, subCategoryId }, viewer),
  };
}

function toWarrantyAndInspectionRows({
  adId,
  warrantyExpireDate,
  isComputerChecked,
}: VehicleDetail): readonly DetailTableRow[] {
  const rows: DetailTableRow[] = [];
  if (warrantyExpireDate) {
    const [year, monthId] = warrantyExpireDate.split('-');
    const month = MONTHS.find(({ id }) => id === Number(monthId))?.translation[currentLanguage()];
    const value = [t('adForm:expiresOn'), month, year].filter(Boolean).join(' ');
    rows.push({ id: 'warrantyExpireDate', label: t('adForm:underWarranty'), value });
  }
  if (isComputerChecked) {
    const link = adId ? `${BASEURL_ZELNV}vehicles/${adId}/reports` : undefined;
    rows.push({ id: 'reports', label: t('adForm:computerCheck'), value: t('adForm:downloadReport'), link });
  }
  return rows;
}

export function toPropertyPageModel(ad: PropertyDetail, viewer: ViewingUser): AdPageModel {
  const base = toBaseModel(ad, viewer);
  const { user = {}, location = '' } = ad;
  const phoneNumbers = toUniqueNonEmptyStrings(ad.contactMobile);
  const isForSale = isPropertyForSale(Number(ad.propertyCategoryId)) && Number(ad.price) > 0;
  return {
    ...base,
    backEnd: 'properties',
    subCategoryId: ad.propertyTypeId,
    title: ad.title ?? '',
    price_visibility: ad.price_visibility,
    location: {
      name: location,
      coordinates: parseCoordinates(ad.map_location),
      details: [
        { field: 'location', value: location },
        { field: 'zones', value: ad.zone },
        { field: 'building', value: ad.building },
        { field: 'street', value: ad.street },
        { field: 'countryId', value: ad.country },
        { field: 'cityId', value: ad.city },
      ],
      isInternational: ad.category_id === CATEGORIES_IDS.InternationalProperties,
      showsAddressNumbers: ad.category_id !== CATEGORIES_IDS.InternationalProperties,
    },
    sections: [
      {
        kind: 'rows',
        title: base.subCategory,
        rows: removeEmptyRows(ad.details).filter(({ field = '' }) => !HIDE_DETAIL_VALUES.includes(field)),
      },
      { kind: 'text', title: 'detailedScreen:description', html: ad.body ?? '' },
      { kind: 'features', features: ad.featureArray ?? [] },
      { kind: 'amenities', groups: ad.amenitiesData ?? [] },
      { kind: 'mortgage', price: isForSale ? toStringOrEmpty(ad.price) : '' },
    ],
    seller: {
      name: user.name ?? '',
      phone: user.mobile ?? '',
      email: user.email ?? '',
      createdDate: user.createdDate ?? '',
      uid: toStringOrEmpty(user.id),
      drupalUid: toStringOrEmpty(user.drupalUid),
      companyUserId: ad.companyUserId,
    },
    owner: { name: user.name },
    opensSellerPage: true,
    contacts: [
      { medium: 'sms', targets: phoneNumbers },
      { medium: 'call', targets: phoneNumbers },
      { medium: 'whatsapp', targets: toUniqueNonEmptyStrings(ad.contactWhatsapp) },
    ],
    ownership: {
      adUserId: user.id,
      userSubscriptionId: ad.userSubscriptionId,
      subscriptionTypeId: ad.subscriptionTypeId,
      publishedDate: ad.publishedDate,
    },
    analytics: toAdEventParams({ ...base, id: ad.adId, category: ad.category }, viewer),
  };
}
