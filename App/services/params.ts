/** How a list travels: as `key[0]`, `key[1]`, as `key` again for each element, or under one key for every list. */
export type ListStyle = 'indexed' | 'repeated' | { under: string };

/** Key-value pairs for a query or a form. A value that is missing is left out, never sent as a word. */
export function toPairs(params: unknown, lists: ListStyle) {
  if (params instanceof URLSearchParams) return new URLSearchParams(params);
  const pairs = new URLSearchParams();
  const add = (key: string, value: unknown) => {
    if (Array.isArray(value)) value.forEach((element, index) => void add(listKey(key, index, lists), element));
    else if (isRecord(value)) for (const [member, inner] of Object.entries(value)) add(`${key}[${member}]`, inner);
    else if (value !== undefined && value !== null) pairs.append(key, String(value));
  };
  if (isRecord(params)) for (const [key, value] of Object.entries(params)) add(key, value);
  return pairs;
}

function listKey(key: string, index: number, lists: ListStyle) {
  if (lists === 'indexed') return `${key}[${index}]`;
  return lists === 'repeated' ? key : lists.under;
}

/** A blank goes out as "%20", which a path, a query and a form all read alike. */
export const writePairs = (pairs: URLSearchParams) => pairs.toString().replace(/\+/g, '%20');

/** A record as written in braces: no list, form or other object of the platform. */
export function isRecord(value: unknown): value is Record<string, unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const parent = Object.getPrototypeOf(value);
  return parent === Object.prototype || parent === null;
}
