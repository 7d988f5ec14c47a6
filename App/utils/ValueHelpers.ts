/** Any value that JavaScript takes for false. */
type Falsy = false | 0 | 0n | '' | null | undefined;

export function nullishOperator<T>(value: T): NonNullable<T> | '';
export function nullishOperator<T, F>(value: T, fallback: F): NonNullable<T> | F;
export function nullishOperator(value: unknown, fallback: unknown = '') {
  return value ?? fallback;
}

export function orOperator<T>(value: T): Exclude<T, Falsy> | '';
export function orOperator<T, F>(value: T, fallback: F): Exclude<T, Falsy> | F;
export function orOperator(value: unknown, fallback: unknown = '') {
  return value || fallback;
}

export function ternaryCheck(condition?: unknown): '' | undefined;
export function ternaryCheck<T>(condition: unknown, whenTrue: T): T | undefined;
export function ternaryCheck<T, F>(condition: unknown, whenTrue: T, whenFalse: F): T | F;
export function ternaryCheck(condition: unknown = false, whenTrue: unknown = '', whenFalse?: unknown) {
  return condition ? whenTrue : whenFalse;
}

export function ternaryCheckFunction(condition: unknown = false, onTrue?: () => void, onFalse?: () => void) {
  if (condition) onTrue?.();
  else onFalse?.();
}

/** What a table holds under a key that came from outside, or nothing; `constructor` and the like find nothing. */
export function lookUp<T extends object>(table: T, key: PropertyKey | null | undefined): T[keyof T] | undefined {
  return key != null && isKeyOf(table, key) ? table[key] : undefined;
}

const isKeyOf = <T extends object>(table: T, key: PropertyKey): key is keyof T => Object.hasOwn(table, key);

/** The deepest entry of a category path, whose ids and names come as a list or as one value. */
export function getSingleValue<T>(value: readonly T[] | T): T | undefined {
  return isList(value) ? value.at(-1) : value;
}

const isList = <T>(value: readonly T[] | T): value is readonly T[] => Array.isArray(value);

/** Arabic-Indic digits become the digits that numbers are read from; everything else stays. */
export function parseArabic(value: unknown) {
  return String(value ?? '').replace(/[\u0660-\u0669]/g, (digit) => String(digit.charCodeAt(0) - 0x660));
}
