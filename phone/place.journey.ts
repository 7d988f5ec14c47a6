import { expect, it } from 'vitest';
import { type FormValues, getSelectedOptions } from '../App/forms/formSpec';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import { startPhone } from './phone';
import { startSignedIn } from './signedIn';
import { addPhotos, choose, fill, startForm } from './writeAd';

const createArea = (id: number, en: string, ar: string, lat: number, long: number) => ({
  id,
  name: en,
  translation: { en, ar },
  lat,
  long,
});
const options = [
  createArea(102, 'West Bay', 'الخليج الغربي', 25.3215, 51.5291),
  createArea(101, 'The Pearl', 'اللؤلؤة', 25.3712, 51.5512),
  createArea(306, 'Industrial Area', 'المنطقة الصناعية', 25.1998, 51.4371),
];

/** Opens the list of locations or, with `selectedValues`, the map, from a screen that gets the result. */
async function openLocationScreen(
  locationParams: { selectedValues?: object[]; [name: string]: unknown },
  { language = 'en', late = 0 }: { language?: 'en' | 'ar'; late?: number } = {},
) {
  const backend = makeBackend();
  const phone = await startPhone({ language, backend });
  await phone.sees(language === 'en' ? 'Vehicles' : 'مركبات');
  phone.services.late['/coordinates'] = late;
  // Wait until the options of the forms have loaded.
  await phone.advance(3000);
  const screen = locationParams.selectedValues ? 'LocationSelection' : 'LocationPickerScreen';
  const params = { options, key: 'location', ...locationParams };
  await phone.onBench((bench, route) => bench.navigate('SellStack', route), { screen, initial: false, params });
  await phone.advance(600);
  return {
    phone,
    backend,
    /** Goes back, and returns the result that the screen below gets: texts, or names with coordinates. */
    async getResult() {
      await phone.back();
      const route = await phone.onBench((bench) => bench.screen());
      const { value = {} }: { value?: FormValues } = route?.params ?? {};
      return Object.fromEntries(
        Object.entries(value).map(([name, fieldValue]) => {
          const [entry] = getSelectedOptions(fieldValue);
          return [name, entry ? [entry.value, ...(entry.coordinates ?? [])] : fieldValue];
        }),
      );
    },
  };
}

it.each([
  ['en', 'The Pearl', 'Zone 66', 'Done', 'Edit Location'],
  ['ar', 'اللؤلؤة', 'منطقة 66', 'تم', 'تعديل الموقع'],
] as const)(
  'the user selects a location and adjusts it by moving the map: %s',
  async (language, pearl, zone, done, edit) => {
    const { phone, getResult } = await openLocationScreen({}, { language });
    await phone.press(pearl);
    await phone.sees(edit);
    // The pin in the middle of the map.
    expect(phone.icons()).toContain('ic_location-fill');
    await phone.dragMap({ x: 100, y: 50 });
    await phone.press(done);
    expect(phone.texts()).not.toContain(edit);
    expect(await getResult()).toEqual({
      location: [pearl, expect.stringMatching(/^51.549/), expect.stringMatching(/^25.372/)],
      zones: [zone],
      street: null,
      building: null,
    });
  },
);

const createLocation = (id: number, value: string) => ({ id, value, field: 'location', coordinates: ['51.1', '25.1'] });
const fullAddress = [
  { id: 66, field: 'zones', value: 'Zone 66' },
  { id: 1, field: 'building', value: '12' },
  { id: 2, field: 'street', value: '340' },
];

it('the form gets the coordinates of the address', async () => {
  const { phone, backend, getResult } = await openLocationScreen({
    selectedValues: [createLocation(101, 'The Pearl'), ...fullAddress],
    key: 'employer_location_tid',
  });
  await phone.press('Edit Location');
  await phone.type('Street Number', '7');
  await phone.press('Done');
  await phone.sees('7');
  expect(phone.texts()).toEqual([
    // The marker on the map has the name of the location, too.
    ...['Location', 'The Pearl', 'Location', 'The Pearl'],
    ...['Zone 66', 'Zone Number', '7', 'Street Number', '12', 'Building Number'],
  ]);
  expect(await control(backend).asked('/address-find')).toEqual([
    { location_tid: '101', location: 'The Pearl', zone: 'Zone 66', street: '7', building: '12' },
  ]);
  expect(await getResult()).toEqual({
    employer_location_tid: ['The Pearl', '51.55134', '25.37144'],
    zones: ['Zone 66'],
    street: '7',
    building: '12',
  });
});

it('the number 0 in an address stands for a missing one', async () => {
  const address = [
    { id: 1, field: 'building', value: '0' },
    { id: 2, field: 'street', value: 0 },
  ];
  const { phone } = await openLocationScreen({ selectedValues: [createLocation(101, 'The Pearl'), ...address] });
  expect(phone.texts().slice(-4)).toEqual(['-', 'Street Number', '-', 'Building Number']);
});

it('if an address is not found, the location keeps its coordinates', async () => {
  const zone = { id: 57, field: 'zones', value: 'Zone 57' };
  const { phone, getResult } = await openLocationScreen({
    selectedValues: [createLocation(306, 'Industrial Area'), ...fullAddress, zone].toReversed(),
  });
  await phone.press('Edit Location');
  await phone.press('Done');
  await phone.sees('This address was not found on the map.');
  expect(await getResult()).toMatchObject({ location: ['Industrial Area', '51.1', '25.1'], street: '340' });
});

it('selecting another district updates the coordinates and clears the address', async () => {
  const { phone, getResult } = await openLocationScreen({
    selectedValues: [createLocation(101, 'The Pearl'), ...fullAddress],
  });
  await phone.press('Edit Location');
  await phone.press('The Pearl');
  await phone.press('West Bay');
  await phone.press('Close');
  // The map and the panel below it show the confirmed address again.
  expect(phone.texts().slice(0, 5)).toEqual(['Location', 'The Pearl', 'Location', 'The Pearl', 'Zone 66']);
  await phone.press('Edit Location');
  await phone.press('Done');
  expect(phone.texts().slice(0, 5)).toEqual(['Location', 'West Bay', 'Location', 'West Bay', 'Zone 61']);
  expect(await getResult()).toEqual({
    location: ['West Bay', '51.5291', '25.3215'],
    zones: ['Zone 61'],
    street: null,
    building: null,
  });
});

const createPropertyArea = (zoneId: number, name: string) => ({
  id: JSON.stringify({ areaId: 1, cityId: 1, zoneId }),
  name,
});

it('a property needs a valid location and an address', async () => {
  const { phone, backend, getResult } = await openLocationScreen({
    isProperties: true,
    options: [createPropertyArea(999, '999 Nowhere'), createPropertyArea(61, '61 West Bay (Doha)')],
    selectedValues: [{ ...createPropertyArea(999, ''), field: 'location' }, ...fullAddress],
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
  expect(await control(backend).asked('/location/coordinates')).toContainEqual({
    zoneId: '61',
    street: '340',
    building: '12',
  });
  expect(await getResult()).toMatchObject({ location: ['61 West Bay (Doha)', '51.5291', '25.3215'], street: '340' });
});

it('the location of a property stays approximate when its address changes', async () => {
  const westBay = createPropertyArea(61, '61 West Bay (Doha)');
  const isApproximate = { field: 'approximateLocation', value: true };
  const { phone, getResult } = await openLocationScreen({
    isProperties: true,
    options: [westBay],
    selectedValues: [{ ...westBay, field: 'location' }, isApproximate, ...fullAddress],
  });
  await phone.press('Edit Location');
  await phone.type('Street Number', '7');
  await phone.press('Done');
  expect(await getResult()).toMatchObject({ approximateLocation: true, street: '7', building: '12' });
});

it('the location of a property stays approximate when the user selects another one', async () => {
  const areas = [createPropertyArea(61, '61 West Bay (Doha)'), createPropertyArea(66, '66 The Pearl (Doha)')];
  const { phone, getResult } = await openLocationScreen({ isProperties: true, options: areas });
  await phone.press('61 West Bay (Doha)');
  await phone.press('Approximate Location');
  await phone.press('Location*');
  await phone.press('66 The Pearl (Doha)');
  await phone.type('Street Number', '340');
  await phone.type('Building Number', '12');
  await phone.press('Done');
  expect(await getResult()).toMatchObject({ approximateLocation: true, street: '340', building: '12' });
});

it('a city abroad gets its coordinates, and the screen cannot be left before that', async () => {
  const [country, city] = [
    { id: 2, field: 'countryId', value: 'Turkey' },
    { id: 21, field: 'cityId', value: 'Istanbul' },
  ];
  const abroadParams = { isProperties: true, isInternationalProperty: true, key: 'cityId', options: [] };
  const { phone, getResult } = await openLocationScreen(
    { ...abroadParams, selectedValues: [country, city] },
    { late: 3000 },
  );
  await phone.back();
  await phone.sees('Please wait while the location details are saved.');
  await phone.advance(3000);
  expect(phone.texts()).toEqual(expect.arrayContaining(['Country', 'Turkey', 'City', 'Istanbul']));
  expect(await getResult()).toEqual({ countryId: ['Turkey'], cityId: ['Istanbul', '28.9784', '41.0082'] });
});

it('a home abroad is posted with the coordinates of its city', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await startForm(phone, 'International Properties', 'Apartment');
  await fill(phone, { 'Title*': 'Flat abroad', 'Description*': 'Near the sea', 'Price*': '960,000' });
  await choose(phone, { 'Country*': 'Turkey' });
  await phone.press('City*');
  await phone.press('Istanbul');
  await phone.sees('Istanbul');
  expect(phone.texts()).toEqual(['Location', 'Istanbul', 'Country', 'Turkey', 'City', 'Istanbul']);
  for (const label of ['Edit Location', 'Country*', 'Spain', 'Done']) await phone.press(label);
  await phone.sees('City is missing');
  for (const label of ['City*', 'Marbella', 'Done']) await phone.press(label);
  expect(phone.texts()).toEqual(['Location', 'Marbella', 'Country', 'Spain', 'City', 'Marbella']);
  await phone.back();
  await phone.sees('Spain');
  await choose(phone, { 'Real Estate Type*': 'Freehold', 'Furnishing*': /furnished/i, 'Bedrooms*': '2' });
  await choose(phone, { 'Bathrooms*': '1' });
  await phone.press('Next');
  await phone.press('Skip');
  await addPhotos(phone, 5);
  await phone.press('Publish Ad');
  expect(await control(backend).sent(/\/properties-api\/properties$/)).toMatchObject([
    {
      ...{ categoryId: 5, propertyTypeId: 25, price: '960000', bedroomId: 3 },
      ...{ countryId: 7, cityId: 71, latitude: 36.5101, longitude: -4.8825 },
    },
  ]);
});
