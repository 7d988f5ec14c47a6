import { PriceSort, SORT_FILTERS } from '@/config/FilterConstants';
import { DEFAULT_SORT_NEXT } from '@/config/VehiclesConstants';
import { isCarSearch, type SearchValues } from '@/store/search/searchValues';

/** The sort option that the user has selected, and the search for which they selected it. */
export interface SortChoice {
  key: number;
  search: SearchValues | undefined;
}

const [MOST_RECENT, CHEAPEST, MOST_EXPENSIVE, BY_DATE] = SORT_FILTERS.map(({ key }) => key);

function toSortValues(key: number, isCars: boolean): Pick<SearchValues, 'pricesort' | 'createsort'> {
  if (key === CHEAPEST) return { pricesort: PriceSort.lowToHigh };
  if (key === MOST_EXPENSIVE) return { pricesort: PriceSort.HighToLow };
  // For other ads, "most recent" is the default order and needs no parameter.
  const isCarsMostRecent = key === MOST_RECENT && isCars;
  return key === BY_DATE || isCarsMostRecent ? { createsort: 'desc' } : {};
}

/** Returns the key of the active sort option. Cars have a different default than other ads. */
export function getActiveSortKey(search: SearchValues, choice: SortChoice | undefined): number {
  const isCars = isCarSearch(search);
  const defaultKey = isCars ? DEFAULT_SORT_NEXT.key : MOST_RECENT!;
  // Only cars have the option "default". If the user then searches for other ads, their default applies.
  if (choice) return choice.key === DEFAULT_SORT_NEXT.key ? defaultKey : choice.key;
  if (search.pricesort) return search.pricesort === PriceSort.lowToHigh ? CHEAPEST! : MOST_EXPENSIVE!;
  if (!search.createsort) return defaultKey;
  return isCars ? MOST_RECENT! : BY_DATE!;
}

/**
 * Adds the selected sort option to a search. `isSameSearch` is false if the search has changed since the user selected
 * the option. `show_pined` lists promoted ads first.
 */
export function applySortChoice(
  search: SearchValues,
  choice: SortChoice | undefined,
  isSameSearch: boolean,
): SearchValues {
  if (!choice) return search;
  const isCars = isCarSearch(search);
  const isPromotedFirst = !isSameSearch || (choice.key === MOST_RECENT && !isCars);
  return {
    ...search,
    pricesort: undefined,
    createsort: undefined,
    show_pined: isPromotedFirst ? '1' : undefined,
    ...toSortValues(choice.key, isCars),
  };
}
