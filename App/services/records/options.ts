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

/** An input that an option needs, such as the amount of a cash down payment. */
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
  const options = array(siteOptionSchema)(input);
  if (options?.length) return options;
  return (
    record(union(string, optionTreeSchema))(Array.isArray(input) && input.length ? { ...input } : input) ?? options
  );
};

/** On the main site, years have a `label` instead of a `name`, and some ad types only an `alt_name`. */
const siteOptionSchema: Schema<FilterOption> = (input) =>
  filterOptionSchema(isPlainObject(input) ? { name: input.label ?? input.alt_name, ...input } : input);

/** Converts an object with names by option id to options. Keys that aren't numbers, such as `message`, are ignored. */
const namesByIdSchema = transform(record(string), (names) => {
  const options = Object.entries(names).flatMap(([id, name]): FilterOption[] =>
    Number(id) ? [{ id: Number(id), name }] : [],
  );
  return options.length ? options : undefined;
});
export const optionListSchema = union(array(filterOptionSchema), namesByIdSchema);

/** Option lists by key. A response without any, such as an error message, counts as failed. */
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
 * Object schema that rejects an object without any of the fields, such as an error message. Unlike a valid response, a
 * failed one isn't cached but requested again.
 */
const objectWithAnyField = <Members extends Parameters<typeof object>[0]>(fields: Members) => {
  const schema = object(fields);
  return (input: unknown) => (Object.keys(input ?? {}).some((name) => name in fields) ? schema(input) : undefined);
};

export const siteOptionsSchema = objectWithAnyField({
  categories: array(
    object({ category_id: required(number), job_role: optionTreeSchema, job_role_position: record(optionTreeSchema) }),
  ),
  /** By category id, then by option key. */
  options: defaultToEmpty(record(record(optionTreeSchema))),
  zel_locations: array(filterOptionSchema),
  zones: optionTreeSchema,
});
export type SiteOptions = Infer<typeof siteOptionsSchema>;

const filtersSchema = objectWithAnyField({
  filters_order: defaultToEmpty(record(array(filterOrderEntrySchema))),
  filters_values: record(optionTreeSchema),
});
/** An empty response means that no category has filters. */
export const siteFiltersSchema: typeof filtersSchema = (input) =>
  filtersSchema(isPlainObject(input) && !Object.keys(input).length ? { filters_order: {} } : input);
export type SiteFilters = Infer<typeof siteFiltersSchema>;
