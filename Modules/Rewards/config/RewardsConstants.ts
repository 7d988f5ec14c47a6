import type { SortOption } from '@/config/FilterConstants';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';

export * from './RewardCategoryConstants';

/** The number of reviews on an offer's page. "Read more" opens the full list. */
export const MAX_REVIEWS_ON_DETAIL = 3;
export const REVIEWS_PER_PAGE = 10;
export const OFFERS_PER_PAGE = 20;

/** Limits of a gift video: the duration in seconds, the size in bytes. */
export const VIDEO_DURATION = 20;
export const VIDEO_SIZE = 200 * 1024 * 1024;

export const SUBSCRIPTION_PRODUCT_TYPE = 107;

/** The sizes in which the rewards service stores a picture. */
export enum REWARD_STYLE_NAME {
  ORIGINAL = 1,
  LIST_CARD = 2,
  DETAIL_COVER = 3,
  DETAIL_GALLERY = 4,
}

/** Width and height in pixels. 0 stands for the original size. */
export const REWARD_STYLE_SIZES = {
  [REWARD_STYLE_NAME.ORIGINAL]: 0,
  [REWARD_STYLE_NAME.LIST_CARD]: [280, 175],
  [REWARD_STYLE_NAME.DETAIL_COVER]: [600, 375],
  [REWARD_STYLE_NAME.DETAIL_GALLERY]: [900, 675],
} as const satisfies Record<REWARD_STYLE_NAME, 0 | readonly [number, number]>;

export enum REDEEM_OFFER_STATUS {
  PENDING = 1,
  CANCELED = 2,
  CLAIMED = 3,
  REJECTED = 4,
  APPROVED = 5,
}

export enum OFFER_STATUS {
  PUBLISHED = 1,
  UNPUBLISHED = 2,
  FEATURED = 3,
  UNFEATURED = 4,
  EXPIRED = 5,
}

export enum REWARDS_PRODUCT_TYPE {
  PROMOTE_1 = 101,
}

export enum REWARDS_SUBSCRIPTION_STATUS {
  FAILED = 0,
  ACTIVE = 1,
  PENDING = 2,
  EXPIRED = 3,
  CANCELLED = 4,
  ON_HOLD = 5,
  READY = 6,
  PENDING_ACTIVATION = 7,
}

/** BASIC and TRIAL are plans for customers, REGULAR and DORAR for merchants: see `SubscriptionType`. */
export enum REWARDS_SUBSCRIPTION_TYPE_ID {
  BASIC = 4,
  REGULAR = 5,
  DORAR = 6,
  TRIAL = 7,
}

/**
 * Plan types. With REGULAR, a merchant pays by the year. With DORAR, a merchant pays for each offer; the app's texts
 * call this plan "à la carte".
 */
export const SubscriptionType = { BASIC: 4, REGULAR: 5, DORAR: 6 } as const;

export { IFieldTypes as IRewardFieldTypes } from '@/config/AdFormConstants';

export const OfferType = { DISCOUNT: 1, B1G1: 2, VOUCHER: 3, BUNDLE: 4 } as const;

export const RedemptionType = { UNLIMITED: 1, LIMITED: 2 } as const;
export const REDEMPTION_TYPES = [
  { id: RedemptionType.UNLIMITED, name: 'Unlimited', sortOrder: 1 },
  { id: RedemptionType.LIMITED, name: 'Limited', sortOrder: 0 },
] as const;

export const MIN_OFFER_IMAGES = 4;
export const MAX_OFFER_IMAGES = 10;

export const GIFT_SEND_OPTION = { SMS: 'SMS', WhatsApp: 'WhatsApp' } as const;

/** The HTTP status codes with which the `preCreate` request reports why a merchant can't post an offer yet. */
export const PRE_CREATE_STATUSES = { INCOMPLETE_PROFILE: 412, NO_MERCHANT_SUBSCRIPTION: 422 } as const;

export const SORT_FILTERS_REWARDS: readonly SortOption[] = [
  { key: 0, Name: 'default' },
  { key: 1, Name: 'newOffers' },
  { key: 2, Name: 'expiryDate' },
];

/** Names of the rewards endpoints that code outside this module uses. */
export const REWARDS_QUERY_ENDPOINTS = {
  GET_FAVORITE_LISTING: 'getRewardFavoriteListing',
  TOGGLE_FAVORITE_AD: 'toggleFavoriteAd',
  GET_SELLER_OFFER_LISTING: 'getSellerOfferListing',
  GET_DASHBOARD_SUMMARY: 'getDashboardSummary',
} as const;

export const REWARDS_PROMOTE_PACKAGES = [
  {
    id: 1,
    name: 'Promote 1',
    label: 'Pay to Feature',
    arabic: 'Pay to Feature',
    price: '200',
    heading: 'Feature Offer',
    productType: REWARDS_PRODUCT_TYPE.PROMOTE_1,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Rewards,
  },
] as const;
