import { isPlainObject } from '../requestParams';
import {
  array,
  boolean,
  defaultToEmpty,
  type Infer,
  id,
  number,
  object,
  record,
  required,
  type Schema,
  string,
  stringOrNumber,
  transform,
  union,
} from './schema';

export const translationSchema = object({ en: string, ar: string });
export type Translation = Infer<typeof translationSchema>;

/** An additional input for an option, such as the amount for the option "cash" of a down payment. */
const dependentSchema = object({
  name: required(string),
  label: string,
  translation: translationSchema,
  suffix: string,
});
export type OptionDependent = Infer<typeof dependentSchema>;

export const filterOptionSchema = object({
  id: required(id),
  name: required(string),
  translation: translationSchema,
  dependent: dependentSchema,
  coordinates: array(string),
  lat: stringOrNumber,
  long: stringOrNumber,
});
export type FilterOption = Infer<typeof filterOptionSchema>;

/** Options as a list, as names by id, or grouped by the ids of their parent options. */
export type OptionTree = readonly FilterOption[] | { readonly [key: string]: string | OptionTree };

/** The main site sends an array instead of an object if the ids are 0, 1, 2 and so on. */
export const optionTreeSchema: Schema<OptionTree> = (input) => {
  const options = array(mainSiteOptionSchema)(input);
  if (options?.length) return options;
  return (
    record(union(string, optionTreeSchema))(Array.isArray(input) && input.length ? { ...input } : input) ?? options
  );
};

/** On the main site, years have a `label` instead of a `name`, and some ad types only an `alt_name`. */
const mainSiteOptionSchema: Schema<FilterOption> = (input) =>
  filterOptionSchema(isPlainObject(input) ? { name: input.label ?? input.alt_name, ...input } : input);

/**
 * Converts an object that maps ids to names to a list of options. Ignores keys that aren't numbers, such as `message`.
 */
const namesByIdSchema = transform(record(string), (names) => {
  const options = Object.entries(names).flatMap(([id, name]): FilterOption[] =>
    Number(id) ? [{ id: Number(id), name }] : [],
  );
  return options.length ? options : undefined;
});
export const optionListSchema = union(array(filterOptionSchema), namesByIdSchema);

/** Option lists by key. If the response has none, for example only an error message, the request counts as failed. */
export const optionListsSchema = transform(record(optionListSchema), (lists) =>
  Object.keys(lists).length ? lists : undefined,
);
export type OptionLists = Infer<typeof optionListsSchema>;

export const filterOrderEntrySchema = object({
  name: required(string),
  translation: translationSchema,
  type: required(string),
  paramKey: string,
  dataKey: string,
  multiple: boolean,
  valueKey: string,
  default_value: id,
  exclude_from: array(id),
});
export type FilterOrderEntry = Infer<typeof filterOrderEntrySchema>;

/**
 * Like `object`, but rejects an object that has none of the fields, such as an error message. The request then counts
 * as failed, and is repeated later instead of caching the message.
 */
const objectWithAnyField = <Members extends Parameters<typeof object>[0]>(fields: Members) => {
  const schema = object(fields);
  return (input: unknown) => (Object.keys(input ?? {}).some((name) => name in fields) ? schema(input) : undefined);
};

export const mainSiteOptionsSchema = objectWithAnyField({
  categories: array(
    object({ category_id: required(number), job_role: optionTreeSchema, job_role_position: record(optionTreeSchema) }),
  ),
  /** By category id, then by option key. */
  options: defaultToEmpty(record(record(optionTreeSchema))),
  zel_locations: array(filterOptionSchema),
  zones: optionTreeSchema,
});
export type MainSiteOptions = Infer<typeof mainSiteOptionsSchema>;

const filtersSchema = objectWithAnyField({
  filters_order: defaultToEmpty(record(array(filterOrderEntrySchema))),
  filters_values: record(optionTreeSchema),
});
/** An empty response is valid: it means that no category has filters. */
export const mainSiteFiltersSchema: typeof filtersSchema = (input) =>
  filtersSchema(isPlainObject(input) && !Object.keys(input).length ? { filters_order: {} } : input);
export type MainSiteFilters = Infer<typeof mainSiteFiltersSchema>;
