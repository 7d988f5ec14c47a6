/*
 * Runs category loads from the dispatched action to the stored result. Each test gives
 * `startTestApp` a table of responses keyed by method and path, dispatches an action, advances the
 * fake timers so that the responses can arrive, and then reads the store. Some tests change the
 * table between two loads, so that a failed back end recovers. The cases cover the joint load of
 * categories and form options, its errors and refreshes, and the separate levels of
 * sub-categories.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AdOptionsActions } from '../adOptions/slice';
import { startTestApp } from '../testHarness';
import { SubCategorySelector } from './levelSelectors';
import { hasLoadedCategoriesAndOptions } from './sagas';
import { CategorySelector } from './selectors';
import { CategoryActions } from './slice';

/**
 * Sub-categories are requested from the same path, so tests append a query string to this key to
 * give each level its own response.
 */
const CATEGORIES_REQUEST = 'GET shared/category-count';
const createOptions = (id: number) => [{ id, name: `Option ${id}` }];
const createFilters = (name: string) => [{ name, type: 'select_list' }];

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

// The responses overlap, and the expectations fix which value wins. The `location` of 900000002
// becomes `seeker_location`, so Option 4 of category 7 remains as `location`, while `colour` ends
// as Option 3 of 900000002, not Option 5. The order for 100561 gives way to an empty list, and the
// `null` options of category 8 must not break the load.
test('loads categories, form options and filters together', async () => {
  const { store } = await startTestApp({
    [CATEGORIES_REQUEST]: { body: [{ id: 7, name: 'Sofas', subCategories: [{ id: 8, name: 'Beds' }] }] },
    'GET site/api/v4/categories-v2': {
      body: {
        categories: [{ category_id: 900000001, job_role: createOptions(1) }, { category_id: 900000002 }],
        options: {
          900000002: { location: createOptions(2), colour: createOptions(3) },
          7: { location: createOptions(4), colour: createOptions(5) },
          8: null,
        },
      },
    },
    'GET site/api/v4/filters': {
      body: {
        filters_order: { 7: createFilters('Colour'), 100561: createFilters('Old') },
        filters_values: { gender: createOptions(6), zel_locations: createOptions(7) },
      },
    },
    'GET vehicles-api/filters': { body: { vehicleMakes: createOptions(8) } },
    'GET vehicles-api/vehicles/filters-order': { body: { data: createFilters('Make') } },
  });
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  const { categoryData, optionsList } = store.getState();
  expect(categoryData).toMatchObject({ categories: [{ id: 7, children: 1 }], fetching: false, error: '' });
  expect(optionsList).toMatchObject({
    options: {
      job_role: [],
      location: createOptions(4),
      seeker_location: createOptions(2),
      colour: createOptions(3),
      gender: createOptions(6),
      locations: [],
      zones: {},
    },
    filterOrders: {
      7: createFilters('Colour'),
      11234: createFilters('Make'),
      100561: [],
      7669: [],
      102976: [],
      zel_locations: [],
    },
    carFilters: {
      vehicleMakes: createOptions(8),
      warrantyExpireMonths: { length: 12 },
      warrantyExpireYears: { length: 11 },
    },
  });
  // Needs the exact comparison: `toMatchObject` would also pass if `zel_locations` were still
  // among the values.
  expect(optionsList.filterValues).toEqual({ gender: createOptions(6) });
});

// `filters_order` is an empty array here, not an object keyed by category id. Such a response must
// neither raise an error nor leave the options marked as not loaded.
test('empty option lists count as loaded', async () => {
  const { store } = await startTestApp({
    [CATEGORIES_REQUEST]: { body: [{ id: 7, name: 'Sofas' }] },
    'GET site/api/v4/categories-v2': { body: { categories: [] } },
    'GET site/api/v4/filters': { body: { filters_order: [] } },
    'GET vehicles-api/filters': { body: { vehicleMakes: createOptions(8) } },
    'GET vehicles-api/vehicles/filters-order': { body: { data: [] } },
  });
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().categoryData).toMatchObject({ fetching: false, error: '' });
  expect(hasLoadedCategoriesAndOptions(store.getState())).toBe(true);
});

// The last two responses have no error status. An object in place of the list counts as a failure
// and supplies its own message; an empty list also fails, with the general message.
test.each([
  [{ status: 500, body: { message: 'Down' } }, 'Down'],
  [{ body: { message: 'Back at five' } }, 'Back at five'],
  [{ body: [] }, 'Something went wrong!'],
])('keeps the categories if the response is %j', async (response, error) => {
  const { store } = await startTestApp({ [CATEGORIES_REQUEST]: response });
  // Fills the store without a request, so the query has no earlier response to fall back on and
  // `loadCategoryTree` must take its failure branch.
  store.dispatch(CategoryActions.getCategorySuccess([{ id: 7, name: 'Sofas' }]));
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().categoryData).toMatchObject({ categories: [{ id: 7 }], fetching: false, error });
});

// The categories themselves load here. Their success action clears `error`, so the message about
// the options survives only because `getCategory` stores it after both loads have ended.
test.each([
  [{ message: 'Back at five' }, 'Back at five'],
  [[], 'Something went wrong!'],
])('shows the error if the response for the options is %j, and requests them again on refresh', async (body, error) => {
  const responses: Parameters<typeof startTestApp>[0] = {
    [CATEGORIES_REQUEST]: { body: [{ id: 7, name: 'Sofas' }] },
    'GET site/api/v4/categories-v2': { body },
  };
  const { store } = await startTestApp(responses);
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState()).toMatchObject({ categoryData: { error }, optionsList: { options: {} } });
  // Changes the table that the running app already uses, so the next request gets the new
  // response.
  responses['GET site/api/v4/categories-v2'] = { body: { options: { 7: { colour: createOptions(5) } } } };
  store.dispatch(CategoryActions.getCategories(true));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().optionsList.options).toMatchObject({ colour: createOptions(5), locations: [] });
});

test('stores each response as it arrives, and a refresh only repeats the failed requests', async () => {
  const responses: Parameters<typeof startTestApp>[0] = {
    [CATEGORIES_REQUEST]: { body: [{ id: 7, name: 'Sofas' }] },
    'GET site/api/v4/filters': { status: 404, body: { message: 'No' } },
    'GET site/api/v4/categories-v2': { delay: 30 },
    'GET vehicles-api/filters': { body: { vehicleMakes: createOptions(8) } },
    'GET vehicles-api/vehicles/filters-order': { body: { data: createFilters('Make') } },
  };
  const { store, sentRequests } = await startTestApp(responses);
  store.dispatch(CategoryActions.getCategories());
  // At 20 ms the options, delayed by 30 ms, are still on their way, yet the categories and car
  // filters must already be stored.
  await vi.advanceTimersByTimeAsync(20);
  expect(store.getState()).toMatchObject({
    categoryData: { categories: [{ id: 7 }], fetching: false },
    optionsList: { carFilters: { vehicleMakes: createOptions(8) }, filterOrders: { 11234: createFilters('Make') } },
  });
  // Now at 40 ms. The 404 came long before, but its message appears only when the slowest form
  // option request has ended.
  await vi.advanceTimersByTimeAsync(20);
  expect(store.getState().categoryData.error).toBe('No');
  expect(store.getState().optionsList.options).toMatchObject({ locations: [] });

  // Meanwhile, a screen has loaded its own filters from the properties back end.
  store.dispatch(AdOptionsActions.getPropertiesFiltersSuccess([{ name: 'Rooms', type: 'range' }], 100561));
  responses['GET site/api/v4/filters'] = {
    body: { filters_order: { 7: createFilters('Colour'), 11234: createFilters('Old') } },
  };
  // The first refresh has to repeat the failed filters request. The second finds nothing missing
  // and sends just the categories request, which a refresh always forces.
  for (const missingRequests of [['GET site/api/v4/filters'], []]) {
    // Empties the array in place, because the test app keeps adding to this same array.
    sentRequests.length = 0;
    store.dispatch(CategoryActions.getCategories(true));
    await vi.advanceTimersByTimeAsync(10);
    // Sorted because the requests run in parallel; the expected list is already in alphabetical
    // order.
    expect(sentRequests.sort()).toEqual([CATEGORIES_REQUEST, ...missingRequests]);
  }
  // The late response adds the order for 7 but must not replace what other back ends supplied:
  // 11234 keeps "Make" over "Old", and 100561 keeps "Rooms".
  expect(store.getState().optionsList.filterOrders).toMatchObject({
    7: createFilters('Colour'),
    11234: createFilters('Make'),
    100561: [{ name: 'Rooms' }],
  });
});

test('stores each level under its top category', async () => {
  const { store } = await startTestApp({
    [`${CATEGORIES_REQUEST}?categoryId=7&subCategoryId=8&forceRefetch=true&isDrupal8=1`]: {
      body: [{ id: 9, name: 'Beds' }],
    },
    [`${CATEGORIES_REQUEST}?categoryId=900000001&bundle=job&fieldName=role`]: { body: [{ id: 3, name: 'Cook' }] },
    'POST site/api/v4/showrooms': { body: { items: { a: { id: 1, title: 'Motors' }, b: null } } },
  });
  // `getSubCategory` looks up category 7 in the store. Without this entry the request would go out
  // without `isDrupal8=1`, unlike the key above.
  store.dispatch(CategoryActions.getCategorySuccess([{ id: 7, name: 'Sofas', isDrupal8: 1 }]));
  store.dispatch(CategoryActions.getSubCategory('8', 7));
  store.dispatch(CategoryActions.getJobSubCategory(900000001, 'job', 'role'));
  store.dispatch(CategoryActions.getShowrooms(100556, 100000031));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().categoryData.subCategories).toMatchObject({
    7: { 8: [{ id: 9 }] },
    900000001: { 900000001: [{ id: 3 }] },
    100556: { 100000031: [{ title: 'Motors' }] },
  });
});

test("an error in one level doesn't appear in another", async () => {
  const { store } = await startTestApp({
    [`${CATEGORIES_REQUEST}?categoryId=900000001&bundle=job&fieldName=role`]: {
      status: 500,
      body: { message: 'Down' },
    },
    [`${CATEGORIES_REQUEST}?categoryId=7&subCategoryId=7&forceRefetch=true`]: { delay: 50, body: [] },
  });
  store.dispatch(CategoryActions.getJobSubCategory(900000001, 'job', 'role'));
  // This request is still pending when the errors are read. Its start clears only the message
  // under `7/7`, so "Down" stays under `900000001/900000001`.
  store.dispatch(CategoryActions.getSubCategory(7, 7));
  await vi.advanceTimersByTimeAsync(10);
  const getErrors = () => [900000001, 7].map((category) => SubCategorySelector(store.getState(), category).error);
  expect(getErrors()).toEqual(['Down', '']);
  expect(CategorySelector(store.getState()).error).toBe('');
});
