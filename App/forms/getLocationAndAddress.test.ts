import { expect, test } from 'vitest';
import { CountryFields, LocationField } from './ads/locationFields';
import { type FieldValue, toSelectedOptionsValue } from './formSpec';
import { getLocationAndAddress } from './getLocationAndAddress';

const select = (id: number, value: string): FieldValue => toSelectedOptionsValue([{ id, value }]);

test('the map opens with the location and the address that the form contains', () => {
  const values = {
    location: select(102, 'West Bay'),
    zones: select(61, 'Zone 61'),
    building: '12',
    street: '340',
    approximateLocation: true,
  };
  expect(getLocationAndAddress(LocationField[0]!, values)).toEqual([
    { id: 102, value: 'West Bay', field: 'location' },
    { value: '12', field: 'building' },
    { value: '340', field: 'street' },
    { value: true, field: 'approximateLocation' },
    { id: 61, value: 'Zone 61', field: 'zones' },
  ]);
  const cityField = CountryFields.find(({ name }) => name === 'cityId')!;
  expect(getLocationAndAddress(cityField, { countryId: select(2, 'Turkey'), cityId: select(23, 'Bodrum') })).toEqual([
    { id: 2, value: 'Turkey', field: 'countryId' },
    { id: 23, value: 'Bodrum', field: 'cityId' },
  ]);
});
