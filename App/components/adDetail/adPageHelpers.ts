import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { SellerDetails } from '@/navigation/params';
import type { DetailTableRow, MainSiteAdOwner } from '@/services/records/mainSiteAds';
import type { Id } from '@/services/records/schema';
import { type AnalyticsEventParams, toCategoryEventParams, valueOrDash } from '@/utils/analytics';
import type { AdViewer } from './AdPageModel';

export const toText = (value: Id | undefined) => String(value ?? '');

/**
 * Parses a text such as "POINT (51.5 25.3)", in which the longitude comes first. Returns `undefined` if there are no
 * coordinates or one of them is 0.
 */
export function parseCoordinates(text = '') {
  const [, ...numbers] = /\(\s*(-?[\d.]+)\s+(-?[\d.]+)\s*\)/.exec(text) ?? [];
  const [lng, lat] = numbers.map(Number);
  return lat && lng ? { lat, lng } : undefined;
}

export const removeEmptyRows = (rows: readonly DetailTableRow[] = []) =>
  rows.filter(({ value }) => toText(value) !== '');

export const getUniquePhoneNumbers = (...numbers: (string | undefined)[]) => [
  ...new Set(numbers.map((number = '') => number.trim()).filter(Boolean)),
];

type AdCategory = { id?: Id; category?: string; categoryId?: Id; subCategory?: string; subCategoryId?: Id };

export const toAdAnalytics = (ad: AdCategory, { uid, isPreview }: AdViewer): AnalyticsEventParams => ({
  actionSource: isPreview ? ANALYTICS_EVENT_PARAM.PREVIEW : ANALYTICS_EVENT_PARAM.DETAIL,
  userId: uid || ANALYTICS_EVENT_PARAM.ANONYMOUS_USER,
  adId: valueOrDash(ad.id),
  ...toCategoryEventParams({ ...ad, categoryName: ad.category, subCategoryName: ad.subCategory }),
});

/** Converts the `poster` of a main site ad to the app's own record. Some ads only contain the poster's name. */
export const toSellerDetails = (poster: MainSiteAdOwner | string | undefined = {}): SellerDetails => {
  if (typeof poster === 'string') return toSellerDetails({ name: poster });
  const {
    name,
    phone = '',
    mail = '',
    created,
    picture = '',
    uid,
    subscription = '0',
    subscription_type = '',
  } = poster;
  return {
    name,
    phone,
    email: mail,
    createdDate: toText(created),
    picture,
    uid: toText(uid),
    drupalUid: toText(uid),
    subscription: toText(subscription),
    subscription_type,
  };
};
