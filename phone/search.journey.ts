import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import { startPhone } from './phone';

type Phone = Awaited<ReturnType<typeof startPhone>>;

const start = new Date('2026-03-01T08:00:00Z');
const [cars, items] = [{ im_cl_category: 100556, cl_category: [11234] }, { im_cl_category: 100566 }];

async function open(search?: object) {
  const backend = makeBackend(start);
  const phone = await startPhone({ backend });
  await phone.sees('Vehicles');
  if (search) await find(phone, search);
  return { phone, ...control(backend) };
}

const find = (phone: Phone, search: object) =>
  phone.openLink(`zel://SearchScreen/${encodeURIComponent(JSON.stringify(search))}`);

const count = (phone: Phone) => phone.texts().find((text) => text.startsWith('Results'));
const prices = (phone: Phone) =>
  phone.texts().flatMap((text) => (/^[\d,]+ QAR$/.test(text) ? Number(text.replace(/\D/g, '')) : []));

it('a search from the home is sorted, laid out anew, and left where it was for an ad', async () => {
  const { phone, asked } = await open();
  await phone.type('Search', 'toyota\n');
  await phone.sees('Results 3');
  await phone.press('SORT BY');
  // Two quick taps are one.
  await phone.press('Price-Highest to Lowest', 50);
  await phone.press('Price-Highest to Lowest');
  const shown = prices(phone);
  expect(shown).toEqual(shown.toSorted((one, other) => other - one));
  expect(await asked('/vehicles')).toMatchObject([{ keyword: 'toyota' }, { sort_by: 'price_desc', cur_page: '1' }]);

  await phone.press('Change layout');
  await phone.press('Change layout');
  await phone.scrollTo(/Corolla/);
  await phone.press(/Corolla/);
  expect(count(phone)).toBeUndefined();
  await phone.back();
  await phone.sees(/Corolla/);
  expect((await asked('/vehicles')).filter(({ keyword }) => keyword)).toHaveLength(2);

  await phone.press('Clear');
  await phone.sees('Results 131');
  expect(phone.errors).toEqual([]);
});

it('results in another order begin with the first', async () => {
  const { phone } = await open(cars);
  await phone.scroll(2200);
  await phone.press('SORT BY');
  await phone.press('Price-Lowest to Highest');
  const shown = prices(phone);
  await phone.scroll(0);
  expect(prices(phone)).toEqual(shown);
  expect(phone.errors).toEqual([]);
});

it.each([
  ['a role', { im_cl_category: '900000001', job_role: '115766' }, /./, /Results [1-9]/],
  ['every home', { im_cl_category: 100561 }, 'Properties', 'Results 102'],
  ['rent', { im_cl_category: 100561, cl_category: [1] }, 'Rent', 'Results 68'],
  ['sale', { im_cl_category: 100561, cl_category: [3] }, 'Sale', 'Results 34'],
  [
    'a showroom',
    {
      im_cl_category: 100556,
      cl_category: [100000031],
      showroomData: { title: 'Dunes Motors', ownerName: 'Dunes Motors', phone: '+97455500000', email: 'a@b.example' },
    },
    'Dunes Motors',
    /Results \d/,
  ],
])('%s is found, and named in the header', async (_, search, name, results) => {
  const { phone } = await open(search);
  await phone.sees(results);
  await phone.sees(name);
  expect(phone.errors).toEqual([]);
});

it('the next page is there before one reaches it; one that fails costs nothing but itself', async () => {
  const { phone, asked, fault, mend } = await open(cars);
  const pages = async () => (await asked('/vehicles')).map(({ cur_page }) => cur_page);
  await phone.sees('Results 131');
  expect(await pages()).toEqual(['1']);
  await phone.scroll(2200);
  expect(await pages()).toEqual(['1', '2']);

  await fault({ match: 'GET /vehicles-api/vehicles', status: 500, body: {} });
  await phone.scroll(5600);
  await phone.sees('Server is not available.');
  await phone.scroll(5000);
  expect(await pages()).toEqual(['1', '2', '3']);
  expect(count(phone)).toBe('Results 131');

  await mend();
  await phone.scrollTo('Try again');
  await phone.press('Try again');
  await phone.scroll(9000);
  expect(await pages()).toEqual(['1', '2', '3', '3', '4']);
  expect(phone.errors).toEqual([]);
});

it('a search that fails leads back; words that were typed stay, and are searched with the network', async () => {
  const { phone, asked, fault, mend } = await open();
  await fault({ match: 'GET /vehicles-api/vehicles', status: 500, body: {} });
  await find(phone, cars);
  await phone.sees('Server is not available.');
  await phone.sees('Vehicles');

  await phone.type('Search', 'toyota\n');
  await phone.sees('Try again');
  await phone.sees('toyota');
  await phone.back();

  await mend();
  await find(phone, cars);
  await phone.sees('Results 131');
  await phone.connect(false);
  await phone.type('Search', 'kia\n');
  await phone.sees('Try again');
  await phone.sees('kia');
  await phone.connect(true);
  await phone.sees(/Kia/);
  expect((await asked('/vehicles')).filter(({ keyword }) => keyword === 'kia')).toHaveLength(1);
  expect(phone.errors).toEqual([]);
});

it('two searches never mix, and each is there from its top when one comes back to it', async () => {
  const { phone } = await open(cars);
  await phone.sees('Results 131');
  const first = prices(phone);
  await phone.scroll(2200);
  expect(prices(phone)).not.toEqual(first);
  await phone.onBench(
    ({ navigate }, searchValues) => navigate('SearchStack', { screen: 'SearchScreen', params: { searchValues } }),
    items,
  );
  await phone.sees('Items');
  await phone.sees('Results 53');
  await phone.back();
  await phone.sees('Results 131');
  expect(prices(phone)).toEqual(first);

  await phone.type('Search', 'toyota\n');
  await find(phone, { im_cl_category: '100566', keyword: 'sofa' });
  await phone.sees('sofa');
  await phone.sees('Results 2');
  expect(phone.errors).toEqual([]);
});

it('without words and category nothing is asked for; words that nothing has find nothing', async () => {
  const { phone, asked } = await open({});
  await phone.sees('Search anything or');
  expect(count(phone)).toBeUndefined();
  expect(await asked('/search')).toEqual([]);
  await phone.type('Search', 'xyzzy\n');
  await phone.sees('Results 0');
  await phone.sees('Search anything or');
  expect(phone.errors).toEqual([]);
});

it('a search of everything, once narrowed to a category, can leave it', async () => {
  const { phone } = await open({ keyword: 'a' });
  await phone.press('Filter');
  await phone.press('Vehicles');
  await phone.press('Apply');
  await phone.sees('Other Vehicles');
  await phone.press('Filter');
  await phone.press('Remove Vehicles');
  await phone.sees('Jobs');
  expect(phone.errors).toEqual([]);
});

it('words are searched again where they were searched before, until one forgets them', async () => {
  const { phone, asked } = await open();
  await phone.press('Browse');
  await phone.press('Items');
  await phone.press('Search');
  await phone.type('Search', 'sofa\n');
  await phone.sees('Results 2');
  await phone.back();
  await phone.back();
  await phone.press('Services');
  await phone.press('Search');
  await phone.press('sofa');
  await phone.sees('Results 2');
  const search = { im_cl_category: '100566', keyword: 'sofa' };
  expect(await asked('/search')).toMatchObject([search, search]);
  await phone.back();
  await phone.press('Search');
  await phone.press('Remove sofa');
  expect(phone.texts()).not.toContain('sofa');
  expect(phone.errors).toEqual([]);
});
