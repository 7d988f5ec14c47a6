import { toBackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import type { SearchValues } from '@/store/search/searchValues';
import { lookUpByKey } from '@/utils/ValueHelpers';
import type { RootStackParams } from '../params';

export const APP_PREFIX_URL = 'zel://';

type RootRoute = 'Home' | 'DetailedScreen' | 'WebScreen' | 'Rewards';
export type DeepLinkTarget = { [Name in RootRoute]: { name: Name; params: RootStackParams[Name] } }[RootRoute];

const openInHome = (params: RootStackParams['Home']): DeepLinkTarget => ({ name: 'Home', params });

/**
 * The supported paths of deep links, and the screens that they open. Deep links can come from untrusted sources, so
 * only these parameters are accepted, and each one is converted to the expected type.
 */
export const LINKING_CONFIG: Readonly<Record<string, (...segments: string[]) => DeepLinkTarget>> = {
  HomeScreen: () => openInHome({ screen: 'HomeStack', params: { screen: 'HomeScreen', pop: true } }),
  'SearchScreen/:searchValues': (searchValues) => {
    const params = { searchValues: parseSearchValues(searchValues) };
    return openInHome({ screen: 'HomeStack', params: { screen: 'SearchScreen', params, initial: false } });
  },
  BrowseCategoryScreen: () => openInHome({ screen: 'Browse', params: { screen: 'BrowseCategoryScreen', pop: true } }),
  'MyAdsScreen/:activeTab': (activeTab) => openInHome({ screen: 'Ads', params: { activeTab } }),
  'AdDetail/:id/:categoryId/:zelNextCategory?': (id, categoryId, zelNextCategory) => ({
    name: 'DetailedScreen',
    params: {
      id: parseId(id),
      categoryId: toNumericId(parseId(categoryId)),
      ...(zelNextCategory && { zelNextCategory: toBackEndId(decodeParamValues(zelNextCategory)) }),
    },
  }),
  'Website/:externalUrl/:title?': (externalUrl, title) => ({
    name: 'WebScreen',
    params: { externalUrl: normalizeUrl(parseText(externalUrl)), ...(title && { title: parseText(title) }) },
  }),
  'RewardsHistory/:nextScreen': (nextScreen) => ({ name: 'Rewards', params: { nextScreen } }),
};

export function parseDeepLink(link: string): DeepLinkTarget | undefined {
  if (!link.startsWith(APP_PREFIX_URL)) return undefined;
  const [path = ''] = link.slice(APP_PREFIX_URL.length).split(/[?#]/);
  const segments = path.split('/');
  for (const [pattern, createTarget] of Object.entries(LINKING_CONFIG)) {
    if (matchesPattern(pattern.split('/'), segments)) return createTarget(...segments.slice(1));
  }
}

/**
 * Whether a link has all parts of a pattern, such as `Website/:externalUrl/:title?`. Parts that start with ":" are
 * parameters, and only a parameter can be optional, which "?" marks.
 */
function matchesPattern(pattern: string[], segments: string[]) {
  if (segments.length > pattern.length) return false;
  return pattern.every((patternPart, index) => {
    const segment = segments[index];
    const isMissing = segment === undefined;
    if (isMissing) return patternPart.endsWith('?');
    const isParameter = patternPart.startsWith(':');
    return isParameter ? segment !== '' : segment === patternPart;
  });
}

/**
 * Decodes a parameter that is URL-encoded JSON. Returns an empty string if it is invalid, so that the link still opens.
 */
export function decodeParamValues(segment: string): unknown {
  try {
    return JSON.parse(decodeURIComponent(segment));
  } catch (error) {
    console.warn('A link holds a damaged parameter', error);
    return '';
  }
}

/**
 * Converts the search values that the app itself reads to the expected types. Any others in the link are sent to the
 * server unchanged.
 */
const searchValueParsers: Readonly<Record<string, (value: unknown) => unknown>> = {
  im_cl_category: (value) => toNumericId(toId(value)),
  cl_category: (value) => [value].flat().map(toId).filter(Boolean).map(toNumericId),
  job_role: (value) => toNumericId(toId(value)),
  keyword: (value) => toText(value),
};

/** Returns an empty string for invalid search values. The search screen then opens without any. */
function parseSearchValues(segment: string): SearchValues | '' {
  const value = decodeParamValues(segment);
  if (!isPlainObject(value)) return '';
  return Object.fromEntries(
    Object.entries(value).map(([name, memberValue]) => {
      const parse = lookUpByKey(searchValueParsers, name);
      return [name, parse ? parse(memberValue) : memberValue];
    }),
  );
}

const toId = (value: unknown): Id => (typeof value === 'string' || typeof value === 'number' ? value : '');

/** Returns a string or number as text, because a text of digits may arrive as a number. Other values become empty. */
const toText = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

const parseId = (segment: string) => toId(decodeParamValues(segment));
const parseText = (segment: string) => toText(decodeParamValues(segment));

/**
 * Rewrites a URL so that iOS opens the same host that `isZelloraUrl` checks. For example, iOS would open b.example for
 * "https://a.example\@b.example". The result is "https://a.example/@b.example".
 */
function normalizeUrl(url: string) {
  try {
    return new URL(url).href;
  } catch {
    return url;
  }
}

/**
 * Converts an ID to a number if it has only digits. Push messages can only contain strings, but the app uses numbers
 * for category IDs.
 */
const toNumericId = (id: Id) => (/^\d{1,15}$/.test(String(id)) ? Number(id) : id);
