import { BASE_ZELNV_WEB_URL } from '@/config/BaseUrls';
import { CATEGORIES, CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { IMAGE_STYLE_NAME, KEY_NAME_TO_LABEL, ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { getWebPageUrl } from '@/config/WebLinks';
import { isRTL } from '@/platform/flags';
import { getImageUrl } from '../imageUrl';
import type { AdListItemRecord } from '../records/adCards';
import type { FeatureRow, VehicleDetail } from '../records/adDetails';
import { type Id, stringOrNumber } from '../records/schema';
import type { VehicleAd } from '../records/vehicles';
import { isPlainObject } from '../requestParams';
import { extractDetailRows } from './detailRows';

export const VehicleCategoryLabels = {
  en: { cars: 'Cars', otherVehicles: 'Other Vehicles' },
  ar: { cars: 'سيارات', otherVehicles: 'المركبات الأخرى' },
} as const;

const CAR_CATEGORY = {
  category_id: CATEGORIES_IDS.Vehicles,
  category: CATEGORIES[CATEGORIES_IDS.Vehicles],
  subcategory: VehicleCategoryLabels[isRTL ? 'ar' : 'en'].cars,
  subcategory_id: SUB_CATEGORIES_IDS.Cars,
};

const getCarName = ({ vehicleMake, vehicleModel, vehicleTrim, year }: VehicleAd) =>
  [vehicleMake?.makeName, vehicleModel?.modelName, vehicleTrim?.trimName, year?.yearName].filter(Boolean).join(' ');

/** Converts car ads to list items. `firstThree` keeps only three pictures of each ad, for cards that show no more. */
export function transformCarAds(ads: readonly VehicleAd[] = [], firstThree = false): AdListItemRecord[] {
  return ads.map((ad) => {
    const images = ad.images ?? [];
    return {
      adId: ad.adId,
      title: getCarName(ad),
      price: ad.price,
      price_measure: 'QAR',
      zelNextCategory: ZEL_NEXT_CATEGORIES.Vehicles,
      user: ad.user,
      isFavorite: ad.isFavorite,
      publishDate: ad.publishDate,
      updatedAt: ad.updatedAt,
      location: ad.location,
      year: String(ad.year?.yearName ?? ''),
      mileage: ad.milage,
      isPromoted: ad.isPromoted,
      isFeatured: ad.isFeatured,
      isBrandNew: ad.isBrandNew,
      labels: ad.labels ?? [],
      actions: ad.actions ?? [],
      image_count: ad.images?.length,
      images: (firstThree ? images.slice(0, 3) : images).map(({ image }) =>
        getImageUrl(image?.uri, IMAGE_STYLE_NAME.THUMBNAIL, ad.styleGenerated),
      ),
      // Keep the spread last: an object literal that starts with a spread is six times slower to create.
      ...CAR_CATEGORY,
    };
  });
}

export function transformCarDetailAd(ad: VehicleAd): VehicleDetail {
  const { carFeatures, urls, ...members } = ad;
  const getPictures = (style: IMAGE_STYLE_NAME) =>
    ad.images?.map(({ image }, index) => ({
      url: getImageUrl(image?.uri, style, ad.styleGenerated),
      id: String(image?.imageId ?? ''),
      weight: String(index + 1),
    }));

  const { otherFields, details } = extractDetailRows(
    {
      ...members,
      ...CAR_CATEGORY,
      customTitle: getCarName(ad),
      price_measure: 'QAR',
      url: getWebPageUrl(BASE_ZELNV_WEB_URL, urls?.[0]?.urlAlias),
      images: getPictures(IMAGE_STYLE_NAME.THUMBNAIL),
      originalImages: getPictures(IMAGE_STYLE_NAME.ORIGINAL),
      featureArray: getCarFeaturedArray(carFeatures),
      labels: ad.labels ?? [],
      actions: ad.actions ?? [],
      relatedAds: [],
    },
    {
      labels: KEY_NAME_TO_LABEL,
      firstFields: ['vehicleMake', 'vehicleModel', 'vehicleTrim', 'year'],
      toRow: toOptionRow,
    },
  );
  return { ...otherFields, details, isZelNext: true, zelNextCategory: ZEL_NEXT_CATEGORIES.Vehicles };
}

/** Returns the id and the value of the detail row for a field of a car. The caller adds the row's label. */
function toOptionRow(field: string, value: unknown): { id: Id; value?: Id } {
  // The row of a boolean field consists only of the label.
  if (typeof value === 'boolean') return { id: field };
  if (!isPlainObject(value)) return { id: field, value: String(value) };
  // The keys of an option depend on the field: a make has `makeId` and `makeName`, a model `modelId` and `modelName`.
  const keys = Object.keys(value);
  const idKey = keys.find((key) => key.endsWith('Id')) ?? '';
  const nameKey = keys.find((key) => key.endsWith('Name')) ?? '';
  return { id: stringOrNumber(value[idKey]) ?? field, value: stringOrNumber(value[nameKey]) };
}

export function getCarFeaturedArray(carFeatures: VehicleAd['carFeatures'] = []): FeatureRow[] {
  return carFeatures.map(({ carFeature }) => ({
    id: carFeature.carFeatureId,
    label: 'Car Features',
    value: carFeature.carFeatureName,
    field: 'car_features',
  }));
}
