import { type SagaGenerator, select } from 'typed-redux-saga';
import { BOOLEAN_DROPDOWN_OPTIONS, PROPERTIES_FILTER_OPTIONS_CLEAN } from '@/config/PropertiesConstants';
import type { FilterOption, OptionLists } from '../records/options';
import type { PropertyLocations } from '../records/properties';
import type { Id } from '../records/schema';
import type { ServicesState } from '../storeHolder';

/** Options by key. For a form, cities are also grouped by country id. */
export type PropertyOptions = Record<string, Options | Readonly<Record<string, Options>>>;
type Options = readonly FilterOption[];

/** Prepares the options for the property filters (if `searching`) or for the property form. */
export function cleanPropertiesFilterOptions(
  options: OptionLists,
  locations: PropertyLocations | undefined,
  international: boolean,
  searching: boolean,
): PropertyOptions {
  // The form needs a list for `priceFrequency`, and hides the field if the list is empty.
  const cleaned: PropertyOptions = { priceFrequency: [] };
  for (const [key, list] of Object.entries(options)) {
    if (PROPERTIES_FILTER_OPTIONS_CLEAN.includes(key)) cleaned[key] = list.map(pickBasicFields);
    else cleaned[key === 'fitting' && !searching ? 'fittings' : key] = list;
  }
  // The back end names this list `downPayment`, but the form looks for `downpayment`.
  if (cleaned.downPayment) cleaned.downpayment = cleaned.downPayment;
  const converted = transformPropertiesLocation(locations, international, searching);
  const locationOptions =
    'location' in converted ? converted : { country: converted.countries, city: converted.cities };
  return { ...cleaned, ...locationOptions, kahramaa: BOOLEAN_DROPDOWN_OPTIONS, internet: BOOLEAN_DROPDOWN_OPTIONS };
}

const pickBasicFields = ({ id, name, dependent }: FilterOption): FilterOption =>
  dependent ? { id, name, dependent } : { id, name };

/**
 * Converts locations to options. The id of an option is a JSON text with all ids that a request needs. Only in a form,
 * international locations are split into countries and cities, with plain ids.
 */
export function transformPropertiesLocation(
  locations: PropertyLocations | undefined,
  international: boolean,
  searching: boolean,
): { location: FilterOption[] } | { countries: FilterOption[]; cities: Record<string, FilterOption[]> } {
  if (!locations) throw new Error('Incorrect Location data');
  if (!international) return { location: locations.flatMap<FilterOption>(searching ? areaOptions : zoneOptions) };
  if (searching) return { location: locations.flatMap(cityOptions) };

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

// Requests need all of these ids, so locations without a city or country are left out.

const areaOptions = ({ id, name, city }: PropertyLocation): FilterOption[] =>
  city ? [{ id: JSON.stringify({ areaId: id, cityId: city.id }), name: `${name} (${city.name})` }] : [];

const zoneOptions = ({ id, name, city, zones = [] }: PropertyLocation): FilterOption[] =>
  city
    ? zones.map((zone) => ({
        id: JSON.stringify({ areaId: id, cityId: city.id, zoneId: zone.id }),
        name: `${zone.id} ${name} (${city.name})`,
      }))
    : [];

const cityOptions = ({ id, name, country }: PropertyLocation): FilterOption[] =>
  country ? [{ id: JSON.stringify({ cityId: id, countryId: country.id }), name: `${name} (${country.name})` }] : [];

/** Returns one id of each selected location option. `member` is "areaId", "cityId" or "countryId". */
export function parseLocationParams(member: string, selected: string | readonly string[] = ''): Id[] {
  const optionIds = typeof selected === 'string' ? [selected] : selected;
  return optionIds.flatMap((id) => (id && JSON.parse(id)[member]) || []);
}

const selectTopCategory = (id: number | undefined) => (state: ServicesState) =>
  state.categoryData.categories?.find((category) => category.id === id);

/** Options of the category filter: a property search only offers its own category. */
export function* getPropertiesCategoryFilter(categoryId: number): SagaGenerator<FilterOption[]> {
  const category = yield* select(selectTopCategory(categoryId));
  return [{ id: category?.id ?? '', name: category?.name ?? '', translation: category?.translation }];
}

export function* getZelNPropertyPurposeId(
  categoryId: number,
  subCategoryId: number,
): SagaGenerator<number | undefined> {
  const category = yield* select(selectTopCategory(categoryId));
  return category?.subCategories?.find(({ id }) => id === subCategoryId)?.purposeId;
}
