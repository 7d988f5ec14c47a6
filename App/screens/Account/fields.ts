import { optionName } from '@/i18n/optionName';
import type { FilterOption } from '@/services/records/options';

/** The gender field holds the words that the user picked. */
export const genderId = (genders: readonly FilterOption[], picked: string) =>
  genders.find((gender) => optionName(gender) === picked)?.id;
