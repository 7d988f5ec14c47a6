/**
 * Keys for the elements of a list: `key[0]`, `key[1]` (indexed), `key` each time (repeated), or one key for all lists.
 */
export type ListEncoding = 'indexed' | 'repeated' | { under: string };

/** Converts an object to the key-value pairs of a query or form. Null and undefined are left out, not sent as words. */
export function toSearchParams(params: unknown, lists: ListEncoding) {
  if (params instanceof URLSearchParams) return new URLSearchParams(params);
  const pairs = new URLSearchParams();
  const add = (key: string, value: unknown) => {
    if (Array.isArray(value)) value.forEach((element, index) => void add(getListKey(key, index, lists), element));
    else if (isPlainObject(value))
      for (const [member, nested] of Object.entries(value)) add(`${key}[${member}]`, nested);
    else if (value !== undefined && value !== null) pairs.append(key, String(value));
  };
  if (isPlainObject(params)) for (const [key, value] of Object.entries(params)) add(key, value);
  return pairs;
}

function getListKey(key: string, index: number, lists: ListEncoding) {
  if (lists === 'indexed') return `${key}[${index}]`;
  return lists === 'repeated' ? key : lists.under;
}

/** Encodes spaces as "%20" instead of "+", because paths, queries and forms all decode that. */
export const stringifySearchParams = (pairs: URLSearchParams) => pairs.toString().replace(/\+/g, '%20');

/** Whether a value is a plain object: no list, `FormData` or other class instance. */
export function isPlainObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}
