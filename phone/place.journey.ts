import { expect, it } from 'vitest';
import { entriesOf, type FormValues } from '../App/forms/formSpec';
import { startPhone } from './phone';

const area = (id: number, en: string, ar: string, lat: number, long: number) => ({
  id,
  name: en,
  translation: { en, ar },
  lat,
  long,
});
const options = [
  area(102, 'West Bay', 'الخليج الغربي', 25.3215, 51.5291),
  area(101, 'The Pearl', 'اللؤلؤة', 25.3712, 51.5512),
  area(306, 'Industrial Area', 'المنطقة الصناعية', 25.1998, 51.4371),
];

/** Opens the list of places, or the map with one that is chosen, over a screen that waits for the answer. */
async function ask(
  given: { selectedValues?: object[]; [name: string]: unknown },
  { language = 'en', late = 0 }: { language?: 'en' | 'ar'; late?: number } = {},
) {
  const phone = await startPhone({ language });
  await phone.sees(language === 'en' ? 'Vehicles' : 'مركبات');
  phone.services.late['/coordinates'] = late;
  // The lists of the forms come last.
  await phone.advance(3000);
  const screen = given.selectedValues ? 'LocationSelection' : 'LocationPickerScreen';
  const params = { options, key: 'location', ...given };
  await phone.onBench((bench, way) => bench.navigate('SellStack', way), { screen, initial: false, params });
  await phone.advance(600);
  return {
    phone,
    /** What the screen below has got, by the field: texts, and the names and coordinates of what was chosen. */
    async answer() {
      await phone.back();
      const route = await phone.onBench((bench) => bench.screen());
      const { value = {} }: { value?: FormValues } = route?.params ?? {};
      return Object.fromEntries(
        Object.entries(value).map(([name, one]) => {
          const [entry] = entriesOf(one);
          return [name, entry ? [entry.value, ...(entry.coordinates ?? [])] : one];
        }),
      );
    },
  };
}

it.each([
  ['en', 'The Pearl', 'Zone 66', 'Done', 'Edit Location'],
  ['ar', 'اللؤلؤة', 'منطقة 66', 'تم', 'تعديل الموقع'],
] as const)('a place is picked, and moved under the pin: %s', async (language, pearl, zone, done, edit) => {
  const { phone, answer } = await ask({}, { language });
  await phone.press(pearl);
  await phone.sees(edit);
  await phone.dragMap({ x: 100, y: 50 });
  await phone.press(done);
  expect(phone.texts()).not.toContain(edit);
  expect(await answer()).toEqual({
    location: [pearl, expect.stringMatching(/^51.549/), expect.stringMatching(/^25.372/)],
    zones: [zone],
    street: null,
    building: null,
  });
  expect(phone.errors).toEqual([]);
});

const place = (id: number, value: string) => ({ id, value, field: 'location', coordinates: ['51.1', '25.1'] });
const inFull = [
  { id: 66, field: 'zones', value: 'Zone 66' },
  { id: 1, field: 'building', value: '12' },
  { id: 2, field: 'street', value: '340' },
];

it('an address is looked up, and the form below gets where it lies', async () => {
  const { phone, answer } = await ask({
    selectedValues: [place(101, 'The Pearl'), ...inFull],
    key: 'employer_location_tid',
  });
  await phone.press('Edit Location');
  await phone.type('Street Number', '7');
  await phone.press('Done');
  await phone.sees('7');
  expect(await answer()).toEqual({
    employer_location_tid: ['The Pearl', '51.55134', '25.37144'],
    zones: ['Zone 66'],
    street: '7',
    building: '12',
  });
});

it('an address that is not found keeps the place that was seen', async () => {
  const zone = { id: 57, field: 'zones', value: 'Zone 57' };
  const { phone, answer } = await ask({
    selectedValues: [place(306, 'Industrial Area'), ...inFull, zone].toReversed(),
  });
  await phone.press('Edit Location');
  await phone.press('Done');
  await phone.sees('This address was not found on the map.');
  expect(await answer()).toMatchObject({ location: ['Industrial Area', '51.1', '25.1'], street: '340' });
});

it('another district brings its own place, and empties the address', async () => {
  const { phone, answer } = await ask({ selectedValues: [place(101, 'The Pearl'), ...inFull] });
  await phone.press('Edit Location');
  await phone.press('The Pearl');
  await phone.press('West Bay');
  await phone.press('Done');
  expect(await answer()).toEqual({
    location: ['West Bay', '51.5291', '25.3215'],
    zones: ['Zone 61'],
    street: null,
    building: null,
  });
});

const home = (zoneId: number, name: string) => ({ id: JSON.stringify({ areaId: 1, cityId: 1, zoneId }), name });

it('a home has to lie somewhere', async () => {
  const { phone, answer } = await ask({
    isProperties: true,
    options: [home(999, '999 Nowhere'), home(61, '61 West Bay (Doha)')],
    selectedValues: [{ ...home(999, ''), field: 'location' }, ...inFull],
  });
  await phone.press('Edit Location');
  await phone.press('Done');
  await phone.sees('Invalid Location');
  await phone.press('Location*');
  await phone.press('61 West Bay (Doha)');
  await phone.press('Done');
  await phone.sees('Please insert street number.');
  await phone.type('Street Number', '340');
  await phone.type('Building Number', '12');
  await phone.press('Done');
  expect(await answer()).toMatchObject({ location: ['61 West Bay (Doha)', '51.5291', '25.3215'], street: '340' });
});

it('a city abroad is found without a word, and nobody leaves before', async () => {
  const [country, city] = [
    { id: 2, field: 'countryId', value: 'Turkey' },
    { id: 21, field: 'cityId', value: 'Istanbul' },
  ];
  const modes = { isProperties: true, isInternationalProperty: true, key: 'cityId', options: [] };
  const { phone, answer } = await ask({ ...modes, selectedValues: [country, city] }, { late: 3000 });
  await phone.back();
  await phone.sees('Please wait while the location details are saved.');
  await phone.advance(3000);
  expect(await answer()).toEqual({ countryId: ['Turkey'], cityId: ['Istanbul', '28.9784', '41.0082'] });
});
