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

/** An input that an option needs, such as the amount of a cash down payment. */
const dependentSchema = record({ name: needed(text), label: text, translation, suffix: text });
export type OptionDependent = Read<typeof dependentSchema>;

export const filterOption = record({
  id: needed(id),
  name: needed(text),
  translation,
  dependent: dependentSchema,
  coordinates: list(text),
  lat: value,
  long: value,
});
export type FilterOption = Read<typeof filterOption>;

/** Options as a list, as names by id, or grouped by the ids of their parent options. */
export type OptionTree = readonly FilterOption[] | { readonly [key: string]: string | OptionTree };

/** The main site sends an array instead of an object if the ids are 0, 1, 2 and so on. */
export const optionTree: Reader<OptionTree> = (input) => {
  const options = list(siteOptionSchema)(input);
  if (options?.length) return options;
  return byKey(either(text, optionTree))(Array.isArray(input) && input.length ? { ...input } : input) ?? options;
};

/** On the main site, years have a `label` instead of a `name`, and some ad types only an `alt_name`. */
const siteOptionSchema: Reader<FilterOption> = (input) =>
  filterOption(isRecord(input) ? { name: input.label ?? input.alt_name, ...input } : input);

/** Converts an object with names by option id to options. Keys that aren't numbers, such as `message`, are ignored. */
const namesByIdSchema = turned(byKey(text), (names) => {
  const options = Object.entries(names).flatMap(([id, name]): FilterOption[] =>
    Number(id) ? [{ id: Number(id), name }] : [],
  );
  return options.length ? options : undefined;
});
export const optionList = either(list(filterOption), namesByIdSchema);

/** Option lists by key. A response without any, such as an error message, counts as failed. */
export const optionLists = turned(byKey(optionList), (lists) => (Object.keys(lists).length ? lists : undefined));
export type OptionLists = Read<typeof optionLists>;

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
 * Object schema that rejects an object without any of the fields, such as an error message. Unlike a valid response, a
 * failed one isn't cached but requested again.
 */
const objectWithAnyField = <Members extends Parameters<typeof record>[0]>(fields: Members) => {
  const schema = record(fields);
  return (input: unknown) => (Object.keys(input ?? {}).some((name) => name in fields) ? schema(input) : undefined);
};

export const siteOptions = objectWithAnyField({
  categories: list(record({ category_id: needed(number), job_role: optionTree, job_role_position: byKey(optionTree) })),
  /** By category id, then by option key. */
  options: orEmpty(byKey(byKey(optionTree))),
  zel_locations: list(filterOption),
  zones: optionTree,
});
export type SiteOptions = Read<typeof siteOptions>;

const filtersSchema = objectWithAnyField({
  filters_order: orEmpty(byKey(list(filterOrderEntry))),
  filters_values: byKey(optionTree),
});
/** An empty response means that no category has filters. */
export const siteFilters: typeof filtersSchema = (input) =>
  filtersSchema(isRecord(input) && !Object.keys(input).length ? { filters_order: {} } : input);
export type SiteFilters = Read<typeof siteFilters>;
