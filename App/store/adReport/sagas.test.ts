import { beforeEach, expect, test, vi } from 'vitest';
import { registerFlashMessageHost } from '@/utils/flash';
import { type MockResponse, startTestApp } from '../testHarness';
import { ReportAdPostActions as report } from './slice';

const flashes: string[] = [];

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  flashes.length = 0;
  registerFlashMessageHost(({ message, alertType }) => flashes.push(`${alertType}: ${message}`));
});

const [car, offer] = ['vehicles', 'rewards'] as const;
const successBody = { status: true, message: 'Thanks' };

test.each<[action: ReturnType<(typeof report)[keyof typeof report]>, path: string, answer: MockResponse, told: string]>(
  [
    [
      report.reportAdRequest({ entity_id: 7, zelNextCategory: car }),
      'vehicles-api/vehicles/report?ad_id=7',
      { body: null },
      'success: Operation performed successfully.',
    ],
    [
      report.reportAdRequest({ entity_id: 7, zelNextCategory: offer }),
      'shared/report',
      { body: successBody },
      'success: Thanks',
    ],
    [
      report.reportAdRequest({ entity_id: 7, zelNextCategory: 'properties' }),
      'site/api/v4/report',
      { body: { ...successBody, status: 'OK' } },
      'success: Thanks',
    ],
    [
      report.reportUserRequest({ user_id: 7 }),
      'site/api/v4/report-user',
      { body: { status: false, message: 'Once is enough' } },
      'danger: Once is enough',
    ],
    [report.blockUserRequest({ user_id: '' }), 'site/api/v4/block-user', { body: {} }, 'danger: Something went wrong!'],
  ],
)('shows the result of %j', async (action, path, response, expectedFlash) => {
  const { store, sentRequests } = await startTestApp({ [`POST ${path}`]: response });
  store.dispatch(action);
  expect(store.getState().adReport.fetching).toBe(true);
  await vi.advanceTimersByTimeAsync(10);
  expect(sentRequests).toEqual([`POST ${path}`]);
  expect(flashes).toEqual([expectedFlash]);
  expect(store.getState().adReport.fetching).toBe(false);
});

test("a report that is cancelled by a newer one shows no message and doesn't end the loading state", async () => {
  const { store } = await startTestApp({ 'POST site/api/v4/report-user': { body: successBody, delay: 100 } });
  store.dispatch(report.reportUserRequest({ user_id: 1 }));
  await vi.advanceTimersByTimeAsync(60);
  store.dispatch(report.reportUserRequest({ user_id: 2 }));
  await vi.advanceTimersByTimeAsync(60);
  expect([store.getState().adReport.fetching, flashes]).toEqual([true, []]);
  await vi.advanceTimersByTimeAsync(60);
  expect([store.getState().adReport.fetching, flashes]).toEqual([false, ['success: Thanks']]);
});
