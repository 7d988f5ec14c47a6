type Falsy = false | 0 | 0n | '' | null | undefined;

/** Replaces `undefined` in a type with an empty string, which the functions below return for a missing argument. */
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

/**
 * Returns the value of a key that may come from a server or a link. Ignores inherited members, so "constructor" returns
 * undefined.
 */
export function lookUpByKey<T extends object>(table: T, key: PropertyKey | null | undefined): T[keyof T] | undefined {
  return key != null && isKeyOf(table, key) ? table[key] : undefined;
}

/** Returns a property of a value whose type is unknown, such as a caught error or the parameters of another screen. */
export const getObjectProperty = (value: unknown, name: string): unknown => Reflect.get(Object(value), name);

const isReadonlyArray = <T>(value: readonly T[] | T): value is readonly T[] => Array.isArray(value);

/**
 * Returns the last element of an array, and any other value unchanged. For example, an ad's sub-category can be a
 * single id, or an array of ids from the top level down.
 */
export function getSingleValue<T>(value: readonly T[] | T): T | undefined {
  return isReadonlyArray(value) ? value.at(-1) : value;
}

const ARABIC_DIGITS = '٠١٢٣٤٥٦٧٨٩';

/** Converts Arabic-Indic digits to ASCII digits. */
export function parseArabic(value: unknown) {
  return String(value ?? '').replace(/[٠-٩]/g, (digit) => String(ARABIC_DIGITS.indexOf(digit)));
}

/** Converts Arabic digits, decimal points and thousands separators to ASCII characters. */
export const normalizeNumberInput = (input: unknown) => parseArabic(input).replace(/[،٬]/g, ',').replace('٫', '.');

/**
 * Removes brackets and ignores case, so that "pearl qatar" finds "Pearl (Qatar)". In Arabic, also ignores vowel marks, and
 * differences between letters that many people don't type: "ابو" finds "أبو", and "الغرافه" finds "الغرافة".
 */
export const normalizeSearchText = (text: string) =>
  parseArabic(text)
    .replace(/[()\u064b-\u0652]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replace(/ؤ/g, 'و')
    .replace(/[ئى]/g, 'ي')
    .replace(/ة/g, 'ه')
    .trim()
    .toLowerCase();
