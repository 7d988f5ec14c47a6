import { combineReducers, configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { runSaga } from 'redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NEXT_VERTICALS } from '@/config/CommonEnums';
import { crashReports } from '@/platform/crashReports.web';
import { updateConnectionStatus } from '@/utils/connection';
import { hostFlashMessages } from '@/utils/flash';
import { initiateQuery } from './initiateQuery';
import { SharedApi, sharedEndpoints } from './SharedApi';
import { setStore } from './storeHolder';

const fetched = vi.fn<typeof fetch>();
const flashes: string[] = [];
hostFlashMessages(({ message }) => flashes.push(message));
vi.stubGlobal('fetch', fetched);
vi.spyOn(console, 'warn').mockReturnValue();

beforeEach(async () => {
  await Promise.resolve();
  updateConnectionStatus(true);
});
afterEach(() => {
  fetched.mockReset();
  flashes.length = 0;
  crashReports.reports.length = 0;
});

function makeStore(authToken = '') {
  const types: string[] = [];
  const reducer = combineReducers({
    [SharedApi.reducerPath]: SharedApi.reducer,
    auth: (state = { authToken }, { type }: UnknownAction) => (type === 'LEFT' ? { authToken: '' } : state),
    types: (_: null | undefined, { type }: UnknownAction) => {
      types.push(type);
      return null;
    },
  });
  const store = configureStore({ reducer, middleware: (usual) => usual().concat(SharedApi.middleware) });
  return { store, types };
}

const answers = (status: number, body: unknown) =>
  fetched.mockImplementation(async () => new Response(JSON.stringify(body), { status }));

function lastRequest() {
  const [address, { headers, body } = {}] = fetched.mock.lastCall ?? [];
  return { path: String(address).split('/shared/')[1], headers: new Headers(headers), body };
}

test('the home asks for everything, or for the second page of one row', async () => {
  answers(200, { status: false, items: { 7: [] } });
  const { store } = makeStore('T');
  for (const [itemKey, path] of [
    [undefined, 'featured-ads'],
    ['featured', 'featured-ads?category=featured&curPage=2'],
    [12, 'featured-ads?categoryId=12&curPage=2'],
  ] as const) {
    const { data } = await store.dispatch(sharedEndpoints.getHomeFeaturedAds.initiate({ itemKey }));
    expect(data).toEqual({ status: false, items: { 7: [] } });
    expect(lastRequest().path).toBe(path);
  }
  expect(lastRequest().headers.get('Authorization')).toBe('Bearer T');
});

test('plans are priced in QAR, and payments start afresh once they are there', async () => {
  answers(200, [{ id: 1, name: 'Basic', fee: 500 }, null, { id: 2, name: 'Free', fee: 0, discountedPrice: 2000 }]);
  const { store, types } = makeStore();
  const { data } = await store.dispatch(sharedEndpoints.getSubscriptions.initiate({ subscriptionType: [4, 7] }));
  expect(data).toMatchObject([
    { fee: 0.5, discountedPrice: 0 },
    { fee: 0, discountedPrice: 2 },
  ]);
  expect(lastRequest().path).toBe('subscriptions?vertical=11&subscriptionType=4&subscriptionType=7');
  await vi.waitFor(() => expect(types).toContain('RESET_ON_CALL'));
});

test('an event says in its query what it is, and in its body what happened', async () => {
  answers(200, 1);
  const event = { vertical: NEXT_VERTICALS.PROPERTIES, type: 8, adId: 5, lead: 'call_click' } as const;
  const { data } = await makeStore().store.dispatch(sharedEndpoints.callAnalytics.initiate(event));
  expect(data).toBe(1);
  const { path, headers, body } = lastRequest();
  expect([path, body]).toEqual(['analytics?vertical=2&type=8', '{"adId":5,"lead":"call_click"}']);
  expect(headers.get('x-session-id')).toMatch(`${headers.get('x-browser-id')}-`);
});

test('a payment hands on the page to open, and nothing else of the provider', async () => {
  answers(200, { status: 'SUCCESS', result: { checkout_url: 'https://pay.test', secret: 1 } });
  const { data } = await makeStore().store.dispatch(sharedEndpoints.pay.initiate({ adId: 1 }));
  expect(data).toEqual({ status: 'SUCCESS', result: { checkoutUrl: 'https://pay.test' } });
});

test('a failure is told, recorded and handed back; a 401 signs out whoever is signed in', async () => {
  answers(401, { message: 'Your session has ended.' });
  for (const token of ['', 'T']) {
    const { store, types } = makeStore(token);
    const { error } = await store.dispatch(sharedEndpoints.reportAd.initiate({ entity_id: 1 }));
    expect(error).toEqual({ status: 401, data: 'Your session has ended.' });
    expect(types.includes('LOGOUT_REQUEST')).toBe(token !== '');
  }
  expect(flashes).toHaveLength(2);
});

test('what the user has not asked for fails without a word', async () => {
  answers(500, { message: 'Down' });
  const { store } = makeStore();
  const device = { fcmToken: 'f', deviceId: 'd', deviceName: 'n', deviceModel: 'm' };
  await store.dispatch(sharedEndpoints.registerDevice.initiate(device));
  await store.dispatch(sharedEndpoints.callAnalytics.initiate({ vertical: NEXT_VERTICALS.PROPERTIES, type: 8 }));
  await store.dispatch(sharedEndpoints.getConfigSettings.initiate());
  expect(crashReports.reports).toHaveLength(3);

  // A list whose task was cancelled is as good as unasked, until another task wants it.
  setStore(store);
  const ask = () => runSaga({}, initiateQuery, sharedEndpoints.getCategoriesData, {});
  ask().cancel();
  await vi.waitFor(() => expect(crashReports.reports).toHaveLength(4));
  expect(flashes).toEqual([]);
  await ask().toPromise();
  expect(flashes).toEqual(['Down']);
});

test('what is refused in the name of who has left is asked again for who is there now', async () => {
  fetched.mockImplementation(async (_, { headers } = {}) => {
    const isRefused = new Headers(headers).get('Authorization') === 'Bearer T';
    store.dispatch({ type: 'LEFT' });
    return new Response('[]', { status: isRefused ? 401 : 200 });
  });
  const { store, types } = makeStore('T');
  const { data } = await store.dispatch(sharedEndpoints.getConfigSettings.initiate());
  expect(data).toEqual([]);
  expect(types).not.toContain('LOGOUT_REQUEST');
});

test('off line nothing is sent', async () => {
  updateConnectionStatus(false);
  const { error } = await makeStore().store.dispatch(sharedEndpoints.getConfigSettings.initiate());
  expect(error).toEqual({ status: 503, data: 'Network Error. No internet connection.' });
  expect(fetched).not.toHaveBeenCalled();
});

test('a task asks the cache and goes on after a failure too', async () => {
  const { store } = makeStore();
  setStore(store);
  const ask = () => runSaga({}, initiateQuery, sharedEndpoints.getCategoriesData, { forceRefetch: true }).toPromise();
  answers(200, [{ id: 1, name: 'Cars' }]);
  expect(await ask()).toMatchObject({ data: [{ id: 1, name: 'Cars' }] });
  expect(lastRequest().path).toBe('category-count?forceRefetch=true');
  answers(500, null);
  expect(await ask()).toMatchObject({ error: { status: 500, data: 'Server is not available.' } });
});

test('an empty answer is an answer', async () => {
  fetched.mockResolvedValue(new Response(null, { status: 204 }));
  const device = { fcmToken: 'f', deviceId: 'd', deviceName: 'n', deviceModel: 'm' };
  const { error } = await makeStore().store.dispatch(sharedEndpoints.registerDevice.initiate(device));
  expect(error).toBeUndefined();
});
