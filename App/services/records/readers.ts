import { isRecord } from '../params';

/**
 * What a server sends is read once, where it comes in, by one description per record. To add a record:
 *
 * 1. Describe it in this folder, beside its like: `const agent = record({ userId: needed(id), name: text })`. `needed`
 *    marks what the record is worth nothing without. Every other member may be missing; `orEmpty` gives a list, or
 *    values by key, that are left out as empty ones.
 * 2. Its type follows: `type Agent = Read<typeof agent>`.
 * 3. Say where it comes in: `getAgents: get('agents/active-list', list(agent))` in a client, and in a query cache
 *    `getAgent: build.query(asks(agent, (userId: Id) => ({ url: `agents/${userId}` })))`.
 * 4. The local back end answers by the same type: `asked.reply<readonly Agent[]>(agents)`.
 *
 * A number that comes as text, a text that comes as number and a flag that comes as 0 or 1 are turned into what they
 * stand for. Anything else of another kind counts as missing. A record without what it needs is left out of its list; as
 * a whole answer, it fails the call. Members that no description names go along, and all keep their order.
 */
export type Reader<Value> = (sent: unknown) => Value | undefined;

export type Read<R> = R extends Reader<infer Value> ? Value : never;

/** Most back ends number their entries; the main site's older lists give texts. */
export type Id = number | string;

export const text: Reader<string> = (sent) =>
  typeof sent === 'string' || typeof sent === 'number' ? String(sent) : undefined;

export const number: Reader<number> = (sent) => {
  const value = typeof sent === 'string' && sent.trim() ? Number(sent) : sent;
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
};

export const flag: Reader<boolean> = (sent) => {
  if (typeof sent === 'boolean') return sent;
  const value = number(sent);
  return value === 0 || value === 1 ? value === 1 : undefined;
};

const NO: readonly unknown[] = [undefined, null, false, 0, '', 'false', '0', 'error'];

/** Whether something was done: any word or number says so but a plain no. */
export const said: Reader<boolean> = (sent) => !NO.includes(sent);

/** An amount, a date or another value that may be a number or a text, and stays what it is. */
export const value: Reader<Id> = (sent) => (typeof sent === 'string' || typeof sent === 'number' ? sent : undefined);

export const id: Reader<Id> = (sent) => (sent === '' ? undefined : value(sent));

export const oneOf =
  <const Value extends Id>(...values: readonly Value[]): Reader<Value> =>
  (sent) =>
    values.find((value) => String(value) === text(sent));

export const anything: Reader<unknown> = (sent) => sent;

export const either =
  <One, Other>(one: Reader<One>, other: Reader<Other>): Reader<One | Other> =>
  (sent) =>
    one(sent) ?? other(sent);

/** What a description reads, turned into something else. */
export const turned =
  <Sent, Value>(read: Reader<Sent>, turn: (sent: Sent) => Value | undefined): Reader<Value> =>
  (sent) => {
    const value = read(sent);
    return value === undefined ? undefined : turn(value);
  };

/** For a member that says something by being null. */
export const orNull =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  (sent) =>
    sent === null ? null : read(sent);

const isThere = <Value>(value: Value | undefined): value is Value => value !== undefined;

export const list =
  <Item>(item: Reader<Item>): Reader<readonly Item[]> =>
  (sent) =>
    Array.isArray(sent) ? sent.map(item).filter(isThere) : undefined;

/** Where a lone record may come for a list of one. */
export const listOrOne =
  <Item>(item: Reader<Item>): Reader<readonly Item[]> =>
  (sent) => {
    const one = item(sent);
    return one === undefined ? list(item)(sent) : [one];
  };

/** Where a record may come that holds what should be a list. */
export const listOrMap =
  <Item>(item: Reader<Item>): Reader<readonly Item[]> =>
  (sent) =>
    list(item)(isRecord(sent) ? Object.values(sent) : sent);

type Needed<Value> = Reader<Value> & { needed: true };

export const needed = <Value>(read: Reader<Value>): Needed<Value> =>
  Object.assign((sent: unknown) => read(sent), { needed: true } as const);

/** However it is written: left out, null, or an empty list or record. */
const isNothing = (sent: unknown) =>
  sent === undefined || sent === null || (typeof sent === 'object' && !Object.keys(sent).length);

/** A list, or values by key, that back ends may leave out when there are none. */
export const orEmpty = <Value extends object>(read: Reader<Value>) =>
  needed<Value>((sent) => (isNothing(sent) ? (read([]) ?? read({})) : read(sent)));

type Members = Readonly<Record<string, Reader<unknown>>>;
type NeededIn<M> = { [Name in keyof M]: M[Name] extends { needed: true } ? Name : never }[keyof M];
type Given<M> = { [Name in NeededIn<M>]: Read<M[Name]> } & { [Name in Exclude<keyof M, NeededIn<M>>]?: Read<M[Name]> };
type Described<M> = { [Name in keyof Given<M>]: Given<M>[Name] };

export function record<M extends Members>(members: M, others: Reader<unknown> = anything): Reader<Described<M>> {
  const readers = new Map(Object.entries(members));
  const needs = [...readers].filter(([, reader]) => 'needed' in reader);
  return (sent) => {
    if (!isRecord(sent)) return undefined;
    const read: Record<string, unknown> = {};
    for (const name in sent) {
      const member = (readers.get(name) ?? others)(sent[name]);
      if (member !== undefined) read[name] = member;
    }
    for (const [name, reader] of needs) {
      // Where a list is left out, its reader may make an empty one of nothing.
      if (!(name in sent)) read[name] = reader(undefined);
      if (read[name] === undefined) return undefined;
    }
    // The compiler cannot follow names into members; the description says what came out.
    return read as Described<M>;
  };
}

/** A record that holds one page of a list; `sent` counts what came on it, with what is left out of the list. */
export function page<M extends Members>(
  listName: keyof M & string,
  members: M,
): Reader<Described<M> & { sent?: number }> {
  const read = record(members);
  return (sent) => {
    const answer = read(sent);
    return answer && isRecord(sent) ? { ...answer, sent: Object.keys(sent[listName] ?? []).length } : undefined;
  };
}

/** Values of one kind under keys that the server chooses. */
export const byKey = <Item>(item: Reader<Item>): Reader<Readonly<Record<string, Item>>> => record({}, item);

/** A whole answer, which may be empty. Where it needs nothing, not even a list, a word will do as well. */
export const whole =
  <Answer>(answer: Reader<Answer>): Reader<Answer> =>
  (sent) => {
    const read = answer(sent);
    if (read !== undefined) return read;
    if (isNothing(sent)) return answer([]) ?? answer({});
    const empty = answer({});
    return Object.keys(empty ?? []).length ? undefined : empty;
  };
