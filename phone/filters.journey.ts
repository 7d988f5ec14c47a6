import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { makePeople } from '../dev/backend/data/people';
import { crowded, type Size } from '../dev/backend/market';
import { control } from './control';
import { startPhone } from './phone';

/** Filters with the options to pick, and fields with what is typed. */
type Steps = Record<string, string | string[]>;

const start = new Date('2026-03-01T08:00:00Z');
const cars = { im_cl_category: 100556, cl_category: [11234] };
const bikes = makePeople().find(({ name }) => name === 'Two Wheels Doha')!;

async function open(search: object, size?: Size, fault?: object) {
  const backend = makeBackend(start, size);
  const { asked, mend, ...server } = control(backend);
  if (fault) await server.fault(fault);
  const phone = await startPhone({ backend });
  await phone.sees('Vehicles');
  await phone.onBench(({ navigate }, searchValues) => {
    navigate('SearchStack', { screen: 'SearchScreen', params: { searchValues, openKeyboard: false } });
  }, search);
  await phone.press('Filter');
  const pick = async (title: string, options: string[]) => {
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
    pick,
    mend,
    /** Fills the filters in, and tells what the back ends are asked for then. */
    async apply(steps: Steps) {
      for (const [title, value] of Object.entries(steps)) {
        if (typeof value === 'object') await pick(title, value);
        else {
          await phone.scrollTo(title);
          await phone.type(title, value);
        }
      }
      await phone.press('Apply');
      await phone.sees(/Results [1-9]/);
      return (await asked('')).findLast((query) => 'page' in query || 'cur_page' in query);
    },
  };
}

it.each<[string, object, Steps, object]>([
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
    { im_cl_category: 100556 },
    { Type: ['Motorcycles'], Make: ['Yamaha'], Model: ['R6'], 'Min Year': ['2015'] },
    { cl_category: '103001', vehicle_make: '1', vehicle_make_model: '11', year_model_min: '2015' },
  ],
  [
    'what a showroom sells',
    { im_cl_category: 100556, cl_category: [100000032], showroomData: { title: bikes.name, uid: bikes.uid } },
    { Make: ['Vespa'], Model: ['Primavera'] },
    { make: '4', model: '41' },
  ],
  [
    'homes',
    { im_cl_category: 100561 },
    { Type: ['Rent'], 'Type 2': ['Apartment'], Bedrooms: ['2'], 'Max Price': '9000' },
    { category: '1', propertyTypeIds: '1', bedroomIds: '3', priceMin: '0', priceMax: '9000' },
  ],
  [
    'phones',
    { im_cl_category: 7236 },
    { Type: ['Mobile Phones'], 'Device Make': ['Apple'], 'Device Model': ['iPhone 14'] },
    { cl_category: '7272', device_make: '1', device_make_model: '3' },
  ],
  [
    'jobs',
    { im_cl_category: 900000001 },
    { Role: ['Administration'], Position: ['Office Administrator'] },
    { role: '115766', job_role_position: '1157661' },
  ],
])('%s: found by what is chosen, which is still there when one comes back', async (_, search, steps, query) => {
  const { phone, apply } = await open(search);
  expect(await apply(steps)).toMatchObject(query);
  await phone.press('Filter');
  // The year that nobody chose is sent as 0.
  expect(phone.texts()).not.toContain('0');
  // A type may have the id of the level above it, which goes on.
  expect(phone.texts()).not.toContain('Type 3');
  for (const value of Object.values(steps))
    await phone.scrollTo(typeof value === 'string' ? Number(value).toLocaleString('en') : value.join(', '));
  expect(phone.errors).toEqual([]);
});

it('a search of everything is narrowed to a category, and leaves it again', async () => {
  const { phone, pick, apply } = await open({ keyword: 'toyota' });
  await phone.press('Vehicles');
  expect(phone.texts()).toContain('Trim');
  await pick('Type', ['Motorcycles']);
  // Motorcycles have none.
  expect(phone.texts()).not.toContain('Trim');
  await phone.press('Remove Vehicles');
  await phone.press('Properties');
  await pick('Type', ['Rent']);
  await phone.press('Remove Properties');
  await phone.press('Vehicles');
  await pick('Type', ['Cars']);

  await pick('Min Year', ['2020']);
  await pick('Max Year', ['2018']);
  await phone.press('Apply');
  await phone.sees(/can not be less/);
  await phone.press('Clear All');
  expect(phone.texts()).not.toContain('2018');
  expect(await apply({})).toMatchObject({ keyword: 'toyota' });
  expect(phone.errors).toEqual([]);
});

it('one make has 3,000 models at hand, two have none in common', async () => {
  const { phone, pick } = await open(cars, crowded);
  await pick('Make', ['Toyota']);
  await phone.press('Model');
  await phone.type('Search', '2999');
  await phone.press('Toyota Series 2999');
  await phone.press('Done');
  await phone.sees('Toyota Series 2999');
  await pick('Make', ['Kia']);
  await phone.sees('Toyota, Kia');
  expect(phone.texts()).not.toContain('Toyota Series 2999');
  await phone.press('Model');
  await phone.sees('Apply');
  expect(phone.errors).toEqual([]);
});

it('filters that did not come are asked for again', async () => {
  const order = { match: 'GET /properties-api/filters/order', status: 500, body: {} };
  const { phone, mend } = await open({ im_cl_category: 100561, cl_category: [1] }, undefined, order);
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees('Bedrooms');
  expect(phone.errors).toEqual([]);
});

it('models that did not come are told, and come with a tap', async () => {
  const models = { match: 'GET /vehicles-api/filters/vehicle-models', status: 500, body: {} };
  const { phone, pick, mend } = await open(cars, undefined, models);
  await pick('Make', ['Toyota']);
  await phone.sees('Server is not available.');
  await mend();
  await phone.press('Model');
  await pick('Model', ['Corolla']);
  await phone.sees('Corolla');
  expect(phone.errors).toEqual([]);
});
