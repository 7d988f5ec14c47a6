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

type Holes<Item> = readonly (Item | null | undefined)[];

/** The records of what should be a list. Holes, and anything that is no list, such as a message, count as nothing. */
export const itemsOf = <Item extends object>(sent: Holes<Item> | null | undefined): Item[] =>
  isList(sent) ? sent.filter((item): item is Item => isRecord(item)) : [];

/** The same where a server may also send a lone record for a list of one. */
export const listOf = <Item extends object>(sent: Holes<Item> | Item | null | undefined): Item[] =>
  itemsOf(isList(sent) ? sent : [sent]);

const isList = <Item>(value: Holes<Item> | Item | null | undefined): value is Holes<Item> => Array.isArray(value);

export type Given<Fields> = { [Member in keyof Fields]?: NonNullable<Fields[Member]> };

/** What a server sent, less the members that it sent as null. */
export function withoutNulls<Fields extends object>(fields: Fields): Given<Fields> {
  const given: Given<Fields> = {};
  for (const member in fields) {
    const value = fields[member];
    if (value !== null && value !== undefined) given[member] = value;
  }
  return given;
}
