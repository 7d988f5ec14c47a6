import { configureStore } from '@reduxjs/toolkit';
import { beforeEach, expect, test, vi } from 'vitest';
import { credentials } from '@/platform/credentials.web';
import { storage } from '@/platform/storage';
import { IAdDetailActions } from './adDetail/slice';
import { keepPassword } from './auth/keptPassword';
import { AuthActions } from './auth/slice';
import { CategoryActions } from './categories/slice';
import { keepState, restoreState, stateIsKept } from './persistence';
import { PropertiesAgentActions } from './posting/slice';
import { RootReducers, type RootState } from './RootReducers';
import { SearchHistoryActions } from './searchHistory/slice';

const amal = { uid: 1, name: 'Amal' };
const search = { key: 'sofa', categoryId: 7 };
const initial = RootReducers(undefined, { type: 'START' });

beforeEach(() => {
  vi.restoreAllMocks();
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  localStorage.clear();
  credentials.problem = undefined;
});

/** One run of the app, up to the moment when it is closed. */
async function run(...actions: Parameters<typeof RootReducers>[1][]) {
  const store = configureStore({ reducer: RootReducers, preloadedState: await restoreState() });
  keepState(store);
  const started = store.getState();
  for (const action of actions) store.dispatch(action);
  await vi.advanceTimersByTimeAsync(200);
  return started;
}

const busyRun = () =>
  run(
    AuthActions.loginSuccess('secret-token', amal, 99),
    AuthActions.passwordReqSuccess('Sent'),
    AuthActions.updateProfileSuccess(amal, true),
    AuthActions.closeAccountRequest(),
    CategoryActions.getCategorySuccess([{ id: 7, name: 'Sofas' }]),
    CategoryActions.getSubCategory(7, 7, true),
    PropertiesAgentActions.updateAgentContactRequest({ userId: 1, contactMobile_1: '', contactWhatsapp_1: '' }),
    IAdDetailActions.adItemsDetail({ id: 5 }),
    IAdDetailActions.sendAdDetailRequest(6),
    SearchHistoryActions.addSearchItem(search),
    SearchHistoryActions.searchHistoryFailure('Failed'),
  );

/** All that the device holds under keys that begin so. */
const stored = (start: string) =>
  Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? '')
    .filter((key) => key.startsWith(start))
    .map((key) => `${key}=${localStorage.getItem(key)}`)
    .join('\n');

const refuse = async () => {
  throw new Error('The device refuses');
};

test('the next run finds what lasts, and nothing busy', async () => {
  await busyRun();
  const expected: RootState = {
    ...initial,
    auth: { ...initial.auth, authToken: 'secret-token', expiry: 99, auth: amal },
    categoryData: { ...initial.categoryData, categories: [{ id: 7, name: 'Sofas' }] },
    itemsDetail: { ...initial.itemsDetail, itemsDetail: [{ id: 5 }] },
    searchHistory: { history: [search], error: '' },
  };
  expect(await run()).toEqual(expected);
  expect(stored('zellora:data:')).toContain('Amal');
  expect(stored('zellora:data:')).not.toContain('secret-token');
});

test('what changes just before a restart is there after it', async () => {
  await run();
  const store = configureStore({ reducer: RootReducers });
  keepState(store);
  store.dispatch(SearchHistoryActions.addSearchItem(search));
  await stateIsKept();
  expect(await run()).toMatchObject({ searchHistory: { history: [search] } });
});

test.each(['0.9', ''])('state of version "%s" is thrown away, once', async (version) => {
  await busyRun();
  await keepPassword('amal', 'secret1');
  await storage.set('reducerVersion', version);
  expect(await run()).toEqual(initial);
  expect(stored('')).toBe('zellora:data:reducerVersion=1.0');

  await run(SearchHistoryActions.addSearchItem(search));
  expect(await run()).toMatchObject({ searchHistory: { history: [search] } });
});

test('a purge that failed is made up for at the next start', async () => {
  await busyRun();
  await storage.set('reducerVersion', '0.9');
  vi.spyOn(storage, 'remove').mockImplementation(refuse);
  expect(await run()).toEqual(initial);
  expect(await storage.get('reducerVersion')).toBe('0.9');

  vi.restoreAllMocks();
  expect(await run()).toEqual(initial);
  expect(stored('')).toBe('zellora:data:reducerVersion=1.0');
});

test('a version that cannot be read costs nothing', async () => {
  await busyRun();
  const read = storage.get;
  vi.spyOn(storage, 'get').mockImplementation((key) => (key === 'reducerVersion' ? refuse() : read(key)));
  const written = vi.spyOn(storage, 'set');
  expect(await run()).toMatchObject({ auth: { authToken: 'secret-token' }, searchHistory: { history: [search] } });
  expect(written).not.toHaveBeenCalled();
});

test('a secure store that does not open signs out for one run', async () => {
  await busyRun();
  credentials.problem = 'other';
  expect(await run(AuthActions.switchLowData())).toMatchObject({ auth: { authToken: '' } });

  credentials.problem = undefined;
  expect(await run()).toMatchObject({ auth: { authToken: 'secret-token', auth: amal, expiry: 99, lowData: true } });
});

test('a sign-out that was cut short stays one', async () => {
  await busyRun();
  vi.spyOn(credentials, 'remove').mockImplementation(refuse);
  await run(AuthActions.logoutSuccess());
  expect(await run()).toMatchObject({ auth: { authToken: '', auth: undefined } });

  vi.restoreAllMocks();
  await run();
  expect(await credentials.read('TOKEN')).toBeUndefined();
});

test('a stored member of another kind is dropped alone', async () => {
  await busyRun();
  await storage.set('primary:searchHistory', '{"history":{"0":"sofa"}}');
  await storage.set('primary:itemsDetail', '{"itemsDetail":[null,{"id":5}]}');
  await storage.set('primary:homeSectionItems', '{"homeSectionItems":null}');
  await storage.set('primary:homeAdItems', '{"featured":null}');
  await storage.set('primary:auth', '{"auth":{"uid":1},"lowData":"yes","biometric":true,"config":[]}');
  const state = await run();
  expect(state).toMatchObject({
    auth: { auth: { uid: 1 }, authToken: 'secret-token', lowData: false, biometric: true, config: {} },
    searchHistory: { history: [] },
    itemsDetail: { itemsDetail: [{ id: 5 }] },
    homeSectionItems: { homeSectionItems: [] },
  });
  expect(state.homeAdItems).toEqual({});
});

test('a damaged entry costs its own slice', async () => {
  await busyRun();
  await storage.set('primary:itemsDetail', '{"itemsDetail":[{"i');
  expect(await run()).toMatchObject({ itemsDetail: { itemsDetail: [] }, searchHistory: { history: [search] } });
});
