import { expect, it } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { makeBackend } from '../dev/backend/backend';
import { makeMarket } from '../dev/backend/market';
import { isIPhone } from './bundle';
import { control, sentTo } from './control';
import { type Phone, startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

const startDate = new Date('2026-03-01T08:00:00Z');
const cars = { im_cl_category: CATEGORIES_IDS.Vehicles, cl_category: [SUB_CATEGORIES_IDS.Cars] };
const items = { im_cl_category: CATEGORIES_IDS.Items };

const market = makeMarket(startDate);
const countPublished = (ads: readonly { status: string }[]) =>
  `Results ${ads.filter(({ status }) => status === NEXT_AD_STATUS.PUBLISHED).length}`;
const ALL_CARS = countPublished(market.cars);
/** The ids of the categories are 1 for rent and 3 for sale. */
const countHomes = (...categoryIds: number[]) =>
  countPublished(market.homes.filter(({ category }) => categoryIds.includes(category.id)));

/** Starts the app and, if there is a search, opens its results. */
async function openApp(search?: object) {
  const backend = makeBackend(startDate);
  const phone = await startPhone({ backend });
  await phone.sees('Vehicles');
  if (search) await openSearch(phone, search);
  return { phone, ...control(backend) };
}

const openSearch = (phone: Phone, search: object) =>
  phone.openLink(`zel://SearchScreen/${encodeURIComponent(JSON.stringify(search))}`);

const getResultCount = (phone: Phone) => phone.texts().find((text) => text.startsWith('Results'));
const getPrices = (phone: Phone) =>
  phone.texts().flatMap((text) => (/^[\d,]+ QAR$/.test(text) ? Number(text.replace(/\D/g, '')) : []));

it('search results can be sorted and change their layout, and stay the same after opening an ad', async () => {
  const { phone, asked } = await openApp();
  phone.services.late['/vehicles?'] = 3000;
  await phone.type('Search', 'jeep\n');
  // The number of results isn't known yet.
  expect(getResultCount(phone)).toBe('Results');
  await phone.sees(/Results [1-9]/);
  delete phone.services.late['/vehicles?'];
  await phone.press('SORT BY');
  expect(getScreenText(phone)).toContain(
    'SORT BY | Default | Most Recent | Price-Lowest to Highest | Price-Highest to Lowest | Home',
  );
  expect(phone.checked()).toContain('Default');
  if (!isIPhone) {
    // Closing the list of options doesn't start a search.
    await phone.back();
    await phone.press('SORT BY');
  }
  // A second tap right after the first must not send another request.
  await phone.press('Price-Highest to Lowest', 50);
  await phone.press('Price-Highest to Lowest');
  const shownPrices = getPrices(phone);
  expect(shownPrices).toEqual(shownPrices.toSorted((a, b) => b - a));
  expect(await asked('/vehicles')).toMatchObject([{ keyword: 'jeep' }, { sort_by: 'price_desc', cur_page: '1' }]);

  await phone.press('Change layout');
  await phone.press('Change layout');
  await phone.scrollTo(/Grand Cherokee/);
  await phone.press(/Grand Cherokee/);
  expect(getResultCount(phone)).toBeUndefined();
  await phone.back();
  await phone.sees(/Grand Cherokee/);
  expect((await asked('/vehicles')).filter(({ keyword }) => keyword)).toHaveLength(2);

  await phone.press('Clear');
  await phone.sees(ALL_CARS);
});

/** Returns all visible texts as one line, to compare several neighbouring ones at once. */
const getScreenText = (phone: Phone) => phone.texts().join(' | ');

it('search results show the details of each kind of ad, in three layouts', async () => {
  const { phone } = await openApp();
  const kinds: [search: object, picture: string, title: string, details: { list: string; others: string }][] = [
    [
      { ...cars, keyword: 'picanto' },
      'compact-white',
      'Featured | Kia Picanto GT Line 2016',
      { list: '2016, 94,500km | 15,000 QAR | Al Sadd, Doha | 4', others: '15,000 QAR | 4' },
    ],
    [
      { im_cl_category: CATEGORIES_IDS.Properties, cl_category: [3], keyword: 'mansoura' },
      'tower',
      '1 bedroom with balcony in Al Mansoura, title deed ready | Ready To Move In',
      { list: '860,000 QAR | Al Mansoura, Doha | 5', others: '860,000 QAR | 5' },
    ],
    [
      { im_cl_category: CATEGORIES_IDS.Jobs, keyword: 'rider' },
      'logo-camel',
      'Promoted | Delivery Rider - join now',
      { list: 'Delivery Rider | Part time | Ain Khaled, Al Rayyan | Dunes Motors', others: 'Part time' },
    ],
    [
      { im_cl_category: CATEGORIES_IDS.ZelloraRewards, keyword: 'massage' },
      'lotus',
      'Featured | 45% off | 60-minute massage | 45% Discount',
      { list: '176 QAR | Al Erkyah, Muaither | 4', others: '176 QAR | Al Erkyah, Muaither | 4' },
    ],
  ];
  for (const [search, picture, title, { list, others }] of kinds) {
    await openSearch(phone, search);
    for (const details of [list, others, others]) {
      await phone.sees(/Results [1-9]/);
      expect(getScreenText(phone)).toContain(`${title} | ${details}`);
      expect(phone.pictures()[0]).toContain(picture);
      await phone.press('Change layout');
    }
  }
});

it('the statistics get each search with its category, and the ads that it has found', async () => {
  const backend = makeBackend(startDate);
  const services = Services.withFirebase();
  const phone = await startSignedIn({ backend, services });
  await phone.press('Browse');
  await phone.type('Search', 'kia\n');
  await phone.sees(/Results [1-9]/);
  await phone.press('SORT BY');
  await phone.press('Most Recent');
  await phone.press('Filter');
  await phone.press('Apply');
  await phone.back();
  await phone.press('Items');
  await phone.press('Bedroom');
  await phone.type('Search', 'bed\n');
  await phone.sees(/Results [1-9]/);
  await phone.back();
  await phone.press('Search');
  expect(getScreenText(phone)).toMatch(/bed \| Items > Bedroom \| kia \| Cars$/);
  await phone.back();
  await openSearch(phone, {});
  await phone.type('Search', 'lamp\n');
  await phone.sees(/Results/);

  const { asked, sent } = control(backend);
  const keyword = { keyword: 'kia', per_page: '20', cur_page: '1' };
  expect(await asked('/vehicles')).toEqual([
    keyword,
    { ...keyword, sort_by: 'createdDate_desc' },
    { ...keyword, sort_by: 'createdDate_desc', yearMin: '0' },
  ]);
  const searchEvents = services.events.filter(({ name }) => /search|browse|applied/.test(name));
  const inCars = { categoryId: '100556', subCategoryId: '11234', subCategoryName: 'Cars' };
  const inItems = { categoryId: '100566', categoryName: 'Items' };
  const inBedroom = { ...inItems, subCategoryId: '106426', subCategoryName: 'Bedroom' };
  expect(searchEvents).toMatchObject([
    { name: 'global_search', key: 'kia', categoryId: '11234', categoryName: 'Cars', userId: '1001' },
    { name: 'applied_sorting', ...inCars, isGlobalSearch: 'false' },
    { name: 'applied_filters', ...inCars, isGlobalSearch: 'false' },
    { name: 'browse_category', ...inItems },
    { name: 'browse_subCategory', ...inBedroom },
    { name: 'browse_search', key: 'bed', ...inBedroom },
    { name: 'global_search', key: 'lamp', categoryId: '-' },
  ]);

  expect((await asked('/shared/analytics'))[0]).toEqual({ vertical: '1', type: '7' });
  const { adsCar } = await (await backend.request('/vehicles-api/vehicles?keyword=kia')).json();
  const foundCars = adsCar.map(({ adId }: { adId: number }) => adId);
  expect((await sent(/shared\/analytics/))[0]).toEqual({ impressions: foundCars, url: 'SearchScreen' });
  const [record] = await (await backend.request('/dev/analytics')).json();
  expect(record).toMatchObject({
    header: { index: { _type: 'impression' } },
    document: { entity_id: String(adsCar[0].adId), entity_uid: String(adsCar[0].user.id), uid: '1001' },
  });
});

it('"Hide sold" and "Brand new only" keep the search text and the order', async () => {
  const { phone, asked } = await openApp({ im_cl_category: CATEGORIES_IDS.MobileDevices, keyword: 'galaxy' });
  await phone.press('SORT BY');
  await phone.press('Price-Lowest to Highest');
  await phone.press('Hide sold');
  await phone.press('Brand new only');
  await phone.press('Hide sold');
  await phone.sees(/Results [1-9]/);
  const [first, ...searches] = await asked('/search');
  const sorted = { ...first, show_pined: undefined, pricesort: 'lowToHighPrice' };
  const changed = { ...sorted, show_pined: '1' };
  expect(searches).toEqual([
    sorted,
    { ...changed, show_sold: '0' },
    { ...changed, show_sold: '0', brand_new: '1' },
    { ...changed, brand_new: '1' },
  ]);
  await phone.press('Filter');
  // The search was opened in this category, so it can't leave it.
  expect(phone.spoken()).toContain('Mobile Phones & Tablets');
  expect(phone.spoken()).not.toContain('Remove Mobile Phones & Tablets');
});

it('administrators can sort job seekers by their creation date, and scroll down to the oldest', async () => {
  const backend = makeBackend(startDate);
  const phone = await startSignedIn({ backend, username: 'admin' });
  await phone.sees('Vehicles');
  await openSearch(phone, { im_cl_category: CATEGORIES_IDS.JobSeeker });
  await phone.press('SORT BY');
  expect(getScreenText(phone)).toContain('SORT BY | Most Recent | Created Date');
  await phone.press('Created Date');
  await phone.scroll(2000);
  const [search, sortedSearch, nextPage] = await control(backend).asked('/search-jobseekers');
  expect(sortedSearch).toEqual({ ...search, show_pined: undefined, createsort: 'desc' });
  expect(nextPage).toEqual({ ...sortedSearch, page: '2' });
  await phone.scrollTo('Video Editor looking for a new role');
});

it('an ad that its owner deletes disappears from the search results', async () => {
  const phone = await startSignedIn({ backend: makeBackend(startDate) });
  await phone.sees('Vehicles');
  await openSearch(phone, { ...cars, keyword: 'camaro' });
  await phone.sees(/Results [1-9]/);
  const resultCount = Number(getResultCount(phone)?.replace('Results ', ''));
  // Only the user's own ad has this label.
  await phone.press('Price reduced');
  await phone.press('More options');
  await phone.press('Delete');
  await phone.press('Remove');
  await phone.sees(`Results ${resultCount - 1}`);
});

it("the user's favourites are marked among the search results, and can be removed there", async () => {
  const backend = makeBackend(startDate);
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await openSearch(phone, { ...cars, keyword: 'suzuki' });
  await phone.sees(/Results [1-9]/);
  expect(phone.checked()).toEqual(['Favorite', 'Home']);
  await openSearch(phone, { im_cl_category: CATEGORIES_IDS.Properties, keyword: 'marina cleaning twice' });
  await phone.sees('Results 1');
  expect((await control(backend).asked('/shared/analytics')).at(-1)).toMatchObject({ vertical: '2' });
  expect(phone.checked()).toEqual(['Favorite', 'Home']);
  await phone.press('Favorite');
  expect(await sentTo(backend, '/user-favorites/un-mark')).toEqual({ adId: '520067' });
  // Another layout draws new cards.
  await phone.press('Change layout');
  expect(phone.checked()).toEqual(['Home']);
});

it('sorting the results scrolls back to the first one', async () => {
  const { phone } = await openApp({ ...cars, createsort: 'desc' });
  await phone.scroll(2200);
  await phone.press('SORT BY');
  expect(phone.checked()).toContain('Most Recent');
  await phone.press('Price-Lowest to Highest');
  const shownPrices = getPrices(phone);
  await phone.scroll(0);
  expect(getPrices(phone)).toEqual(shownPrices);
});

it.each([
  ['a role', { im_cl_category: '900000001', job_role: '115766' }, /./, /Results [1-9]/],
  ['every home', { im_cl_category: CATEGORIES_IDS.Properties }, 'Properties', countHomes(1, 3)],
  ['rent', { im_cl_category: CATEGORIES_IDS.Properties, cl_category: [1] }, 'Rent', countHomes(1)],
  ['sale', { im_cl_category: CATEGORIES_IDS.Properties, cl_category: [3] }, 'Sale', countHomes(3)],
  [
    'a showroom',
    {
      im_cl_category: CATEGORIES_IDS.Vehicles,
      cl_category: [100000031],
      showroomData: { title: 'Dunes Motors', ownerName: 'Dunes Motors', phone: '+97455500000', email: 'a@b.example' },
    },
    'Dunes Motors',
    /Results \d/,
  ],
])('a search for %s has results, and its name in the header', async (_, search, expectedTitle, results) => {
  const { phone } = await openApp(search);
  await phone.sees(results);
  await phone.sees(expectedTitle);
});

it('the next page loads before the end of the list, and can be reloaded if it fails', async () => {
  const { phone, asked, fault, mend } = await openApp(cars);
  const pages = async () => (await asked('/vehicles')).map(({ cur_page }) => cur_page);
  await phone.sees(ALL_CARS);
  expect(await pages()).toEqual(['1']);
  await phone.scroll(2200);
  expect(await pages()).toEqual(['1', '2']);

  await fault({ match: 'GET /vehicles-api/vehicles', status: 500, body: {} });
  await phone.scroll(5600);
  await phone.sees('Server is not available.');
  await phone.scroll(5000);
  expect(await pages()).toEqual(['1', '2', '3']);
  expect(getResultCount(phone)).toBe(ALL_CARS);

  await mend();
  await phone.scrollTo('Try again');
  await phone.press('Try again');
  await phone.scroll(9000);
  expect(await pages()).toEqual(['1', '2', '3', '3', '4']);
});

it('a failed refresh of a complete list can be repeated', async () => {
  const { phone, asked, fault } = await openApp({ ...cars, keyword: 'jeep' });
  await phone.sees(/Results [1-9]/);
  await fault({ match: 'GET /vehicles-api/vehicles', status: 500, times: 1 });
  await phone.drag(/^Jeep/, { y: 250 });
  await phone.scrollTo('Try again');
  await phone.press('Try again');
  expect((await asked('/vehicles')).map(({ cur_page }) => cur_page)).toEqual(['1', '1', '1']);
  expect(phone.texts()).not.toContain('Try again');
});

it('a failed search goes back, but one with a typed text stays open and is repeated when the network is back', async () => {
  const { phone, asked, fault, mend } = await openApp();
  await fault({ match: 'GET /vehicles-api/vehicles', status: 500, body: {} });
  await openSearch(phone, cars);
  await phone.sees('Server is not available.');
  await phone.sees('Vehicles');
  await fault({ match: 'GET /site/api/v4/search-jobs', body: { message: 'Back at five' }, status: 500 });
  await openSearch(phone, { im_cl_category: CATEGORIES_IDS.Jobs });
  await phone.sees('Back at five');
  await phone.sees('Vehicles');

  await phone.type('Search', 'toyota\n');
  await phone.sees('Try again');
  await phone.sees('toyota');
  expect(getResultCount(phone)).toBe('Results');
  await phone.back();

  await mend();
  await openSearch(phone, cars);
  await phone.sees(ALL_CARS);
  await phone.connect(false);
  await phone.type('Search', 'kia\n');
  await phone.sees('Try again');
  await phone.sees('kia');
  await phone.connect(true);
  await phone.sees(/Kia/);
  expect((await asked('/vehicles')).filter(({ keyword }) => keyword === 'kia')).toHaveLength(1);
});

it('two searches keep their own results, and each starts at its top after going back', async () => {
  const { phone } = await openApp(cars);
  await phone.sees(ALL_CARS);
  const firstPrices = getPrices(phone);
  await phone.scroll(2200);
  expect(getPrices(phone)).not.toEqual(firstPrices);
  await phone.onBench(
    ({ navigate }, searchValues) => navigate('SearchStack', { screen: 'SearchScreen', params: { searchValues } }),
    items,
  );
  await phone.sees('Items');
  // There are fewer than a hundred items, but more cars.
  await phone.sees(/Results \d\d$/);
  await phone.back();
  await phone.sees(ALL_CARS);
  expect(getPrices(phone)).toEqual(firstPrices);

  await phone.type('Search', 'toyota\n');
  await openSearch(phone, { im_cl_category: '100566', keyword: 'sofa' });
  await phone.sees('sofa');
  await phone.sees(/Results [1-9]$/);
});

it('an ad of a web shop opens the shop', async () => {
  const { phone, fault } = await openApp();
  const shopAddress = 'https://shop.example/lamp';
  const lamp = { id: 900491, title: 'Desk lamp', type: 'classified', duvazo_shop_url: shopAddress };
  await fault({ match: 'GET /site/api/v4/search', body: { items: [lamp], count: 1 } });
  await openSearch(phone, items);
  await phone.press('Desk lamp');
  expect(phone.services.opened).toEqual([shopAddress]);
});

it('an empty search sends no request, and a text without matches has no results', async () => {
  const { phone, asked } = await openApp({});
  await phone.sees('Search anything or');
  expect(getResultCount(phone)).toBeUndefined();
  expect(await asked('/search')).toEqual([]);
  await phone.type('Search', 'xyzzy\n');
  await phone.sees('Results 0');
  await phone.sees('Search anything or');
});

it('a search that was limited to a category can be extended to all again', async () => {
  const { phone } = await openApp({ keyword: 'a' });
  await phone.press('Filter');
  await phone.press('Vehicles');
  await phone.press('Apply');
  await phone.sees('Other Vehicles');
  await phone.press('Filter');
  await phone.press('Remove Vehicles');
  await phone.sees('Jobs');
});

it('an entry of the search history uses its original category, and can be removed', async () => {
  const { phone, asked } = await openApp();
  await phone.press('Browse');
  await phone.press('Items');
  await phone.press('Search');
  await phone.type('Search', 'sofa\n');
  await phone.sees(/Results [1-9]/);
  await phone.back();
  await phone.back();
  await phone.press('Services');
  await phone.press('Search');
  await phone.press('sofa');
  await phone.sees(/Results [1-9]/);
  const search = { im_cl_category: '100566', keyword: 'sofa' };
  expect(await asked('/search')).toMatchObject([search, search]);
  await phone.back();
  await phone.press('Search');
  await phone.press('Remove sofa');
  expect(phone.texts()).not.toContain('sofa');
});
