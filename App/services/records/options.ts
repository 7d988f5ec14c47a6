import { isPlainObject } from '../requestParams';
import {
  array,
  boolean,
  defaultToEmpty,
  type Infer,
  id,
  number,
  object,
  objectsOnly,
  record,
  required,
  type Schema,
  string,
  stringOrNumber,
  transform,
  union,
  withoutReport,
} from './schema';

export const translationSchema = object({ en: string, ar: string });
export type Translation = Infer<typeof translationSchema>;

/** A text field that appears when its option is selected, such as the amount for the down payment option "cash". */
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

/**
 * A list of options, an object that maps option ids to names, or an object that groups options by the id of their
 * parent.
 */
export type OptionTree = readonly FilterOption[] | { readonly [key: string]: string | OptionTree };

export const optionTreeSchema: Schema<OptionTree> = (input) =>
  Array.isArray(input) && input.length === 0 ? [] : optionsOrGroupsSchema(input);

const namesOrGroupsByIdSchema = record(union(string, optionTreeSchema));

const optionsOrGroupsSchema = union<OptionTree, OptionTree>(
  // `array` removes all items that aren't options, so the list is empty for an array of names.
  transform(array(mainSiteOptionSchema), (options) => (options.length ? options : undefined)),
  // If the option ids are 0, 1, 2 and so on, the main site sends an array of names instead of an object.
  (input) => namesOrGroupsByIdSchema(Array.isArray(input) ? { ...input } : input),
);

/** Some options of the main site have their name in `label` or `alt_name` instead of `name`. */
function mainSiteOptionSchema(input: unknown): FilterOption | undefined {
  return filterOptionSchema(isPlainObject(input) ? { name: input.label ?? input.alt_name, ...input } : input);
}

/** Parses an object that maps ids to names, such as `{ 5: 'Red' }`. Ignores other keys, such as `message`. */
const namesByIdSchema = transform(record(withoutReport(string)), (names) => {
  const options = Object.entries(names).map(([id, name]): FilterOption => ({ id: Number(id), name }));
  const validOptions = options.filter(({ id }) => id);
  return validOptions.length ? validOptions : undefined;
});
export const optionListSchema = union(array(filterOptionSchema), namesByIdSchema);

/** Maps field names to option lists. Rejects a response without any list, such as an error message. */
export const optionsByFieldSchema = transform(record(objectsOnly(optionListSchema)), (lists) =>
  Object.keys(lists).length ? lists : undefined,
);
export type OptionsByField = Infer<typeof optionsByFieldSchema>;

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
 * Like `object`, but rejects a response that has none of the fields, such as an error message. Otherwise, it would be
 * cached as if it were valid.
 */
function objectWithAnyField<Members extends Parameters<typeof object>[0]>(fields: Members) {
  const schema = object(fields);
  return (input: unknown) => {
    const hasAnyField = Object.keys(input ?? {}).some((name) => name in fields);
    return hasAnyField ? schema(input) : undefined;
  };
}

/**
 * Schema of an object that maps category ids to values. Ignores texts, numbers and flags with other keys, such as a
 * version, and doesn't report them.
 */
function recordByCategory<Value extends object>(valueSchema: Schema<Value>) {
  const schema = record(valueSchema);
  return (input: unknown) => {
    if (!isPlainObject(input)) return schema(input);
    const categories = Object.entries(input).filter(([key, value]) => Number(key) || typeof value === 'object');
    return schema(Object.fromEntries(categories));
  };
}

export const mainSiteFormOptionsSchema = objectWithAnyField({
  categories: array(
    object({ category_id: required(number), job_role: optionTreeSchema, job_role_position: record(optionTreeSchema) }),
  ),
  /** Maps category ids to the options of each form field. */
  options: defaultToEmpty(recordByCategory(record(objectsOnly(optionTreeSchema)))),
  zel_locations: array(filterOptionSchema),
  zones: optionTreeSchema,
});
export type MainSiteFormOptions = Infer<typeof mainSiteFormOptionsSchema>;

const filtersSchema = objectWithAnyField({
  /** Maps category ids to filters. */
  filters_order: defaultToEmpty(recordByCategory(array(filterOrderEntrySchema))),
  /** Maps the names of filters to their options. */
  filters_values: record(objectsOnly(optionTreeSchema)),
});
/** Also accepts an empty object, which means that no category has filters. */
export const mainSiteFiltersSchema: typeof filtersSchema = (input) =>
  filtersSchema(isPlainObject(input) && !Object.keys(input).length ? { filters_order: {} } : input);
export type MainSiteFilters = Infer<typeof mainSiteFiltersSchema>;
