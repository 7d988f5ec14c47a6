import { MONTHS, NUMBER_OF_YEARS } from '@/config/VehiclesConstants';
import type { FilterOption, OptionsByField } from '@/services/records/options';

/** Options for the year in which a warranty ends: `firstYear` and the next `count` years. */
export function generateWarrantyYears(count: number, firstYear = new Date().getFullYear()): FilterOption[] {
  const years = Array.from({ length: count + 1 }, (_, offset) => firstYear + offset);
  return years.map((year) => ({ id: year, name: String(year) }));
}

export const getCurrentYearAndMonth = (now = new Date()) => ({ year: now.getFullYear(), month: now.getMonth() + 1 });

/** The year or month that the user has just selected. */
export interface ChangedWarrantyField {
  warrantyExpireYear?: string;
  warrantyExpireMonth?: string;
}

export const getAllWarrantyOptions = (year?: number): OptionsByField => ({
  warrantyExpireMonths: MONTHS,
  warrantyExpireYears: generateWarrantyYears(NUMBER_OF_YEARS, year),
});

/** Limits the month and year options so that they can't be combined into a date in the past. */
export function getValidWarrantyOptions(
  { warrantyExpireMonths: months = [], warrantyExpireYears: years = [] }: Partial<OptionsByField>,
  picked: ChangedWarrantyField,
  { year, month }: ReturnType<typeof getCurrentYearAndMonth>,
): OptionsByField {
  // After a change of the month, limit the years. After a change of the year, limit the months.
  if (picked.warrantyExpireMonth) {
    const futureYears = years.filter(({ name }) => Number(name) > year);
    const isMonthPast = Number(picked.warrantyExpireMonth) < month;
    return {
      warrantyExpireMonths: months,
      warrantyExpireYears: isMonthPast ? futureYears : generateWarrantyYears(NUMBER_OF_YEARS, year),
    };
  }
  const pickedYear = Number(picked.warrantyExpireYear);
  if (pickedYear === year) months = months.filter(({ id }) => Number(id) >= month);
  if (pickedYear > year) months = MONTHS;
  return { warrantyExpireMonths: months, warrantyExpireYears: years };
}
