import type { DependencyRule } from '@/config/FilterConstants';
import { optionName } from '@/i18n/optionName';
import { isRecord } from '@/services/params';
import type { FilterOption, FilterOrderEntry, OptionTree } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import { dependencyOf, filterSourceOf, idPathOf, searchKeyOf } from '@/store/search/filterModel';
import { pathOf, type SearchValues } from '@/store/search/searchValues';

/** One filter with a list of options, as a search leaves it. */
interface OptionFilter {
  /** The search value that it writes. */
  key: string;
  valueKey: 'id' | 'name';
  options: readonly FilterOption[];
  chosen: readonly Id[];
  /** What is chosen, in words. */
  labels: readonly string[];
  /** What must be chosen before: a key of the texts "formValidation". */
  missing?: string;
  /** Options depend on one choice before; several leave nothing to offer. */
  disabled: boolean;
}

const isId = (value: unknown): value is Id => typeof value === 'string' || typeof value === 'number';

/** A search value as a list: filters hold one id, or several. */
export const idsIn = (value: unknown): readonly Id[] =>
  [value]
    .flat()
    .filter(isId)
    .filter((id) => id !== '' && id !== 0);

type Node = OptionTree | string | undefined;
const isBranch = (node: Node): node is Exclude<OptionTree, readonly FilterOption[]> => isRecord(node);
const below = (node: Node, picked: Id): Node => (isBranch(node) ? node[picked] : undefined);

/** Names by id are a list of options too. */
function listIn(node: Node): readonly FilterOption[] {
  if (!isBranch(node)) return typeof node === 'object' ? node : [];
  return Object.entries(node).flatMap(([id, name]) => (typeof name === 'string' ? { id, name } : []));
}

/** The options below the choices that they depend on. */
function dependentOptions(tree: OptionTree | undefined, rule: DependencyRule, search: SearchValues) {
  const picked = (rule.parentValues ?? []).flatMap(({ id }) =>
    id === 'cl_category' ? pathOf(search) : idsIn(search[id]),
  );
  const node = picked.reduce(below, tree as Node);
  return listIn(below(node, 'options') ?? node);
}

const YEARS = ['Min Year', 'Max Year'];

export function readOptionFilter(
  entry: FilterOrderEntry,
  tree: OptionTree | undefined,
  search: SearchValues,
): OptionFilter {
  const idPath = idPathOf(search);
  const source = filterSourceOf(idPath);
  const rule = dependencyOf(entry.name, idPath);
  const parents = (rule?.parentValues ?? []).map((parent) => ({ ...parent, picked: idsIn(search[parent.id]) }));
  const missing = parents.find(({ picked }) => !picked.length)?.message;

  // The vehicles back end sends the models of one make, the main site a tree of all.
  let options = rule && source !== 'vehicles' ? dependentOptions(tree, rule, search) : listIn(tree);
  // There a year's id is what users read, and its name what the search is sent.
  if (YEARS.includes(entry.name) && source !== 'vehicles')
    options = options.map(({ id, name }) => ({ id: name, name: String(id) }));

  const key = searchKeyOf(entry, source);
  const valueKey = entry.valueKey === 'name' ? 'name' : 'id';
  // A search up to a year is sent from the year 0, which nobody has chosen.
  const given = idsIn(search[key]).filter((id) => id !== '0' || !YEARS.includes(entry.name));
  const chosen = given.length ? given : idsIn(entry.default_value);
  const labels = chosen.flatMap((value) => {
    const option = options.find((one) => String(one[valueKey]) === String(value));
    // A name says itself, also while the options are on their way.
    return option ? optionName(option) : valueKey === 'name' ? String(value) : [];
  });
  const disabled = parents.some(({ id, picked }) => id !== 'cl_category' && picked.length > 1);
  return { key, valueKey, options: missing ? [] : options, chosen, labels, missing, disabled };
}
