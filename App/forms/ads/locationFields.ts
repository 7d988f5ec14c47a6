import type { FormFieldSpec } from '@/forms/formSpec';
import { type Id, type Infer, id, object } from '@/services/records/schema';
import { checkboxField, clearFields, location, pickerField, textField, trim } from './fields';

/** Names of the location fields, which forms and location screens share. */
export const LocationModal = { LOCATION: 'location', ZONES: 'zones' } as const;
export const CountryModal = { COUNTRY: 'countryId', CITY: 'cityId' } as const;

/** Accepts any text with a digit, because a building's number may be "12B". */
const containsDigit = { value: /[\d\u0660-\u0669\u06f0-\u06f9]/, message: 'invalidFormat' };
const houseNumberInput = { keyboardType: 'number-pad', inputMode: 'numeric', returnKeyType: 'done' } as const;

const zones = pickerField(LocationModal.ZONES, {
  label: 'zoneNumber',
  dataKey: 'zones',
  parentFields: [LocationModal.LOCATION],
  dependency: { parentValues: [{ id: LocationModal.LOCATION, message: 'chooseLocation' }] },
});
const street = (required = '') =>
  textField('street', {
    label: 'streetNumber',
    rules: { required, pattern: containsDigit },
    input: houseNumberInput,
    setValueAs: trim,
  });
const building = (required = '') =>
  textField('building', {
    label: 'buildingNumber',
    rules: { required, pattern: containsDigit },
    input: houseNumberInput,
    setValueAs: trim,
  });

export const LocationField: readonly FormFieldSpec[] = [location];

export const addressFields = [
  zones,
  street(),
  building(),
  checkboxField('approximateLocation', { label: 'approximateLocation' }),
] satisfies readonly FormFieldSpec[];

export const LocationAdditionalFields: readonly FormFieldSpec[] = [location, zones, street(), building()];

export const PropertiesLocationFields: readonly FormFieldSpec[] = [
  checkboxField('approximateLocation', { label: 'approximateLocation' }),
  // The checkbox stands above this field, so it keeps its state when the user then selects a location.
  { ...location, dataKey: 'location', getDependentValues: clearFields('street', 'building') },
  street('missingStreet'),
  building('missingBuilding'),
];

export const CountryFields: readonly FormFieldSpec[] = [
  pickerField(CountryModal.COUNTRY, {
    label: 'country',
    dataKey: 'country',
    required: 'missingCountry',
    getDependentValues: clearFields(CountryModal.CITY),
  }),
  pickerField(CountryModal.CITY, {
    label: 'city',
    dataKey: 'city',
    required: 'missingCity',
    parentFields: [CountryModal.COUNTRY],
    dependency: { parentValues: [{ id: CountryModal.COUNTRY, message: 'chooseCountry' }] },
  }),
];

const locationIdSchema = object({ areaId: id, zoneId: id, cityId: id });

/**
 * Parses the id of a property's location: JSON with the ids of its area, zone and city. Returns an empty object if the
 * id is invalid.
 */
export function parsePropertyLocationId(locationId: Id | undefined): Infer<typeof locationIdSchema> {
  try {
    return locationIdSchema(JSON.parse(String(locationId))) ?? {};
  } catch {
    return {};
  }
}
