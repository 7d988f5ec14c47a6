/*
 * Checks what the store holds after categories, options and filters have been requested from
 * several back ends. `startApp` receives the answers by method and path, and `after` holds one
 * back for a number of milliseconds. A test dispatches an action, moves the fake clock past the
 * answers it wants to see, and compares the state. Between two loads a test may edit its answers
 * or empty the `asked` log, which shows what a refresh requests again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AdOptionsActions } from '../adOptions/slice';
import { startApp } from '../harness';
import { SubCategorySelector } from './levelSelectors';
import { CategorySelector } from './selectors';
import { CategoryActions } from './slice';
import { hasCategories } from './tasks';

/**
 * Also the start of the longer keys below, where the query string tells one level from another.
 */
const COUNTS = 'GET shared/category-count';
/**
 * Returns a list of one, whose number shows in the assertions which answer a value came from.
 */
const option = (id: number) => [{ id, name: `Option ${id}` }];
const filter = (name: string) => [{ name, type: 'select_list' }];

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

// Options 2 and 4 both arrive as `location`, but the one from 900000002 is expected under
// `seeker_location`. For `colour`, 3 wins over 5. The filter order "Old" for 100561 must not show
// up, and the one for 11234 comes from the vehicles back end.
test('the full load brings categories, form options and filters together', async () => {
  const { store } = await startApp({
    [COUNTS]: { body: [{ id: 7, name: 'Sofas', subCategories: [{ id: 8, name: 'Beds' }] }] },
    'GET site/api/v4/categories-v2': {
      body: {
        categories: [{ category_id: 900000001, job_role: option(1) }, { category_id: 900000002 }],
        options: {
          900000002: { location: option(2), colour: option(3) },
          7: { location: option(4), colour: option(5) },
          8: null,
        },
      },
    },
    'GET site/api/v4/filters': {
      body: {
        filters_order: { 7: filter('Colour'), 100561: filter('Old') },
        filters_values: { gender: option(6), zel_locations: option(7) },
      },
    },
    'GET vehicles-api/filters': { body: { vehicleMakes: option(8) } },
    'GET vehicles-api/vehicles/filters-order': { body: { data: filter('Make') } },
  });
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  const { categoryData, optionsList } = store.getState();
  expect(categoryData).toMatchObject({ categories: [{ id: 7, children: 1 }], fetching: false, error: '' });
  expect(optionsList).toMatchObject({
    options: {
      job_role: [],
      location: option(4),
      seeker_location: option(2),
      colour: option(3),
      gender: option(6),
      locations: [],
      zones: {},
    },
    filterOrders: { 7: filter('Colour'), 11234: filter('Make'), 100561: [], 7669: [], 102976: [], zel_locations: [] },
    carFilters: { vehicleMakes: option(8), warrantyExpireMonths: { length: 12 }, warrantyExpireYears: { length: 11 } },
  });
  // Compared exactly, since the absence of `zel_locations` is what matters here.
  expect(optionsList.filterValues).toEqual({ gender: option(6) });
});

// Guards the difference between an empty answer and none. If empty lists counted as missing,
// `hasCategories` would stay false however often they were loaded.
test('a back end whose lists are empty has answered, and is not asked again', async () => {
  const { store } = await startApp({
    [COUNTS]: { body: [{ id: 7, name: 'Sofas' }] },
    'GET site/api/v4/categories-v2': { body: { categories: [] } },
    'GET site/api/v4/filters': { body: { filters_order: [] } },
    'GET vehicles-api/filters': { body: { vehicleMakes: option(8) } },
    'GET vehicles-api/vehicles/filters-order': { body: { data: [] } },
  });
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().categoryData).toMatchObject({ fetching: false, error: '' });
  expect(hasCategories(store.getState())).toBe(true);
});

// A failure may come with status 500, as an object where a list belongs, or as an empty list. Only
// the last has no message of its own and gets the general one.
test.each([
  [{ status: 500, body: { message: 'Down' } }, 'Down'],
  [{ body: { message: 'Back at five' } }, 'Back at five'],
  [{ body: [] }, 'Something went wrong!'],
])('the categories stay when %j comes in their place', async (answer, error) => {
  const { store } = await startApp({ [COUNTS]: answer });
  // Puts a category in the store beforehand, so the test can tell that the failure action leaves
  // the list alone.
  store.dispatch(CategoryActions.getCategorySuccess([{ id: 7, name: 'Sofas' }]));
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().categoryData).toMatchObject({ categories: [{ id: 7 }], fetching: false, error });
});

// The categories succeed in both cases, so the message can only concern the options, although it
// is shown in the `error` of the categories.
test.each([
  [{ message: 'Back at five' }, 'Back at five'],
  [[], 'Something went wrong!'],
])('%j in place of the options is told, and they are asked for again', async (body, error) => {
  const answers: Parameters<typeof startApp>[0] = {
    [COUNTS]: { body: [{ id: 7, name: 'Sofas' }] },
    'GET site/api/v4/categories-v2': { body },
  };
  const { store } = await startApp(answers);
  store.dispatch(CategoryActions.getCategories());
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState()).toMatchObject({ categoryData: { error }, optionsList: { options: {} } });
  // Edits the object passed to `startApp`, so the app that is already running gets this answer
  // next.
  answers['GET site/api/v4/categories-v2'] = { body: { options: { 7: { colour: option(5) } } } };
  store.dispatch(CategoryActions.getCategories(true));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().optionsList.options).toMatchObject({ colour: option(5), locations: [] });
});

test('every answer counts as it comes, and a refresh asks for those that are missing', async () => {
  const answers: Parameters<typeof startApp>[0] = {
    [COUNTS]: { body: [{ id: 7, name: 'Sofas' }] },
    'GET site/api/v4/filters': { status: 404, body: { message: 'No' } },
    'GET site/api/v4/categories-v2': { after: 30 },
    'GET vehicles-api/filters': { body: { vehicleMakes: option(8) } },
    'GET vehicles-api/vehicles/filters-order': { body: { data: filter('Make') } },
  };
  const { store, asked } = await startApp(answers);
  store.dispatch(CategoryActions.getCategories());
  // The clock stands at 20 ms, before the options are due at 30. What has arrived must be in the
  // store, and `fetching` is already off.
  await vi.advanceTimersByTimeAsync(20);
  expect(store.getState()).toMatchObject({
    categoryData: { categories: [{ id: 7 }], fetching: false },
    optionsList: { carFilters: { vehicleMakes: option(8) }, filterOrders: { 11234: filter('Make') } },
  });
  // At 40 ms the last answer is in, and the message of the failed filters request must have
  // outlasted the success of the categories.
  await vi.advanceTimersByTimeAsync(20);
  expect(store.getState().categoryData.error).toBe('No');
  expect(store.getState().optionsList.options).toMatchObject({ locations: [] });

  // Meanwhile a screen has asked the properties back end for its own filters.
  store.dispatch(AdOptionsActions.getPropertiesFiltersSuccess([{ name: 'Rooms', type: 'range' }], 100561));
  answers['GET site/api/v4/filters'] = { body: { filters_order: { 7: filter('Colour'), 11234: filter('Old') } } };
  // Two refreshes in a row: one asks for the filters again, the next for the categories alone,
  // since by then every other answer is there.
  for (const missing of [['GET site/api/v4/filters'], []]) {
    // Setting the length keeps the array that the harness writes to; a new array would stay empty.
    asked.length = 0;
    store.dispatch(CategoryActions.getCategories(true));
    await vi.advanceTimersByTimeAsync(10);
    expect(asked.sort()).toEqual([COUNTS, ...missing]);
  }
  // "Old" for 11234 arrives last and still must not replace "Make". "Rooms" must survive as well,
  // although the site's answer says nothing about 100561.
  expect(store.getState().optionsList.filterOrders).toMatchObject({
    7: filter('Colour'),
    11234: filter('Make'),
    100561: [{ name: 'Rooms' }],
  });
});

// The outer key is the top-level category, the inner one the opened category. Job roles are opened
// at the top, so 900000001 appears twice. Showrooms come as an object with a `null` entry and are
// stored as a list without it.
test('each level stands under its category', async () => {
  const { store } = await startApp({
    [`${COUNTS}?categoryId=7&subCategoryId=8&forceRefetch=true&isDrupal8=1`]: { body: [{ id: 9, name: 'Beds' }] },
    [`${COUNTS}?categoryId=900000001&bundle=job&fieldName=role`]: { body: [{ id: 3, name: 'Cook' }] },
    'POST site/api/v4/showrooms': { body: { items: { a: { id: 1, title: 'Motors' }, b: null } } },
  });
  // Category 7 must carry `isDrupal8` in the store, because the answer for its sub-category is
  // registered with that mark in the query.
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

test('a level that was left fails late, and leaves the next one as it is', async () => {
  const { store } = await startApp({
    [`${COUNTS}?categoryId=900000001&bundle=job&fieldName=role`]: { status: 500, body: { message: 'Down' } },
    [`${COUNTS}?categoryId=7&subCategoryId=7&forceRefetch=true`]: { after: 50, body: [] },
  });
  store.dispatch(CategoryActions.getJobSubCategory(900000001, 'job', 'role'));
  // Waits 50 ms for its answer, so at 10 ms only the job roles have failed. Their error must show
  // neither for category 7 nor for the top-level list.
  store.dispatch(CategoryActions.getSubCategory(7, 7));
  await vi.advanceTimersByTimeAsync(10);
  const errors = () => [900000001, 7].map((category) => SubCategorySelector(store.getState(), category).error);
  expect(errors()).toEqual(['Down', '']);
  expect(CategorySelector(store.getState()).error).toBe('');
});
