import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { SellerDetails } from '@/navigation/params';
import type { Id } from '@/services/records/readers';
import type { DetailTableRow, SitePoster } from '@/services/records/siteAds';
import { type AnalyticsData, orDash, scopeInEvent } from '@/utils/analytics';
import type { Viewing } from './AdPageModel';

export const textOf = (value: Id | undefined) => String(value ?? '');

/** Parses "POINT (51.5 25.3)", with the longitude first. Returns `undefined` if the location is unknown or zero. */
export function pointOf(text = '') {
  const [, ...numbers] = /\(\s*(-?[\d.]+)\s+(-?[\d.]+)\s*\)/.exec(text) ?? [];
  const [lng, lat] = numbers.map(Number);
  return lat && lng ? { lat, lng } : undefined;
}

export const filled = (rows: readonly DetailTableRow[] = []) => rows.filter(({ value }) => textOf(value) !== '');

export const numbersOf = (...numbers: (string | undefined)[]) => [
  ...new Set(numbers.map((number = '') => number.trim()).filter(Boolean)),
];

type AdCategory = { id?: Id; category?: string; categoryId?: Id; subCategory?: string; subCategoryId?: Id };

export const analyticsOf = (ad: AdCategory, { uid, isPreview }: Viewing): AnalyticsData => ({
  actionSource: isPreview ? ANALYTICS_EVENT_PARAM.PREVIEW : ANALYTICS_EVENT_PARAM.DETAIL,
  userId: uid || ANALYTICS_EVENT_PARAM.ANONYMOUS_USER,
  adId: orDash(ad.id),
  ...scopeInEvent({ ...ad, categoryName: ad.category, subCategoryName: ad.subCategory }),
});

/** Converts the `poster` of a main site ad, which may be only a name. */
export const siteSeller = (poster: SitePoster | string | undefined = {}): SellerDetails => {
  if (typeof poster === 'string') return siteSeller({ name: poster });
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
    createdDate: textOf(created),
    picture,
    uid: textOf(uid),
    drupalUid: textOf(uid),
    subscription: textOf(subscription),
    subscription_type,
  };
};
