import { applicationId } from '@/platform/applicationId';
import { APP_ENV } from './settings';

export { SHARED_IMG_URL, SHARED_URL } from './settings';

export const ENV_MAP = Object.freeze({ DEV: 'dev', QA: 'qa', PROD: 'prod' });

export type Environment = (typeof ENV_MAP)[keyof typeof ENV_MAP];

export const TESTING_BUILDS_VARIANTS: readonly Environment[] = [ENV_MAP.DEV, ENV_MAP.QA];

/** The setting names the environment; without one, the last part of the application id does ("com.example.qa"). */
export function chooseEnvironment(appEnv: string, applicationId: string): Environment {
  const variant = applicationId.split('.').at(-1);
  return (
    Object.values(ENV_MAP).find((name) => name === appEnv) ??
    TESTING_BUILDS_VARIANTS.find((name) => name === variant) ??
    ENV_MAP.PROD
  );
}

export const ENV = chooseEnvironment(APP_ENV, applicationId());

/** Paths of the shared service. */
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
