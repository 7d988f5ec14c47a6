import { PriceSort, SORT_FILTERS } from '@/config/FilterConstants';
import { DEFAULT_SORT_NEXT } from '@/config/VehiclesConstants';
import { isCarSearch, type SearchValues } from '@/store/search/searchValues';

/** A way to sort, by its key, and the search for which it was chosen. */
export interface SortChoice {
  key: number;
  search: SearchValues | undefined;
}

const [MOST_RECENT, CHEAPEST, DEAREST, BY_DATE] = SORT_FILTERS.map(({ key }) => key);

function sortValues(key: number, isCars: boolean): Pick<SearchValues, 'pricesort' | 'createsort'> {
  if (key === CHEAPEST) return { pricesort: PriceSort.lowToHigh };
  if (key === DEAREST) return { pricesort: PriceSort.HighToLow };
  return key === BY_DATE || (key === MOST_RECENT && isCars) ? { createsort: 'desc' } : {};
}

/** The choice that a search is in force with. Cars have an order of their own; elsewhere it is the latest ads. */
export function sortKeyOf(search: SearchValues, choice: SortChoice | undefined): number {
  const isCars = isCarSearch(search);
  const usual = isCars ? DEFAULT_SORT_NEXT.key : MOST_RECENT!;
  if (choice) return choice.key === DEFAULT_SORT_NEXT.key ? usual : choice.key;
  if (search.pricesort) return search.pricesort === PriceSort.lowToHigh ? CHEAPEST! : DEAREST!;
  return search.createsort ? (isCars ? MOST_RECENT! : BY_DATE!) : usual;
}

/**
 * A search in the chosen order. Promoted ads stand first until another order is chosen; the next search starts with them
 * again, and keeps the order.
 */
export function sorted(search: SearchValues, choice: SortChoice | undefined, isSameSearch: boolean): SearchValues {
  if (!choice) return search;
  const isCars = isCarSearch(search);
  const isPromotedFirst = !isSameSearch || (choice.key === MOST_RECENT && !isCars);
  return {
    ...search,
    pricesort: undefined,
    createsort: undefined,
    show_pined: isPromotedFirst ? '1' : undefined,
    ...sortValues(choice.key, isCars),
  };
}
