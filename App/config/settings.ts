/** The build settings, read here and nowhere else. `.env.example` says what each one means. */
import { applicationId } from '@/platform/applicationId';
import { chooseEnvironment } from './environment';

// The bundler writes each value in place of its full name, so no name may be put together at run time.
export const APP_ENV = process.env.EXPO_PUBLIC_APP_ENV ?? '';
export const ENV = chooseEnvironment(APP_ENV, applicationId());

const localBackEnd = __DEV__ || ENV === 'dev' ? 'http://localhost:4000/' : '';
const givenBackEnd = here(process.env.EXPO_PUBLIC_BACKEND_URL) || localBackEnd;
const backEnd = apiRoot(givenBackEnd === 'origin' ? window.location.origin : givenBackEnd);

/** One address for every environment, or one for each: "qa=https://qa.example prod=https://site.example". */
function here(setting = '') {
  const each = [...setting.matchAll(/(?:^|\s)(dev|qa|prod)=(\S*)/g)];
  return each.length ? each.find(([, name]) => name === ENV)?.[2] : setting;
}

/** Paths are appended to an API or media address, so it ends with "/". */
function apiRoot(address: string) {
  return address === '' ? '' : address.replace(/\/*$/, '/');
}

/** Web links append paths that begin with "/", so a site's address ends without one. */
function siteOrigin(address: string) {
  return address.replace(/\/+$/, '');
}

/** What has no address of its own is served by the one back end, under `path`. */
const at = (setting: string | undefined, path: string) => here(setting) || (backEnd && backEnd + path);

export const BASEURL = apiRoot(at(process.env.EXPO_PUBLIC_MAIN_API_URL, 'site/api/v4/'));
export const BASEURL_ZELNV = apiRoot(at(process.env.EXPO_PUBLIC_VEHICLES_API_URL, 'vehicles-api/'));
export const BASEURL_PROPERTIES = apiRoot(at(process.env.EXPO_PUBLIC_PROPERTIES_API_URL, 'properties-api/'));
export const SHARED_URL = apiRoot(at(process.env.EXPO_PUBLIC_SHARED_API_URL, 'shared/'));
export const REWARDS_URL = apiRoot(at(process.env.EXPO_PUBLIC_REWARDS_API_URL, 'rewards/'));
export const ANALYTICS_URL = apiRoot(at(process.env.EXPO_PUBLIC_ANALYTICS_URL, 'analytics/'));

export const BASE_ZEL_NEXT_IMAGE = apiRoot(at(process.env.EXPO_PUBLIC_VEHICLES_MEDIA_URL, 'media/vehicles/'));
export const BASE_PROPERTIES_IMAGE = apiRoot(at(process.env.EXPO_PUBLIC_PROPERTIES_MEDIA_URL, 'media/properties/'));
export const REWARDS_IMG_URL = apiRoot(at(process.env.EXPO_PUBLIC_REWARDS_MEDIA_URL, 'media/rewards/'));
export const SHARED_IMG_URL = apiRoot(at(process.env.EXPO_PUBLIC_SHARED_MEDIA_URL, 'media/shared/'));

export const ZELLORA_WEB = apiRoot(at(process.env.EXPO_PUBLIC_WEB_URL, 'web/'));
export const BASE_ZELNV_WEB_URL = siteOrigin(at(process.env.EXPO_PUBLIC_VEHICLES_WEB_URL, 'web/vehicles'));
export const BASE_PROPERTIES_WEB_URL = siteOrigin(at(process.env.EXPO_PUBLIC_PROPERTIES_WEB_URL, 'web/properties'));
export const REWARDS_WEB_URL = siteOrigin(at(process.env.EXPO_PUBLIC_REWARDS_WEB_URL, 'web/rewards/en'));

export const SUPPORT_EMAIL = process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? '';
export const FACEBOOK_PAGE = process.env.EXPO_PUBLIC_FACEBOOK_PAGE ?? '';
export const TWITTER_NAME = process.env.EXPO_PUBLIC_TWITTER_NAME ?? '';
export const INSTAGRAM_NAME = process.env.EXPO_PUBLIC_INSTAGRAM_NAME ?? '';
export const HOME_COUNTRY_NAME = process.env.EXPO_PUBLIC_HOME_COUNTRY_NAME || 'Qatar';

/** Google draws no map in an Android build without its key. */
export const HAS_GOOGLE_MAPS = Boolean(process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY);

/** Empty means that the feature behind the key stays off. */
export const ANALYTICS_ACCESS_TOKEN = process.env.EXPO_PUBLIC_ANALYTICS_ACCESS_TOKEN ?? '';
export const GAME_BALL_API = process.env.EXPO_PUBLIC_GAME_BALL_API ?? '';
