import { expect, it } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { PriceSort } from '@/config/FilterConstants';
import { makeBackend } from '../dev/backend/backend';
import { makePeople } from '../dev/backend/data/people';
import { LARGE_MARKET, type MarketSize } from '../dev/backend/market';
import { control } from './control';
import { startPhone } from './phone';

/** The options to select in a filter, the text to type into it, or `true` to check it, by the filter's title. */
type Selections = Record<string, string | string[] | true>;

const startDate = new Date('2026-03-01T08:00:00Z');
const cars = { im_cl_category: CATEGORIES_IDS.Vehicles, cl_category: [SUB_CATEGORIES_IDS.Cars] };
const bikeShowroom = makePeople().find(({ name }) => name === 'Two Wheels Doha')!;

/** Opens the filters of a search. */
async function openFilters(search: object, { size, fault }: { size?: MarketSize; fault?: object } = {}) {
  const backend = makeBackend(startDate, size);
  const { asked, mend, fault: injectFault } = control(backend);
  if (fault) await injectFault(fault);
  const phone = await startPhone({ backend });
  await phone.sees('Vehicles');
  await phone.onBench(({ navigate }, searchValues) => {
    navigate('SearchStack', { screen: 'SearchScreen', params: { searchValues, openKeyboard: false } });
  }, search);
  await phone.press('Filter');
  const selectOptions = async (title: string, options: string[]) => {
    await phone.scrollTo(title);
    await phone.press(title);
    for (const option of options) {
      await phone.scrollTo(option);
      await phone.press(option);
    }
    await phone.press('Done');
  };
  return {
    phone,
    selectOptions,
    fault: injectFault,
    mend,
    /** Applies these filters, and returns the query that the back end gets. */
    async apply(selections: Selections) {
      for (const [title, value] of Object.entries(selections)) {
        await phone.scrollTo(title);
        if (value === true) await phone.press(title);
        else if (typeof value === 'string') await phone.type(title, value);
        else await selectOptions(title, value);
      }
      await phone.press('Apply');
      await phone.sees(/Results [1-9]/);
      const queries = await asked('');
      // Only the requests for search results have a page number, whose name depends on the back end.
      return queries.findLast(({ page, cur_page, curPage }) => [page, cur_page, curPage].includes('1'));
    },
  };
}

/** The parameters of the first page of results, for each kind of back end. */
const firstPage = { cur_page: '1', per_page: '20' };
const firstSitePage = { page: '1', as_array: '1', show_pined: '1', show_sold: '1', brand_new: '0' };

it.each<[string, object, Selections, object]>([
  [
    'cars',
    cars,
    { Make: ['Toyota'], Model: ['Corolla', 'Prado'], 'Max Price': '200000', 'Fuel Type': ['Petrol'] },
    {
      ...firstPage,
      vehicleMakes: 'Toyota',
      vehicleModels: ['Corolla', 'Prado'],
      yearMin: '0',
      priceMin: '0',
      priceMax: '200000',
      fuelTypeIds: '1',
    },
  ],
  [
    'one car',
    { ...cars, keyword: 'toyota', pricesort: PriceSort.HighToLow },
    {
      Make: ['Toyota'],
      Model: ['Prado'],
      Trim: ['TXL', 'VXL'],
      'Min Year': ['2019'],
      'Max Year': ['2019'],
      'Min Price': '90000',
      'Max Price': '92000',
      'Min Mileage': '112,000',
      'Max Mileage': '113000',
      'Min Engine Size': '3.5',
      'Max Engine Size': '4.5',
      Color: ['Silver', 'Red'],
      'Used Car': true,
    },
    {
      ...firstPage,
      keyword: 'toyota',
      sort_by: 'price_desc',
      vehicleMakes: 'Toyota',
      vehicleModels: 'Prado',
      vehicleTrims: ['TXL', 'VXL'],
      yearMin: '2019',
      yearMax: '2019',
      priceMin: '90000',
      priceMax: '92000',
      milageMin: '112000',
      milageMax: '113000',
      engineSizeMin: '3.5',
      engineSizeMax: '4.5',
      colorIds: ['3', '6'],
      isBrandNew: 'false',
    },
  ],
  [
    'other vehicles',
    { im_cl_category: CATEGORIES_IDS.Vehicles },
    {
      Type: ['Motorcycles'],
      Make: ['Yamaha'],
      Model: ['R6'],
      'Min Year': ['2015'],
      'Max Price': '30000',
      'Min Mileage': '10000',
      Location: ['West Bay, Doha', 'Madinat Khalifa, Doha'],
    },
    {
      ...firstSitePage,
      im_cl_category: '100556',
      cl_category: '103001',
      vehicle_make: '1',
      vehicle_make_model: '11',
      year_model_min: '2015',
      cl_price_min: '0',
      cl_price_max: '30000',
      mileage_min: '10000',
      'cl_location[0]': '102',
      'cl_location[1]': '112',
    },
  ],
  [
    'what a showroom sells',
    {
      im_cl_category: CATEGORIES_IDS.Vehicles,
      cl_category: [100000032],
      showroomData: { title: bikeShowroom.name, uid: bikeShowroom.uid },
    },
    { Make: ['Vespa'], Model: ['Primavera'] },
    {
      ...firstSitePage,
      im_cl_category: '100556',
      cl_category: '100000032',
      uid: String(bikeShowroom.uid),
      make: '4',
      model: '41',
      year_model_min: '0',
    },
  ],
  [
    'homes',
    { im_cl_category: CATEGORIES_IDS.Properties },
    {
      Type: ['Rent'],
      'Type 2': ['Villa'],
      Location: ['Nuaija (Doha)', 'Al Waab (Al Rayyan)'],
      'Min Price': '10000',
      'Max Price': '11000',
      Bedrooms: ['3', '4'],
      Features: ['Covered parking', 'Balcony'],
      'Internet included': true,
    },
    {
      ...firstPage,
      category: '1',
      propertyTypeIds: '2',
      areaIds: ['109', '301'],
      cityIds: ['1', '3'],
      priceMin: '10000',
      priceMax: '11000',
      bedroomIds: ['4', '5'],
      featureIds: ['7', '1'],
      hasInternet: 'true',
    },
  ],
  [
    'phones',
    { im_cl_category: CATEGORIES_IDS.MobileDevices },
    { Type: ['Mobile Phones'], 'Device Make': ['Apple'], 'Device Model': ['iPhone 14'] },
    { ...firstSitePage, im_cl_category: '7236', cl_category: '7272', device_make: '1', device_make_model: '3' },
  ],
  [
    'jobs',
    { im_cl_category: CATEGORIES_IDS.Jobs },
    {
      Role: ['Information Technology'],
      Position: ['Software Developer'],
      'Employment Type': ['Part time'],
      Level: ['Experienced'],
      Experience: ['4 to 7 years'],
      Location: ['Fox Hills, Lusail'],
    },
    {
      ...firstSitePage,
      im_cl_category: '900000001',
      role: '116926',
      job_role_position: '1169261',
      emp_type: '2',
      level: '2',
      years: '3',
      'cl_location[0]': '201',
    },
  ],
  [
    'job seekers',
    { im_cl_category: CATEGORIES_IDS.JobSeeker },
    {
      Experience: ['8 years and more'],
      Nationality: ['British'],
      'Jobseeker Gender': ['Female'],
      Location: ['Al Wukair, Al Wakrah'],
    },
    {
      ...firstSitePage,
      im_cl_category: '900000002',
      years: '4',
      nationality: '11',
      jobseeker_gender: 'female',
      'jobseeker_location[0]': '401',
    },
  ],
  [
    'à la carte offers',
    { im_cl_category: CATEGORIES_IDS.ZelloraRewards, isDorarOnly: 'true', keyword: 'bowling' },
    { Type: ['Leisure'], 'Type 2': ['Family Fun'] },
    {
      curPage: '1',
      perPage: '20',
      search: 'bowling',
      isDorarOnly: 'true',
      categoryIds: '203',
      subCategoryIds: '232',
    },
  ],
])('filters for %s are sent to the back end, and stay selected', async (_, search, selections, query) => {
  const { phone, apply } = await openFilters(search);
  expect(await apply(selections)).toEqual(query);
  await phone.press('Filter');
  // A year that isn't selected is sent as 0, but must not be displayed.
  expect(phone.texts()).not.toContain('0');
  // A type can have the same id as its parent category, which must not open another level.
  expect(phone.texts()).not.toContain('Type 3');
  for (const value of Object.values(selections)) {
    if (Array.isArray(value)) await phone.scrollTo(value.join(', '));
    // Numbers are displayed with separators.
    else if (value !== true) await phone.scrollTo(Number(value.replace(',', '')).toLocaleString('en'));
  }
});

it('a search in all categories can be limited to one category and extended again', async () => {
  const { phone, selectOptions, apply } = await openFilters({ keyword: 'toyota' });
  await phone.press('Vehicles');
  expect(phone.texts()).toContain('Trim');
  await selectOptions('Type', ['Motorcycles']);
  expect(phone.texts()).not.toContain('Trim');
  await phone.press('Remove Vehicles');
  await phone.press('Properties');
  await selectOptions('Type', ['Rent']);
  await phone.press('Remove Properties');
  await phone.press('Vehicles');
  await selectOptions('Type', ['Cars']);

  // A second selection adds to the first one.
  await selectOptions('Color', ['Red']);
  await selectOptions('Color', ['Black']);
  await phone.sees('Red, Black');
  await phone.scroll(0);
  await selectOptions('Min Year', ['2020']);
  await selectOptions('Max Year', ['2018']);
  await phone.press('Apply');
  await phone.sees(/can not be less/);
  await phone.press('Clear All');
  expect(phone.texts()).not.toContain('2018');
  await phone.type('Min Price', '900');
  await phone.type('Max Price', '90');
  await phone.press('Apply');
  await phone.sees('Max Price can not be less than min Price');
  await phone.press('Clear All');
  expect(await apply({})).toEqual({
    ...firstSitePage,
    im_cl_category: '100556',
    keyword: 'toyota',
    year_model_min: '0',
  });
});

it('one make offers all its 3,000 models, and two makes offer none', async () => {
  const { phone, selectOptions } = await openFilters(cars, { size: LARGE_MARKET });
  await selectOptions('Make', ['Toyota']);
  await phone.press('Model');
  await phone.type('Search', '2999');
  await phone.press('Toyota Series 2999');
  await phone.press('Done');
  await phone.sees('Toyota Series 2999');
  await selectOptions('Make', ['Kia']);
  await phone.sees('Toyota, Kia');
  expect(phone.texts()).not.toContain('Toyota Series 2999');
  // The list of models doesn't open.
  await phone.press('Model');
  await phone.sees('Apply');
});

it('the models can only be selected after the type and the make', async () => {
  const { phone, selectOptions } = await openFilters({ im_cl_category: CATEGORIES_IDS.Vehicles });
  await phone.press('Model');
  await phone.sees('Please choose a Type');
  await selectOptions('Type', ['Motorcycles']);
  await phone.press('Model');
  await phone.sees('Please choose Make');
});

it('another role removes the position that belonged to the previous one', async () => {
  const { phone, selectOptions, apply } = await openFilters({ im_cl_category: CATEGORIES_IDS.Jobs });
  await selectOptions('Role', ['Banking']);
  await selectOptions('Position', ['Teller']);
  await selectOptions('Role', ['Media']);
  expect(phone.texts()).not.toContain('Teller');
  expect(await apply({})).not.toHaveProperty('job_role_position');
});

it.each([
  [
    'homes',
    { im_cl_category: CATEGORIES_IDS.Properties, cl_category: [1] },
    '/properties-api/filters/order',
    'Bedrooms',
  ],
  ['phones', { im_cl_category: CATEGORIES_IDS.MobileDevices }, '/site/api/v4/filters', 'Device Make'],
])('filters for %s that failed to load can be reloaded', async (_, search, path, filter) => {
  const { phone, mend } = await openFilters(search, { fault: { match: `GET ${path}`, status: 500, body: {} } });
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees(filter);
});

it('if the models or trims fail to load, an error appears and the next tap reloads them', async () => {
  const optionsFault = { match: 'GET /vehicles-api/filters/vehicle-', status: 500, body: {} };
  const { phone, selectOptions, fault, mend } = await openFilters(cars, { fault: optionsFault });
  await selectOptions('Make', ['Toyota']);
  await phone.sees('Server is not available.');
  await mend();
  await phone.press('Model');
  await fault(optionsFault);
  await selectOptions('Model', ['Corolla']);
  await phone.sees('Corolla');
  await mend();
  await phone.press('Trim');
  await selectOptions('Trim', ['XLI']);
  await phone.sees('XLI');
});
