export * from './environment';
export { ENV, SHARED_IMG_URL, SHARED_URL } from './settings';

/** Paths of the shared service, which all back ends use. */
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
