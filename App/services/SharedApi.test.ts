import { combineReducers, configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { runSaga } from 'redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NEXT_VERTICALS } from '@/config/CommonEnums';
import { crashReports } from '@/platform/crashReports.web';
import { platformName } from '@/platform/flags';
import { updateConnectionStatus } from '@/utils/connection';
import { registerFlashMessageHost } from '@/utils/flash';
import { initiateQuery } from './initiateQuery';
import { SharedApi, sharedEndpoints } from './SharedApi';
import { setStore } from './storeHolder';

const fetchMock = vi.fn<typeof fetch>();
const flashes: string[] = [];
registerFlashMessageHost(({ message }) => flashes.push(message));
vi.stubGlobal('fetch', fetchMock);
vi.spyOn(console, 'warn').mockReturnValue();

beforeEach(async () => {
  await Promise.resolve();
  updateConnectionStatus(true);
});
afterEach(() => {
  fetchMock.mockReset();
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
  const store = configureStore({
    reducer,
    middleware: (getDefaultMiddleware) => getDefaultMiddleware().concat(SharedApi.middleware),
  });
  return { store, types };
}

const mockResponse = (status: number, body: unknown) =>
  fetchMock.mockImplementation(async () => new Response(JSON.stringify(body), { status }));

function lastRequest() {
  const [address, { method, headers, body } = {}] = fetchMock.mock.lastCall ?? [];
  return { method, path: String(address).split('/shared/')[1], headers: new Headers(headers), body };
}

test('the home screen loads all rows, or the second page of one row', async () => {
  mockResponse(200, { status: false, items: { 7: [] } });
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

test('a response without categories or without rows of ads is an error', async () => {
  mockResponse(200, []);
  const { store } = makeStore();
  const getError = async (request: Promise<{ error?: unknown }>) => (await request).error;
  const { getCategoriesData, getHomeFeaturedAds } = sharedEndpoints;
  expect(await getError(store.dispatch(getCategoriesData.initiate({})))).toBeDefined();
  expect(await getError(store.dispatch(getCategoriesData.initiate({ categoryId: 7 })))).toBeUndefined();
  expect(await getError(store.dispatch(getHomeFeaturedAds.initiate({})))).toBeDefined();
});

test('loading the plans converts their prices to QAR and resets the packages', async () => {
  mockResponse(200, [{ id: 1, name: 'Basic', fee: 500 }, null, { id: 2, name: 'Free', fee: 0, discountedPrice: 2000 }]);
  const { store, types } = makeStore();
  const { data } = await store.dispatch(sharedEndpoints.getSubscriptions.initiate({ subscriptionType: [4, 7] }));
  expect(data).toMatchObject([
    { fee: 0.5, discountedPrice: 0 },
    { fee: 0, discountedPrice: 2 },
  ]);
  expect(lastRequest().path).toBe('subscriptions?vertical=11&subscriptionType=4&subscriptionType=7');
  await vi.waitFor(() => expect(types).toContain('RESET_ON_CALL'));
});

test('an analytics event has its type in the query and its data in the payload', async () => {
  mockResponse(200, 1);
  const event = { vertical: NEXT_VERTICALS.PROPERTIES, type: 8, adId: 5, lead: 'call_click' } as const;
  const { data } = await makeStore().store.dispatch(sharedEndpoints.callAnalytics.initiate(event));
  expect(data).toBe(1);
  const { path, headers, body } = lastRequest();
  expect([path, body]).toEqual(['analytics?vertical=2&type=8', '{"adId":5,"lead":"call_click"}']);
  expect(headers.get('platform')).toBe('MOBILE');
  expect(headers.get('user-agent')).toMatch(/^\w+\/./);
  expect(headers.get('x-session-id')).toMatch(`${headers.get('x-browser-id')}-`);
});

test('a payment returns the checkout URL, and no other data of the provider', async () => {
  mockResponse(200, { status: 'SUCCESS', result: { checkout_url: 'https://pay.test', secret: 1 } });
  const { data } = await makeStore().store.dispatch(sharedEndpoints.pay.initiate({ adId: 1 }));
  expect(data).toEqual({ status: 'SUCCESS', result: { checkoutUrl: 'https://pay.test' } });
  expect(lastRequest()).toMatchObject({ method: 'POST', path: 'pay', body: '{"adId":1}' });
});

test('a failure is shown, recorded and returned; a 401 signs out a signed-in user', async () => {
  mockResponse(401, { message: 'Your session has ended.' });
  for (const token of ['', 'T']) {
    const { store, types } = makeStore(token);
    const { error } = await store.dispatch(sharedEndpoints.reportAd.initiate({ entity_id: 1 }));
    expect(error).toEqual({ status: 401, data: 'Your session has ended.' });
    expect(types.includes('LOGOUT_REQUEST')).toBe(token !== '');
  }
  expect(flashes).toHaveLength(2);
  expect(lastRequest()).toMatchObject({ method: 'POST', path: 'report', body: '{"entity_id":1}' });
});

test('requests that the user did not start fail without a message', async () => {
  mockResponse(500, { message: 'Down' });
  const { store, types } = makeStore('T');
  const device = { fcmToken: 'f', deviceId: 'd', deviceName: 'n', deviceModel: 'm' };
  await store.dispatch(sharedEndpoints.registerDevice.initiate(device));
  await store.dispatch(sharedEndpoints.callAnalytics.initiate({ vertical: NEXT_VERTICALS.PROPERTIES, type: 8 }));
  await store.dispatch(sharedEndpoints.getConfigSettings.initiate());
  expect(crashReports.reports).toHaveLength(3);
  expect(types).not.toContain('LOGOUT_REQUEST');

  // A query whose saga was cancelled fails silently, unless another saga has requested it since.
  setStore(store);
  const runQuery = () => runSaga({}, initiateQuery, sharedEndpoints.getCategoriesData, {});
  runQuery().cancel();
  await vi.waitFor(() => expect(crashReports.reports).toHaveLength(4));
  expect(flashes).toEqual([]);
  await runQuery().toPromise();
  expect(flashes).toEqual(['Down']);
});

test('a request that fails with 401 is repeated if another user has signed in since', async () => {
  fetchMock.mockImplementation(async (_, { headers } = {}) => {
    const isOldToken = new Headers(headers).get('Authorization') === 'Bearer T';
    store.dispatch({ type: 'LEFT' });
    return new Response('[]', { status: isOldToken ? 401 : 200 });
  });
  const { store, types } = makeStore('T');
  const { data } = await store.dispatch(sharedEndpoints.getConfigSettings.initiate());
  expect(data).toEqual([]);
  expect(types).not.toContain('LOGOUT_REQUEST');
});

test('nothing is sent while offline', async () => {
  updateConnectionStatus(false);
  const { error } = await makeStore().store.dispatch(sharedEndpoints.getConfigSettings.initiate());
  expect(error).toEqual({ status: 503, data: 'Network Error. No internet connection.' });
  expect(fetchMock).not.toHaveBeenCalled();
});

test('a saga gets the data of a query, or its error without an exception', async () => {
  const { store } = makeStore();
  setStore(store);
  const runQuery = () =>
    runSaga({}, initiateQuery, sharedEndpoints.getCategoriesData, { forceRefetch: true }).toPromise();
  mockResponse(200, [{ id: 1, name: 'Cars' }]);
  expect(await runQuery()).toMatchObject({ data: [{ id: 1, name: 'Cars' }] });
  expect(lastRequest().path).toBe('category-count?forceRefetch=true');
  mockResponse(500, null);
  expect(await runQuery()).toMatchObject({ error: { status: 500, data: 'Server is not available.' } });
});

test('a lost connection is shown and reported', async () => {
  fetchMock.mockRejectedValue(new TypeError('Network request failed'));
  await makeStore().store.dispatch(sharedEndpoints.getCategoriesData.initiate({}));
  expect(flashes).toEqual(['Server is not available.']);
  expect(crashReports.reports).toHaveLength(1);
});

test('a device is registered for push messages, and the empty response is a success', async () => {
  fetchMock.mockResolvedValue(new Response(null, { status: 204 }));
  const device = { fcmToken: 'f', deviceId: 'd', deviceName: 'n', deviceModel: 'm' };
  const { error } = await makeStore().store.dispatch(sharedEndpoints.registerDevice.initiate(device));
  expect(error).toBeUndefined();
  const { method, path, body } = lastRequest();
  expect([method, path, JSON.parse(String(body))]).toEqual([
    'POST',
    'devices/register',
    { ...device, deviceType: platformName },
  ]);
});
