import { PriceSort } from '@/config/FilterConstants';
import { DEFAULT_SORT_NEXT } from '@/config/VehiclesConstants';
import { isCarSearch, type SearchValues } from '@/store/search/searchValues';

/** The sort option that the user has selected, and the search for which they selected it. */
export interface SortChoice {
  key: number;
  search: SearchValues | undefined;
}

// The keys of the options in `SORT_FILTERS`.
const MOST_RECENT = 0;
const CHEAPEST = 1;
const MOST_EXPENSIVE = 2;
const BY_CREATION_DATE = 3;

/** Returns the search parameters of a sort option. */
function toSortValues(key: number, isCars: boolean): Pick<SearchValues, 'pricesort' | 'createsort'> {
  switch (key) {
    case CHEAPEST:
      return { pricesort: PriceSort.lowToHigh };
    case MOST_EXPENSIVE:
      return { pricesort: PriceSort.HighToLow };
    case BY_CREATION_DATE:
      return { createsort: 'desc' };
    case MOST_RECENT:
      // For other ads than cars, this is the default order, which needs no parameter.
      return isCars ? { createsort: 'desc' } : {};
    default:
      return {};
  }
}

/** Returns the key of the active sort option. Cars have a different default than other ads. */
export function getActiveSortKey(search: SearchValues, choice: SortChoice | undefined): number {
  const isCars = isCarSearch(search);
  const defaultKey = isCars ? DEFAULT_SORT_NEXT.key : MOST_RECENT;
  if (choice) {
    // The user may have selected the option "default" for cars, and then search for ads that don't have this option.
    const isDefault = choice.key === DEFAULT_SORT_NEXT.key;
    return isDefault ? defaultKey : choice.key;
  }
  if (search.pricesort) return search.pricesort === PriceSort.lowToHigh ? CHEAPEST : MOST_EXPENSIVE;
  if (!search.createsort) return defaultKey;
  // For cars, "most recent" also sorts by the creation date.
  return isCars ? MOST_RECENT : BY_CREATION_DATE;
}

/**
 * Adds the selected sort option to a search. `isSameSearch` is false if the search has changed since the user selected
 * the option.
 */
export function applySortChoice(
  search: SearchValues,
  choice: SortChoice | undefined,
  isSameSearch: boolean,
): SearchValues {
  if (!choice) return search;
  const isCars = isCarSearch(search);
  // "Most recent" is the default order of all ads except cars, which have an option "default" of their own.
  const isOtherOrder = isCars || choice.key !== MOST_RECENT;
  // Promoted ads come first unless the user has selected another order for this search.
  const showsPromotedFirst = !(isSameSearch && isOtherOrder);
  return {
    ...search,
    pricesort: undefined,
    createsort: undefined,
    show_pined: showsPromotedFirst ? '1' : undefined,
    ...toSortValues(choice.key, isCars),
  };
}
