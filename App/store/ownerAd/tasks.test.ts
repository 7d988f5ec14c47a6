import type { UnknownAction } from '@reduxjs/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '@/services/navigation';
import { IAdDetailActions } from '../adDetail/slice';
import { type Answer, signInBefore, startApp } from '../harness';
import { OwnerAdActions as act } from './slice';

beforeEach(() => {
  vi.restoreAllMocks();
  return signInBefore('token', Date.now(), { uid: 1, name: 'Amal', zelnext_user_id: 5 });
});

async function run(action: UnknownAction, answers: Record<string, Answer> = {}) {
  const { store, asked } = await startApp(answers);
  await vi.advanceTimersByTimeAsync(5000);
  asked.length = 0;
  store.dispatch(action);
  await vi.advanceTimersByTimeAsync(2000);
  const requests = asked.map((one) => one.replace(/ Bearer .*/, '')).filter((one) => !/analytics/.test(one));
  return { store, requests, outcome: store.getState().ownerAd };
}

const WRONG = 'Something went wrong!';
const sold = { nid: 7, action: 'Mark as sold', actionId: 7 };

test.each<[what: string, action: UnknownAction, request: string | undefined, answer: Answer, outcome: object]>([
  [
    'a car that is sold',
    act.adAction({ ...sold, zelNextCategory: 'vehicles' }),
    'POST vehicles-api/dashboard/sold?id=7&markSold=true',
    {},
    { message: 'Operation performed successfully.' },
  ],
  [
    'a car that its back end keeps',
    act.deleteAd({ nid: '7', zelNextCategory: 'vehicles' }),
    'POST vehicles-api/dashboard/remove?id=7',
    { body: { status: 0 } },
    { error: WRONG },
  ],
  ['a thing that the site does not confirm', act.adAction(sold), 'POST site/api/v4/ad-actions', {}, { error: WRONG }],
  [
    'a property, which the site must not take for its own',
    act.adAction({ ...sold, zelNextCategory: 'properties' }),
    undefined,
    {},
    { error: WRONG },
  ],
  [
    'a thing, which the back end of cars must not take for its own',
    act.publishSubscriberAd(7, true, ''),
    undefined,
    {},
    { error: WRONG },
  ],
  ['an offer, which the site must not', act.refreshAd(7, 1, 'rewards'), undefined, {}, { error: WRONG }],
  [
    "an agent's property",
    act.deleteAd({ nid: '7', zelNextCategory: 'properties', adUserId: 9 }),
    'POST properties-api/properties/remove?adsIds=7&userId=9',
    { body: { status: true } },
    { message: 'Ad deleted successfully' },
  ],
  [
    'a property taken back without a subscription',
    act.publishSubscriberAd(7, false, 'properties'),
    'POST properties-api/properties/7/unpublish?userId=5',
    { body: { message: 'Done' } },
    { message: 'Done' },
  ],
  [
    'a property taken back with one',
    act.publishSubscriberAd(7, false, 'properties', 9, 3),
    'POST properties-api/properties/publish?adIds=7&publish=false&userId=9&userSubscriptionId=3',
    { status: 403, body: { message: 'No' } },
    { error: 'No' },
  ],
])('%s', async (_, action, request, answer, expected) => {
  const { requests, outcome } = await run(action, request ? { [request]: answer } : {});
  expect(requests[0]).toBe(request);
  expect(outcome).toMatchObject({ fetching: false, error: '', message: '', ...expected });
});

test('the open page of a changed ad is loaded again, and keeps it when that fails', async () => {
  const detail = 'GET vehicles-api/vehicles/id?id=7';
  const change = act.refreshAd(7, 1, 'vehicles');
  const { store, requests } = await run(change, { [detail]: { body: { adId: 7, price: 5 } } });
  expect(requests).toEqual(['POST vehicles-api/dashboard/refresh?id=7']);

  const routes = [{ name: 'DetailedScreen', params: { id: '7', zelNextCategory: 'vehicles' } }, { name: 'SellStack' }];
  Object.assign(navigationRef, {
    current: { isReady: () => true, getCurrentRoute: () => undefined, getRootState: () => ({ routes }) },
  });
  store.dispatch(IAdDetailActions.adItemsDetail({ adId: 7, zelNextCategory: 'vehicles', isZelNext: true, price: 1 }));
  const price = () => store.getState().itemsDetail.itemsDetail[0]?.price;
  store.dispatch(change);
  await vi.advanceTimersByTimeAsync(100);
  expect(price()).toBe(5);
  vi.stubGlobal(
    'fetch',
    async (address: string) => new Response('{}', { status: address.includes('vehicles/id') ? 404 : 200 }),
  );
  store.dispatch(change);
  await vi.advanceTimersByTimeAsync(100);
  expect(price()).toBe(5);
  navigationRef.current = null;
});
