import { expect, test, vi } from 'vitest';
import { ADS_SCREEN_LINK } from '@/config/RouteConstants';
import {
  getSingleValue,
  lookUp,
  nullishOperator,
  orOperator,
  parseArabic,
  parseNumber,
  ternaryCheck,
  ternaryCheckFunction,
} from './ValueHelpers';

test('null, zero and what is left out are told apart', () => {
  expect([nullishOperator(0, '-'), nullishOperator(null), nullishOperator(undefined, null)]).toEqual([0, '', null]);
  expect([orOperator(0, '-'), orOperator(Number.NaN), orOperator('a', '-')]).toEqual(['-', '', 'a']);
  expect([ternaryCheck(true), ternaryCheck(true, undefined, 'b')]).toEqual(['', '']);
  expect([ternaryCheck(null, 'a', 'b'), ternaryCheck(false, 'a')]).toEqual(['b', undefined]);
});

test('a condition without its own operation does not run the other one', () => {
  const other = vi.fn();
  ternaryCheckFunction(true, undefined, other);
  expect(other).not.toHaveBeenCalled();
  ternaryCheckFunction(0, undefined, other);
  expect(other).toHaveBeenCalledOnce();
});

test('a table answers for its own keys only', () => {
  expect(lookUp(ADS_SCREEN_LINK, 'Draft')).toBe('DraftAdScreen');
  for (const key of ['constructor', 'draft', '', null, undefined]) expect(lookUp(ADS_SCREEN_LINK, key)).toBeUndefined();
  expect(lookUp({ 100561: 'Homes' }, 100561)).toBe('Homes');
  expect(lookUp({ 100561: 'Homes' }, '100561')).toBe('Homes');
});

test('a category path gives its deepest entry, and so does a single id or name', () => {
  expect([getSingleValue([100556, 11234]), getSingleValue('Cars'), getSingleValue([]), getSingleValue(null)]).toEqual([
    11234,
    'Cars',
    undefined,
    null,
  ]);
});

test.each([
  ['١٢٣', '123'],
  ['٣,٥٠٠', '3,500'],
  ['۱۲٫٥', '۱۲٫5'],
  [42, '42'],
  [null, ''],
])('digits typed in Arabic: %s', (typed, read) => {
  expect(parseArabic(typed)).toBe(read);
});

test('a number typed in Arabic has separators of its own', () => {
  expect(['١٬٢٣٤٫٥', '١،٢٣٤'].map(parseNumber)).toEqual(['1,234.5', '1,234']);
});
