import { type BackEnd, backEndOfCategory } from '@/config/BackEnds';
import { SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import {
  DEPENDENT_FILTERING,
  type DependencyRule,
  FILTER_API_PARAM,
  FILTER_NAME,
  FILTER_TYPE,
  SELECTION_OPTIONS,
} from '@/config/FilterConstants';
import type { FilterOrderEntry, OptionTree } from '@/services/records/options';
import { lookUp } from '@/utils/ValueHelpers';
import type { RootState } from '../RootReducers';
import { createLRUResultMemoizeSelector } from '../selectors/factories';
import { pathOf, type SearchValues } from './searchValues';

// What the filter screen shows comes from four back ends, each with names of its own for filters and their options.

/** The top category and the levels chosen below it. */
export const idPathOf = (search: SearchValues): readonly number[] =>
  [search.im_cl_category, ...pathOf(search)].filter(Boolean).map(Number);

/** A back end, or the main site's showrooms, whose filters come with their ads. */
export type FilterSource = BackEnd | 'showroom';

const SITE_SHOWROOM = 100000032;
const SUV = 102991;

export const filterSourceOf = ([top, ...path]: readonly number[]): FilterSource =>
  path.at(-1) === SITE_SHOWROOM ? 'showroom' : backEndOfCategory(top, path.at(-1));

/** Whether a filter says by itself how it is sent. */
export const namesItsKeys = (source: FilterSource): source is 'vehicles' | 'properties' =>
  source === 'vehicles' || source === 'properties';

/** The search value that a filter writes. The category is the app's own value, whatever a back end calls it. */
export const searchKeyOf = ({ name, paramKey }: FilterOrderEntry, source: FilterSource): string =>
  (namesItsKeys(source) && !SELECTION_OPTIONS.includes(name) && paramKey) || (lookUp(FILTER_API_PARAM, name) ?? '');

type Options = RootState['optionsList'];
type Read = (entry: FilterOrderEntry, options: Options, last: number) => OptionTree | undefined;

const categoriesFor: Read = ({ name }, { filterValues }) =>
  name === 'Category' ? filterValues?.categories : undefined;

const siteOptions: Read = ({ name }, { filterValues, options }, last) => {
  if (name === 'Min Year' || name === 'Max Year') return filterValues?.years;
  if (name === 'Body Type' && last === SUV) return filterValues?.body_types_suv;
  const key = lookUp(FILTER_NAME, name) ?? '';
  return filterValues?.[key] ?? options?.[key];
};

/** Where the options of a filter lie, by its source. Those of offers come from a cache of their own. */
const optionsIn: Record<FilterSource, Read> = {
  '': siteOptions,
  rewards: () => undefined,
  vehicles: (entry, options, last) =>
    ({ ...options.carFilters, ...options.searchedCars })[entry.dataKey ?? ''] ?? categoriesFor(entry, options, last),
  // The category is the app's own option, whatever its filter says.
  properties: ({ name, dataKey = '' }, { propertiesFilters }) =>
    propertiesFilters?.[name === 'Category' ? 'category' : dataKey],
  showroom: (entry, options, last) =>
    options.showroomFilterValues?.[lookUp(FILTER_NAME, entry.name) ?? ''] ?? categoriesFor(entry, options, last),
};

const SELECTIONS: readonly string[] = [FILTER_TYPE.BUTTON, FILTER_TYPE.MULTI_TYPE];

/** The filters that belong to a path of categories, in their order, and the options of each by its name. */
export const SearchFilterOrderSelector = createLRUResultMemoizeSelector(
  [
    (state: RootState) => state.optionsList,
    (state: RootState) => state.categoryData.categories,
    (_: RootState, idPath: readonly number[]) => idPath.join('/'),
  ],
  (options, categories, joined) => {
    const idPath = joined.split('/').map(Number);
    const [top = 0, last = 0] = [idPath[0], idPath.at(-1)];
    const source = filterSourceOf(idPath);
    const filterOrder =
      source === 'showroom'
        ? options.showroomFilterOrders
        : options.filterOrders?.[source === 'vehicles' ? SUB_CATEGORIES_IDS.Cars : top];
    const filterValues: Record<string, OptionTree> = {};
    for (const entry of filterOrder ?? []) {
      const found = SELECTIONS.includes(entry.type) && optionsIn[source](entry, options, last);
      if (found) filterValues[entry.name] = found;
    }
    return {
      fetching: options.fetching,
      error: options.error,
      categoryData: categories.find(({ id }) => id === top),
      filterOrder,
      filterValues,
    };
  },
);

/** What must be chosen before a filter has options; nothing for one that stands alone. */
export function dependencyOf(name: string, idPath: readonly number[]): DependencyRule | undefined {
  const [top = 0, ...path] = idPath;
  const groups = DEPENDENT_FILTERING[top] ?? {};
  // The deepest level with rules of its own decides, else the category's.
  const level = path.toReversed().find((id) => id in groups) ?? top;
  return lookUp(groups[level] ?? {}, name);
}
