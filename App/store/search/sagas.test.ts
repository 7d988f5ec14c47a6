import { beforeEach, expect, test, vi } from 'vitest';
import { CategoryActions } from '../categories/slice';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { createSearchRequestParams, type SearchValues } from './searchValues';
import { SearchItemsActions } from './slice';

const { searchItemsRequest, searchJobItemsRequest, searchJobSeekerRequest, searchItemsClear } = SearchItemsActions;

const [cars, properties, vehicles, mobiles] = [11234, 100561, 100556, 7236];
const defaultValues = { show_pined: '1', show_sold: '1', brand_new: '0', page: 0, as_array: '1' };
const defaultQuery = 'show_pined=1&show_sold=1&brand_new=0&as_array=1';

const rentCategory = {
  id: 1,
  name: 'Rent',
  purposeId: 1,
  subCategories: [
    { id: 11, name: 'Flats' },
    { id: 12, name: 'Villas' },
  ],
};
const categoryTree = [{ id: properties, name: 'Properties', subCategories: [rentCategory, { id: 3, name: 'Sale' }] }];

const createCar = (adId: number) => ({ adId, title: `Car ${adId}` });
const createCarsResponse = (firstId: number, count: number, total = 45) => ({
  body: {
    adsCar: Array.from({ length: count }, (_, index) => createCar(firstId + index)),
    meta: { totalResults: total },
  },
});

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

async function startWithCategories(responses: Record<string, MockResponse> = {}) {
  const { store, sentRequests } = await startTestApp(responses);
  store.dispatch(CategoryActions.getCategorySuccess(categoryTree));
  const results = () => store.getState().searchItems;
  const advanceTime = (ms = 10) => vi.advanceTimersByTimeAsync(ms);
  return { store, sentRequests, results, advanceTime };
}

/** The request with sorted parameters, because their order doesn't matter. */
function normalizeRequest(request = '') {
  const [path = '', query = ''] = decodeURIComponent(request).split('?');
  return [path, ...query.split('&').filter(Boolean).sort()].join(' ');
}

test.each<[what: string, search: SearchValues, asks: string]>([
  [
    'ads of the main site with all filters',
    {
      im_cl_category: 7213,
      cl_category: [7214, 7215],
      keyword: ' sofa ',
      cl_price_min: '0',
      cl_location: [4, 5],
      x: 0,
    },
    `site/api/v4/search?${defaultQuery}&page=1&im_cl_category=7213&cl_category=7215&keyword=sofa&cl_price_min=0&cl_location[0]=4&cl_location[1]=5`,
  ],
  [
    'all mobile devices',
    { im_cl_category: mobiles },
    `site/api/v4/search?${defaultQuery}&page=1&im_cl_category=7236&cl_category=7236`,
  ],
  [
    'the ads of a main-site showroom',
    { im_cl_category: vehicles, cl_category: [100000032], vehicle_make: 4, showroomData: { path: '/s', uid: 7 } },
    `site/api/v4/search?${defaultQuery}&page=1&im_cl_category=100556&cl_category=100000032&make=4&path=/s&uid=7`,
  ],
  [
    'cars, with ids from a deep link (strings)',
    {
      im_cl_category: '100556',
      cl_category: ['11234'],
      pricesort: 'lowToHighPrice',
      isBrandNew: true,
      isUsedCar: false,
    },
    'vehicles-api/vehicles?per_page=20&cur_page=1&sort_by=price_asc&isBrandNew=true',
  ],
  [
    'used cars of a showroom, newest first',
    {
      im_cl_category: vehicles,
      cl_category: [100000031],
      showroomData: { ownerName: 'Dunes' },
      createsort: 'desc',
      pricesort: 'highToLowPrice',
      isBrandNew: false,
      isUsedCar: true,
      vehicleMakes: ['Kia', 'BMW'],
    },
    'vehicles-api/vehicles?per_page=20&cur_page=1&sort_by=createdDate_desc&isBrandNew=false&user=Dunes&vehicleMakes=Kia&vehicleMakes=BMW',
  ],
  [
    'new and used cars',
    { im_cl_category: vehicles, cl_category: [cars], isBrandNew: true, isUsedCar: true },
    'vehicles-api/vehicles?per_page=20&cur_page=1',
  ],
  [
    'all properties of a category',
    { im_cl_category: properties, keyword: 'sea view' },
    'properties-api/properties?per_page=20&cur_page=1&keywords=sea view&category=1&category=3',
  ],
  [
    'properties for rent, with all their types',
    { im_cl_category: properties, cl_category: [1] },
    'properties-api/properties?per_page=20&cur_page=1&category=1&propertyTypeIds=11&propertyTypeIds=12',
  ],
  [
    "properties for sale, whose types aren't loaded",
    { im_cl_category: properties, cl_category: [3] },
    'properties-api/properties?per_page=20&cur_page=1&category=3',
  ],
  [
    'one property type in two locations',
    {
      im_cl_category: properties,
      cl_category: [1, 11],
      locations: ['{"areaId":5,"cityId":1}', '{"areaId":6,"cityId":1}'],
    },
    'properties-api/properties?per_page=20&cur_page=1&category=1&propertyTypeIds=11&areaIds=5&areaIds=6&cityIds=1',
  ],
])('requests %s', async (_, search, expectedRequest) => {
  const { store, sentRequests, advanceTime } = await startWithCategories();
  store.dispatch(searchItemsRequest(false, createSearchRequestParams({ ...defaultValues, ...search }, 0)));
  await advanceTime();
  expect(normalizeRequest(sentRequests[0])).toBe(normalizeRequest(`GET ${expectedRequest}`));
});

test.each([
  [
    searchJobItemsRequest(false, { im_cl_category: 900000001, job_role: 5, job_level: 2, cl_location: 4, page: 0 }),
    'site/api/v4/search-jobs?im_cl_category=900000001&role=5&level=2&cl_location=4&page=1',
  ],
  [
    searchJobSeekerRequest(false, { im_cl_category: 900000002, job_role: 0, years_of_experience: 3, cl_location: 4 }),
    'site/api/v4/search-jobseekers?im_cl_category=900000002&years=3&jobseeker_location=4&page=1',
  ],
])('requests %o', async (request, expectedRequest) => {
  const { store, sentRequests, advanceTime, results } = await startWithCategories({
    [`GET ${expectedRequest}`]: { body: {} },
  });
  store.dispatch(request);
  await advanceTime();
  expect(normalizeRequest(sentRequests[0])).toBe(normalizeRequest(`GET ${expectedRequest}`));
  // A response without a list counts as an error.
  expect(results()).toMatchObject({ fetching: false, error: expect.stringContaining('wrong') });
});

test('stores the makes of a showroom for its filters', async () => {
  const makes = { 5: 'Kawasaki' };
  const { store, advanceTime } = await startWithCategories({
    'GET site/api/v4/search?cl_category=100000032&page=1&path=%2Fs': {
      body: { items: [], filters: { filters_value: { makes } } },
    },
  });
  store.dispatch(
    searchItemsRequest(false, createSearchRequestParams({ cl_category: [100000032], showroomData: { path: '/s' } }, 0)),
  );
  await advanceTime();
  expect(store.getState().optionsList.showroomFilterValues).toMatchObject({
    vehicle_makes: { 100000032: { options: makes } },
  });
});

test('finds nothing, instead of all cars, if the owner of a showroom has no name', async () => {
  const { store, sentRequests, advanceTime, results } = await startWithCategories();
  const search = { im_cl_category: vehicles, cl_category: [100000031], showroomData: { title: 'Dunes' } };
  store.dispatch(searchItemsRequest(false, createSearchRequestParams(search, 0)));
  await advanceTime();
  expect(sentRequests).toEqual([]);
  expect(results()).toMatchObject({ fetching: false, error: '', searchItems: [], count: 0 });
});

const createCarsRequest = (page: number) => `GET vehicles-api/vehicles?per_page=20&cur_page=${page}`;
const searchCars = (page: 0 | 1, refreshing = false, screen = 'a') =>
  searchItemsRequest(
    refreshing,
    createSearchRequestParams({ im_cl_category: vehicles, cl_category: [cars] }, page),
    screen,
  );

test('loads page after page, and marks favourites even if the next page is requested meanwhile', async () => {
  await storeSession('token', 4_000_000_000);
  const createFavouritesRequest = (firstId: number) =>
    `GET vehicles-api/favorite?${Array.from({ length: 20 }, (_, i) => `adIds=${firstId + i}`).join('&')}`;
  const { store, results, advanceTime } = await startWithCategories({
    [createCarsRequest(1)]: createCarsResponse(1, 20),
    [createCarsRequest(2)]: createCarsResponse(21, 20),
    [createCarsRequest(3)]: createCarsResponse(41, 5),
    [createFavouritesRequest(1)]: { body: [{ adId: 2 }], delay: 30 },
    [createFavouritesRequest(21)]: { status: 500 },
  });
  store.dispatch(searchCars(0));
  await advanceTime(5);
  expect(results()).toMatchObject({ page: 1, hasMore: true, count: 45, fetching: false });
  store.dispatch(searchCars(1));
  await advanceTime(40);
  expect(results().searchItems.filter(({ isFavorite }) => isFavorite)).toMatchObject([{ adId: 2 }]);
  store.dispatch(searchCars(1));
  await advanceTime();
  expect(results()).toMatchObject({ page: 3, hasMore: false, error: '' });
  expect(results().searchItems.map((item) => 'adId' in item && item.adId)).toEqual(
    createCarsResponse(1, 45).body.adsCar.map(({ adId }) => adId),
  );
});

test('a page that failed can be loaded again', async () => {
  const responses: Record<string, MockResponse> = {
    [createCarsRequest(1)]: createCarsResponse(1, 20),
    [createCarsRequest(2)]: { status: 500 },
  };
  const { store, results, advanceTime } = await startWithCategories(responses);
  store.dispatch(searchCars(0));
  await advanceTime();
  store.dispatch(searchCars(1));
  await advanceTime();
  expect(results()).toMatchObject({ page: 1, hasMore: true, error: 'Server is not available.' });
  const { adsCar, meta } = createCarsResponse(21, 19).body;
  // The ad without an id is dropped, but the page still counts as full.
  responses[createCarsRequest(2)] = { body: { adsCar: [{ title: 'Odd' }, ...adsCar], meta } };
  store.dispatch(searchCars(1));
  await advanceTime();
  expect(results()).toMatchObject({ page: 2, hasMore: true, error: '' });
  expect(results().searchItems).toHaveLength(39);
});

test("a new search of any kind cancels the previous one, and a screen can't clear the search of another", async () => {
  const jobSearch = { im_cl_category: 900000001 };
  const JOBS_REQUEST = 'GET site/api/v4/search-jobs?im_cl_category=900000001&page=1';
  const { store, results, advanceTime } = await startWithCategories({
    [createCarsRequest(1)]: { ...createCarsResponse(1, 20), delay: 50 },
    [JOBS_REQUEST]: { body: { items: [{ id: 9, title: 'Cook' }], count: 1 }, delay: 20 },
  });
  store.dispatch(searchCars(0, false, 'home'));
  store.dispatch(searchJobItemsRequest(false, jobSearch, 'browse'));
  store.dispatch(searchItemsClear(false, 'home'));
  await advanceTime(100);
  expect(results()).toMatchObject({ listKey: 'browse', searchItems: [{ id: 9 }], hasMore: true });

  store.dispatch(searchCars(0, false, 'home'));
  store.dispatch(searchItemsClear(false, 'home'));
  await advanceTime(100);
  expect(results()).toMatchObject({ searchItems: [], fetching: false });
});
