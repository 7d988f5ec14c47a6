import { optionName } from '@/i18n/optionName';
import type { FilterOption } from '@/services/records/options';

/** Finds the id of a gender by its translated label, which is the value of the form field. */
export const findGenderId = (genders: readonly FilterOption[], label: string) =>
  genders.find((gender) => optionName(gender) === label)?.id;
