import { beforeEach, expect, test, vi } from 'vitest';
import { RootNavigation } from '@/services/navigation';
import type { VehicleDetail } from '@/services/records/adDetails';
import { registerFlashMessageHost } from '@/utils/flash';
import { type MockResponse, startTestApp } from '../testHarness';
import { IAdDetailActions as detail } from './slice';

const SITE = 'POST site/api/v4';
const flashes: string[] = [];

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  flashes.length = 0;
  registerFlashMessageHost(({ message }) => flashes.push(message));
});

/** Pretends that the detail screen of this ad is focused. */
function focusDetailScreen(params: object) {
  vi.spyOn(RootNavigation, 'getCurrentRoute').mockReturnValue({ key: 'page', name: 'DetailedScreen', params });
  return vi.spyOn(RootNavigation, 'goBack').mockReturnValue(undefined);
}

test('loads a main-site ad: converts ids to numbers, separates its features and counts the view', async () => {
  focusDetailScreen({ id: '7' });
  const createRow = (field: string) => ({ field, label: field, value: 1 });
  const item = {
    id: '7',
    category_id: '100556',
    subcategory_id: ['5', '11234'],
    actions: [{ id: '1' }],
    poster: { uid: 3 },
  };
  const { store, sentRequests } = await startTestApp({
    [`${SITE}/detail-ads`]: {
      body: {
        item: { ...item, details: ['km', 'CAR_features', 'year'].map(createRow) },
        related_ads: { a: { id: 8 } },
      },
    },
  });
  store.dispatch(detail.sendAdDetailRequest('7'));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().itemsDetail).toMatchObject({
    loading: {},
    itemsDetail: [
      {
        category_id: 100556,
        subcategory_id: [5, 11234],
        actions: [{ id: 1 }],
        details: [createRow('km'), createRow('year')],
        featureArray: [createRow('CAR_features')],
        relatedAds: [{ id: 8 }],
      },
    ],
  });
  expect(sentRequests.at(-1)).toMatch(/^POST analytics|detail-ads/);
});

const cachedCar: VehicleDetail = { adId: 7, zelNextCategory: 'vehicles', isZelNext: true, title: 'Known' };
const homeRoute = { name: 'HomeScreen' };

test.each<
  [what: string, answer: MockResponse, shown: object, leaves: { phone: boolean; page: boolean }, flashes: string[]]
>([
  ['deleted (404)', { status: 404, body: { message: 'Sold' } }, { id: '7' }, { phone: true, page: true }, ['Sold']],
  ['missing in the response', { body: {} }, { id: 7 }, { phone: true, page: true }, ['Detail not found.']],
  [
    'not available because of a server error',
    { status: 500 },
    { id: '7' },
    { phone: false, page: false },
    ['Server is not available.'],
  ],
  ['deleted while another ad is shown', { status: 404 }, { id: '8' }, { phone: true, page: false }, []],
  ['deleted while the home screen is shown', { status: 404 }, homeRoute, { phone: true, page: false }, []],
])('reloads a cached car that is %s', async (_, response, routeParams, isRemovedFrom, expectedFlashes) => {
  const goBack = focusDetailScreen({ zelNextCategory: 'vehicles', ...routeParams });
  const { store } = await startTestApp({ 'GET vehicles-api/vehicles/id?id=7': response });
  store.dispatch(detail.adItemsDetail(cachedCar));
  store.dispatch(detail.sendZelNextDetailRequest('7'));
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().itemsDetail).toMatchObject({
    loading: {},
    itemsDetail: isRemovedFrom.phone ? [] : [cachedCar],
  });
  expect(goBack).toHaveBeenCalledTimes(isRemovedFrom.page ? 1 : 0);
  expect(flashes).toEqual(expectedFlashes);
});

test("a detail screen whose ad fails to load doesn't close if the user has moved on to another ad", async () => {
  const goBack = focusDetailScreen({ id: '7', categoryId: 100561 });
  const { store } = await startTestApp({
    'GET properties-api/properties/id?id=7&categoryId=3': { status: 503, delay: 50 },
  });
  store.dispatch(detail.sendPropertiesDetailRequest('7', 100561, 3));
  await vi.advanceTimersByTimeAsync(60);
  focusDetailScreen({ id: '8' });
  await vi.advanceTimersByTimeAsync(100);
  expect(flashes).toHaveLength(1);
  expect(goBack).not.toHaveBeenCalled();
});

test('a car is shown before its related ads, which are kept if their favourite marks fail to load', async () => {
  const cars = Array.from({ length: 12 }, (_, index) => ({ adId: index + 1, vehicleMake: { makeId: 5 } }));
  const { store, sentRequests } = await startTestApp({
    'GET vehicles-api/vehicles/id?id=7': { body: cars[6] },
    'GET vehicles-api/vehicles?vehicleMakeIds=5&per_page=12': { body: { adsCar: cars }, delay: 500 },
  });
  const getOpenedAd = () => store.getState().itemsDetail.itemsDetail[0];
  store.dispatch(detail.sendZelNextDetailRequest(7));
  await vi.advanceTimersByTimeAsync(100);
  expect(getOpenedAd()).toMatchObject({ adId: 7, relatedAds: [] });
  await vi.advanceTimersByTimeAsync(500);
  const relatedIds = getOpenedAd()?.relatedAds?.map((ad) => 'adId' in ad && ad.adId);
  expect(new Set(relatedIds).size).toBe(4);
  expect(relatedIds).not.toContain(7);
  expect(sentRequests.at(-1)).toBe('POST shared/analytics?vertical=1&type=7');
});

test('no impressions are sent for a property without related ads', async () => {
  const { store, sentRequests } = await startTestApp({
    'GET properties-api/properties/id?id=7&categoryId=3': { body: { adId: 7 } },
    'GET properties-api/properties?category=3&bedrooms=&excludeAdIds=7&per_page=4': { body: { ads: [] } },
  });
  store.dispatch(detail.sendPropertiesDetailRequest(7, 100561, 3));
  await vi.advanceTimersByTimeAsync(100);
  expect(sentRequests).toEqual([
    'GET properties-api/properties/id?id=7&categoryId=3',
    'GET properties-api/properties?category=3&bedrooms=&excludeAdIds=7&per_page=4',
  ]);
});

test('opening a second job cancels loading the first one', async () => {
  const { store } = await startTestApp({
    [`${SITE}/detail-job`]: { body: { item: { id: 2, category_id: 7001 } }, delay: 50 },
  });
  store.dispatch(detail.sendJobDetailRequest(1));
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(detail.sendJobDetailRequest(2));
  await vi.advanceTimersByTimeAsync(100);
  // The job gets the category of jobs, whatever category its response names.
  expect(store.getState().itemsDetail).toMatchObject({
    loading: {},
    itemsDetail: [{ id: 2, category_id: 900000001 }],
  });
  expect(store.getState().itemsDetail.itemsDetail).toHaveLength(1);
});
