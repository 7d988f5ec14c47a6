import { expect, test } from 'vitest';
import { sanitizeKeyword } from './searchValues';

test.each([
  [' sofa', 'sofa'],
  ['sofa ', 'sofa '],
  ['sofa  ', 'sofa '],
  ['  ', ''],
])('sanitizes the keyword "%s" to "%s"', (text, keyword) => {
  expect(sanitizeKeyword(text)).toBe(keyword);
});
