import { expect, it } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { makePeople } from '../dev/backend/data/people';
import { LARGE_MARKET, type MarketSize } from '../dev/backend/market';
import { control } from './control';
import { startPhone } from './phone';

/** The options to select in a filter, or the text to type into it, by the filter's title. */
type Selections = Record<string, string | string[]>;

const startDate = new Date('2026-03-01T08:00:00Z');
const cars = { im_cl_category: CATEGORIES_IDS.Vehicles, cl_category: [SUB_CATEGORIES_IDS.Cars] };
const bikeShowroom = makePeople().find(({ name }) => name === 'Two Wheels Doha')!;

/** Opens the filters of a search. */
async function openFilters(search: object, { size, fault }: { size?: MarketSize; fault?: object } = {}) {
  const backend = makeBackend(startDate, size);
  const { asked, mend, ...server } = control(backend);
  if (fault) await server.fault(fault);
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
    mend,
    /** Applies these filters, and returns the query that the back end gets. */
    async apply(selections: Selections) {
      for (const [title, value] of Object.entries(selections)) {
        if (typeof value === 'object') await selectOptions(title, value);
        else {
          await phone.scrollTo(title);
          await phone.type(title, value);
        }
      }
      await phone.press('Apply');
      await phone.sees(/Results [1-9]/);
      const queries = await asked('');
      // Only the requests for search results have a page number, whose name depends on the back end.
      return queries.findLast((query) => 'page' in query || 'cur_page' in query);
    },
  };
}

it.each<[string, object, Selections, object]>([
  [
    'cars',
    cars,
    {
      Make: ['Toyota'],
      Model: ['Corolla', 'Prado'],
      'Max Price': '200000',
      'Fuel Type': ['Petrol'],
    },
    {
      vehicleMakes: 'Toyota',
      vehicleModels: ['Corolla', 'Prado'],
      yearMin: '0',
      priceMin: '0',
      priceMax: '200000',
      fuelTypeIds: '1',
    },
  ],
  [
    'other vehicles',
    { im_cl_category: CATEGORIES_IDS.Vehicles },
    { Type: ['Motorcycles'], Make: ['Yamaha'], Model: ['R6'], 'Min Year': ['2015'] },
    { cl_category: '103001', vehicle_make: '1', vehicle_make_model: '11', year_model_min: '2015' },
  ],
  [
    'what a showroom sells',
    {
      im_cl_category: CATEGORIES_IDS.Vehicles,
      cl_category: [100000032],
      showroomData: { title: bikeShowroom.name, uid: bikeShowroom.uid },
    },
    { Make: ['Vespa'], Model: ['Primavera'] },
    { make: '4', model: '41' },
  ],
  [
    'homes',
    { im_cl_category: CATEGORIES_IDS.Properties },
    { Type: ['Rent'], 'Type 2': ['Apartment'], Bedrooms: ['2'], 'Max Price': '9000' },
    { category: '1', propertyTypeIds: '1', bedroomIds: '3', priceMin: '0', priceMax: '9000' },
  ],
  [
    'phones',
    { im_cl_category: CATEGORIES_IDS.MobileDevices },
    { Type: ['Mobile Phones'], 'Device Make': ['Apple'], 'Device Model': ['iPhone 14'] },
    { cl_category: '7272', device_make: '1', device_make_model: '3' },
  ],
  [
    'jobs',
    { im_cl_category: CATEGORIES_IDS.Jobs },
    { Role: ['Administration'], Position: ['Office Administrator'] },
    { role: '115766', job_role_position: '1157661' },
  ],
])('filters for %s are sent to the back end, and stay selected', async (_, search, selections, query) => {
  const { phone, apply } = await openFilters(search);
  expect(await apply(selections)).toMatchObject(query);
  await phone.press('Filter');
  // A year that isn't selected is sent as 0, but must not be displayed.
  expect(phone.texts()).not.toContain('0');
  // A type can have the same id as its parent category, which must not open another level.
  expect(phone.texts()).not.toContain('Type 3');
  for (const value of Object.values(selections))
    await phone.scrollTo(typeof value === 'string' ? Number(value).toLocaleString('en') : value.join(', '));
  expect(phone.errors).toEqual([]);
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

  await selectOptions('Min Year', ['2020']);
  await selectOptions('Max Year', ['2018']);
  await phone.press('Apply');
  await phone.sees(/can not be less/);
  await phone.press('Clear All');
  expect(phone.texts()).not.toContain('2018');
  expect(await apply({})).toMatchObject({ keyword: 'toyota' });
  expect(phone.errors).toEqual([]);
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
  expect(phone.errors).toEqual([]);
});

it('filters that failed to load can be reloaded', async () => {
  const filterOrderFault = { match: 'GET /properties-api/filters/order', status: 500, body: {} };
  const { phone, mend } = await openFilters(
    { im_cl_category: CATEGORIES_IDS.Properties, cl_category: [1] },
    { fault: filterOrderFault },
  );
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees('Bedrooms');
  expect(phone.errors).toEqual([]);
});

it('if the models fail to load, an error appears and the next tap reloads them', async () => {
  const modelsFault = { match: 'GET /vehicles-api/filters/vehicle-models', status: 500, body: {} };
  const { phone, selectOptions, mend } = await openFilters(cars, { fault: modelsFault });
  await selectOptions('Make', ['Toyota']);
  await phone.sees('Server is not available.');
  await mend();
  await phone.press('Model');
  await selectOptions('Model', ['Corolla']);
  await phone.sees('Corolla');
  expect(phone.errors).toEqual([]);
});
