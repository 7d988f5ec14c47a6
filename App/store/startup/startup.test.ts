import { beforeEach, expect, test, vi } from 'vitest';
import { analytics } from '@/platform/analytics.web';
import { network } from '@/platform/network.web';
import { AuthActions } from '../auth/slice';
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
])('the switches after %s', async (_, answer, config) => {
  const { store, asked } = await startApp({ 'GET shared/config/settings': answer });
  store.dispatch(AuthActions.setConfigSetting({ raffle: { 7: 'banner' }, gameball: true }));
  store.dispatch(StartupActions.startup());
  await vi.advanceTimersByTimeAsync(2500);
  expect(asked.includes('GET shared/category-count')).toBe(!answer.after);
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked).toContain('GET shared/category-count');
  expect(store.getState().auth.config).toEqual(config);
  expect(events()).toContainEqual(['anonymous_user', {}]);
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
