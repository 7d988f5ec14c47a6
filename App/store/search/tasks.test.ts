import { beforeEach, expect, test, vi } from 'vitest';
import { CategoryActions } from '../categories/slice';
import { type Answer, signInBefore, startApp } from '../harness';
import { adRequest, type SearchValues } from './searchValues';
import { SearchItemsActions } from './slice';

const { searchItemsRequest, searchJobItemsRequest, searchJobSeekerRequest, searchItemsClear } = SearchItemsActions;

const [cars, homes, vehicles, mobiles] = [11234, 100561, 100556, 7236];
const usual = { show_pined: '1', show_sold: '1', brand_new: '0', page: 0, as_array: '1' };
const usualQuery = 'show_pined=1&show_sold=1&brand_new=0&as_array=1';

const rent = {
  id: 1,
  name: 'Rent',
  purposeId: 1,
  subCategories: [
    { id: 11, name: 'Flats' },
    { id: 12, name: 'Villas' },
  ],
};
const tree = [{ id: homes, name: 'Properties', subCategories: [rent, { id: 3, name: 'Sale' }] }];

const ad = (adId: number) => ({ adId, title: `Car ${adId}` });
const carPage = (from: number, count: number, total = 45) => ({
  body: { adsCar: Array.from({ length: count }, (_, index) => ad(from + index)), meta: { totalResults: total } },
});

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

async function open(answers: Record<string, Answer> = {}) {
  const { store, asked } = await startApp(answers);
  store.dispatch(CategoryActions.getCategorySuccess(tree));
  const results = () => store.getState().searchItems;
  const pass = (ms = 10) => vi.advanceTimersByTimeAsync(ms);
  return { store, asked, results, pass };
}

/** "GET HOST/PATH" and its sorted parameters, which stand in no order of their own. */
function parts(request = '') {
  const [path = '', query = ''] = decodeURIComponent(request).split('?');
  return [path, ...query.split('&').filter(Boolean).sort()].join(' ');
}

test.each<[what: string, search: SearchValues, asks: string]>([
  [
    'the main site with all that it knows',
    {
      im_cl_category: 7213,
      cl_category: [7214, 7215],
      keyword: ' sofa ',
      cl_price_min: '0',
      cl_location: [4, 5],
      x: 0,
    },
    `site/api/v4/search?${usualQuery}&page=1&im_cl_category=7213&cl_category=7215&keyword=sofa&cl_price_min=0&cl_location[0]=4&cl_location[1]=5`,
  ],
  [
    'all mobile devices',
    { im_cl_category: mobiles },
    `site/api/v4/search?${usualQuery}&page=1&im_cl_category=7236&cl_category=7236`,
  ],
  [
    "a showroom's page",
    { im_cl_category: vehicles, cl_category: [100000032], vehicle_make: 4, showroomData: { path: '/s', uid: 7 } },
    `site/api/v4/search?${usualQuery}&page=1&im_cl_category=100556&cl_category=100000032&make=4&path=/s&uid=7`,
  ],
  [
    'cars, though a link gave its numbers as text',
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
    'used cars of a showroom, the newest first',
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
    'new and used cars alike',
    { im_cl_category: vehicles, cl_category: [cars], isBrandNew: true, isUsedCar: true },
    'vehicles-api/vehicles?per_page=20&cur_page=1',
  ],
  [
    'all properties of a category',
    { im_cl_category: homes, keyword: 'sea view' },
    'properties-api/properties?per_page=20&cur_page=1&keywords=sea view&category=1&category=3',
  ],
  [
    'properties for rent alone, with their types',
    { im_cl_category: homes, cl_category: [1] },
    'properties-api/properties?per_page=20&cur_page=1&category=1&propertyTypeIds=11&propertyTypeIds=12',
  ],
  [
    'properties for sale alone, whose types are not known',
    { im_cl_category: homes, cl_category: [3] },
    'properties-api/properties?per_page=20&cur_page=1&category=3',
  ],
  [
    'one type of property in two places',
    { im_cl_category: homes, cl_category: [1, 11], locations: ['{"areaId":5,"cityId":1}', '{"areaId":6,"cityId":1}'] },
    'properties-api/properties?per_page=20&cur_page=1&category=1&propertyTypeIds=11&areaIds=5&areaIds=6&cityIds=1',
  ],
])('asks for %s', async (_, search, asks) => {
  const { store, asked, pass } = await open();
  store.dispatch(searchItemsRequest(false, adRequest({ ...usual, ...search }, 0)));
  await pass();
  expect(parts(asked[0])).toBe(parts(`GET ${asks}`));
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
])('asks for %o', async (request, asks) => {
  const { store, asked, pass, results } = await open({ [`GET ${asks}`]: { body: {} } });
  store.dispatch(request);
  await pass();
  expect(parts(asked[0])).toBe(parts(`GET ${asks}`));
  // An answer without a list is a failure, and says so.
  expect(results()).toMatchObject({ fetching: false, error: expect.stringContaining('wrong') });
});

test('the makes that a showroom sells stand where its filters look for them', async () => {
  const makes = { 5: 'Kawasaki' };
  const { store, pass } = await open({
    'GET site/api/v4/search?cl_category=100000032&page=1&path=%2Fs': {
      body: { items: [], filters: { filters_value: { makes } } },
    },
  });
  store.dispatch(searchItemsRequest(false, adRequest({ cl_category: [100000032], showroomData: { path: '/s' } }, 0)));
  await pass();
  expect(store.getState().optionsList.showroomFilterValues).toMatchObject({
    vehicle_makes: { 100000032: { options: makes } },
  });
});

test('a showroom of cars whose owner has no name shows nothing, and not the cars of all', async () => {
  const { store, asked, pass, results } = await open();
  const search = { im_cl_category: vehicles, cl_category: [100000031], showroomData: { title: 'Dunes' } };
  store.dispatch(searchItemsRequest(false, adRequest(search, 0)));
  await pass();
  expect(asked).toEqual([]);
  expect(results()).toMatchObject({ fetching: false, error: '', searchItems: [], count: 0 });
});

const asksCars = (page: number) => `GET vehicles-api/vehicles?per_page=20&cur_page=${page}`;
const carSearch = (page: 0 | 1, refreshing = false, screen = 'a') =>
  searchItemsRequest(refreshing, adRequest({ im_cl_category: vehicles, cl_category: [cars] }, page), screen);

test('pages follow one another, and what is saved is marked though the user scrolls on', async () => {
  await signInBefore('token', 4_000_000_000);
  const saved = (from: number) =>
    `GET vehicles-api/favorite?${Array.from({ length: 20 }, (_, i) => `adIds=${from + i}`).join('&')}`;
  const { store, results, pass } = await open({
    [asksCars(1)]: carPage(1, 20),
    [asksCars(2)]: carPage(21, 20),
    [asksCars(3)]: carPage(41, 5),
    [saved(1)]: { body: [{ adId: 2 }], after: 30 },
    [saved(21)]: { status: 500 },
  });
  store.dispatch(carSearch(0));
  await pass(5);
  expect(results()).toMatchObject({ page: 1, hasMore: true, count: 45, fetching: false });
  store.dispatch(carSearch(1));
  await pass(40);
  expect(results().searchItems.filter(({ isFavorite }) => isFavorite)).toMatchObject([{ adId: 2 }]);
  store.dispatch(carSearch(1));
  await pass();
  expect(results()).toMatchObject({ page: 3, hasMore: false, error: '' });
  expect(results().searchItems.map((item) => 'adId' in item && item.adId)).toEqual(
    carPage(1, 45).body.adsCar.map(({ adId }) => adId),
  );
});

test('a failed page costs nothing but itself', async () => {
  const answers: Record<string, Answer> = { [asksCars(1)]: carPage(1, 20), [asksCars(2)]: { status: 500 } };
  const { store, results, pass } = await open(answers);
  store.dispatch(carSearch(0));
  await pass();
  store.dispatch(carSearch(1));
  await pass();
  expect(results()).toMatchObject({ page: 1, hasMore: true, error: 'Server is not available.' });
  const { adsCar, meta } = carPage(21, 19).body;
  // An ad without a number is none, and the page is a full one all the same.
  answers[asksCars(2)] = { body: { adsCar: [{ title: 'Odd' }, ...adsCar], meta } };
  store.dispatch(carSearch(1));
  await pass();
  expect(results()).toMatchObject({ page: 2, hasMore: true, error: '' });
  expect(results().searchItems).toHaveLength(39);
});

test('only the newest search counts, whichever kind it is of, and a screen clears no other', async () => {
  const jobs = { im_cl_category: 900000001 };
  const asksJobs = 'GET site/api/v4/search-jobs?im_cl_category=900000001&page=1';
  const { store, results, pass } = await open({
    [asksCars(1)]: { ...carPage(1, 20), after: 50 },
    [asksJobs]: { body: { items: [{ id: 9, title: 'Cook' }], count: 1 }, after: 20 },
  });
  store.dispatch(carSearch(0, false, 'home'));
  store.dispatch(searchJobItemsRequest(false, jobs, 'browse'));
  store.dispatch(searchItemsClear(false, 'home'));
  await pass(100);
  expect(results()).toMatchObject({ of: 'browse', searchItems: [{ id: 9 }], hasMore: true });

  store.dispatch(carSearch(0, false, 'home'));
  store.dispatch(searchItemsClear(false, 'home'));
  await pass(100);
  expect(results()).toMatchObject({ searchItems: [], fetching: false });
});
