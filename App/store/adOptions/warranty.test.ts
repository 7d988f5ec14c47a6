import { expect, test } from 'vitest';
import { type ChangedWarrantyField, getAllWarrantyOptions, getValidWarrantyOptions } from './warranty';

const currentMonth = { year: 2026, month: 6 };
const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

test.each<[picked: ChangedWarrantyField, months: number[], years: number[]]>([
  [{ warrantyExpireYear: '2026' }, range(6, 12), range(2026, 2036)],
  [{ warrantyExpireYear: '2027' }, range(1, 12), range(2026, 2036)],
  [{ warrantyExpireMonth: '5' }, range(1, 12), range(2027, 2036)],
  [{ warrantyExpireMonth: '6' }, range(1, 12), range(2026, 2036)],
])('in June 2026, selecting %o leaves no options for a date in the past', (selected, months, years) => {
  const { warrantyExpireMonths, warrantyExpireYears } = getValidWarrantyOptions(
    getAllWarrantyOptions(2026),
    selected,
    currentMonth,
  );
  expect(warrantyExpireMonths?.map(({ id }) => id)).toEqual(months);
  expect(warrantyExpireYears?.map(({ id }) => id)).toEqual(years);
});
