import { beforeEach, expect, test, vi } from 'vitest';
import { analytics } from '@/platform/analytics.web';
import { network } from '@/platform/network.web';
import { secureStorage } from '@/platform/secureStorage.web';
import { AuthActions } from '../auth/slice';
import { CategoryActions } from '../categories/slice';
import { featureRegistry } from '../featureRegistry';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { StartupActions } from './slice';

vi.hoisted(() => {
  process.env.EXPO_PUBLIC_GAME_BALL_API = 'key';
});

const DAY = 24 * 60 * 60;
const now = Date.UTC(2026, 0, 1) / 1000;

beforeEach(() => {
  vi.restoreAllMocks();
  vi.useFakeTimers({ now: now * 1000 });
  localStorage.clear();
  analytics.events = [];
});

const getEvents = () =>
  analytics.events.map(({ name, parameters: { version, date, ...parameters } }) => [name, parameters]);

test('loads the home screen first, and everything else two seconds later', async () => {
  await storeSession('old', now + 3 * DAY);
  const { store, sentRequests } = await startTestApp({
    'GET shared/config/settings': { body: [{ name: 'raffle_toggle', value: { 7: 'banner' } }] },
    'GET shared/category-count': { body: [{ id: 7, name: 'Sofas' }] },
    'POST site/api/v4/update-profile': { body: { user: { uid: 1, name: 'Amal B' } } },
    'POST site/api/v4/refresh-token': { body: { token: 'new', expiry: now + 30 * DAY } },
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(1999);
  expect(sentRequests.splice(0)).toEqual([
    'GET shared/featured-ads Bearer old',
    'GET shared/config/settings Bearer old',
  ]);

  await vi.advanceTimersByTimeAsync(1);
  expect(sentRequests).toEqual(
    expect.arrayContaining(['GET vehicles-api/filters Bearer old', 'POST site/api/v4/update-profile Bearer old']),
  );
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState()).toMatchObject({
    auth: { authToken: 'new', expiry: now + 30 * DAY, auth: { name: 'Amal B' }, config: { raffle: { 7: 'banner' } } },
    categoryData: { categories: [{ id: 7 }], fetching: false },
  });
  expect(sentRequests).toContain('POST shared/devices/register Bearer old');
  expect(getEvents()).toEqual([
    ['app_layout', { language: 'English', dataMode: 'Normal' }],
    ['logged_in_user', { userId: '1' }],
  ]);
});

test.each<[what: string, answer: MockResponse, config: object]>([
  ['a slow response', { delay: 3000, body: [null] }, { raffle: undefined, gameball: false, rewardSubscription: false }],
  ['a server error', { status: 500 }, { raffle: { 7: 'banner' }, gameball: true }],
  ['an invalid response', { body: '<html>' }, { raffle: { 7: 'banner' }, gameball: true }],
])("doesn't wait for the feature flags, and applies the right ones after %s", async (_, response, config) => {
  const { store, sentRequests } = await startTestApp({ 'GET shared/config/settings': response });
  store.dispatch(AuthActions.setConfigSetting({ raffle: { 7: 'banner' }, gameball: true }));
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(2000);
  expect(sentRequests).toContain('GET shared/category-count');
  expect(getEvents()).toContainEqual(['anonymous_user', {}]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(store.getState().auth.config).toEqual(config);
});

const LATER_REQUESTS = [
  'GET shared/category-count',
  'GET shared/config/settings',
  'GET site/api/v4/categories-v2',
  'GET site/api/v4/filters',
  'GET vehicles-api/filters',
  'GET vehicles-api/vehicles/filters-order',
];
const USER_REQUESTS = [
  'GET rewards/dashboard/summary',
  'POST shared/devices/register',
  'POST site/api/v4/refresh-token',
  'POST site/api/v4/update-profile',
];

const successResponses: Record<string, MockResponse> = {
  'GET shared/featured-ads': { body: { featured: [{ id: 1 }] } },
  'GET shared/category-count': { body: [{ id: 7, name: 'Sofas' }] },
  'GET shared/config/settings': { body: [] },
  'GET vehicles-api/filters': { body: { vehicleMakes: [] } },
  'GET vehicles-api/vehicles/filters-order': { body: { data: [{ name: 'Make', type: 'select_list' }] } },
  'POST site/api/v4/update-profile': { body: { user: { uid: 1 } } },
  'POST site/api/v4/refresh-token': { body: { token: 'new', expiry: now + 30 * DAY } },
};

test('sends the requests of an offline start once, when the network is back', async () => {
  await storeSession('old', now + 3 * DAY);
  const { store, sentRequests } = await startTestApp(successResponses);
  network.set(false);
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  expect(sentRequests).toEqual([]);
  for (const missedRequests of [
    ['GET shared/featured-ads', ...LATER_REQUESTS, ...USER_REQUESTS].map((request) => `${request} Bearer old`),
    [],
  ]) {
    network.set(true);
    await vi.advanceTimersByTimeAsync(1000);
    expect(sentRequests.splice(0).sort()).toEqual(missedRequests.sort());
    network.set(false);
  }
});

test('repeats failed requests when the user refreshes', async () => {
  // The token is renewed first. That must not end the repetitions.
  await storeSession('old', now + 3 * DAY);
  const responses = { ...successResponses };
  const { store, sentRequests } = await startTestApp(responses);
  const failingRequests = ['GET shared/config/settings', 'GET vehicles-api/filters', 'POST shared/devices/register'];
  for (const request of failingRequests) responses[request] = { status: 503 };
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  Object.assign(responses, { 'POST shared/devices/register': {} }, successResponses);
  for (const repeatedRequests of [failingRequests, []]) {
    sentRequests.length = 0;
    store.dispatch(CategoryActions.getCategories(true));
    await vi.advanceTimersByTimeAsync(1000);
    expect(sentRequests.sort()).toEqual(
      ['GET shared/category-count', ...repeatedRequests].map((request) => `${request} Bearer new`).sort(),
    );
  }
});

test('signs out and continues without a user if the token is rejected', async () => {
  await storeSession('old', now + 30 * DAY);
  const responses = { ...successResponses, 'GET shared/config/settings': { status: 401 } };
  const { store, sentRequests } = await startTestApp(responses);
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(10);
  Object.assign(responses, successResponses);
  sentRequests.length = 0;
  await vi.advanceTimersByTimeAsync(3000);
  expect(sentRequests.sort()).toEqual(['GET shared/featured-ads', ...LATER_REQUESTS].sort());
  expect(store.getState()).toMatchObject({ auth: { authToken: '' }, categoryData: { categories: [{ id: 7 }] } });
});

test.each<[what: string, answer: MockResponse, token: string]>([
  ['is renewed before other requests are sent', {}, 'new'],
  ["isn't sent with other requests while it can't be renewed", { status: 500 }, 'old'],
  // `Response` doesn't allow this status, so the request fails without a response.
  ["isn't sent with other requests while the server can't be reached", { status: 0 }, 'old'],
  ['signs the user out if the server rejects it', { status: 401 }, ''],
])('an expired token %s', async (_, response, token) => {
  await storeSession('old', now - DAY);
  const renewalResponse = { ...successResponses['POST site/api/v4/refresh-token'], ...response };
  const { store, sentRequests } = await startTestApp({
    ...successResponses,
    'POST site/api/v4/refresh-token': renewalResponse,
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  const requestsWithOldToken = sentRequests.filter((request) => request.endsWith('Bearer old'));
  expect(new Set(requestsWithOldToken)).toEqual(new Set(['POST site/api/v4/refresh-token Bearer old']));
  expect(sentRequests.includes('POST site/api/v4/update-profile Bearer new')).toBe(token === 'new');
  expect(store.getState().auth.authToken).toBe(token);
});

test('sends an expired token again if the server has extended it', async () => {
  await storeSession('old', now - DAY);
  const { store, sentRequests } = await startTestApp({
    ...successResponses,
    'POST site/api/v4/refresh-token': { body: { token: 'old', expiry: now + 90 * DAY } },
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  expect(sentRequests).toContain('GET shared/category-count Bearer old');
  expect(sentRequests).toContain('POST site/api/v4/update-profile Bearer old');
  expect(await secureStorage.read('TOKEN')).toMatchObject({ username: String(now + 90 * DAY) });
});

test('renews a token that expired while the app was in the background', async () => {
  await storeSession('old', now + 10 * DAY);
  const { store, sentRequests } = await startTestApp({
    ...successResponses,
    'POST site/api/v4/refresh-token': { delay: 50, body: { token: 'new', expiry: now + 90 * DAY } },
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  sentRequests.length = 0;
  vi.setSystemTime((now + 11 * DAY) * 1000);
  store.dispatch(StartupActions.returned());
  for (const name of ['', ' Bearer new']) {
    store.dispatch(AuthActions.userDetailRequest());
    await vi.advanceTimersByTimeAsync(100);
    expect(sentRequests).toContain(`POST site/api/v4/update-profile${name}`);
  }
  expect(sentRequests.filter((request) => request.endsWith('old'))).toEqual([
    'POST site/api/v4/refresh-token Bearer old',
  ]);
});

test("doesn't wait for a loyalty service that never responds", async () => {
  await storeSession('old', now + 30 * DAY);
  const start = vi.fn(() => new Promise<void>(() => {}));
  const setPlayer = vi.fn(async () => {});
  featureRegistry.loyalty = { start, setPlayer };
  const { store, sentRequests } = await startTestApp({
    'GET shared/config/settings': { body: [{ name: 'game_ball', value: { switch: true } }] },
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(5000);
  expect(start).toHaveBeenCalledWith('key');
  expect(setPlayer).toHaveBeenCalledWith('1', 'Amal');
  expect(sentRequests).toContain('GET shared/category-count Bearer old');
  featureRegistry.loyalty = undefined;
});

test.each([
  ['6 days', 6 * DAY, false],
  ['6 days minus a second', 6 * DAY - 1, true],
  ['less than no time', -DAY, true],
  ['an unknown expiry', -now, false],
])('a token with %s left is only renewed if that is less than six days', async (_, secondsLeft, isRenewed) => {
  // The start itself takes two seconds.
  await storeSession('old', secondsLeft === -now ? 0 : now + secondsLeft + 2);
  const { store, sentRequests } = await startTestApp({});
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(2100);
  expect(sentRequests.includes('POST site/api/v4/refresh-token Bearer old')).toBe(isRenewed);
});

test("keeps the user signed in if the network status can't be read", async () => {
  await storeSession('old', now + 30 * DAY);
  const { store, sentRequests } = await startTestApp({});
  vi.spyOn(network, 'isConnected').mockRejectedValue(new Error('No network service'));
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  expect(sentRequests).toEqual([]);

  store.dispatch(AuthActions.userDetailRequest());
  await vi.advanceTimersByTimeAsync(0);
  expect(sentRequests).toEqual(['POST site/api/v4/update-profile Bearer old']);
});
