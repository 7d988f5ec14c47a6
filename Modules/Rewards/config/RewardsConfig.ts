import { REWARDS_WEB_URL } from '@/config/settings';

export { ENV } from '@/config/EnvironmentConfig';
export { REWARDS_IMG_URL, REWARDS_URL, REWARDS_WEB_URL } from '@/config/settings';

export const BUSINESS_PROFILE_URL = `${REWARDS_WEB_URL}/rewards/dashboard/business-profile`;
export const MERCHANT_SUBSCRIPTION_URL = `${REWARDS_WEB_URL}/rewards/merchant-subscription`;

/** Paths of the rewards service. `EnvironmentConfig.ts` has the table of the same name for the shared service. */
export const END_POINTS = {
  filters: 'filters',
  offers: 'offers',
  details: 'details',
  generateSignedUrl: 'images/generateSignedURL',
  preCreate: 'offers/pre-create',
  reviews: 'reviews',
  offerRedemption: 'offer-redemption',
  offersHistory: 'offer-redemption/history',
  dashboardOffers: 'dashboard/offers',
  offerStatus: 'dashboard/offers/status',
  toggleFavorite: 'favorite',
  favoritesList: 'favorite/offers',
  rewardsSummary: 'dashboard/summary',
  checkFeatured: 'offers/check-featured',
  merchantBranches: '/merchant-branches',
} as const;
