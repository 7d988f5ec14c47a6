import dayjs from 'dayjs';
import {
  PROPERTIES_CATEGORIES_RENT,
  PROPERTIES_PROMOTE_PACKAGES,
  PROPERTIES_PROPERTY_TYPE,
  PROPERTIES_PUBLISH_PACKAGES,
  PROPERTIES_PURPOSE,
} from '@/config/PropertiesConstants';
import type { PackageRecord } from '../records/packages';
import type { Id } from '../records/schema';

const { SHARED } = PROPERTIES_PROPERTY_TYPE[PROPERTIES_PURPOSE.RENT][PROPERTIES_CATEGORIES_RENT.RESIDENTIAL];
/** The id is a number in responses, but a string in forms. */
const isShared = (propertyTypeId: Id) => String(propertyTypeId) === String(SHARED);

const SHARED_PUBLISH_PRICE = '29';
const SHARED_PROMOTE_PRICES = ['200', '300', '500'];

export const getPropertiesPublishPackage = (propertyTypeId: Id): PackageRecord[] => [
  isShared(propertyTypeId)
    ? { ...PROPERTIES_PUBLISH_PACKAGES, price: SHARED_PUBLISH_PRICE }
    : PROPERTIES_PUBLISH_PACKAGES,
];

/** Returns the packages for promoting a property, without those that would last longer than the ad itself. */
export function getPropertiesPromotePackage(propertyTypeId: Id, publishedDate?: string): PackageRecord[] {
  const reducedPrices = isShared(propertyTypeId) ? SHARED_PROMOTE_PRICES : [];
  const packages = PROPERTIES_PROMOTE_PACKAGES.map((standardPackage, index) => ({
    ...standardPackage,
    price: reducedPrices[index] ?? standardPackage.price,
  }));
  return publishedDate ? packages.slice(0, countAvailablePackages(dayjs(publishedDate).valueOf())) : packages;
}

const DAY_MS = 24 * 60 * 60 * 1000;

/** An ad is published for 30 days. The packages last one week, two weeks and a month. */
function countAvailablePackages(publishedAt: number) {
  const days = Math.trunc((Date.now() - publishedAt) / DAY_MS);
  if (days === 0) return 3;
  if (days <= 16) return 2;
  return days <= 23 ? 1 : 0;
}
