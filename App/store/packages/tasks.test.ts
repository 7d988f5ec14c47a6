import { beforeEach, expect, test, vi } from 'vitest';
import { type Answer, signInBefore, startApp } from '../harness';
import { PackagesActions } from './slice';

const SITE = 'POST site/api/v4';
const ad = { adId: 5, type: 'classified' };
const paid = { item: { id: 5, labels: [{ id: 'promoted' }], actions: [{ id: 1 }] } };

beforeEach(() => signInBefore('token', Date.now()));

test.each([
  ['was booked after its page was closed', paid, false, ''],
  ['was not', undefined, false, 'https://pay.test/'],
  ['was for something else', paid, true, 'https://pay.test/'],
  ['cannot be told from the answer', { item: { id: 5 } }, false, 'https://pay.test/'],
])('an ad is paid for again unless its last payment %s', async (_, now, isElse, address) => {
  const answers: Record<string, Answer> = {
    [`${SITE}/detail-ads`]: { body: { item: { id: 5, labels: [], actions: [{ id: 1 }, { id: 2 }] } } },
    [`${SITE}/packages-buy`]: { body: { gateway_url: 'https://pay.test/' } },
  };
  const { store } = await startApp(answers);
  const pass = () => vi.advanceTimersByTimeAsync(500);
  store.dispatch(PackagesActions.paymentOpened(ad));
  await pass();
  store.dispatch(PackagesActions.paymentClosed());
  await pass();
  if (isElse) store.dispatch(PackagesActions.packagesRequest({ packageName: 'classified' }));
  await pass();
  if (now) answers[`${SITE}/detail-ads`] = { body: now };
  store.dispatch(PackagesActions.packagesBuyRequest({ nid: 5, package: 'Day', packageName: 'classified' }));
  await pass();
  expect(store.getState().packages).toMatchObject({ fetching: false, gatewayURL: address });
});
