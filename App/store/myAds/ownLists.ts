import { PROPERTIES_CATEGORIES_RENT, PROPERTIES_CATEGORIES_SALE } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS, SORT_TYPE } from '@/config/VehiclesConstants';

const { APPROVED, PUBLISHED, UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL, SOLD, REJECTED } =
  NEXT_AD_STATUS;

/** The lists of a user's own ads: how the newer back ends are asked for one, and the main site's call for it. */
export const OWN_LISTS = {
  active: {
    newer: { hide_sold_ads: true, status: [APPROVED, PUBLISHED] },
    site: 'getProfileCurrentAdListing',
  },
  draft: {
    newer: { hide_sold_ads: true, status: [UNPUBLISHED, NEED_CHANGES, PAYMENT_PENDING, PENDING_APPROVAL] },
    site: 'getProfileUnpublishedAdsListing',
  },
  archive: {
    newer: { hide_sold_ads: false, status: [SOLD, REJECTED] },
    site: 'getProfileHistoryListing',
  },
} as const;
export type OwnListing = keyof typeof OWN_LISTS;

/** The ads that changed last come first. */
export const NEWEST = { properties: SORT_TYPE.MODIFIED_DATE_DESC, vehicles: SORT_TYPE.UPDATED_DATE_DESC };

const ofSeller = { hide_sold_ads: true, status: PUBLISHED };

/** How cars and properties of a seller are asked for, if the seller is known there: without one, all sellers' would come. */
export const sellersCars = (username?: string) => (username ? { ...ofSeller, user: username } : undefined);

export const sellersHomes = (userId: string | number = '', companyUserId: string | number = '') =>
  userId || companyUserId
    ? {
        ...ofSeller,
        category: [...Object.values(PROPERTIES_CATEGORIES_RENT), ...Object.values(PROPERTIES_CATEGORIES_SALE)],
        ...(companyUserId ? { companyUserId } : { userId }),
      }
    : undefined;
