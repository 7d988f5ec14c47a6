import { type SagaGenerator, select } from 'typed-redux-saga';
import { BOOLEAN_DROPDOWN_OPTIONS, PROPERTIES_FILTER_OPTIONS_CLEAN } from '@/config/PropertiesConstants';
import type { FilterOption, OptionLists } from '../records/options';
import type { Places } from '../records/properties';
import type { Id } from '../records/readers';
import type { ServicesState } from '../storeHolder';

/** Options by their key; the cities of a form stand under their country's id. */
export type PropertyOptions = Record<string, Options | Readonly<Record<string, Options>>>;
type Options = readonly FilterOption[];

/** The options of a property's filters while `searching`, else of its posting form. */
export function cleanPropertiesFilterOptions(
  options: OptionLists,
  places: Places | undefined,
  international: boolean,
  searching: boolean,
): PropertyOptions {
  // The form asks how often the price is paid, unless there is nothing to choose.
  const cleaned: PropertyOptions = { priceFrequency: [] };
  for (const [key, list] of Object.entries(options)) {
    if (PROPERTIES_FILTER_OPTIONS_CLEAN.includes(key)) cleaned[key] = list.map(withoutExtras);
    else cleaned[key === 'fitting' && !searching ? 'fittings' : key] = list;
  }
  // The forms call this list `downpayment`.
  if (cleaned.downPayment) cleaned.downpayment = cleaned.downPayment;
  const found = transformPropertiesLocation(places, international, searching);
  const place = 'location' in found ? found : { country: found.countries, city: found.cities };
  return { ...cleaned, ...place, kahramaa: BOOLEAN_DROPDOWN_OPTIONS, internet: BOOLEAN_DROPDOWN_OPTIONS };
}

const withoutExtras = ({ id, name, dependent }: FilterOption): FilterOption =>
  dependent ? { id, name, dependent } : { id, name };

/** Places as options whose ids are JSON texts of every id that a request needs; a form picks international ones in two steps. */
export function transformPropertiesLocation(
  places: Places | undefined,
  international: boolean,
  searching: boolean,
): { location: FilterOption[] } | { countries: FilterOption[]; cities: Record<string, FilterOption[]> } {
  if (!places) throw new Error('Incorrect Location data');
  if (!international) return { location: places.flatMap<FilterOption>(searching ? areaOptions : zoneOptions) };
  if (searching) return { location: places.flatMap(cityOptions) };

  const countries = new Map<number, FilterOption>();
  const cities: Record<string, FilterOption[]> = {};
  for (const { country, ...place } of places) {
    if (!country) continue;
    if (!countries.has(country.id)) countries.set(country.id, country);
    cities[country.id] = [...(cities[country.id] ?? []), { id: place.id, name: place.name }];
  }
  return { countries: [...countries.values()], cities };
}

type SentPlace = Places[number];

// A place that does not say where it lies cannot be asked for.

const areaOptions = ({ id, name, city }: SentPlace): FilterOption[] =>
  city ? [{ id: JSON.stringify({ areaId: id, cityId: city.id }), name: `${name} (${city.name})` }] : [];

const zoneOptions = ({ id, name, city, zones = [] }: SentPlace): FilterOption[] =>
  city
    ? zones.map((zone) => ({
        id: JSON.stringify({ areaId: id, cityId: city.id, zoneId: zone.id }),
        name: `${zone.id} ${name} (${city.name})`,
      }))
    : [];

const cityOptions = ({ id, name, country }: SentPlace): FilterOption[] =>
  country ? [{ id: JSON.stringify({ cityId: id, countryId: country.id }), name: `${name} (${country.name})` }] : [];

/** The `areaId`, `cityId` or `countryId` values out of picked places. */
export function parseLocationParams(member: string, picked: string | readonly string[] = ''): Id[] {
  const ids = typeof picked === 'string' ? [picked] : picked;
  return ids.flatMap((id) => (id && JSON.parse(id)[member]) || []);
}

const topCategory = (id: number | undefined) => (state: ServicesState) =>
  state.categoryData.categories?.find((category) => category.id === id);

/** A filter screen's only choice of category. */
export function* getPropertiesCategoryFilter(categoryId: number): SagaGenerator<FilterOption[]> {
  const category = yield* select(topCategory(categoryId));
  return [{ id: category?.id ?? '', name: category?.name ?? '', translation: category?.translation }];
}

/** Whether a sub-category rents or sells. */
export function* getZelNPropertyPurposeId(
  categoryId: number,
  subCategoryId: number,
): SagaGenerator<number | undefined> {
  const category = yield* select(topCategory(categoryId));
  return category?.subCategories?.find(({ id }) => id === subCategoryId)?.purposeId;
}
