import { type BackEndId, getBackEndOfCategory } from '@/config/BackEnds';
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
import { lookUpByKey } from '@/utils/ValueHelpers';
import type { RootState } from '../RootReducers';
import { createLRUResultMemoizeSelector } from '../selectors/factories';
import { getSubCategoryIdPath, type SearchValues } from './searchValues';

// Builds the model of the filter screen. Its data comes from several back ends, which name filters and options
// differently.

export const getCategoryIdPath = (search: SearchValues): readonly number[] =>
  [search.im_cl_category, ...getSubCategoryIdPath(search)].filter(Boolean).map(Number);

/** The back end that provides the filters, or 'showroom' for main-site showrooms, which have their own filters. */
export type FilterBackEnd = BackEndId | 'showroom';

const MAIN_SITE_SHOWROOM_ID = 100000032;
const SUV_ID = 102991;

export function getFilterBackEnd([topCategoryId, ...path]: readonly number[]): FilterBackEnd {
  const lastSubCategoryId = path.at(-1);
  return lastSubCategoryId === MAIN_SITE_SHOWROOM_ID
    ? 'showroom'
    : getBackEndOfCategory(topCategoryId, lastSubCategoryId);
}

/** Whether the filters of this back end contain the name of their search parameter, in `paramKey`. */
export const usesParamKeys = (source: FilterBackEnd): source is 'vehicles' | 'properties' =>
  source === 'vehicles' || source === 'properties';

/** Returns the name of the search parameter that a filter sets, or an empty string for an unknown filter. */
export function getSearchParamName({ name, paramKey }: FilterOrderEntry, source: FilterBackEnd): string {
  const hasSameParamOnAllBackEnds = SELECTION_OPTIONS.includes(name);
  if (paramKey && usesParamKeys(source) && !hasSameParamOnAllBackEnds) return paramKey;
  return lookUpByKey(FILTER_API_PARAM, name) ?? '';
}

/** Returns the key under which the store contains the options of a filter of the main site. */
const getOptionsKey = ({ name }: FilterOrderEntry): string => lookUpByKey(FILTER_NAME, name) ?? '';

type Options = RootState['optionsList'];
type FindOptions = (entry: FilterOrderEntry, options: Options, lastCategoryId: number) => OptionTree | undefined;

const findCategories: FindOptions = ({ name }, { filterValues }) =>
  name === 'Category' ? filterValues?.categories : undefined;

const findMainSiteOptions: FindOptions = (entry, { filterValues, options }, lastCategoryId) => {
  if (entry.name === 'Min Year' || entry.name === 'Max Year') return filterValues?.years;
  if (entry.name === 'Body Type' && lastCategoryId === SUV_ID) return filterValues?.body_types_suv;
  const key = getOptionsKey(entry);
  return filterValues?.[key] ?? options?.[key];
};

/** Finds the options of a filter. Options for rewards offers are loaded separately. */
const findOptionsByBackEnd: Record<FilterBackEnd, FindOptions> = {
  '': findMainSiteOptions,
  rewards: () => undefined,
  vehicles: (entry, options, lastCategoryId) => {
    // The models and trims in `searchedCars` replace those in `carFilters`, which belong to the posting form.
    const optionsByField = { ...options.carFilters, ...options.searchedCars };
    return optionsByField[entry.dataKey ?? ''] ?? findCategories(entry, options, lastCategoryId);
  },
  // The options of the category filter are always in `category`, whatever its `dataKey` is.
  properties: ({ name, dataKey = '' }, { propertiesFilters }) =>
    propertiesFilters?.[name === 'Category' ? 'category' : dataKey],
  showroom: (entry, options, lastCategoryId) =>
    options.showroomFilterValues?.[getOptionsKey(entry)] ?? findCategories(entry, options, lastCategoryId),
};

/** Finds the filters in display order. Those for cars are stored under the id of their sub-category. */
function findFilterOrder(options: Options, source: FilterBackEnd, topCategoryId: number) {
  if (source === 'showroom') return options.showroomFilterOrders;
  return options.filterOrders?.[source === 'vehicles' ? SUB_CATEGORIES_IDS.Cars : topCategoryId];
}

const SELECTION_TYPES: readonly string[] = [FILTER_TYPE.BUTTON, FILTER_TYPE.MULTI_TYPE];

/** The filters of a category path in display order, and their options, keyed by the name of the filter. */
export const SearchFilterOrderSelector = createLRUResultMemoizeSelector(
  [
    (state: RootState) => state.optionsList,
    (state: RootState) => state.categoryData.categories,
    // As a string, because a new array with the same ids would count as a changed argument.
    (_: RootState, idPath: readonly number[]) => idPath.join('/'),
  ],
  (options, categories, joinedIds) => {
    const idPath = joinedIds.split('/').map(Number);
    const [topCategoryId = 0] = idPath;
    const lastCategoryId = idPath.at(-1) ?? 0;
    const source = getFilterBackEnd(idPath);
    const filterOrder = findFilterOrder(options, source, topCategoryId);
    const filterValues: Record<string, OptionTree> = {};
    for (const entry of filterOrder ?? []) {
      if (!SELECTION_TYPES.includes(entry.type)) continue;
      const filterOptions = findOptionsByBackEnd[source](entry, options, lastCategoryId);
      if (filterOptions) filterValues[entry.name] = filterOptions;
    }
    return {
      fetching: options.fetching,
      error: options.error,
      categoryData: categories.find(({ id }) => id === topCategoryId),
      filterOrder,
      filterValues,
    };
  },
);

/** Returns which other filters have to be set before this one, or undefined if it doesn't depend on others. */
export function getFilterDependency(name: string, idPath: readonly number[]): DependencyRule | undefined {
  const [topCategoryId = 0, ...path] = idPath;
  const rulesByCategory = DEPENDENT_FILTERING[topCategoryId] ?? {};
  // Use the rules of the innermost sub-category that has any, otherwise those of the top-level category.
  const categoryId = path.findLast((id) => id in rulesByCategory) ?? topCategoryId;
  return lookUpByKey(rulesByCategory[categoryId] ?? {}, name);
}
