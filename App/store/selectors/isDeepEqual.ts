/**
 * Compares plain objects and arrays by content. A field that is undefined equals a missing one: the storage leaves such
 * fields out, and restored data should equal the same data in a response. Not for dates, maps or sets, which would
 * always be equal.
 */
export function isDeepEqual(first: unknown, second: unknown): boolean {
  if (first === second) return true;
  if (!isObject(first) || !isObject(second)) return Number.isNaN(first) && Number.isNaN(second);
  return (
    Array.isArray(first) === Array.isArray(second) &&
    first.length === second.length &&
    Object.keys(first).every((key) => isDeepEqual(first[key], second[key])) &&
    Object.keys(second).every((key) => second[key] === undefined || Object.hasOwn(first, key))
  );
}

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
