import { beforeEach, expect, test, vi } from 'vitest';
import { analytics } from '@/platform/analytics.web';
import { network } from '@/platform/network.web';
import { AuthActions } from '../auth/slice';
import { CategoryActions } from '../categories/slice';
import { type Answer, signInBefore, startApp } from '../harness';
import { shell } from '../shell';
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

const events = () =>
  analytics.events.map(({ name, parameters: { version, date, ...parameters } }) => [name, parameters]);

test('a signed-in start asks for the home first, and for the rest when it stands', async () => {
  await signInBefore('old', now + 3 * DAY);
  const { store, asked } = await startApp({
    'GET shared/config/settings': { body: [{ name: 'raffle_toggle', value: { 7: 'banner' } }] },
    'GET shared/category-count': { body: [{ id: 7, name: 'Sofas' }] },
    'POST site/api/v4/update-profile': { body: { user: { uid: 1, name: 'Amal B' } } },
    'POST site/api/v4/refresh-token': { body: { token: 'new', expiry: now + 30 * DAY } },
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(1999);
  expect(asked.splice(0)).toEqual(['GET shared/featured-ads Bearer old', 'GET shared/config/settings Bearer old']);

  await vi.advanceTimersByTimeAsync(1);
  expect(asked).toEqual(
    expect.arrayContaining(['GET vehicles-api/filters Bearer old', 'POST site/api/v4/update-profile Bearer old']),
  );
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState()).toMatchObject({
    auth: { authToken: 'new', expiry: now + 30 * DAY, auth: { name: 'Amal B' }, config: { raffle: { 7: 'banner' } } },
    categoryData: { categories: [{ id: 7 }], fetching: false },
  });
  expect(asked).toContain('POST shared/devices/register Bearer old');
  expect(events()).toEqual([
    ['app_layout', { language: 'English', dataMode: 'Normal' }],
    ['logged_in_user', { userId: '1' }],
  ]);
});

test.each<[what: string, answer: Answer, config: object]>([
  ['a slow answer', { after: 3000, body: [null] }, { raffle: undefined, gameball: false, rewardSubscription: false }],
  ['no answer', { status: 500 }, { raffle: { 7: 'banner' }, gameball: true }],
  ['a web page', { body: '<html>' }, { raffle: { 7: 'banner' }, gameball: true }],
])('the start does not wait for the switches, which count after %s', async (_, answer, config) => {
  const { store, asked } = await startApp({ 'GET shared/config/settings': answer });
  store.dispatch(AuthActions.setConfigSetting({ raffle: { 7: 'banner' }, gameball: true }));
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(2000);
  expect(asked).toContain('GET shared/category-count');
  expect(events()).toContainEqual(['anonymous_user', {}]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(store.getState().auth.config).toEqual(config);
});

const LATER = [
  'GET shared/category-count',
  'GET shared/config/settings',
  'GET site/api/v4/categories-v2',
  'GET site/api/v4/filters',
  'GET vehicles-api/filters',
  'GET vehicles-api/vehicles/filters-order',
];
const OF_USER = [
  'GET rewards/dashboard/summary',
  'POST shared/devices/register',
  'POST site/api/v4/refresh-token',
  'POST site/api/v4/update-profile',
];

const good: Record<string, Answer> = {
  'GET shared/featured-ads': { body: { featured: [{ id: 1 }] } },
  'GET shared/category-count': { body: [{ id: 7, name: 'Sofas' }] },
  'GET shared/config/settings': { body: [] },
  'GET vehicles-api/filters': { body: { vehicleMakes: [] } },
  'GET vehicles-api/vehicles/filters-order': { body: { data: [{ name: 'Make', type: 'select_list' }] } },
  'POST site/api/v4/update-profile': { body: { user: { uid: 1 } } },
  'POST site/api/v4/refresh-token': { body: { token: 'new', expiry: now + 30 * DAY } },
};

test('what a start without network misses comes with the network, once', async () => {
  await signInBefore('old', now + 3 * DAY);
  const { store, asked } = await startApp(good);
  network.set(false);
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  expect(asked).toEqual([]);
  for (const missed of [
    ['GET shared/featured-ads', ...LATER, ...OF_USER].map((request) => `${request} Bearer old`),
    [],
  ]) {
    network.set(true);
    await vi.advanceTimersByTimeAsync(1000);
    expect(asked.splice(0).sort()).toEqual(missed.sort());
    network.set(false);
  }
});

test('what a service that is down owes comes when the user refreshes', async () => {
  await signInBefore('old', now + 30 * DAY);
  const answers = { ...good };
  const { store, asked } = await startApp(answers);
  const down = ['GET shared/config/settings', 'GET vehicles-api/filters', 'POST shared/devices/register'];
  for (const request of down) answers[request] = { status: 503 };
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  Object.assign(answers, { 'POST shared/devices/register': {} }, good);
  for (const owed of [down, []]) {
    asked.length = 0;
    store.dispatch(CategoryActions.getCategories(true));
    await vi.advanceTimersByTimeAsync(1000);
    expect(asked.sort()).toEqual(
      ['GET shared/category-count', ...owed].map((request) => `${request} Bearer old`).sort(),
    );
  }
});

test('whose token is refused starts as a visitor', async () => {
  await signInBefore('old', now + 30 * DAY);
  const answers = { ...good, 'GET shared/config/settings': { status: 401 } };
  const { store, asked } = await startApp(answers);
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(10);
  Object.assign(answers, good);
  asked.length = 0;
  await vi.advanceTimersByTimeAsync(3000);
  expect(asked.sort()).toEqual(['GET shared/featured-ads', ...LATER].sort());
  expect(store.getState()).toMatchObject({ auth: { authToken: '' }, categoryData: { categories: [{ id: 7 }] } });
});

test.each<[what: string, answer: Answer, token: string]>([
  ['is renewed before anything is asked with it', {}, 'new'],
  ['is kept back until the site can renew it', { status: 500 }, 'old'],
  ['ends the session when the site refuses it', { status: 401 }, ''],
])('a token that has run out %s', async (_, answer, token) => {
  await signInBefore('old', now - DAY);
  const renewal = { ...good['POST site/api/v4/refresh-token'], ...answer };
  const { store, asked } = await startApp({ ...good, 'POST site/api/v4/refresh-token': renewal });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  const withOld = asked.filter((request) => request.endsWith('Bearer old'));
  expect(new Set(withOld)).toEqual(new Set(['POST site/api/v4/refresh-token Bearer old']));
  expect(asked.includes('POST site/api/v4/update-profile Bearer new')).toBe(token === 'new');
  expect(store.getState().auth.authToken).toBe(token);
});

test('a token that runs out while the app stays open is renewed on the return', async () => {
  await signInBefore('old', now + 10 * DAY);
  const { store, asked } = await startApp({
    ...good,
    'POST site/api/v4/refresh-token': { after: 50, body: { token: 'new', expiry: now + 90 * DAY } },
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  asked.length = 0;
  vi.setSystemTime((now + 11 * DAY) * 1000);
  store.dispatch(StartupActions.returned());
  for (const name of ['', ' Bearer new']) {
    store.dispatch(AuthActions.userDetailRequest());
    await vi.advanceTimersByTimeAsync(100);
    expect(asked).toContain(`POST site/api/v4/update-profile${name}`);
  }
  expect(asked.filter((request) => request.endsWith('old'))).toEqual(['POST site/api/v4/refresh-token Bearer old']);
});

test('the app does not wait for a loyalty service that is silent', async () => {
  const start = vi.fn(() => new Promise<void>(() => {}));
  shell.loyalty = { start, setPlayer: async () => {} };
  const { store, asked } = await startApp({
    'GET shared/config/settings': { body: [{ name: 'game_ball', value: { switch: true } }] },
  });
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(5000);
  expect(start).toHaveBeenCalledWith('key');
  expect(asked).toContain('GET shared/category-count');
  shell.loyalty = undefined;
});

test.each([
  ['6 days', 6 * DAY, false],
  ['a second less', 6 * DAY - 1, true],
  ['no time at all', -DAY, true],
  ['no known end', -now, false],
])('a token with %s left', async (_, left, renewed) => {
  // The start itself takes two seconds.
  await signInBefore('old', left === -now ? 0 : now + left + 2);
  const { store, asked } = await startApp({});
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(2100);
  expect(asked.includes('POST site/api/v4/refresh-token Bearer old')).toBe(renewed);
});

test('without a known network the app goes on in the name of its user', async () => {
  await signInBefore('old', now + 30 * DAY);
  const { store, asked } = await startApp({});
  vi.spyOn(network, 'isConnected').mockRejectedValue(new Error('No network service'));
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(3000);
  expect(asked).toEqual([]);

  store.dispatch(AuthActions.userDetailRequest());
  await vi.advanceTimersByTimeAsync(0);
  expect(asked).toEqual(['POST site/api/v4/update-profile Bearer old']);
});
