import { isPlainObject } from '../requestParams';

/**
 * A schema is a function that parses a server's response, a part of it, or a record that the app has stored. It returns
 * undefined for invalid data. To add a record:
 *
 * 1. Define its schema in this folder: `const agentSchema = object({ userId: required(id), name: string })`. Fields are
 *    optional unless they are `required`. For a list that is empty if the server leaves it out, use `defaultToEmpty`.
 * 2. Derive its type: `type Agent = Infer<typeof agentSchema>`.
 * 3. Use it for a response: `getAgents: get('agents/active-list', array(agentSchema))` in a REST client, or
 *    `getAgent: build.query(defineEndpoint(agentSchema, (id: Id) => ({ url: `agents/${id}` })))` in a query API.
 * 4. Let the local back end in `dev/` send it: `request.respond<readonly Agent[]>(agents)`.
 *
 * Numbers sent as strings, strings sent as numbers and booleans sent as 0 or 1 are converted. Other invalid fields
 * count as missing. An object without a required field is removed from its list; if it is the whole response, the
 * request fails. Unknown fields are kept. A crash report lists the invalid fields of a response, unless they are wrapped
 * in `withoutReport`.
 */
export type Schema<Value> = (input: unknown) => Value | undefined;

export type Infer<S> = S extends Schema<infer Value> ? Value : never;

/** The paths of the invalid fields that have been found so far. Only set while `parseAndListInvalidFields` runs. */
let invalidPaths: (readonly string[])[] | undefined;

/**
 * The keys that lead from the whole input to the value that is being parsed. "[]" stands for any item of a list. Only
 * updated while invalid fields are listed, to save time: the home screen waits until stored records are parsed.
 */
const currentPath: string[] = [];

/** Parses a response, and lists its invalid fields, such as "ads[].price". The list contains no values. */
export function parseAndListInvalidFields<Value>(schema: Schema<Value>, response: unknown) {
  const paths: (readonly string[])[] = [];
  invalidPaths = paths;
  // The path isn't empty if an error has interrupted the previous schema.
  currentPath.length = 0;
  try {
    const value = schema(response);
    // The path of the response itself is empty.
    return { value, invalidFields: [...new Set(paths.map(formatPath))].filter(Boolean) };
  } finally {
    invalidPaths = undefined;
  }
}

/** Matches "[]" and names such as "contactMobile_2". Other keys may be ids or values, and are listed as "*". */
const LISTED_KEY = /^(\[\]|[a-z_]+\d?)$/i;

const formatPath = (path: readonly string[]) =>
  path
    .map((key) => (LISTED_KEY.test(key) ? key : '*'))
    .join('.')
    .replaceAll('.[]', '[]');

/** Whether back ends send this input for a missing value: null, false, 0, "", or an object without other values. */
const isMissing = (input: unknown): boolean =>
  typeof input === 'object' && input ? Object.values(input).every(isMissing) : !input;

/** Returns undefined, as schemas do for invalid input, and adds the input to the invalid fields if it isn't missing. */
function reject(input: unknown): undefined {
  if (invalidPaths && !isMissing(input)) invalidPaths.push([...currentPath]);
}

/** For values that may also have a form that the app doesn't need. They are then missing, but not listed as invalid. */
export function withoutReport<Value>(schema: Schema<Value>): Schema<Value> {
  return (input) => {
    const pathCount = invalidPaths?.length ?? 0;
    const value = schema(input);
    if (invalidPaths && value === undefined) invalidPaths.length = pathCount;
    return value;
  };
}

/** Most back ends send ids as numbers, but some responses of the main site have strings. */
export type Id = number | string;

export const string: Schema<string> = (input) =>
  typeof input === 'string' || typeof input === 'number' ? String(input) : reject(input);

/**
 * For dates that back ends send as texts, such as "2026-03-05". A timestamp is accepted, too, but listed as invalid: most
 * screens can't read it.
 */
export const date: Schema<string> = (input) => {
  const text = string(input);
  if (Number(text)) reject(input);
  return text;
};

export const number: Schema<number> = (input) => {
  const parsed = typeof input === 'string' && input.trim() ? Number(input) : input;
  return typeof parsed === 'number' && Number.isFinite(parsed) ? parsed : reject(input);
};

export const boolean: Schema<boolean> = (input) => {
  if (typeof input === 'boolean') return input;
  const parsed = number(input);
  if (parsed === undefined) return undefined;
  return parsed === 0 || parsed === 1 ? parsed === 1 : reject(input);
};

const FAILURE_VALUES: readonly unknown[] = [undefined, null, false, 0, '', 'false', '0', 'error'];

/** Parses the `status` field of a response: false for one of the `FAILURE_VALUES`, true for any other value. */
export const successFlagSchema: Schema<boolean> = (input) => !FAILURE_VALUES.includes(input);

/** For amounts, dates and other values that some back ends send as numbers and others as strings. */
export const stringOrNumber: Schema<Id> = (input) =>
  typeof input === 'string' || typeof input === 'number' ? input : reject(input);

export const id: Schema<Id> = (input) => (input === '' ? undefined : stringOrNumber(input));

/**
 * Accepts only these values. The schema `string` also converts numbers, so that 1 and "1" count as the same value. Other
 * texts and numbers aren't listed as invalid, because a back end may have more values than the app supports.
 */
export function oneOf<const Value extends Id>(...values: readonly Value[]): Schema<Value> {
  return (input) => {
    const text = string(input);
    return values.find((allowedValue) => String(allowedValue) === text);
  };
}

export const unknown: Schema<unknown> = (input) => input;

export function union<First, Second>(first: Schema<First>, second: Schema<Second>): Schema<First | Second> {
  const tryFirst = withoutReport(first);
  return (input) => tryFirst(input) ?? second(input);
}

/** Converts the parsed value with `convert`, which can return undefined to reject the value as invalid. */
export function transform<Parsed, Value>(
  schema: Schema<Parsed>,
  convert: (parsed: Parsed) => Value | undefined,
): Schema<Value> {
  return (input) => {
    const parsed = schema(input);
    return parsed === undefined ? undefined : (convert(parsed) ?? reject(input));
  };
}

/** Accepts null as a value. All other schemas treat a null field as missing. */
export function nullable<Value>(schema: Schema<Value>): Schema<Value | null> {
  return (input) => (input === null ? null : schema(input));
}

const isDefined = <Value>(parsed: Value | undefined): parsed is Value => parsed !== undefined;

/** Schema of a list. Invalid items are removed. */
export function array<Item>(item: Schema<Item>): Schema<readonly Item[]> {
  return (input) => {
    if (!Array.isArray(input)) return reject(input);
    if (invalidPaths) currentPath.push('[]');
    const items = input.map(item).filter(isDefined);
    if (invalidPaths) currentPath.pop();
    return items;
  };
}

/** Accepts a list, or a single item instead of a list with one item. */
export function arrayOrSingle<Item>(item: Schema<Item>): Schema<readonly Item[]> {
  const listSchema = array(item);
  const singleSchema = transform(item, (single) => [single]);
  return (input) => (Array.isArray(input) ? listSchema(input) : singleSchema(input));
}

/** Accepts a list, or an object whose values are the items of the list. */
export function arrayOrKeyedObject<Item>(item: Schema<Item>): Schema<readonly Item[]> {
  return (input) => array(item)(isPlainObject(input) ? Object.values(input) : input);
}

type RequiredSchema<Value> = Schema<Value> & { isRequired: true };

/** Marks the schema of a field as required: `object` rejects an object in which the field is missing or invalid. */
export function required<Value>(schema: Schema<Value>): RequiredSchema<Value> {
  return Object.assign((input: unknown) => schema(input), { isRequired: true } as const);
}

const isEmpty = (input: unknown) =>
  input === undefined || input === null || (typeof input === 'object' && !Object.keys(input).length);

/** Returns an empty list if the schema accepts lists, otherwise an empty object. */
const parseEmptyValue = <Value>(schema: Schema<Value>) => schema([]) ?? schema({});

/**
 * For a list or object that is empty if the server leaves it out. Back ends may also send an empty list as `{}`, and an
 * empty object as `[]`.
 */
export function defaultToEmpty<Value extends object>(schema: Schema<Value>) {
  return required<Value>((input) => (isEmpty(input) ? parseEmptyValue(schema) : schema(input)));
}

type Fields = Readonly<Record<string, Schema<unknown>>>;
type RequiredKeys<F> = { [Name in keyof F]: F[Name] extends { isRequired: true } ? Name : never }[keyof F];
type RequiredAndOptional<F> = { [Name in RequiredKeys<F>]: Infer<F[Name]> } & {
  [Name in Exclude<keyof F, RequiredKeys<F>>]?: Infer<F[Name]>;
};
type ParsedObject<F> = { [Name in keyof RequiredAndOptional<F>]: RequiredAndOptional<F>[Name] };

/** Schema of an object. `otherFields` is the schema of all fields that `fields` doesn't list: by default, any value. */
export function object<F extends Fields>(fields: F, otherFields: Schema<unknown> = unknown): Schema<ParsedObject<F>> {
  const schemas = new Map(Object.entries(fields));
  const requiredNames = Object.keys(fields).filter((name) => 'isRequired' in fields[name]!);
  const hasUnknownList = (input: Record<string, unknown>) =>
    Object.entries(input).some(([name, value]) => !schemas.has(name) && Array.isArray(value) && value.length > 0);
  return (input) => {
    if (!isPlainObject(input)) return reject(input);
    const parsed: Record<string, unknown> = {};
    for (const name in input) {
      const schema = schemas.get(name) ?? otherFields;
      if (invalidPaths) currentPath.push(name);
      const value = schema(input[name]);
      if (invalidPaths) currentPath.pop();
      const isValid = value !== undefined;
      if (isValid) parsed[name] = value;
    }
    for (const name of requiredNames) {
      if (parsed[name] !== undefined) continue;
      // The schema may have a default value for a missing field (see `defaultToEmpty`).
      if (!(name in input)) {
        parsed[name] = fields[name]!(undefined);
        // An unknown list may be this one with a new name. The app would show it as empty.
        if (invalidPaths && Array.isArray(parsed[name]) && hasUnknownList(input))
          invalidPaths.push([...currentPath, name]);
      }
      const isMissingOrInvalid = parsed[name] === undefined;
      if (isMissingOrInvalid) {
        // An invalid field is already listed. A missing one is the reason why the other fields are ignored.
        if (isMissing(input[name]) && !isMissing(input)) invalidPaths?.push([...currentPath, name]);
        return undefined;
      }
    }
    return parsed as ParsedObject<F>;
  };
}

/**
 * Schema of one page of a list. `receivedCount` is the number of items in the response, including invalid ones,
 * which are removed.
 */
export function page<F extends Fields>(
  listName: keyof F & string,
  fields: F,
): Schema<ParsedObject<F> & { receivedCount?: number }> {
  const schema = object(fields);
  return (input) => {
    const parsed = schema(input);
    if (!parsed || !isPlainObject(input)) return undefined;
    // Some responses have an object instead of a list. `Object.keys` counts the items of both.
    return { ...parsed, receivedCount: Object.keys(input[listName] ?? []).length };
  };
}

/**
 * For the lists or objects in a map that may also have other values. Ignores these texts, numbers and flags, such as a
 * message, and doesn't report them.
 */
export function objectsOnly<Value extends object>(schema: Schema<Value>): Schema<Value> {
  return (input) => (typeof input === 'object' ? schema(input) : undefined);
}

/** Schema of an object that can have any keys, and whose values all have the same schema. */
export const record = <Item>(item: Schema<Item>): Schema<Readonly<Record<string, Item>>> => object({}, item);

/**
 * Makes a response schema also accept an empty body, which is parsed as an empty list or object. If no field is
 * required, the app needs nothing from the body, so any other body counts as an empty object.
 */
export function allowEmptyResponse<Data>(schema: Schema<Data>): Schema<Data> {
  return (input) => {
    const parsed = schema(input);
    if (parsed !== undefined) return parsed;
    if (isEmpty(input)) return parseEmptyValue(schema);
    // If fields are required, the schema rejects an empty object or adds the default values of these fields.
    const parsedEmptyObject = schema({});
    const hasRequiredFields = !parsedEmptyObject || Object.keys(parsedEmptyObject).length > 0;
    return hasRequiredFields ? undefined : parsedEmptyObject;
  };
}
