import { expect, test } from 'vitest';
import { IAdDetailActions } from '../adDetail/slice';
import { SubCategoryFeaturedActions } from '../categories/slice';
import { UserAdsListActions } from '../myAds/slice';
import { startTestApp, storeSession } from '../testHarness';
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
const addRequest = {
  entity_id: 5,
  action: '1',
  category: '100556',
  zelNextCategory: 'vehicles',
  fromSwiper: false,
} as const;

async function startWithAds(responses: Parameters<typeof startTestApp>[0]) {
  await storeSession('token', Date.now() / 1000 + 1e7);
  const app = await startTestApp(responses);
  const { dispatch } = app.store;
  dispatch(SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [{ ...car, price_measure: '' }], 2: [sofa] }));
  dispatch(IAdDetailActions.adItemsDetail({ id: 9, relatedAds: [{ ...car, price_measure: '' }, sofa] }));
  return app;
}

const getMarks = ({
  subCategoryFeatured,
  itemsDetail,
}: ReturnType<Awaited<ReturnType<typeof startWithAds>>['store']['getState']>) =>
  [...Object.values(subCategoryFeatured.featuredItems ?? {}), itemsDetail.itemsDetail[0]?.relatedAds ?? []]
    .flat()
    .map((ad) => `${ad.title} ${'adId' in ad ? ad.isFavorite : ad.favorite}`);

test('a new favourite is marked in every list, but not an ad with the same id on another back end', async () => {
  const { store } = await startWithAds({ 'POST vehicles-api/favorite/mark': { body: { message: 'Saved' } } });
  store.dispatch(FavoriteActions.updateFavoriteItemRequest(addRequest));
  await expect.poll(() => store.getState().favouriteItems.count).toBe(1);
  expect(getMarks(store.getState())).toEqual(['Car true', 'Sofa false', 'Car true', 'Sofa false']);
});

test('a home whose card does not name its back end becomes a favourite there, and on its own page', async () => {
  const { store } = await startWithAds({ 'POST properties-api/user-favorites/mark': { body: { message: 'Saved' } } });
  store.dispatch(IAdDetailActions.adItemsDetail({ adId: 6, isZelNext: true, zelNextCategory: 'properties' }));
  const request = { ...addRequest, entity_id: 6, category: '100561', zelNextCategory: '' } as const;
  store.dispatch(FavoriteActions.updateFavoriteItemRequest(request));
  await expect.poll(() => store.getState().itemsDetail.itemsDetail[0]).toMatchObject({ adId: 6, isFavorite: true });
});

test('a failed request changes no list, and names the ad whose heart has to be reset', async () => {
  const { store } = await startWithAds({ 'POST vehicles-api/favorite/mark': { status: 500, body: { message: 'No' } } });
  store.dispatch(FavoriteActions.updateFavoriteItemRequest(addRequest));
  await expect.poll(() => store.getState().favouriteItems).toMatchObject({ adId: 5, error: 'No', count: 0 });
  expect(getMarks(store.getState())).toEqual(['Car false', 'Sofa false', 'Car false', 'Sofa false']);
});

test('an ad that is no longer a favourite only disappears from the full list of favourites', async () => {
  const body = { message: 'Done' };
  const { store } = await startWithAds({
    'POST vehicles-api/favorite/mark': { body },
    'POST vehicles-api/favorite/un-mark': { body },
  });
  const { userAdListRequest, userAdListSuccess } = UserAdsListActions;
  const countAdsAfterUpdate = async (listing: 'favourite' | 'active', action: '0' | '1') => {
    store.dispatch(userAdListRequest(false, 0, '', '', '', '', '', 'Cars', listing));
    await expect.poll(() => store.getState().userAdList.fetching).toBe(false);
    store.dispatch(userAdListSuccess([{ ...car, price_measure: '' }], 1, false));
    store.dispatch(FavoriteActions.updateFavoriteItemRequest({ ...addRequest, action }));
    await expect.poll(() => store.getState().favouriteItems.fetching).toBe(false);
    return store.getState().userAdList.items.length;
  };
  expect([
    await countAdsAfterUpdate('favourite', '1'),
    await countAdsAfterUpdate('active', '0'),
    await countAdsAfterUpdate('favourite', '0'),
  ]).toEqual([1, 1, 0]);
});
