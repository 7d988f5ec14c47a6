import { MONTHS, NUMBER_OF_YEARS } from '@/config/VehiclesConstants';
import type { FilterOption, OptionsByField } from '@/services/records/options';

/** Options for the year in which a warranty ends: `firstYear` and the next `count` years. */
export function generateWarrantyYears(count: number, firstYear = new Date().getFullYear()): FilterOption[] {
  const years = Array.from({ length: count + 1 }, (_, offset) => firstYear + offset);
  return years.map((year) => ({ id: year, name: String(year) }));
}

export const getCurrentYearAndMonth = (now = new Date()) => ({ year: now.getFullYear(), month: now.getMonth() + 1 });
type YearAndMonth = ReturnType<typeof getCurrentYearAndMonth>;

/** The year or month that the user has just selected. */
export interface ChangedWarrantyField {
  warrantyExpireYear?: string;
  warrantyExpireMonth?: string;
}

export const getAllWarrantyOptions = (year?: number): OptionsByField => ({
  warrantyExpireMonths: MONTHS,
  warrantyExpireYears: generateWarrantyYears(NUMBER_OF_YEARS, year),
});

/** Removes the current year if the selected month has passed. Otherwise restores all years. */
function limitYears(years: readonly FilterOption[], selectedMonth: number, now: YearAndMonth) {
  if (selectedMonth < now.month) return years.filter(({ name }) => Number(name) > now.year);
  return generateWarrantyYears(NUMBER_OF_YEARS, now.year);
}

/** Removes past months if the current year is selected. For a later year, restores all months. */
function limitMonths(months: readonly FilterOption[], selectedYear: number, now: YearAndMonth) {
  if (selectedYear === now.year) return months.filter(({ id }) => Number(id) >= now.month);
  return selectedYear > now.year ? MONTHS : months;
}

/**
 * Removes options that would result in a date in the past. If the user has selected a month, this function limits the
 * years. If the user has selected a year, it limits the months.
 */
export function getValidWarrantyOptions(
  { warrantyExpireMonths: months = [], warrantyExpireYears: years = [] }: Partial<OptionsByField>,
  { warrantyExpireMonth, warrantyExpireYear }: ChangedWarrantyField,
  now: YearAndMonth,
): OptionsByField {
  return warrantyExpireMonth
    ? { warrantyExpireMonths: months, warrantyExpireYears: limitYears(years, Number(warrantyExpireMonth), now) }
    : { warrantyExpireMonths: limitMonths(months, Number(warrantyExpireYear), now), warrantyExpireYears: years };
}
