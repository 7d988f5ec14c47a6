import { type SagaGenerator, select } from 'typed-redux-saga';
import { BOOLEAN_DROPDOWN_OPTIONS, PROPERTIES_FILTER_OPTIONS_CLEAN } from '@/config/PropertiesConstants';
import type { FilterOption, OptionsByField } from '../records/options';
import type { PropertyLocations } from '../records/properties';
import type { Id } from '../records/schema';
import type { PartialRootState } from '../storeHolder';

/**
 * Maps field names to lists of options. For an international property, `city` instead maps country ids to lists of
 * cities.
 */
export type PropertyOptionsByField = Record<string, Options | Readonly<Record<string, Options>>>;
type Options = readonly FilterOption[];

/** Converts the back end's options to those of the search filters (if `searching` is set) or of the ad form. */
export function cleanPropertiesFilterOptions(
  options: OptionsByField,
  locations: PropertyLocations | undefined,
  international: boolean,
  searching: boolean,
): PropertyOptionsByField {
  // The form needs a list for `priceFrequency`, and hides the field if the list is empty.
  const cleaned: PropertyOptionsByField = { priceFrequency: [] };
  for (const [name, list] of Object.entries(options)) {
    // The form looks for `fittings`, but the back end names this list `fitting`.
    const field = name === 'fitting' && !searching ? 'fittings' : name;
    cleaned[field] = PROPERTIES_FILTER_OPTIONS_CLEAN.includes(name) ? list.map(pickBasicFields) : list;
  }
  // The form looks for `downpayment`, but the back end names this list `downPayment`.
  if (cleaned.downPayment) cleaned.downpayment = cleaned.downPayment;
  const { location, countries, cities } = transformPropertiesLocation(locations, international, searching);
  // Only the form for an international property has separate fields for the country and the city.
  const locationOptions: PropertyOptionsByField = location ? { location } : { country: countries, city: cities };
  return { ...cleaned, ...locationOptions, kahramaa: BOOLEAN_DROPDOWN_OPTIONS, internet: BOOLEAN_DROPDOWN_OPTIONS };
}

const pickBasicFields = ({ id, name, dependent }: FilterOption): FilterOption =>
  dependent ? { id, name, dependent } : { id, name };

/** Either one list of locations, or a list of countries and the cities of each country id. */
type LocationOptions =
  | { location: FilterOption[]; countries?: undefined; cities?: undefined }
  | { location?: undefined; countries: FilterOption[]; cities: Record<string, FilterOption[]> };

/**
 * Converts locations to the options of the search filters (if `searching` is set) or of the ad form. The form for an
 * international property gets countries and cities. All others get one list, in which an option's id is a JSON string
 * with several ids, such as `{"areaId":5,"cityId":1}`.
 */
export function transformPropertiesLocation(
  locations: PropertyLocations | undefined,
  international: boolean,
  searching: boolean,
): LocationOptions {
  if (!locations) throw new Error('Incorrect Location data');
  if (searching) return { location: locations.flatMap(international ? cityOptions : areaOptions) };
  return international ? groupCitiesByCountry(locations) : { location: locations.flatMap(zoneOptions) };
}

function groupCitiesByCountry(locations: PropertyLocations): LocationOptions {
  const countries = new Map<number, FilterOption>();
  const cities: Record<string, FilterOption[]> = {};
  for (const { country, ...city } of locations) {
    if (!country) continue;
    if (!countries.has(country.id)) countries.set(country.id, country);
    cities[country.id] = [...(cities[country.id] ?? []), { id: city.id, name: city.name }];
  }
  return { countries: [...countries.values()], cities };
}

type PropertyLocation = PropertyLocations[number];

// These functions skip a location without a city or country, because requests need its id.

function areaOptions({ id, name, city }: PropertyLocation): FilterOption[] {
  if (!city) return [];
  return [{ id: JSON.stringify({ areaId: id, cityId: city.id }), name: `${name} (${city.name})` }];
}

function zoneOptions({ id, name, city, zones = [] }: PropertyLocation): FilterOption[] {
  if (!city) return [];
  return zones.map((zone) => ({
    id: JSON.stringify({ areaId: id, cityId: city.id, zoneId: zone.id }),
    name: `${zone.id} ${name} (${city.name})`,
  }));
}

function cityOptions({ id, name, country }: PropertyLocation): FilterOption[] {
  if (!country) return [];
  return [{ id: JSON.stringify({ cityId: id, countryId: country.id }), name: `${name} (${country.name})` }];
}

/** Returns the field `member` from the JSON id of each selected location option, for example all "cityId" values. */
export function parseLocationParams(member: string, selected: string | readonly string[] = ''): Id[] {
  const optionIds = typeof selected === 'string' ? [selected] : selected;
  return optionIds
    .filter(Boolean)
    .map((id) => JSON.parse(id)[member])
    .filter(Boolean);
}

const selectTopLevelCategory = (id: number | undefined) => (state: PartialRootState) =>
  state.categoryData.categories?.find((category) => category.id === id);

/** Returns the only option of the category filter: the category that is being searched. */
export function* getPropertiesCategoryFilter(categoryId: number): SagaGenerator<FilterOption[]> {
  const category = yield* select(selectTopLevelCategory(categoryId));
  return [{ id: category?.id ?? '', name: category?.name ?? '', translation: category?.translation }];
}

/** Returns the id that the properties back end uses for "rent" or "sale", the first level of sub-categories. */
export function* getZelNPropertyPurposeId(
  categoryId: number,
  subCategoryId: number,
): SagaGenerator<number | undefined> {
  const category = yield* select(selectTopLevelCategory(categoryId));
  return category?.subCategories?.find(({ id }) => id === subCategoryId)?.purposeId;
}
