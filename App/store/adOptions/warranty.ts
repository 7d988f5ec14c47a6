import { MONTHS, NUMBER_OF_YEARS } from '@/config/VehiclesConstants';
import type { FilterOption, OptionLists } from '@/services/records/options';

/** The current year and `count` more, as options. */
export function generateWarrantyYears(count: number, from = new Date().getFullYear()): FilterOption[] {
  return Array.from({ length: count + 1 }, (_, index) => ({ id: from + index, name: String(from + index) }));
}

/** The device's date, as far as it bounds a warranty. */
export const thisMonth = (now = new Date()) => ({ year: now.getFullYear(), month: now.getMonth() + 1 });

/** What is picked in one of the two lists; ids come as text. */
export interface PickedWarranty {
  warrantyExpireYear?: string;
  warrantyExpireMonth?: string;
}

export const allWarrantyOptions = (year?: number): OptionLists => ({
  warrantyExpireMonths: MONTHS,
  warrantyExpireYears: generateWarrantyYears(NUMBER_OF_YEARS, year),
});

/** The lists after a pick: together they never offer a month that has passed. */
export function warrantyOptions(
  { warrantyExpireMonths: months = [], warrantyExpireYears: years = [] }: Partial<OptionLists>,
  picked: PickedWarranty,
  { year, month }: ReturnType<typeof thisMonth>,
): OptionLists {
  if (picked.warrantyExpireMonth) {
    const nextYears = years.filter(({ name }) => Number(name) > year);
    const gone = Number(picked.warrantyExpireMonth) < month;
    return {
      warrantyExpireMonths: months,
      warrantyExpireYears: gone ? nextYears : generateWarrantyYears(NUMBER_OF_YEARS, year),
    };
  }
  const pickedYear = Number(picked.warrantyExpireYear);
  if (pickedYear === year) months = months.filter(({ id }) => Number(id) >= month);
  if (pickedYear > year) months = MONTHS;
  return { warrantyExpireMonths: months, warrantyExpireYears: years };
}
