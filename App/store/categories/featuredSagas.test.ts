import { expect, test, vi } from 'vitest';
import { startTestApp, storeSession } from '../testHarness';
import { CategoryActions, SubCategoryFeaturedActions } from './slice';

const propertiesId = 100561;
const { getSubCategoryFeatured } = SubCategoryFeaturedActions;
const SEARCH_REQUEST = 'GET properties-api/properties?per_page=20&isFeatured=true';

test('loads the featured properties of each level, and keeps them if their favourite marks fail to load', async () => {
  const createResponse = (adId: number) => ({ body: { ads: [{ adId, images: [] }] } });
  await storeSession('token', Date.now() / 1000 + 1e7);
  const { store } = await startTestApp({
    [`${SEARCH_REQUEST}&category=1&category=3`]: createResponse(5),
    [`${SEARCH_REQUEST}&category=1&propertyTypeIds=11`]: createResponse(6),
    'GET properties-api/user-favorites?adIds=5': { status: 500 },
    'GET properties-api/user-favorites?adIds=6': { body: [6] },
  });
  const rentCategory = { id: 1, name: 'Rent', subCategories: [{ id: 11, name: 'Villa' }] };
  store.dispatch(
    CategoryActions.getCategorySuccess([
      { id: propertiesId, name: 'Homes', subCategories: [rentCategory, { id: 3, name: 'Sale' }] },
    ]),
  );
  // The first level continues to load while the next one is requested.
  store.dispatch(getSubCategoryFeatured(propertiesId, 1, 20, propertiesId));
  store.dispatch(getSubCategoryFeatured(1, 1, 20, propertiesId));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().subCategoryFeatured).toMatchObject({
    fetching: false,
    error: '',
    featuredItems: { [propertiesId]: [{ adId: 5 }], 1: [{ adId: 6, isFavorite: true }] },
  });
});
