import { isBackEnd } from '@/config/BackEnds';
import { isRecord } from '@/services/params';
import type { Id } from '@/services/records/readers';
import type { SearchValues } from '@/store/search/searchValues';
import { lookUp } from '@/utils/ValueHelpers';
import type { RootStackParams } from '../params';

export const APP_PREFIX_URL = 'zel://';

type Outermost = 'Home' | 'DetailedScreen' | 'WebScreen' | 'Rewards';
export type LinkTarget = { [Name in Outermost]: { name: Name; params: RootStackParams[Name] } }[Outermost];

const inHome = (params: RootStackParams['Home']): LinkTarget => ({ name: 'Home', params });

/**
 * Every path of a link and what it opens. Anyone can write a link, so each parameter is brought to its type here, and
 * the flags that only the app itself sets have no place in a path.
 */
export const LINKING_CONFIG: Readonly<Record<string, (...segments: string[]) => LinkTarget>> = {
  HomeScreen: () => inHome({ screen: 'HomeStack', params: { screen: 'HomeScreen', pop: true } }),
  'SearchScreen/:searchValues': (searchValues) => {
    const params = { searchValues: readSearch(searchValues) };
    return inHome({ screen: 'HomeStack', params: { screen: 'SearchScreen', params, initial: false } });
  },
  BrowseCategoryScreen: () => inHome({ screen: 'Browse', params: { screen: 'BrowseCategoryScreen', pop: true } }),
  'MyAdsScreen/:activeTab': (activeTab) => inHome({ screen: 'Ads', params: { activeTab } }),
  'AdDetail/:id/:categoryId/:zelNextCategory?': (id, categoryId, zelNextCategory) => ({
    name: 'DetailedScreen',
    params: {
      id: readId(id),
      categoryId: known(readId(categoryId)),
      ...(zelNextCategory && { zelNextCategory: readBackEnd(zelNextCategory) }),
    },
  }),
  'Website/:externalUrl/:title?': (externalUrl, title) => ({
    name: 'WebScreen',
    params: { externalUrl: readAddress(readText(externalUrl)), ...(title && { title: readText(title) }) },
  }),
  'RewardsHistory/:nextScreen': (nextScreen) => ({ name: 'Rewards', params: { nextScreen } }),
};

/** What a link opens; nothing when it is not one of the app's own. */
export function readLink(link: string): LinkTarget | undefined {
  if (!link.startsWith(APP_PREFIX_URL)) return undefined;
  const [path = ''] = link.slice(APP_PREFIX_URL.length).split(/[?#]/);
  const given = path.split('/');
  for (const [pattern, open] of Object.entries(LINKING_CONFIG)) {
    if (matches(pattern.split('/'), given)) return open(...given.slice(1));
  }
}

function matches(pattern: string[], given: string[]) {
  if (given.length > pattern.length) return false;
  return pattern.every((part, index) => {
    const segment = given[index];
    if (segment === undefined) return part.endsWith('?');
    return part.startsWith(':') ? segment !== '' : segment === part;
  });
}

/** A parameter that travels as encoded JSON; a damaged one counts as empty, and the link is followed all the same. */
export function decodeParamValues(segment: string): unknown {
  try {
    return JSON.parse(decodeURIComponent(segment));
  } catch (error) {
    console.warn('A link holds a damaged parameter', error);
    return '';
  }
}

/** What the app itself reads of a search; every other value goes to a server as it came. */
const searchMembers: Readonly<Record<string, (value: unknown) => unknown>> = {
  im_cl_category: (value) => known(asId(value)),
  cl_category: (value) => [value].flat().map(asId).filter(Boolean).map(known),
  job_role: (value) => known(asId(value)),
  keyword: (value) => String(asId(value)),
};

function readSearch(segment: string): SearchValues | '' {
  const value = decodeParamValues(segment);
  if (!isRecord(value)) return '';
  return Object.fromEntries(
    Object.entries(value).map(([name, given]) => [name, lookUp(searchMembers, name)?.(given) ?? given]),
  );
}

const asId = (value: unknown): Id => (typeof value === 'string' || typeof value === 'number' ? value : '');

const readId = (segment: string) => asId(decodeParamValues(segment));

const readText = (segment: string) => String(readId(segment));

/** With "\" read as "/": in "https://ours\@theirs" an iPhone would find the host "theirs", all others "ours". */
function readAddress(address: string) {
  try {
    return new URL(address).href;
  } catch {
    return address;
  }
}

/** Messages carry texts only, and the app knows its categories by number. */
const known = (id: Id) => (/^\d{1,15}$/.test(String(id)) ? Number(id) : id);

function readBackEnd(segment: string) {
  const value = decodeParamValues(segment);
  return isBackEnd(value) ? value : '';
}
