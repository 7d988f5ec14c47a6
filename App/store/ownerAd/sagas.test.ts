import type { UnknownAction } from '@reduxjs/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '@/services/navigation';
import { IAdDetailActions } from '../adDetail/slice';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { OwnerAdActions as act } from './slice';

beforeEach(() => {
  vi.restoreAllMocks();
  return storeSession('token', Date.now(), { uid: 1, name: 'Amal', zelnext_user_id: 5 });
});

async function runAction(action: UnknownAction, responses: Record<string, MockResponse> = {}) {
  const { store, sentRequests } = await startTestApp(responses);
  await vi.advanceTimersByTimeAsync(5000);
  sentRequests.length = 0;
  store.dispatch(action);
  await vi.advanceTimersByTimeAsync(2000);
  const requests = sentRequests
    .map((request) => request.replace(/ Bearer .*/, ''))
    .filter((request) => !/analytics/.test(request));
  return { store, requests, state: store.getState().ownerAd };
}

const DEFAULT_ERROR = 'Something went wrong!';
const soldAction = { nid: 7, action: 'Mark as sold', actionId: 7 };

test.each<[what: string, action: UnknownAction, request: string | undefined, answer: MockResponse, outcome: object]>([
  [
    'marks a car as sold',
    act.adAction({ ...soldAction, zelNextCategory: 'vehicles' }),
    'POST vehicles-api/dashboard/sold?id=7&markSold=true',
    {},
    { message: 'Operation performed successfully.' },
  ],
  [
    "reports an error if a car isn't deleted",
    act.deleteAd({ nid: '7', zelNextCategory: 'vehicles' }),
    'POST vehicles-api/dashboard/remove?id=7',
    { body: { status: 0 } },
    { error: DEFAULT_ERROR },
  ],
  [
    "reports an error if the main site doesn't confirm an action",
    act.adAction(soldAction),
    'POST site/api/v4/ad-actions',
    { body: { message: 'Done' } },
    { error: DEFAULT_ERROR },
  ],
  [
    "doesn't send an unsupported action for a property to the main site",
    act.adAction({ ...soldAction, zelNextCategory: 'properties' }),
    undefined,
    {},
    { error: DEFAULT_ERROR },
  ],
  [
    "doesn't send an unsupported action for a main-site ad to another back end",
    act.publishSubscriberAd(7, true, ''),
    undefined,
    {},
    { error: DEFAULT_ERROR },
  ],
  [
    "doesn't send an unsupported action for an offer to the main site",
    act.refreshAd(7, 1, 'rewards'),
    undefined,
    {},
    { error: DEFAULT_ERROR },
  ],
  [
    'deletes a property in the name of its agent',
    act.deleteAd({ nid: '7', zelNextCategory: 'properties', adUserId: 9 }),
    'POST properties-api/properties/remove?adsIds=7&userId=9',
    { body: { status: true } },
    { message: 'Ad deleted successfully' },
  ],
  [
    'unpublishes a property without a subscription',
    act.publishSubscriberAd(7, false, 'properties'),
    'POST properties-api/properties/7/unpublish?userId=5',
    { body: { message: 'Done' } },
    { message: 'Done' },
  ],
  [
    "reports the error if a property with a subscription can't be unpublished",
    act.publishSubscriberAd(7, false, 'properties', 9, 3),
    'POST properties-api/properties/publish?adIds=7&publish=false&userId=9&userSubscriptionId=3',
    { status: 403, body: { message: 'No' } },
    { error: 'No' },
  ],
])('%s', async (_, action, request, response, expected) => {
  const { requests, state } = await runAction(action, request ? { [request]: response } : {});
  expect(requests[0]).toBe(request);
  expect(state).toMatchObject({ fetching: false, error: '', message: '', ...expected });
});

test('reloads a changed ad if its detail screen is open, and keeps it if the request fails', async () => {
  const DETAIL_REQUEST = 'GET vehicles-api/vehicles/id?id=7';
  const refreshAction = act.refreshAd(7, 1, 'vehicles');
  const { store, requests } = await runAction(refreshAction, { [DETAIL_REQUEST]: { body: { adId: 7, price: 5 } } });
  expect(requests).toEqual(['POST vehicles-api/dashboard/refresh?id=7']);

  const routes = [{ name: 'DetailedScreen', params: { id: '7', zelNextCategory: 'vehicles' } }, { name: 'SellStack' }];
  Object.assign(navigationRef, {
    current: { isReady: () => true, getCurrentRoute: () => undefined, getRootState: () => ({ routes }) },
  });
  store.dispatch(IAdDetailActions.adItemsDetail({ adId: 7, zelNextCategory: 'vehicles', isZelNext: true, price: 1 }));
  const getPrice = () => store.getState().itemsDetail.itemsDetail[0]?.price;
  store.dispatch(refreshAction);
  await vi.advanceTimersByTimeAsync(100);
  expect(getPrice()).toBe(5);
  vi.stubGlobal(
    'fetch',
    async (address: string) => new Response('{}', { status: address.includes('vehicles/id') ? 404 : 200 }),
  );
  store.dispatch(refreshAction);
  await vi.advanceTimersByTimeAsync(100);
  expect(getPrice()).toBe(5);
  navigationRef.current = null;
});
