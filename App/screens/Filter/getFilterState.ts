import type { DependencyRule } from '@/config/FilterConstants';
import { optionName } from '@/i18n/optionName';
import type { FilterOption, FilterOrderEntry, OptionTree } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import {
  getCategoryIdPath,
  getFilterBackEnd,
  getFilterDependency,
  getSearchParamName,
} from '@/store/search/filterModel';
import { getSubCategoryIdPath, type SearchValues } from '@/store/search/searchValues';

interface OptionFilterState {
  /** The search parameter that contains the selected options. */
  key: string;
  valueKey: 'id' | 'name';
  options: readonly FilterOption[];
  selectedValues: readonly Id[];
  labels: readonly string[];
  /** The translation key of the error message if the user must select another filter first, such as the make. */
  missingFilterMessage?: string;
  /** True if the options depend on another filter in which several values are selected, such as two makes. */
  disabled: boolean;
}

const isId = (value: unknown): value is Id => typeof value === 'string' || typeof value === 'number';

/** Converts a search value, which can be a single id or several, to a list without empty ids. */
export const toIdList = (value: unknown): readonly Id[] =>
  [value]
    .flat()
    .filter(isId)
    .filter((id) => id !== '' && id !== 0);

type TreeNode = OptionTree | string | undefined;
/** Whether the node is an object that maps ids to names or to other nodes. */
const isKeyedById = (node: TreeNode): node is Exclude<OptionTree, readonly FilterOption[]> => isPlainObject(node);
const getChildNode = (node: TreeNode, id: Id): TreeNode => (isKeyedById(node) ? node[id] : undefined);

/** Converts a node of the option tree to a list. The node is a list of options, or an object that maps ids to names. */
function toOptionList(node: TreeNode): readonly FilterOption[] {
  if (isKeyedById(node))
    return Object.entries(node).flatMap(([id, name]) => (typeof name === 'string' ? { id, name } : []));
  return Array.isArray(node) ? node : [];
}

/** Finds the options for the values selected in other filters, such as the models of the selected make. */
function getDependentOptions(tree: OptionTree | undefined, rule: DependencyRule, search: SearchValues) {
  // Each id leads one level down in the tree. A sub-category has several, a make or a model one.
  const idPath = (rule.parentValues ?? []).flatMap(({ id: filterName }) =>
    filterName === 'cl_category' ? getSubCategoryIdPath(search) : toIdList(search[filterName]),
  );
  let node: TreeNode = tree;
  for (const id of idPath) node = getChildNode(node, id);
  // Some trees wrap the list in an object: `{ options: [...] }`.
  return toOptionList(getChildNode(node, 'options') ?? node);
}

const YEAR_FILTERS = ['Min Year', 'Max Year'];

export function getFilterState(
  entry: FilterOrderEntry,
  tree: OptionTree | undefined,
  search: SearchValues,
): OptionFilterState {
  const idPath = getCategoryIdPath(search);
  const source = getFilterBackEnd(idPath);
  const rule = getFilterDependency(entry.name, idPath);
  const parents = (rule?.parentValues ?? []).map((parent) => ({
    ...parent,
    selectedParentIds: toIdList(search[parent.id]),
  }));
  const missingFilterMessage = parents.find(({ selectedParentIds }) => !selectedParentIds.length)?.message;

  // The vehicles back end returns only the models of the selected make, the main site a tree with all makes.
  let options = rule && source !== 'vehicles' ? getDependentOptions(tree, rule, search) : toOptionList(tree);
  // In the main site's year options, `id` is the displayed year and `name` is the search value, so swap them.
  if (YEAR_FILTERS.includes(entry.name) && source !== 'vehicles')
    options = options.map(({ id, name }) => ({ id: name, name: String(id) }));

  const key = getSearchParamName(entry, source);
  const valueKey = entry.valueKey === 'name' ? 'name' : 'id';
  // Searches with only a maximum year have the minimum year 0. Don't show it as selected.
  const selectedIds = toIdList(search[key]).filter((id) => id !== '0' || !YEAR_FILTERS.includes(entry.name));
  const selectedValues = selectedIds.length ? selectedIds : toIdList(entry.default_value);
  const labels: string[] = [];
  for (const value of selectedValues) {
    const option = options.find((candidate) => String(candidate[valueKey]) === String(value));
    if (option) labels.push(optionName(option));
    // Names can be shown before the options are loaded, ids can't.
    else if (valueKey === 'name') labels.push(String(value));
  }
  // The options depend on a single make or role, so the filter is disabled if several are selected. `cl_category` is a
  // path: all its ids together select one sub-category.
  const disabled = parents.some(({ id, selectedParentIds }) => id !== 'cl_category' && selectedParentIds.length > 1);
  return {
    key,
    valueKey,
    options: missingFilterMessage ? [] : options,
    selectedValues,
    labels,
    missingFilterMessage,
    disabled,
  };
}
