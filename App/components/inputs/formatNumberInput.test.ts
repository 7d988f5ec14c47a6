import { expect, test } from 'vitest';
import { formatNumberInput } from './formatNumberInput';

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
