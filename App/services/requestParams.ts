/**
 * How an array is encoded in a query or form: 'indexed' as `key[0]=a&key[1]=b`, 'repeated' as `key=a&key=b`.
 * `{ key: 'ids' }` replaces the array's key: `ids=a&ids=b`.
 */
export type ArrayEncoding = 'indexed' | 'repeated' | { key: string };

/** Converts an object to the parameters of a query or form, without those that are null or undefined. */
export function toUrlSearchParams(params: unknown, arrayEncoding: ArrayEncoding) {
  if (params instanceof URLSearchParams) return new URLSearchParams(params);
  const searchParams = new URLSearchParams();
  const add = (key: string, value: unknown) => {
    if (Array.isArray(value)) {
      for (const [index, element] of value.entries()) add(getListKey(key, index, arrayEncoding), element);
    } else if (isPlainObject(value)) {
      for (const [member, nested] of Object.entries(value)) add(`${key}[${member}]`, nested);
    } else if (value !== undefined && value !== null) {
      searchParams.append(key, String(value));
    }
  };
  if (isPlainObject(params)) for (const [key, value] of Object.entries(params)) add(key, value);
  return searchParams;
}

function getListKey(key: string, index: number, arrayEncoding: ArrayEncoding) {
  if (arrayEncoding === 'indexed') return `${key}[${index}]`;
  return arrayEncoding === 'repeated' ? key : arrayEncoding.key;
}

/** Encodes spaces as "%20", which all servers decode, instead of "+". */
export const stringifyUrlSearchParams = (searchParams: URLSearchParams) =>
  searchParams.toString().replace(/\+/g, '%20');

export function isPlainObject(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}
