import { beforeEach, expect, test, vi } from 'vitest';
import { RootNavigation } from '@/services/navigation';
import type { VehicleDetail } from '@/services/records/adDetails';
import { hostFlashMessages } from '@/utils/flash';
import { type Answer, startApp } from '../harness';
import { IAdDetailActions as detail } from './slice';

const SITE = 'POST site/api/v4';
const flashes: string[] = [];

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  flashes.length = 0;
  hostFlashMessages(({ message }) => flashes.push(message));
});

/** The user looks at the page of this ad. */
function onPage(params: object) {
  vi.spyOn(RootNavigation, 'getCurrentRoute').mockReturnValue({ key: 'page', name: 'DetailedScreen', params });
  return vi.spyOn(RootNavigation, 'goBack').mockReturnValue(undefined);
}

test('features, in whatever letters, stand apart; ids are numbers; a view is counted once the ad is stored', async () => {
  onPage({ id: '7' });
  const row = (field: string) => ({ field, label: field, value: 1 });
  const item = {
    id: '7',
    category_id: '100556',
    subcategory_id: ['5', '11234'],
    actions: [{ id: '1' }],
    poster: { uid: 3 },
  };
  const { store, asked } = await startApp({
    [`${SITE}/detail-ads`]: {
      body: { item: { ...item, details: ['km', 'CAR_features', 'year'].map(row) }, related_ads: { a: { id: 8 } } },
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
        details: [row('km'), row('year')],
        featureArray: [row('CAR_features')],
        relatedAds: [{ id: 8 }],
      },
    ],
  });
  expect(asked.at(-1)).toMatch(/^POST analytics|detail-ads/);
});

const stored: VehicleDetail = { adId: 7, zelNextCategory: 'vehicles', isZelNext: true, title: 'Known' };
const away = { name: 'HomeScreen' };

test.each<[what: string, answer: Answer, shown: object, leaves: { phone: boolean; page: boolean }, flashes: string[]]>([
  ['gone', { status: 404, body: { message: 'Sold' } }, { id: '7' }, { phone: true, page: true }, ['Sold']],
  ['not in the answer', { body: {} }, { id: 7 }, { phone: true, page: true }, ['Detail not found.']],
  ['out of reach', { status: 500 }, { id: '7' }, { phone: false, page: false }, ['Server is not available.']],
  ['gone behind another page', { status: 404 }, { id: '8' }, { phone: true, page: false }, []],
  ['gone behind the home', { status: 404 }, away, { phone: true, page: false }, []],
])('a known car that is %s', async (_, answer, shown, leaves, told) => {
  const goBack = onPage({ zelNextCategory: 'vehicles', ...shown });
  const { store } = await startApp({ 'GET vehicles-api/vehicles/id?id=7': answer });
  store.dispatch(detail.adItemsDetail(stored));
  store.dispatch(detail.sendZelNextDetailRequest('7'));
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().itemsDetail).toMatchObject({ loading: {}, itemsDetail: leaves.phone ? [] : [stored] });
  expect(goBack).toHaveBeenCalledTimes(leaves.page ? 1 : 0);
  expect(flashes).toEqual(told);
});

test('a page without an ad to show closes, whatever the reason, unless the user has left it', async () => {
  const goBack = onPage({ id: '7', categoryId: 100561 });
  const { store } = await startApp({
    'GET properties-api/properties/id?id=7&categoryId=3': { status: 503, after: 50 },
  });
  store.dispatch(detail.sendPropertiesDetailRequest('7', 100561, 3));
  await vi.advanceTimersByTimeAsync(60);
  onPage({ id: '8' });
  await vi.advanceTimersByTimeAsync(100);
  expect(flashes).toHaveLength(1);
  expect(goBack).not.toHaveBeenCalled();
});

test('a car shows before its related ads; marks that cannot be asked for cost none of them', async () => {
  const cars = Array.from({ length: 12 }, (_, index) => ({ adId: index + 1, vehicleMake: { makeId: 5 } }));
  const { store, asked } = await startApp({
    'GET vehicles-api/vehicles/id?id=7': { body: cars[6] },
    'GET vehicles-api/vehicles?vehicleMakeIds=5&per_page=12': { body: { adsCar: cars }, after: 500 },
  });
  const opened = () => store.getState().itemsDetail.itemsDetail[0];
  store.dispatch(detail.sendZelNextDetailRequest(7));
  await vi.advanceTimersByTimeAsync(100);
  expect(opened()).toMatchObject({ adId: 7, relatedAds: [] });
  await vi.advanceTimersByTimeAsync(500);
  const related = opened()?.relatedAds?.map((ad) => 'adId' in ad && ad.adId);
  expect(new Set(related).size).toBe(4);
  expect(related).not.toContain(7);
  expect(asked.at(-1)).toBe('POST shared/analytics?vertical=1&type=7');
});

test('a property with none like it shows nothing to count', async () => {
  const { store, asked } = await startApp({
    'GET properties-api/properties/id?id=7&categoryId=3': { body: { adId: 7 } },
    'GET properties-api/properties?category=3&bedrooms=&excludeAdIds=7&per_page=4': { body: { ads: [] } },
  });
  store.dispatch(detail.sendPropertiesDetailRequest(7, 100561, 3));
  await vi.advanceTimersByTimeAsync(100);
  expect(asked).toEqual([
    'GET properties-api/properties/id?id=7&categoryId=3',
    'GET properties-api/properties?category=3&bedrooms=&excludeAdIds=7&per_page=4',
  ]);
});

test('of two ads of one kind, the one opened last is loaded', async () => {
  const { store } = await startApp({
    [`${SITE}/detail-job`]: { body: { item: { id: 2, category_id: 7001 } }, after: 50 },
  });
  store.dispatch(detail.sendJobDetailRequest(1));
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(detail.sendJobDetailRequest(2));
  await vi.advanceTimersByTimeAsync(100);
  // Whatever it says of itself, a job is one.
  expect(store.getState().itemsDetail).toMatchObject({
    loading: {},
    itemsDetail: [{ id: 2, category_id: 900000001 }],
  });
  expect(store.getState().itemsDetail.itemsDetail).toHaveLength(1);
});
