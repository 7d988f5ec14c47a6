import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { SellerDetails } from '@/navigation/params';
import type { DetailTableRow, MainSiteAdOwner } from '@/services/records/mainSiteAds';
import type { Id } from '@/services/records/schema';
import { type AnalyticsEventParams, toCategoryEventParams, valueOrDash } from '@/utils/analytics';
import type { ViewingUser } from './AdPageModel';

export const toStringOrEmpty = (value: Id | undefined) => String(value ?? '');

/**
 * Parses a text such as "POINT (51.5 25.3)", in which the longitude comes first. Returns `undefined` if a coordinate is
 * missing or 0, because ads without a location can have zeros as coordinates.
 */
export function parseCoordinates(text = '') {
  const [, longitude, latitude] = /\(\s*(-?[\d.]+)\s+(-?[\d.]+)\s*\)/.exec(text) ?? [];
  const lng = Number(longitude);
  const lat = Number(latitude);
  return lat && lng ? { lat, lng } : undefined;
}

export function removeEmptyRows(rows: readonly DetailTableRow[] = []) {
  return rows.filter(({ value }) => toStringOrEmpty(value) !== '');
}

export const toUniqueNonEmptyStrings = (...texts: (string | undefined)[]) => [
  ...new Set(texts.map((text = '') => text.trim()).filter(Boolean)),
];

type AdCategory = { id?: Id; category?: string; categoryId?: Id; subCategory?: string; subCategoryId?: Id };

export const toAdEventParams = (ad: AdCategory, { uid, isPreview }: ViewingUser): AnalyticsEventParams => ({
  actionSource: isPreview ? ANALYTICS_EVENT_PARAM.PREVIEW : ANALYTICS_EVENT_PARAM.DETAIL,
  userId: uid || ANALYTICS_EVENT_PARAM.ANONYMOUS_USER,
  adId: valueOrDash(ad.id),
  ...toCategoryEventParams({ ...ad, categoryName: ad.category, subCategoryName: ad.subCategory }),
});

/** In some ads of the main site, `poster` is only a name. */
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
    createdDate: toStringOrEmpty(created),
    picture,
    uid: toStringOrEmpty(uid),
    // The ID on the main site. For sellers on the newer back ends, it differs from `uid`.
    drupalUid: toStringOrEmpty(uid),
    subscription: toStringOrEmpty(subscription),
    subscription_type,
  };
};
