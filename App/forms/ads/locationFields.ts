import type { FormFieldSpec } from '@/forms/formSpec';
import { type Id, id, type Read, record } from '@/services/records/readers';
import { choice, emptying, location, tick, typed } from './fields';

/** The fields of places, by the names under which forms and screens hand them to each other. */
export const LocationModal = { LOCATION: 'location', ZONES: 'zones' } as const;
export const CountryModal = { COUNTRY: 'countryId', CITY: 'cityId' } as const;

/** "12B" is a number, too. */
const holdsDigit = { value: /[\d\u0660-\u0669\u06f0-\u06f9]/, message: 'invalidFormat' };
const house = { keyboardType: 'number-pad', inputMode: 'numeric', returnKeyType: 'done' } as const;

const zones = choice(LocationModal.ZONES, 'zoneNumber', 'zones', '', {
  under: [LocationModal.LOCATION],
  dependency: { parentValues: [{ id: LocationModal.LOCATION, message: 'chooseLocation' }] },
});
const street = (required = '') => typed('street', 'streetNumber', { required, pattern: holdsDigit }, house);
const building = (required = '') => typed('building', 'buildingNumber', { required, pattern: holdsDigit }, house);

export const LocationField: readonly FormFieldSpec[] = [location];

/** The parts of an address. */
export const addressFields = [
  zones,
  street(),
  building(),
  tick('approximateLocation', 'approximateLocation'),
] satisfies readonly FormFieldSpec[];

export const LocationAdditionalFields: readonly FormFieldSpec[] = [location, zones, street(), building()];

export const PropertiesLocationFields: readonly FormFieldSpec[] = [
  tick('approximateLocation', 'approximateLocation'),
  { ...location, dataKey: 'location' },
  street('missingStreet'),
  building('missingBuilding'),
];

export const CountryFields: readonly FormFieldSpec[] = [
  choice(CountryModal.COUNTRY, 'country', 'country', 'missingCountry', { sets: emptying(CountryModal.CITY) }),
  choice(CountryModal.CITY, 'city', 'city', 'missingCity', {
    under: [CountryModal.COUNTRY],
    dependency: { parentValues: [{ id: CountryModal.COUNTRY, message: 'chooseCountry' }] },
  }),
];

const placeIds = record({ areaId: id, zoneId: id, cityId: id });

/** The ids of area, zone and city in the id of a property's place. */
export function idsIn(place: Id | undefined): Read<typeof placeIds> {
  try {
    return placeIds(JSON.parse(String(place))) ?? {};
  } catch {
    return {};
  }
}
