import { isRecord } from '../params';
import {
  byKey,
  either,
  flag,
  id,
  list,
  needed,
  number,
  orEmpty,
  type Read,
  type Reader,
  record,
  text,
  turned,
  value,
} from './readers';

export const translation = record({ en: text, ar: text });
export type Translation = Read<typeof translation>;

/** The amount that a picked option asks for, such as the sum of a cash down payment. */
const dependent = record({ name: needed(text), label: text, translation, suffix: text });
export type OptionDependent = Read<typeof dependent>;

/** One value that a filter or a form field offers. */
export const filterOption = record({
  id: needed(id),
  name: needed(text),
  translation,
  dependent,
  coordinates: list(text),
  /** Where a place of the main site lies. */
  lat: value,
  long: value,
});
export type FilterOption = Read<typeof filterOption>;

/** Options as a list, as names by id, or either below the ids that were picked to reach it. */
export type OptionTree = readonly FilterOption[] | { readonly [key: string]: string | OptionTree };

/** What stands by id comes as a list when the ids are 0, 1, 2 and so on. */
export const optionTree: Reader<OptionTree> = (sent) => {
  const options = list(siteOption)(sent);
  if (options?.length) return options;
  return byKey(either(text, optionTree))(Array.isArray(sent) && sent.length ? { ...sent } : sent) ?? options;
};

/** The main site's years have a label in place of a name, and its types of ads may have their form's name alone. */
const siteOption: Reader<FilterOption> = (sent) =>
  filterOption(isRecord(sent) ? { name: sent.label ?? sent.alt_name, ...sent } : sent);

/** Names by the number of each option. What has a word for a key, such as a message, is none. */
const namesById = turned(byKey(text), (names) => {
  const options = Object.entries(names).flatMap(([id, name]): FilterOption[] =>
    Number(id) ? [{ id: Number(id), name }] : [],
  );
  return options.length ? options : undefined;
});
export const optionList = either(list(filterOption), namesById);

/** Option lists by their key. What holds none, such as a message, is no answer. */
export const optionLists = turned(byKey(optionList), (lists) => (Object.keys(lists).length ? lists : undefined));
export type OptionLists = Read<typeof optionLists>;

/** One filter of a category's ordered filter list. */
export const filterOrderEntry = record({
  name: needed(text),
  translation,
  type: needed(text),
  paramKey: text,
  dataKey: text,
  multiple: flag,
  valueKey: text,
  default_value: id,
  exclude_from: list(id),
});
export type FilterOrderEntry = Read<typeof filterOrderEntry>;

/**
 * Fails for an answer with none of these members, such as a lone message. It would count for the whole run; after a
 * failure it is asked for again.
 */
const anyOf = <Members extends Parameters<typeof record>[0]>(members: Members) => {
  const read = record(members);
  return (sent: unknown) => (Object.keys(sent ?? {}).some((name) => name in members) ? read(sent) : undefined);
};

/** The forms' options on the main site. */
export const siteOptions = anyOf({
  categories: list(record({ category_id: needed(number), job_role: optionTree, job_role_position: byKey(optionTree) })),
  /** By category id, then by the option's key. */
  options: orEmpty(byKey(byKey(optionTree))),
  zel_locations: list(filterOption),
  zones: optionTree,
});
export type SiteOptions = Read<typeof siteOptions>;

const someFilters = anyOf({
  /** By category id. */
  filters_order: orEmpty(byKey(list(filterOrderEntry))),
  filters_values: byKey(optionTree),
});
/** There may be none at all, and the answer empty. */
export const siteFilters: typeof someFilters = (sent) =>
  someFilters(isRecord(sent) && !Object.keys(sent).length ? { filters_order: {} } : sent);
export type SiteFilters = Read<typeof siteFilters>;
