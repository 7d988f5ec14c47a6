import { beforeEach, expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports.web';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { PackagesActions } from './slice';

const SITE = 'POST site/api/v4';
const ad = { adId: 5, type: 'classified' };
const paidAdBody = { item: { id: 5, labels: [{ id: 'promoted' }], actions: [{ id: 1 }] } };

beforeEach(() => storeSession('token', Date.now()));

test.each([
  [
    { status: 'ok' },
    'Something went wrong!',
    ['CustomError: Missing in a response: URL of a payment page for the main site'],
  ],
  [{ status: 'error', message: 'Sold out' }, 'Sold out', []],
])('a payment fails without an address, and %j gives the message "%s"', async (body, error, reports) => {
  crashReports.reports.length = 0;
  const { store } = await startTestApp({ [`${SITE}/packages-buy`]: { body } });
  store.dispatch(PackagesActions.packagesBuyRequest({ nid: 5, package: 'Day', packageName: 'classified' }));
  await vi.advanceTimersByTimeAsync(500);
  expect(store.getState().packages).toMatchObject({ fetching: false, gatewayURL: '', error });
  expect(crashReports.reports.map(String)).toEqual(reports);
});

test.each([
  ['has succeeded after its page was closed', paidAdBody, false, ''],
  ['has not succeeded', undefined, false, 'https://pay.test/'],
  ['was for another list of packages', paidAdBody, true, 'https://pay.test/'],
  ['has an invalid status response', { item: { id: 5 } }, false, 'https://pay.test/'],
])('a new payment for an ad whose last payment %s', async (_, currentBody, hasNewList, expectedUrl) => {
  const responses: Record<string, MockResponse> = {
    [`${SITE}/detail-ads`]: { body: { item: { id: 5, labels: [], actions: [{ id: 1 }, { id: 2 }] } } },
    [`${SITE}/packages-buy`]: { body: { gateway_url: 'https://pay.test/' } },
  };
  const { store } = await startTestApp(responses);
  const waitForResponses = () => vi.advanceTimersByTimeAsync(500);
  store.dispatch(PackagesActions.paymentOpened(ad));
  await waitForResponses();
  store.dispatch(PackagesActions.paymentClosed());
  await waitForResponses();
  if (hasNewList) store.dispatch(PackagesActions.packagesRequest({ packageName: 'classified' }));
  await waitForResponses();
  if (currentBody) responses[`${SITE}/detail-ads`] = { body: currentBody };
  store.dispatch(PackagesActions.packagesBuyRequest({ nid: 5, package: 'Day', packageName: 'classified' }));
  await waitForResponses();
  expect(store.getState().packages).toMatchObject({ fetching: false, gatewayURL: expectedUrl });
});
