import { expect, test, vi } from 'vitest';
import { ADS_SCREEN_LINK } from '@/config/RouteConstants';
import {
  getSingleValue,
  lookUpByKey,
  normalizeNumberInput,
  nullishOperator,
  orOperator,
  parseArabic,
  ternaryCheck,
  ternaryCheckFunction,
} from './ValueHelpers';

test('null, zero and missing arguments have different results', () => {
  expect([nullishOperator(0, '-'), nullishOperator(null), nullishOperator(undefined, null)]).toEqual([0, '', null]);
  expect([orOperator(0, '-'), orOperator(Number.NaN), orOperator('a', '-')]).toEqual(['-', '', 'a']);
  expect([ternaryCheck(true), ternaryCheck(true, undefined, 'b')]).toEqual(['', '']);
  expect([ternaryCheck(null, 'a', 'b'), ternaryCheck(false, 'a')]).toEqual(['b', undefined]);
});

test('a true condition without a function does not call the one for false', () => {
  const onFalse = vi.fn();
  ternaryCheckFunction(true, undefined, onFalse);
  expect(onFalse).not.toHaveBeenCalled();
  ternaryCheckFunction(0, undefined, onFalse);
  expect(onFalse).toHaveBeenCalledOnce();
});

test('lookUp only finds own keys', () => {
  expect(lookUpByKey(ADS_SCREEN_LINK, 'Draft')).toBe('DraftAdScreen');
  for (const key of ['constructor', 'draft', '', null, undefined])
    expect(lookUpByKey(ADS_SCREEN_LINK, key)).toBeUndefined();
  expect(lookUpByKey({ 100561: 'Homes' }, 100561)).toBe('Homes');
  expect(lookUpByKey({ 100561: 'Homes' }, '100561')).toBe('Homes');
});

test('getSingleValue returns the last entry of a path, or the single value', () => {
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
])('parseArabic converts the digits of %s', (typed, expected) => {
  expect(parseArabic(typed)).toBe(expected);
});

test('Arabic separators are converted too', () => {
  expect(['١٬٢٣٤٫٥', '١،٢٣٤'].map(normalizeNumberInput)).toEqual(['1,234.5', '1,234']);
});
