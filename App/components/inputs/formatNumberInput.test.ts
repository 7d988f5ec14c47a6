import { expect, test } from 'vitest';
import { formatAmountInput, formatNumberInput } from './formatNumberInput';

test.each([
  ['', ''],
  ['1000', '1,000'],
  ['1,0000', '10,000'],
  ['12.', '12.'],
  ['12.5', '12.5'],
  ['12.50', '12.50'],
  ['12.500', '12.500'],
  ['0.05', '0.05'],
  ['0012', '12'],
  ['1234567.25', '1,234,567.25'],
  ['12345678901234567890', '12,345,678,901,234,567,890'],
  ['١٢٣٤٫٥', '١,٢٣٤٫٥'],
  [' 2 500 ', '2,500'],
  ['٢،٥٠٠', '٢,٥٠٠'],
  ['12x', undefined],
  ['1.2.3', undefined],
  ['-', undefined],
])('typing %j shows %j', (input, expected) => {
  expect(formatNumberInput(input)).toBe(expected);
});

test.each([
  ['45.000', '45,000'],
  ['٤٥٫٠٠٠', '٤٥,٠٠٠'],
  // "1.500" has become "1,500" before the user types on.
  ['1,500.000', '1,500,000'],
  ['1.500.000', '1,500,000'],
  ['1.500.0', '1,500.0'],
  ['45.,000', '45,000'],
  ['1.045.000,50', '1,045,000.50'],
  ['45.00', '45.00'],
  ['0.500', '0.500'],
  // Pasted: typed digits would already have a comma here.
  ['1500.000', '1,500.000'],
])('typing the amount %j shows %j', (input, expected) => {
  expect(formatAmountInput(input)).toBe(expected);
});
