/** All build settings. `.env.example` explains them. */
import { applicationId } from '@/platform/applicationId';
import { chooseEnvironment } from './environment';

// The bundler replaces these expressions by their values, so each variable must be written with its full name.
export const APP_ENV = process.env.EXPO_PUBLIC_APP_ENV ?? '';
export const ENV = chooseEnvironment(APP_ENV, applicationId());

const localBackEnd = __DEV__ || ENV === 'dev' ? 'http://localhost:4000/' : '';
const backEndSetting = resolveSetting(process.env.EXPO_PUBLIC_BACKEND_URL) || localBackEnd;
const backEndUrl = withTrailingSlash(backEndSetting === 'origin' ? window.location.origin : backEndSetting);

/**
 * Returns the URL for the current environment. A setting has one URL for all environments, or one for each:
 * "qa=https://qa.example prod=https://site.example".
 */
function resolveSetting(setting = '') {
  const entries = [...setting.matchAll(/(?:^|\s)(dev|qa|prod)=(\S*)/g)];
  if (!entries.length) return setting;
  const [, , url] = entries.find(([, environment]) => environment === ENV) ?? [];
  return url;
}

/** For URLs of APIs and media, to which relative paths are appended. */
function withTrailingSlash(address: string) {
  return address === '' ? '' : address.replace(/\/*$/, '/');
}

/** For URLs of web sites, to which paths with a leading "/" are appended. */
function withoutTrailingSlash(address: string) {
  return address.replace(/\/+$/, '');
}

/**
 * Returns the URL from the service's own setting. If that is empty, appends `path` to the URL that all services share.
 */
const getServiceUrl = (setting: string | undefined, path: string) =>
  resolveSetting(setting) || (backEndUrl && backEndUrl + path);

export const BASEURL = withTrailingSlash(getServiceUrl(process.env.EXPO_PUBLIC_MAIN_API_URL, 'site/api/v4/'));
export const BASEURL_ZELNV = withTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_VEHICLES_API_URL, 'vehicles-api/'),
);
export const BASEURL_PROPERTIES = withTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_PROPERTIES_API_URL, 'properties-api/'),
);
export const SHARED_URL = withTrailingSlash(getServiceUrl(process.env.EXPO_PUBLIC_SHARED_API_URL, 'shared/'));
export const REWARDS_URL = withTrailingSlash(getServiceUrl(process.env.EXPO_PUBLIC_REWARDS_API_URL, 'rewards/'));
export const ANALYTICS_URL = withTrailingSlash(getServiceUrl(process.env.EXPO_PUBLIC_ANALYTICS_URL, 'analytics/'));

export const BASE_ZEL_NEXT_IMAGE = withTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_VEHICLES_MEDIA_URL, 'media/vehicles/'),
);
export const BASE_PROPERTIES_IMAGE = withTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_PROPERTIES_MEDIA_URL, 'media/properties/'),
);
export const REWARDS_IMG_URL = withTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_REWARDS_MEDIA_URL, 'media/rewards/'),
);
export const SHARED_IMG_URL = withTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_SHARED_MEDIA_URL, 'media/shared/'),
);

export const ZELLORA_WEB = withTrailingSlash(getServiceUrl(process.env.EXPO_PUBLIC_WEB_URL, 'web/'));
export const BASE_ZELNV_WEB_URL = withoutTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_VEHICLES_WEB_URL, 'web/vehicles'),
);
export const BASE_PROPERTIES_WEB_URL = withoutTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_PROPERTIES_WEB_URL, 'web/properties'),
);
export const REWARDS_WEB_URL = withoutTrailingSlash(
  getServiceUrl(process.env.EXPO_PUBLIC_REWARDS_WEB_URL, 'web/rewards/en'),
);

export const SUPPORT_EMAIL = process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? '';
export const FACEBOOK_PAGE_ID = process.env.EXPO_PUBLIC_FACEBOOK_PAGE ?? '';
export const TWITTER_USERNAME = process.env.EXPO_PUBLIC_TWITTER_NAME ?? '';
export const INSTAGRAM_USERNAME = process.env.EXPO_PUBLIC_INSTAGRAM_NAME ?? '';
export const HOME_COUNTRY_NAME = process.env.EXPO_PUBLIC_HOME_COUNTRY_NAME || 'Qatar';

/** Without a key, Google Maps shows no map on Android. */
export const HAS_GOOGLE_MAPS_KEY = Boolean(process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY);

/** Keys of optional features; an empty key turns the feature off. */
export const ANALYTICS_ACCESS_TOKEN = process.env.EXPO_PUBLIC_ANALYTICS_ACCESS_TOKEN ?? '';
export const GAME_BALL_API = process.env.EXPO_PUBLIC_GAME_BALL_API ?? '';
