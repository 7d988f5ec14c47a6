import { expect, test } from 'vitest';
import { IAdDetailActions } from '../adDetail/slice';
import { SubCategoryFeaturedActions } from '../categories/slice';
import { signInBefore, startApp } from '../harness';
import { UserAdsListActions } from '../myAds/slice';
import { FavoriteActions } from './slice';

const car = {
  adId: 5,
  title: 'Car',
  zelNextCategory: 'vehicles',
  labels: [],
  actions: [],
  images: [],
  isFavorite: false,
} as const;
const sofa = { id: 5, title: 'Sofa', favorite: false };
const marked = {
  entity_id: 5,
  action: '1',
  category: '100556',
  zelNextCategory: 'vehicles',
  fromSwiper: false,
} as const;

async function start(answers: Parameters<typeof startApp>[0]) {
  await signInBefore('token', Date.now() / 1000 + 1e7);
  const app = await startApp(answers);
  const { dispatch } = app.store;
  dispatch(SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [{ ...car, price_measure: '' }], 2: [sofa] }));
  dispatch(IAdDetailActions.adItemsDetail({ id: 9, relatedAds: [{ ...car, price_measure: '' }, sofa] }));
  return app;
}

const marks = ({
  subCategoryFeatured,
  itemsDetail,
}: ReturnType<Awaited<ReturnType<typeof start>>['store']['getState']>) =>
  [...Object.values(subCategoryFeatured.featuredItems ?? {}), itemsDetail.itemsDetail[0]?.relatedAds ?? []]
    .flat()
    .map((ad) => `${ad.title} ${'adId' in ad ? ad.isFavorite : ad.favorite}`);

test('a saved car is marked wherever it stands, a sofa with its number is not', async () => {
  const { store } = await start({ 'POST vehicles-api/favorite/mark': { body: { message: 'Saved' } } });
  store.dispatch(FavoriteActions.updateFavoriteItemRequest(marked));
  await expect.poll(() => store.getState().favouriteItems.count).toBe(1);
  expect(marks(store.getState())).toEqual(['Car true', 'Sofa false', 'Car true', 'Sofa false']);
});

test('a refused mark changes nothing but the heart that asked', async () => {
  const { store } = await start({ 'POST vehicles-api/favorite/mark': { status: 500, body: { message: 'No' } } });
  store.dispatch(FavoriteActions.updateFavoriteItemRequest(marked));
  await expect.poll(() => store.getState().favouriteItems).toMatchObject({ adId: 5, error: 'No', count: 0 });
  expect(marks(store.getState())).toEqual(['Car false', 'Sofa false', 'Car false', 'Sofa false']);
});

test('what is no favourite any more leaves the full list of them, and no other list', async () => {
  const body = { message: 'Done' };
  const { store } = await start({
    'POST vehicles-api/favorite/mark': { body },
    'POST vehicles-api/favorite/un-mark': { body },
  });
  const { userAdListRequest, userAdListSuccess } = UserAdsListActions;
  const left = async (listing: 'favourite' | 'active', action: '0' | '1') => {
    store.dispatch(userAdListRequest(false, 0, '', '', '', '', '', 'Cars', listing));
    await expect.poll(() => store.getState().userAdList.fetching).toBe(false);
    store.dispatch(userAdListSuccess([{ ...car, price_measure: '' }], 1, false));
    store.dispatch(FavoriteActions.updateFavoriteItemRequest({ ...marked, action }));
    await expect.poll(() => store.getState().favouriteItems.fetching).toBe(false);
    return store.getState().userAdList.items.length;
  };
  expect([await left('favourite', '1'), await left('active', '0'), await left('favourite', '0')]).toEqual([1, 1, 0]);
});
