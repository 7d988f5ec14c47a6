import { expect, test } from 'vitest';
import { stripThousandsSeparators } from './fields';

test.each([
  ['45.000', '45000'],
  ['1.500000', '1500000'],
  ['1,500.50', '1500.50'],
  ['1,500.000', '1500.000'],
  ['0.500', '0.500'],
])('the price %s is sent as %s', (price, sent) => {
  expect(stripThousandsSeparators(price)).toBe(sent);
});
