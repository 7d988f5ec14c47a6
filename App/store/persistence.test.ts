import { configureStore } from '@reduxjs/toolkit';
import { offerQueries } from '@rewards/forStore';
import { beforeEach, expect, test, vi } from 'vitest';
import { secureStorage } from '@/platform/secureStorage.web';
import { storage } from '@/platform/storage';
import { SharedApi } from '@/services/SharedApi';
import { oddAds } from '../../dev/backend/data/oddAds';
import { makeMarket } from '../../dev/backend/market';
import { IAdDetailActions } from './adDetail/slice';
import { AuthActions } from './auth/slice';
import { storePassword } from './auth/storedPassword';
import { CategoryActions } from './categories/slice';
import { flushPersistedState, persistState, restoreState } from './persistence';
import { PropertiesAgentActions } from './posting/slice';
import { RootReducers, type RootState } from './RootReducers';
import { SearchHistoryActions } from './searchHistory/slice';
import { startAppOnLocalBackEnd } from './startAppOnLocalBackEnd';

const user = { uid: 1, name: 'Amal' };
const search = { key: 'sofa', categoryId: 7 };
const initial = RootReducers(undefined, { type: 'START' });

beforeEach(() => {
  vi.restoreAllMocks();
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
  localStorage.clear();
  secureStorage.problem = undefined;
});

/** Starts the app with the persisted state, dispatches the actions and closes it. */
async function runApp(...actions: Parameters<typeof RootReducers>[1][]) {
  const store = configureStore({ reducer: RootReducers, preloadedState: await restoreState() });
  persistState(store);
  const initialState = store.getState();
  for (const action of actions) store.dispatch(action);
  await vi.advanceTimersByTimeAsync(200);
  return initialState;
}

const runWithManyActions = () =>
  runApp(
    AuthActions.loginSuccess('secret-token', user, 99),
    AuthActions.passwordReqSuccess('Sent'),
    AuthActions.updateProfileSuccess(user, true),
    AuthActions.closeAccountRequest(),
    CategoryActions.getCategorySuccess([{ id: 7, name: 'Sofas' }]),
    CategoryActions.getSubCategory(7, 7, true),
    PropertiesAgentActions.updateAgentContactRequest({ userId: 1, contactMobile_1: '', contactWhatsapp_1: '' }),
    IAdDetailActions.adItemsDetail({ id: 5 }),
    IAdDetailActions.sendAdDetailRequest(6),
    SearchHistoryActions.addSearchItem(search),
    SearchHistoryActions.searchHistoryFailure('Failed'),
  );

/** All storage entries whose keys start with this text. */
const readStorage = (keyPrefix: string) =>
  Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? '')
    .filter((key) => key.startsWith(keyPrefix))
    .map((key) => `${key}=${localStorage.getItem(key)}`)
    .join('\n');

const throwError = async () => {
  throw new Error('The device refuses');
};

test('restores the persisted state without loading states and errors', async () => {
  await runWithManyActions();
  const expected: RootState = {
    ...initial,
    auth: { ...initial.auth, authToken: 'secret-token', expiry: 99, auth: user },
    categoryData: { ...initial.categoryData, categories: [{ id: 7, name: 'Sofas' }] },
    itemsDetail: { ...initial.itemsDetail, itemsDetail: [{ id: 5 }] },
    searchHistory: { history: [search], error: '' },
  };
  expect(await runApp()).toEqual(expected);
  expect(readStorage('zellora:data:')).toContain('Amal');
  expect(readStorage('zellora:data:')).not.toContain('secret-token');
});

test("doesn't write a slice if none of its persisted fields has changed", async () => {
  await runApp(IAdDetailActions.sendAdDetailRequest(6));
  expect(readStorage('zellora:data:primary:')).toBe('');
});

test('flushes changes that were made just before a restart', async () => {
  await runApp();
  const store = configureStore({ reducer: RootReducers });
  persistState(store);
  store.dispatch(SearchHistoryActions.addSearchItem(search));
  await flushPersistedState();
  expect(await runApp()).toMatchObject({ searchHistory: { history: [search] } });
});

test.each(['0.9', ''])('discards the state of version "%s" once', async (version) => {
  await runWithManyActions();
  await storePassword('amal', 'secret1');
  await storage.set('reducerVersion', version);
  expect(await runApp()).toEqual(initial);
  expect(readStorage('')).toBe('zellora:data:reducerVersion=1.0');

  await runApp(SearchHistoryActions.addSearchItem(search));
  expect(await runApp()).toMatchObject({ searchHistory: { history: [search] } });
});

test('discards old state at the next start if it failed the first time', async () => {
  await runWithManyActions();
  await storage.set('reducerVersion', '0.9');
  vi.spyOn(storage, 'remove').mockImplementation(throwError);
  expect(await runApp()).toEqual(initial);
  expect(await storage.get('reducerVersion')).toBe('0.9');

  vi.restoreAllMocks();
  expect(await runApp()).toEqual(initial);
  expect(readStorage('')).toBe('zellora:data:reducerVersion=1.0');
});

test("keeps the state if its version can't be read", async () => {
  await runWithManyActions();
  const read = storage.get;
  vi.spyOn(storage, 'get').mockImplementation((key) => (key === 'reducerVersion' ? throwError() : read(key)));
  const written = vi.spyOn(storage, 'set');
  expect(await runApp()).toMatchObject({ auth: { authToken: 'secret-token' }, searchHistory: { history: [search] } });
  expect(written).not.toHaveBeenCalled();
});

test("starts signed out while the secure storage can't be read, and signed in afterwards", async () => {
  await runWithManyActions();
  secureStorage.problem = 'other';
  expect(await runApp(AuthActions.switchLowData())).toMatchObject({ auth: { authToken: '' } });

  secureStorage.problem = undefined;
  expect(await runApp()).toMatchObject({ auth: { authToken: 'secret-token', auth: user, expiry: 99, lowData: true } });
});

test('completes an interrupted sign-out at the next start', async () => {
  await runWithManyActions();
  vi.spyOn(secureStorage, 'remove').mockImplementation(throwError);
  await runApp(AuthActions.logoutSuccess());
  expect(await runApp()).toMatchObject({ auth: { authToken: '', auth: undefined } });

  vi.restoreAllMocks();
  await runApp();
  expect(await secureStorage.read('TOKEN')).toBeUndefined();
});

/** A card without some of the required fields, as an older app version would have stored it. */
const oldCard = { adId: 1, zelNextCategory: '', type: '', title: 'Sofa', price: '5', price_measure: 'QAR' };
const card = { ...oldCard, image: '', pictureCount: 0, labels: [] };
/** Has the fields that an opened car needs, but not those that it needs as a card among the related ads. */
const car = { adId: 5, zelNextCategory: 'vehicles', isZelNext: true };

/** What a damaged storage or an older app version may have left behind, and what is restored of it. */
const outdatedSlices: Record<string, [stored: object, restored: object]> = {
  auth: [
    {
      auth: { uid: 1, phone: {}, gender: 'x' },
      lowData: 'yes',
      biometric: true,
      config: { gameball: true, raffle: 7 },
    },
    {
      auth: { uid: 1, gender: 'x' },
      authToken: 'secret-token',
      expiry: 99,
      lowData: false,
      biometric: true,
      config: { gameball: true },
    },
  ],
  categoryData: [
    { categories: [{ id: 7 }, { id: 8, name: 'Cars', subCategories: [{ name: 'Old' }, { id: 9, name: 'New' }] }] },
    { categories: [{ id: 8, name: 'Cars', subCategories: [{ id: 9, name: 'New' }] }] },
  ],
  itemsDetail: [
    {
      itemsDetail: [
        null,
        { adId: 4, zelNextCategory: 'vehicles' },
        { ...car, title: {}, relatedAds: [car, { id: 6 }] },
      ],
    },
    { itemsDetail: [{ ...car, relatedAds: [{ id: 6 }] }] },
  ],
  searchHistory: [{ history: { 0: 'sofa' } }, { history: [] }],
  homeAdItems: [
    { featured: null, 7: { hasMore: true, keyTime: 0, items: [oldCard, card], former: [oldCard] } },
    { 7: { hasMore: true, keyTime: 0, items: [card], former: [] } },
  ],
  homeSectionItems: [{ homeSectionItems: null }, { homeSectionItems: [] }],
};

test('only drops stored records and fields that are invalid', async () => {
  await runWithManyActions();
  for (const [slice, [stored]] of Object.entries(outdatedSlices))
    await storage.set(`primary:${slice}`, JSON.stringify(stored));
  const state = await runApp();
  const initialSlices: Record<string, object> = initial;
  for (const [slice, [, restored]] of Object.entries(outdatedSlices))
    expect(state).toHaveProperty(slice, { ...initialSlices[slice], ...restored });
});

test('restores all kinds of records as they were stored', async () => {
  const { store, start, wait } = await startAppOnLocalBackEnd('demo');
  const { cars, homes, items, offers } = makeMarket(start);
  const findSiteAd = (type: string, listName = 'active') =>
    items.find((ad) => ad.type === type && ad.internal.listName === listName)!.id;
  const home = homes.find(({ adId }) => adId === oddAds.homeAbroad)!;
  const opened = [
    IAdDetailActions.sendZelNextDetailRequest(cars.find(({ reports }) => reports)!.adId, true),
    IAdDetailActions.sendZelNextDetailRequest(oddAds.carWithTwoNumbers),
    IAdDetailActions.sendPropertiesDetailRequest(home.adId, 100561, home.category.id),
    IAdDetailActions.sendAdDetailRequest(findSiteAd('classified')),
    IAdDetailActions.sendJobDetailRequest(findSiteAd('job')),
    IAdDetailActions.sendJobSeekerDetailRequest(findSiteAd('jobseeker')),
    IAdDetailActions.sendDraftDetailRequest(findSiteAd('classified', 'draft')),
  ];
  for (const request of opened) {
    store.dispatch(request);
    await wait();
  }
  await store.dispatch(offerQueries.getOfferDetail.initiate({ offerId: offers[1]!.offerId }));
  store.dispatch(SearchHistoryActions.addSearchItem({ ...search, subCategoryId: ['', 5], showroomData: { uid: '' } }));
  // While the home screen reloads, its previous rows are stored, too.
  store.dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, { force: true }));
  await flushPersistedState();

  const restored = await restoreState();
  // The opened ads and the offer.
  expect(restored.itemsDetail.itemsDetail).toHaveLength(opened.length + 1);
  expect(restored.homeAdItems).toMatchObject({ 100556: { items: [], former: { length: 10 } } });
  for (const slice of Object.keys(outdatedSlices))
    expect(restored).toMatchObject({ [slice]: JSON.parse((await storage.get(`primary:${slice}`)) ?? '') });
});

test.each(['{"auth":{"ui', 'null', '{"auth":"Amal"}'])(
  'a corrupt storage entry only resets its own slice, and signs nobody out: %s',
  async (authEntry) => {
    await runWithManyActions();
    await storage.set('primary:itemsDetail', '{"itemsDetail":[{"i');
    await storage.set('primary:auth', authEntry);
    expect(await runApp()).toMatchObject({
      itemsDetail: { itemsDetail: [] },
      searchHistory: { history: [search] },
      auth: { authToken: 'secret-token', auth: {} },
    });
  },
);
