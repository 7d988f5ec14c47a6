import { optionName } from '@/components/optionName';
import type { FilterOption } from '@/services/records/options';

/** Eight digits, with or without the country's prefix. Fields turn digits typed in Arabic at once. */
export const isPhone = (typed: string) => /^(?:\+?974)?\d{8}$/.test(typed);

/** The gender field holds the words that the user picked. */
export const genderId = (genders: readonly FilterOption[], picked: string) =>
  genders.find((gender) => optionName(gender) === picked)?.id;
