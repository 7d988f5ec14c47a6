import { beforeEach, expect, test, vi } from 'vitest';
import { links } from '@/platform/links.web';
import { localNotifications } from '@/platform/localNotifications.web';
import { pushMessages } from '@/platform/pushMessages.web';
import * as restart from '@/platform/restartApp.web';
import { NAVIGATION_LINKING } from './linkSources';
import { generateNavigationRoute, type NotificationPayload } from './notificationLinks';
import { LINKING_CONFIG, parseDeepLink } from './parseDeepLink';

beforeEach(() => {
  vi.spyOn(console, 'warn').mockReturnValue();
});

const json = (value: unknown) => encodeURIComponent(JSON.stringify(value));
const home = (tab: string, params: object) => ({ name: 'Home', params: { screen: tab, params } });
const search = (searchValues: unknown) =>
  home('HomeStack', { screen: 'SearchScreen', params: { searchValues }, initial: false });
const ad = (id: unknown, categoryId: unknown, more = {}) => ({
  name: 'DetailedScreen',
  params: { id, categoryId, ...more },
});
const web = (params: object) => ({ name: 'WebScreen', params });

const sofaSearch = { keyword: 'صوفا 50% / off?', im_cl_category: 7, cur_page: 1 };

test.each<[link: string, opens: object | undefined]>([
  ['zel://HomeScreen', home('HomeStack', { screen: 'HomeScreen', pop: true })],
  ['zel://BrowseCategoryScreen', home('Browse', { screen: 'BrowseCategoryScreen', pop: true })],
  [`zel://SearchScreen/${json(sofaSearch)}`, search(sofaSearch)],
  [
    `zel://SearchScreen/${json({ im_cl_category: '100556', cl_category: '11234', keyword: 911, yearMin: '2015' })}`,
    search({ im_cl_category: 100556, cl_category: [11234], keyword: '911', yearMin: '2015' }),
  ],
  [`zel://SearchScreen/${json(['sofa'])}`, search('')],
  ['zel://SearchScreen/sofa', search('')],
  ['zel://MyAdsScreen/Draft', home('Ads', { activeTab: 'Draft' })],
  ['zel://RewardsHistory/RewardsHistoryScreen', { name: 'Rewards', params: { nextScreen: 'RewardsHistoryScreen' } }],

  ['zel://AdDetail/%22123%22/%225%22', ad('123', 5)],
  ['zel://AdDetail/123/5/%22vehicles%22', ad(123, 5, { zelNextCategory: 'vehicles' })],
  [`zel://AdDetail/%22%22/${json({ id: 5 })}/%22admin%22`, ad('', '', { zelNextCategory: '' })],
  ['zel://AdDetail/%22123%22/%225%22?isDraft=true#unpublished=true', ad('123', 5)],

  [`zel://Website/${json('https://a.example/?b=c#d')}`, web({ externalUrl: 'https://a.example/?b=c#d' })],
  [
    `zel://Website/${json('https://ours.example\\@a.example')}`,
    web({ externalUrl: 'https://ours.example/@a.example' }),
  ],
  [`zel://Website/%ZZ/${json('50% off')}`, web({ externalUrl: '', title: '50% off' })],

  ['zel://', undefined],
  ['zel://SearchScreen', undefined],
  ['zel://BrowseCategoryScreen/more', undefined],
  ['zel://AdDetail//5', undefined],
  ['https://a.example/HomeScreen', undefined],
])('%s', (link, opens) => {
  expect(parseDeepLink(link)).toEqual(opens);
});

test.each<[message: NotificationPayload | undefined, link: string]>([
  [
    { notificationType: 'Search Results', searchValues: JSON.stringify(sofaSearch) },
    `SearchScreen/${json(sofaSearch)}`,
  ],
  [{ notificationType: 'Search Results', searchValues: '' }, ''],
  [{ notificationType: 'External Link', url: 'https://a.example' }, 'Website/%22https%3A%2F%2Fa.example%22/%22%22'],
  [{ notificationType: 'External Link', title: 'No address' }, ''],
  [{ notificationType: 'Browse Category' }, 'BrowseCategoryScreen'],
  [{ notificationType: 'My Ads' }, 'MyAdsScreen/Active'],
  [{ notificationType: 'My Ads', activeTab: 'Draft' }, 'MyAdsScreen/Draft'],
  [{ notificationType: 'Ad Detail', id: '123', categoryId: '5' }, 'AdDetail/%22123%22/%225%22/%22%22'],
  [{ notificationType: 'RewardsHistory' }, 'RewardsHistory/RewardsHistoryScreen'],
  [{ notificationType: 'search results', searchValues: '{}' }, ''],
  [{ notificationType: 'Search Results', searchValues: 'cut \uD83D' }, 'SearchScreen/cut%20'],
  [undefined, ''],
])('the message %j opens "%s"', (message, path) => {
  expect(generateNavigationRoute(message)).toBe(`zel://${path}`);
});

const isText = (value: unknown) => typeof value === 'string';
const isId = (value: unknown) => isText(value) || typeof value === 'number';
/** The route parameters that a link may set, with a check for each value. */
const allowed: Record<string, (value: unknown) => boolean> = {
  id: isId,
  categoryId: isId,
  zelNextCategory: (value) => ['', 'vehicles', 'properties', 'rewards'].includes(String(value)),
  externalUrl: isText,
  title: isText,
  activeTab: isText,
  nextScreen: isText,
  searchValues: (value) => value === '' || Object.getPrototypeOf(value) === Object.prototype,
};

function getInnerParams(params: object | undefined): object {
  return params && 'screen' in params
    ? getInnerParams('params' in params ? Object(params.params) : {})
    : (params ?? {});
}

test('malicious links do not throw, and only set the allowed parameters', () => {
  const values = [
    ...[
      '',
      '%',
      '%ZZ',
      '%E0%A4%A',
      '%00',
      '%22',
      '%22%22',
      '%7B',
      '..',
      '%2e%2e%2f',
      '\uD800',
      '\u202Egro',
      '{}',
      '[]',
    ],
    ...['null', 'true', 'NaN', '-1', '1e999', '__proto__', 'constructor', 'toString', 'SignIn', 'Active', "'--", '*'],
    ...['javascript:alert(1)', 'file:///etc/hosts', 'https://a.example', '<script>', '{{x}}', '$t(x)', '٥'].map(json),
    ...[{ isDraft: true }, { __proto__: null, constructor: 1 }, [[1]], { keyword: { a: 1 } }, 5, null].map(json),
    '%7B%22__proto__%22%3A%7B%22isDraft%22%3Atrue%7D%7D',
    '['.repeat(50_000),
    json('x'.repeat(50_000)),
  ];
  const names = [
    ...Object.keys(LINKING_CONFIG).map((path) => path.split('/')[0]),
    '__proto__',
    'DetailedScreen',
    '%41dDetail',
  ];
  const suffixes = [
    '',
    '/',
    '//',
    '?isDraft=true',
    '#/HomeScreen',
    '&unpublished=true',
    '/5?x=/7',
    '/%22vehicles%22/%22more%22',
  ];
  const links = names.flatMap((name) =>
    values.flatMap((value) =>
      suffixes.flatMap((end) => [`zel://${name}/${value}${end}`, `zel://${name}/${value}/${value}${end}`]),
    ),
  );
  const opened = links.map(parseDeepLink).filter((target) => target !== undefined);
  expect(opened.length).toBeGreaterThan(500);
  expect(opened.length).toBeLessThan(links.length / 2);

  const violations = opened.filter((target) =>
    Object.entries(getInnerParams(target.params)).some(([name, value]) => !allowed[name]?.(value)),
  );
  expect(violations).toEqual([]);
});

test('the link that started the app is not opened again when the app restarts itself', async () => {
  vi.useFakeTimers();
  const openedLinks: string[] = [];
  vi.spyOn(links, 'launchLink').mockResolvedValue('zel://HomeScreen');
  vi.spyOn(restart, 'wasRestarted').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  for (let run = 0; run < 2; run++) {
    const stop = NAVIGATION_LINKING.subscribe((link) => openedLinks.push(link));
    await vi.advanceTimersByTimeAsync(100);
    stop();
  }
  expect(openedLinks).toEqual(['zel://HomeScreen']);
});

test('an external link opens our own web sites in the app, and all others in the browser', async () => {
  const openedLinks: string[] = [];
  const stop = NAVIGATION_LINKING.subscribe((link) => openedLinks.push(link));
  const arrive = (address: string) => links.arrive(`zel://Website/${json(address)}`);
  const ownAddresses = ['http://localhost:4000/web/help', 'HTTP://LOCALHOST:4000', 'javascript:alert(1)', ''];
  const externalAddresses = [
    'https://a.example/?b=c#localhost:4000',
    'http://localhost:4000@a.example/web/',
    'http://localhost:4000.a.example',
    'https://',
  ];
  for (const address of [...ownAddresses, ...externalAddresses]) arrive(address);
  expect(links.opened).toEqual(externalAddresses);
  expect(openedLinks).toEqual(ownAddresses.map((address) => `zel://Website/${json(address)}`));

  // Other Android apps can imitate notifications that the app has shown itself, but not push messages.
  const data = { notificationType: 'External Link', url: 'https://a.example' };
  localNotifications.press({ title: '', body: '', channelId: '', color: '', smallIcon: '', data });
  expect(links.opened.at(-1)).toBe('https://a.example/');
  expect(openedLinks).toHaveLength(ownAddresses.length);
  pushMessages.deliver({ data }, 'tapped');
  expect(openedLinks).toHaveLength(ownAddresses.length + 1);
  stop();
});
