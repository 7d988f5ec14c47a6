import { expect, test } from 'vitest';
import { allWarrantyOptions, type PickedWarranty, warrantyOptions } from './warranty';

const june = { year: 2026, month: 6 };
const from = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

test.each<[picked: PickedWarranty, months: number[], years: number[]]>([
  [{ warrantyExpireYear: '2026' }, from(6, 12), from(2026, 2036)],
  [{ warrantyExpireYear: '2027' }, from(1, 12), from(2026, 2036)],
  [{ warrantyExpireMonth: '5' }, from(1, 12), from(2027, 2036)],
  [{ warrantyExpireMonth: '6' }, from(1, 12), from(2026, 2036)],
])('in June 2026, %o leaves no month that has passed', (picked, months, years) => {
  const { warrantyExpireMonths, warrantyExpireYears } = warrantyOptions(allWarrantyOptions(2026), picked, june);
  expect(warrantyExpireMonths?.map(({ id }) => id)).toEqual(months);
  expect(warrantyExpireYears?.map(({ id }) => id)).toEqual(years);
});
