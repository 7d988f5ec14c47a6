import { afterEach, expect, test, vi } from 'vitest';
import { dateFormats, formatDate, generateWarrantyYears } from './dates';
import '@/i18n/DateLocaleSetup';

afterEach(() => void vi.useRealTimers());

test('dates are formatted in English, and `undefined` stands for today', () => {
  vi.useFakeTimers({ now: new Date(2025, 4, 9) });
  const { DATE_OF_BIRTH, MMM_DD_YYYY } = dateFormats;
  expect(formatDate('2024-03-05', MMM_DD_YYYY)).toBe('Mar 05, 2024');
  expect(formatDate(undefined, DATE_OF_BIRTH)).toBe('2025-05-09');
  expect([null, 'soon', new Date(Number.NaN)].map((date) => formatDate(date, DATE_OF_BIRTH))).toEqual(['', '', '']);
  expect(generateWarrantyYears(2)).toEqual([2025, 2026, 2027].map((id) => ({ id, name: String(id) })));
});
