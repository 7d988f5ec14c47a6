export * from './environment';
export { ENV, SHARED_IMG_URL, SHARED_URL } from './settings';

/** Paths of the shared service. This server has the features that all back ends share, such as payments and reports. */
export const END_POINTS = {
  categoriesCount: 'category-count',
  homeFeaturedAds: 'featured-ads',
  devicesRegister: 'devices/register',
  report: 'report',
  subscriptions: 'subscriptions',
  analytics: 'analytics',
  pay: 'pay',
  configSettings: 'config/settings',
} as const;
