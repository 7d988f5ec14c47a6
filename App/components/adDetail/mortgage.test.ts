import { expect, test } from 'vitest';
import { calculateMortgage, clampRate, formatPriceInput, sanitizeRateInput } from './mortgage';

test.each([
  [{ price: '1,000,000', downPayment: 20, rate: '7.53', years: 10 }, ['200,000', '800,000', '9,508.67']],
  [{ price: '900,000', downPayment: 80, rate: '4.5', years: 26 }, ['720,000', '180,000', '979.75']],
  [{ price: '', downPayment: 20, rate: '5', years: 10 }, ['0', '0', '0']],
  [{ price: '1000', downPayment: 20, rate: '', years: 10 }, ['200', '800', '0']],
])('calculates the amounts for %j', (loan, amounts) => {
  expect(Object.values(calculateMortgage(loan))).toEqual(amounts);
});

test.each([
  ['1234567', '1,234,567'],
  ['1,234.', '1,234'],
  ['1,234.50 ', '1,234'],
  ['١٬٢٣٤٫', '1,234'],
  ['١٢٣٤٥', '12,345'],
  ['1,2.50,000', '1,250,000'],
  ['1.250.000', '1,250,000'],
  ['.', ''],
  ['', ''],
  ['x', undefined],
])('formats the typed price "%s" without decimals', (text, price) => {
  expect(formatPriceInput(text)).toBe(price);
});

test('a rate is clamped only when the user leaves the field', () => {
  expect(['4.', '4.5', '٤٫٥'].map(sanitizeRateInput)).toEqual(['4.', '4.5', '4.5']);
  expect(['4.5', '', '0.4', '150', '.'].map(clampRate)).toEqual(['4.5', '1', '1', '100', '1']);
});
