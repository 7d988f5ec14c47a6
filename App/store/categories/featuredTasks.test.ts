import { expect, test, vi } from 'vitest';
import { signInBefore, startApp } from '../harness';
import { CategoryActions, SubCategoryFeaturedActions } from './slice';

const homes = 100561;
const { getSubCategoryFeatured } = SubCategoryFeaturedActions;
const page = 'GET properties-api/properties?per_page=20&isFeatured=true';

test('featured homes are those below their level, and stay when their marks cannot be had', async () => {
  const ad = (adId: number) => ({ body: { ads: [{ adId, images: [] }] } });
  await signInBefore('token', Date.now() / 1000 + 1e7);
  const { store } = await startApp({
    [`${page}&category=1&category=3`]: ad(5),
    [`${page}&category=1&propertyTypeIds=11`]: ad(6),
    'GET properties-api/user-favorites?adIds=5': { status: 500 },
    'GET properties-api/user-favorites?adIds=6': { body: [6] },
  });
  const rent = { id: 1, name: 'Rent', subCategories: [{ id: 11, name: 'Villa' }] };
  store.dispatch(
    CategoryActions.getCategorySuccess([{ id: homes, name: 'Homes', subCategories: [rent, { id: 3, name: 'Sale' }] }]),
  );
  // The first level goes on loading while the next one comes in.
  store.dispatch(getSubCategoryFeatured(homes, 1, 20, homes));
  store.dispatch(getSubCategoryFeatured(1, 1, 20, homes));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().subCategoryFeatured).toMatchObject({
    fetching: false,
    error: '',
    featuredItems: { [homes]: [{ adId: 5 }], 1: [{ adId: 6, isFavorite: true }] },
  });
});
