import { beforeEach, expect, test, vi } from 'vitest';
import { SharedApi } from '@/services/SharedApi';
import { isDeepEqual } from '../selectors/isDeepEqual';
import { type MockResponse, startTestApp } from '../testHarness';
import { HomeSectionItemAction } from './slice';

const HOME_REQUEST = 'GET shared/featured-ads';
const createAds = (count: number, firstId = 1) =>
  Array.from({ length: count }, (_, index) => ({ id: firstId + index, title: 'Ad' }));
const categories = [7, 100556, 900000001].map((id) => ({ id, name: `Category ${id}` }));

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

async function startHome(responses: Record<string, MockResponse>) {
  const { store } = await startTestApp(responses);
  const loadHome = async (itemKey?: string) => {
    store.dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', { itemKey }, { force: true }));
    const sizesWhileLoading = rowSizes();
    await vi.advanceTimersByTimeAsync(10);
    return sizesWhileLoading;
  };
  const rowSizes = () =>
    Object.fromEntries(Object.entries(store.getState().homeAdItems).map(([key, { items }]) => [key, items.length]));
  return { store, loadHome, rowSizes };
}

test('a refresh that fails or returns no ads restores the home screen', async () => {
  const responses: Record<string, MockResponse> = {
    [HOME_REQUEST]: { body: { items: { featured: createAds(3), 7: createAds(10) }, categories } },
  };
  const { store, loadHome } = await startHome(responses);
  await loadHome();
  const { homeAdItems } = store.getState();
  const invalidBodies = [
    '<html>',
    { message: 'Back at five' },
    { items: [], categories: [] },
    { items: { 7: [] }, categories: [] },
  ];
  const { homeSectionItems } = store.getState();
  for (const response of [{ status: 500 }, ...invalidBodies.map((body) => ({ body }))]) {
    responses[HOME_REQUEST] = response;
    expect(await loadHome()).toEqual({ featured: 0, 7: 0 });
    expect(store.getState()).toMatchObject({ homeAdItems, homeSectionItems });
  }
});

test('restores the rows of a refresh that was interrupted when the app was closed', async () => {
  const card = { adId: 1, zelNextCategory: '', type: '', title: 'Sofa', price: '5', price_measure: 'QAR', image: '' };
  const row = { hasMore: false, keyTime: 0, items: [], former: [{ ...card, pictureCount: 0, labels: [] }] };
  localStorage.setItem('zellora:data:reducerVersion', '1.0');
  localStorage.setItem('zellora:data:primary:homeAdItems', JSON.stringify({ featured: row }));
  const { store, rowSizes } = await startHome({ [HOME_REQUEST]: { delay: 1000 } });
  store.dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, {}));
  expect(rowSizes()).toEqual({ featured: 1 });
});

test('restored rows equal those of the same response, so that they are not rendered again', async () => {
  const ads = [{ adId: 5, title: 'Villa', zelNextCategory: 'properties' }];
  const { store, loadHome } = await startHome({ [HOME_REQUEST]: { body: { items: { 7: ads } } } });
  await loadHome();
  const { homeAdItems } = store.getState();
  expect(isDeepEqual(JSON.parse(JSON.stringify(homeAdItems)), homeAdItems)).toBe(true);
});

test('a row loads a second page, but not a third', async () => {
  const { store, loadHome } = await startHome({
    [HOME_REQUEST]: { body: { items: { 7: createAds(10), 8: createAds(9) } } },
    [`${HOME_REQUEST}?categoryId=7&curPage=2`]: { body: { items: { 7: createAds(5, 10), 8: createAds(9) } } },
  });
  await loadHome();
  expect(store.getState().homeAdItems).toMatchObject({ 7: { hasMore: true }, 8: { hasMore: false } });
  await loadHome('7');
  expect(store.getState().homeAdItems).toMatchObject({
    7: { hasMore: false, items: createAds(14).map(({ id }) => ({ adId: id })) },
  });
});

test('the sections keep the order and selection of the user', async () => {
  const { store, loadHome } = await startHome({
    [HOME_REQUEST]: { body: { items: { featured: [] }, categories } },
  });
  const storedKeys = ['featured', '100556', 'gone', 'recently_viewed'];
  store.dispatch(
    HomeSectionItemAction.updateHomeSectionItems(
      storedKeys.map((key) => ({ key, title: '', isActive: key === 'featured' })),
    ),
  );
  await loadHome();
  expect(store.getState().homeSectionItems.homeSectionItems).toEqual([
    { key: 'featured', title: 'Featured', isActive: true },
    { key: '100556', title: 'Category 100556', isActive: false },
    { key: 'recently_viewed', title: 'Recently Viewed', isActive: false },
    { key: '7', title: 'Category 7', isActive: true },
  ]);
});

test('converts the ads of every back end, and only drops invalid ones', async () => {
  const images = [{ uri: 'dev/ads/one.jpg' }];
  const { store, loadHome } = await startHome({
    [HOME_REQUEST]: {
      body: {
        items: {
          100556: [
            {
              adId: 1,
              vehicleMake: { makeName: 'Make' },
              year: { yearName: 2020 },
              images: [{ image: images[0] }],
              image_count: 6,
              labels: [{ label: 'Featured' }],
            },
          ],
          100561: [
            { title: 'Nameless' },
            { adId: 2, title: 'Flat', price: 5, priceFrequency: { name: 'Per Month' }, category: { id: 3 }, images },
            null,
          ],
          102977: [{ offerId: 3, title: 'Lunch', isMultiItems: true, price: 5 }],
          7: [{ id: 4, type: 'classified', category_id: 7, title: 'Sofa', pictures: ['a.jpg'], price: 0 }],
          8: [
            { id: 5, cover_picture: 'cover.jpg', pictures: ['a.jpg'] },
            { id: 6, price: 9, price_visibility: 'Price on request' },
          ],
        },
      },
    },
  });
  await loadHome();
  const getCard = (row: number) => store.getState().homeAdItems[row]?.items;
  const common = { type: '', price_measure: 'QAR', pictureCount: 1, labels: [] };
  expect([100556, 100561, 102977, 7].map(getCard)).toEqual([
    [
      {
        ...common,
        adId: 1,
        zelNextCategory: 'vehicles',
        categoryId: 100556,
        title: 'Make 2020',
        price: '',
        image: expect.stringContaining('one_'),
        pictureCount: 6,
        labels: [{ label: 'Featured' }],
      },
    ],
    [
      {
        ...common,
        adId: 2,
        zelNextCategory: 'properties',
        categoryId: 100561,
        propertyCategoryId: 3,
        title: 'Flat',
        price: '5',
        price_measure: 'QAR / Month',
        image: expect.stringContaining('one_'),
      },
    ],
    [
      {
        ...common,
        adId: 3,
        zelNextCategory: 'rewards',
        categoryId: 102977,
        title: 'Lunch',
        price: '',
        price_visibility: 'Multiple Items',
        image: '',
        pictureCount: 0,
      },
    ],
    [
      {
        ...common,
        adId: 4,
        zelNextCategory: '',
        categoryId: 7,
        type: 'classified',
        title: 'Sofa',
        price: '0',
        image: 'a.jpg',
        pictureCount: 0,
      },
    ],
  ]);
  expect(getCard(8)).toMatchObject([{ image: 'cover.jpg' }, { price_visibility: 'Price on Request' }]);
});
