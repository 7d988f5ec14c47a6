import { isPlainObject } from '../requestParams';

/**
 * A schema is a function that parses a server's response or a part of it. It returns undefined for invalid data. To add
 * a record:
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
 * request fails. Unknown fields are kept.
 */
export type Schema<Value> = (input: unknown) => Value | undefined;

export type Infer<S> = S extends Schema<infer Value> ? Value : never;

/** Most back ends send ids as numbers, but some responses of the main site have strings. */
export type Id = number | string;

export const string: Schema<string> = (input) =>
  typeof input === 'string' || typeof input === 'number' ? String(input) : undefined;

export const number: Schema<number> = (input) => {
  const parsed = typeof input === 'string' && input.trim() ? Number(input) : input;
  return typeof parsed === 'number' && Number.isFinite(parsed) ? parsed : undefined;
};

export const boolean: Schema<boolean> = (input) => {
  if (typeof input === 'boolean') return input;
  const parsed = number(input);
  return parsed === 0 || parsed === 1 ? parsed === 1 : undefined;
};

const FAILURE_VALUES: readonly unknown[] = [undefined, null, false, 0, '', 'false', '0', 'error'];

/** Parses the `status` field of a response: false for one of the `FAILURE_VALUES`, true for any other value. */
export const successFlagSchema: Schema<boolean> = (input) => !FAILURE_VALUES.includes(input);

/** For amounts, dates and other values that some back ends send as numbers and others as strings. */
export const stringOrNumber: Schema<Id> = (input) =>
  typeof input === 'string' || typeof input === 'number' ? input : undefined;

export const id: Schema<Id> = (input) => (input === '' ? undefined : stringOrNumber(input));

/** Accepts only these values. The schema `string` also converts numbers, so that 1 and "1" count as the same value. */
export function oneOf<const Value extends Id>(...values: readonly Value[]): Schema<Value> {
  return (input) => values.find((allowedValue) => String(allowedValue) === string(input));
}

export const unknown: Schema<unknown> = (input) => input;

export function union<First, Second>(first: Schema<First>, second: Schema<Second>): Schema<First | Second> {
  return (input) => first(input) ?? second(input);
}

/** Converts the parsed value with `convert`, which can return undefined to reject the value as invalid. */
export function transform<Parsed, Value>(
  schema: Schema<Parsed>,
  convert: (parsed: Parsed) => Value | undefined,
): Schema<Value> {
  return (input) => {
    const parsed = schema(input);
    return parsed === undefined ? undefined : convert(parsed);
  };
}

/** Accepts null as a value. All other schemas treat a null field as missing. */
export function nullable<Value>(schema: Schema<Value>): Schema<Value | null> {
  return (input) => (input === null ? null : schema(input));
}

const isDefined = <Value>(parsed: Value | undefined): parsed is Value => parsed !== undefined;

/** Schema of a list. Invalid items are removed. */
export function array<Item>(item: Schema<Item>): Schema<readonly Item[]> {
  return (input) => (Array.isArray(input) ? input.map(item).filter(isDefined) : undefined);
}

/** Accepts a list, or a single item instead of a list with one item. */
export function arrayOrSingle<Item>(item: Schema<Item>): Schema<readonly Item[]> {
  return (input) => {
    const single = item(input);
    return single === undefined ? array(item)(input) : [single];
  };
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
  const requiredFields = [...schemas].filter(([, schema]) => 'isRequired' in schema);
  return (input) => {
    if (!isPlainObject(input)) return undefined;
    const parsed: Record<string, unknown> = {};
    for (const name in input) {
      const schema = schemas.get(name) ?? otherFields;
      const value = schema(input[name]);
      const isValid = value !== undefined;
      if (isValid) parsed[name] = value;
    }
    for (const [name, schema] of requiredFields) {
      // The schema may have a default value for a missing field (see `defaultToEmpty`).
      if (!(name in input)) parsed[name] = schema(undefined);
      const isMissingOrInvalid = parsed[name] === undefined;
      if (isMissingOrInvalid) return undefined;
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
