type Falsy = false | 0 | 0n | '' | null | undefined;

/** An argument that is left out, or given as undefined, counts as the empty text. */
type OrEmptyText<T> = undefined extends T ? Exclude<T, undefined> | '' : T;

export function nullishOperator<T, F = undefined>(value: T, fallback?: F): NonNullable<T> | OrEmptyText<F>;
export function nullishOperator(value: unknown, fallback: unknown = '') {
  return value ?? fallback;
}

export function orOperator<T, F = undefined>(value: T, fallback?: F): Exclude<T, Falsy> | OrEmptyText<F>;
export function orOperator(value: unknown, fallback: unknown = '') {
  return value || fallback;
}

export function ternaryCheck<T = undefined, F = undefined>(
  condition?: unknown,
  whenTrue?: T,
  whenFalse?: F,
): OrEmptyText<T> | F;
export function ternaryCheck(condition: unknown = false, whenTrue: unknown = '', whenFalse?: unknown) {
  return condition ? whenTrue : whenFalse;
}

export function ternaryCheckFunction(condition?: unknown, onTrue?: (() => void) | null, onFalse?: (() => void) | null) {
  if (condition) onTrue?.();
  else onFalse?.();
}

const isKeyOf = <T extends object>(table: T, key: PropertyKey): key is keyof T => Object.hasOwn(table, key);

/** What a table holds under a key that came from a server or a link, if anything; "constructor" finds nothing. */
export function lookUp<T extends object>(table: T, key: PropertyKey | null | undefined): T[keyof T] | undefined {
  return key != null && isKeyOf(table, key) ? table[key] : undefined;
}

/** A member of a value of unknown type, such as a caught error or another screen's parameters. */
export const memberOf = (value: unknown, name: string): unknown => Reflect.get(Object(value), name);

const isList = <T>(value: readonly T[] | T): value is readonly T[] => Array.isArray(value);

/** The deepest entry of a category path, whose ids and names come as a list or as one value. */
export function getSingleValue<T>(value: readonly T[] | T): T | undefined {
  return isList(value) ? value.at(-1) : value;
}

/** Arabic-Indic digits become the digits that numbers are read from; everything else stays. */
export function parseArabic(value: unknown) {
  return String(value ?? '').replace(/[\u0660-\u0669]/g, (digit) => String(digit.charCodeAt(0) - 0x660));
}

/** A typed number in the characters of English ones: Arabic has its own point, comma and thousands sign, too. */
export const parseNumber = (typed: unknown) => parseArabic(typed).replace(/[،٬]/g, ',').replace('٫', '.');
