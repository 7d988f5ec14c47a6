import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Environment } from '@/config/EnvironmentConfig';
import { analytics } from '@/platform/analytics.web';
import { device } from '@/platform/device.web';
import { network } from '@/platform/network.web';
import { secureStorage } from '@/platform/secureStorage.web';
import { firebaseAnalyticsEvent, toCategoryEventParams, zelAnalytics } from './analytics';
import { checkPass } from './checks';
import { connectionState, isConnected, refreshNetwork, updateConnectionStatus } from './connection';
import { getSessionId } from './device';
import { type FlashMessage, registerFlashMessageHost, showErrorMessage, showFlashMessage } from './flash';
import { bytesToHumanReadable } from './format';
import { formatMonthAndYear } from './formatMonthAndYear';

const environment = vi.hoisted((): { ENV: Environment } => ({ ENV: 'dev' }));
vi.mock('@/config/EnvironmentConfig', () => environment);

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

test('the connection state follows the latest network event', async () => {
  network.set(false);
  expect(isConnected).toBe(false);
  updateConnectionStatus(true);
  expect(isConnected).toBe(true);
  await refreshNetwork();
  expect(connectionState.isConnected).toBe(false);
  network.set();
  expect(connectionState.isConnected).toBe(true);
});

test('the session id stays the same, also for simultaneous calls and after a failure', async () => {
  vi.spyOn(device, 'uniqueId').mockRejectedValueOnce(new Error('Not ready'));
  await expect(getSessionId()).rejects.toThrow('Not ready');
  const [first, second] = await Promise.all([getSessionId(), getSessionId()]);
  expect(first).toMatch(new RegExp(`^${await device.uniqueId()}-\\d{13}$`));
  expect(second).toBe(first);
  expect(await getSessionId()).toBe(first);
});

test('a flash message from before the host was registered is shown once', () => {
  const shown: FlashMessage[] = [];
  showFlashMessage({ message: 'Early' });
  const unregister = registerFlashMessageHost((message) => shown.push(message));
  showErrorMessage(new Error('Card declined'));
  for (const empty of [{ message: '' }, undefined, '']) showErrorMessage(empty);
  unregister();
  registerFlashMessageHost((message) => shown.push(message))();
  const generic = 'Something went wrong please try again';
  expect(shown.map(({ alertType, message }) => [alertType, message])).toEqual([
    ['success', 'Early'],
    ['danger', 'Card declined'],
    ['danger', generic],
    ['danger', generic],
    ['danger', generic],
  ]);
});

test('a typed password matches only the stored one', async () => {
  expect(await checkPass('')).toBe('oldMismatch');
  await secureStorage.write('CODE', { username: 'amal', password: 'Secret 1' });
  expect(await checkPass('Secret 1')).toBe('');
  expect(await checkPass('secret 1')).toBe('oldMismatch');
  secureStorage.problem = 'other';
  expect(await checkPass('Secret 1')).toBe('oldMismatch');
  secureStorage.problem = undefined;
});

test('byte counts round down and end at megabytes', () => {
  expect([0, 999, 1999, 2_500_000, 5_000_000_000].map(bytesToHumanReadable)).toEqual([
    '0B',
    '999B',
    '1KB',
    '2MB',
    '5000MB',
  ]);
});

test('all date formats of the back ends are supported', () => {
  const dates = ['2021-03-15T10:00:00Z', '20210315', 1_615_800_000, '1615800000', 1_615_800_000_000, undefined, 'soon'];
  expect(dates.map(formatMonthAndYear)).toEqual([...Array(5).fill('Mar 2021'), '', '']);
});

test('an event has the version and date, which the caller can override', () => {
  vi.useFakeTimers({ now: new Date(2024, 2, 5, 0, 30) });
  firebaseAnalyticsEvent('login', { userId: '7' });
  firebaseAnalyticsEvent('login', { date: 'mine' });
  expect(analytics.events.slice(-2)).toEqual([
    { name: 'login', parameters: { version: device.appVersion(), date: '2024-03-05', userId: '7' } },
    { name: 'login', parameters: { version: device.appVersion(), date: 'mine' } },
  ]);
});

test('an event about an ad has its lowest sub-category, and a dash for each missing value', () => {
  const category = { categoryId: 7, categoryName: 'Vehicles' };
  const subCategories = { subCategoryId: [3, 4], subCategoryName: ['Used', 'Cars'] };
  expect(
    [{ ...category, ...subCategories }, { subCategoryId: 4, subCategoryName: 'Cars' }, {}].map(toCategoryEventParams),
  ).toEqual([
    { categoryId: '7', categoryName: 'Vehicles', subCategoryId: '4', subCategoryName: 'Cars' },
    { categoryId: '-', categoryName: '-', subCategoryId: '4', subCategoryName: 'Cars' },
    { categoryId: '-', categoryName: '-', subCategoryId: '-', subCategoryName: '-' },
  ]);
});

test.each([
  ['dev', 'analytics-dev-2024-03-05'],
  ['qa', 'analytics-test-2024-03-05'],
  ['prod', 'analytics-live-2024-03-05'],
] as const)('an in-house record in %s has a header with the index of the day, and its data', (env, _index) => {
  environment.ENV = env;
  vi.useFakeTimers({ now: new Date(2024, 2, 5, 23, 30) });
  expect(zelAnalytics('view', '', '42', 'classified', 'Detail_Screen', '9')).toEqual([
    { index: { _index, _type: 'view', _id: 'UETYPEnodeEID42' } },
    {
      event_source: 'android',
      entity_type: 'node',
      entity_id: '42',
      url: 'Detail_Screen',
      bundle: 'classified',
      entity_uid: '9',
      uid: '',
    },
  ]);
});
