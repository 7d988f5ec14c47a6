import { CATEGORIES } from '@/config/CategoryConstants';
import { PROPERTY_IMAGE_STYLES, ZELNP_PURPOSE_CATEGORY_MAP_TO_MOBILE_CATEGORY } from '@/config/PropertiesConstants';
import { HOME_COUNTRY_NAME } from '@/config/settings';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { getImageUrl } from '../imageUrl';
import type { AdListItemRecord } from '../records/adCards';
import type { IdAndName, PropertyAd } from '../records/properties';

/**
 * Returns the app's category id for a property. The properties back end has ids of its own for purpose and category.
 */
export const getAppCategoryId = ({ purpose, category }: PropertyAd) =>
  ZELNP_PURPOSE_CATEGORY_MAP_TO_MOBILE_CATEGORY[purpose?.id ?? 0]?.[category?.id ?? 0];

/** Formats a location as "Area, City", or as "Area, City, Country" if the property is abroad. */
export const formatPropertyLocation = (area?: IdAndName, city?: IdAndName, country?: IdAndName) =>
  [area?.name, city?.name, country?.name === HOME_COUNTRY_NAME ? '' : country?.name].filter(Boolean).join(', ');

/**
 * Derives the unit of a price from its frequency: "Per Month" becomes "QAR / Month". Other frequencies, such as "On
 * Request", are shown instead of the price and its unit: they become `price_visibility`.
 */
export function getPriceDisplayFields({ priceFrequency }: PropertyAd) {
  const frequency = priceFrequency?.name;
  if (!frequency) return { price_visibility: undefined, price_measure: 'QAR' };
  return {
    price_visibility: frequency.includes('Per') ? undefined : frequency,
    price_measure: `QAR ${frequency.replace('Per', '/')}`,
  };
}

function getSellerName({ user, companyUser }: PropertyAd) {
  if (companyUser && companyUser.id === user?.id) return companyUser.agencyName || companyUser.name;
  return user?.name || user?.username || '';
}

function toListItem(ad: PropertyAd, categoryId: number | undefined, images: string[]): AdListItemRecord {
  const { username, ...user } = ad.user ?? {};
  return {
    adId: ad.adId,
    title: ad.title,
    price: ad.price,
    ...getPriceDisplayFields(ad),
    zelNextCategory: ZEL_NEXT_CATEGORIES.Properties,
    categoryId,
    category: lookUpByKey(CATEGORIES, categoryId),
    subcategory: ad.propertyType?.name,
    propertyCategoryId: ad.category?.id,
    user: { ...user, name: getSellerName(ad) },
    subscriptionTypeId: ad.subscriptionTypeId,
    userSubscriptionId: ad.userSubscriptionId,
    isFavorite: false,
    publishDate: ad.publishedDate,
    location: formatPropertyLocation(ad.location?.area, ad.location?.city, ad.location?.country),
    readyToMove: ad.readyToMove,
    labels: ad.labels ?? [],
    actions: ad.actions ?? [],
    image_count: ad.images?.length ?? 0,
    images,
  };
}

/**
 * Converts property ads to list items. `firstThree` keeps only three pictures of each ad, for cards that show no more.
 */
export function transformPropertyAds(
  categoryId: number | undefined,
  ads: readonly PropertyAd[] = [],
  firstThree = false,
  style = PROPERTY_IMAGE_STYLES.SMALL_THUMBNAIL,
): AdListItemRecord[] {
  return ads.map((ad) => {
    const images = ad.images ?? [];
    const urls = (firstThree ? images.slice(0, 3) : images).map(({ uri }) =>
      getImageUrl(uri, style, ad.styleGenerated, ZEL_NEXT_CATEGORIES.Properties),
    );
    return { ...toListItem(ad, categoryId, urls), propertyTypeId: ad.propertyType?.id };
  });
}

/** Converts the user's favourite properties to list items. They can belong to different categories. */
export function transformPropertyFavoriteAd(ads: readonly PropertyAd[]): AdListItemRecord[] {
  return ads.map((ad) => {
    const urls = (ad.images ?? []).map(({ uri }) =>
      getImageUrl(uri, PROPERTY_IMAGE_STYLES.SMALL_THUMBNAIL, undefined, ZEL_NEXT_CATEGORIES.Properties),
    );
    return toListItem(ad, getAppCategoryId(ad), urls);
  });
}
