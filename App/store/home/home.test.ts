import { beforeEach, expect, test, vi } from 'vitest';
import { SharedApi } from '@/services/SharedApi';
import { type Answer, startApp } from '../harness';
import { HomeSectionItemAction } from './slice';

const HOME = 'GET shared/featured-ads';
const ads = (count: number, first = 1) =>
  Array.from({ length: count }, (_, index) => ({ id: first + index, title: 'Ad' }));
const categories = [7, 100556, 900000001].map((id) => ({ id, name: `Category ${id}` }));

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

async function openHome(answers: Record<string, Answer>) {
  const { store } = await startApp(answers);
  const ask = async (itemKey?: string) => {
    store.dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', { itemKey }, { force: true }));
    const meanwhile = rowSizes();
    await vi.advanceTimersByTimeAsync(10);
    return meanwhile;
  };
  const rowSizes = () =>
    Object.fromEntries(Object.entries(store.getState().homeAdItems).map(([key, { items }]) => [key, items.length]));
  return { store, ask, rowSizes };
}

test('a refresh that fails, or brings nothing, leaves the home as it was', async () => {
  const answers: Record<string, Answer> = { [HOME]: { body: { items: { featured: ads(3), 7: ads(10) }, categories } } };
  const { store, ask } = await openHome(answers);
  await ask();
  const { homeAdItems } = store.getState();
  const odd = [
    '<html>',
    { message: 'Back at five' },
    { items: [], categories: [] },
    { items: { 7: [] }, categories: [] },
  ];
  const { homeSectionItems } = store.getState();
  for (const answer of [{ status: 500 }, ...odd.map((body) => ({ body }))]) {
    answers[HOME] = answer;
    expect(await ask()).toEqual({ featured: 0, 7: 0 });
    expect(store.getState()).toMatchObject({ homeAdItems, homeSectionItems });
  }
});

test('a refresh that the last run did not live to see end is undone', async () => {
  const row = { hasMore: false, keyTime: 0, items: [], former: [{ adId: 1 }] };
  localStorage.setItem('zellora:data:reducerVersion', '1.0');
  localStorage.setItem('zellora:data:primary:homeAdItems', JSON.stringify({ featured: row }));
  const { store, rowSizes } = await openHome({ [HOME]: { after: 1000 } });
  store.dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, {}));
  expect(rowSizes()).toEqual({ featured: 1 });
});

test('a row takes its second page, and no third', async () => {
  const { store, ask } = await openHome({
    [HOME]: { body: { items: { 7: ads(10), 8: ads(9) } } },
    [`${HOME}?categoryId=7&curPage=2`]: { body: { items: { 7: ads(5, 10), 8: ads(9) } } },
  });
  await ask();
  expect(store.getState().homeAdItems).toMatchObject({ 7: { hasMore: true }, 8: { hasMore: false } });
  await ask('7');
  expect(store.getState().homeAdItems).toMatchObject({
    7: { hasMore: false, items: ads(14).map(({ id }) => ({ adId: id })) },
  });
});

test('the sections keep the order and choice of the user', async () => {
  const { store, ask } = await openHome({ [HOME]: { body: { items: { featured: [] }, categories } } });
  const stored = ['featured', '100556', 'gone', 'recently_viewed'];
  store.dispatch(
    HomeSectionItemAction.updateHomeSectionItems(
      stored.map((key) => ({ key, title: '', isActive: key === 'featured' })),
    ),
  );
  await ask();
  expect(store.getState().homeSectionItems.homeSectionItems).toEqual([
    { key: 'featured', title: 'Featured', isActive: true },
    { key: '100556', title: 'Category 100556', isActive: false },
    { key: 'recently_viewed', title: 'Recently Viewed', isActive: false },
    { key: '7', title: 'Category 7', isActive: true },
  ]);
});

test('each row is read as its back end writes, and a damaged ad is left out alone', async () => {
  const images = [{ uri: 'dev/ads/one.jpg' }];
  const { store, ask } = await openHome({
    [HOME]: {
      body: {
        items: {
          100556: [
            {
              adId: 1,
              vehicleMake: { makeName: 'Make' },
              year: { yearName: 2020 },
              images: [{ image: images[0] }],
              image_count: 6,
            },
          ],
          100561: [
            { title: 'Nameless' },
            { adId: 2, title: 'Flat', price: 5, priceFrequency: { name: 'Per Month' }, images },
            null,
          ],
          102977: [{ offerId: 3, isMultiItems: true, price: 5 }],
          7: [{ id: 4, pictures: ['a.jpg'], price: 0 }],
        },
      },
    },
  });
  await ask();
  expect(store.getState().homeAdItems).toMatchObject({
    100556: {
      items: [{ adId: 1, title: 'Make 2020', price: '', image: expect.stringContaining('one_'), pictureCount: 6 }],
    },
    100561: { items: [{ adId: 2, price: '5', price_measure: 'QAR / Month', pictureCount: 1 }] },
    102977: { items: [{ adId: 3, price: '', price_visibility: 'Multiple Items', image: '' }] },
    7: { items: [{ adId: 4, price: '0', image: 'a.jpg' }] },
  });
});
