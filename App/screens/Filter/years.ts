import { t } from '@/i18n/translate';
import type { FilterSource } from '@/store/search/filterModel';
import type { SearchValues } from '@/store/search/searchValues';

/** The years that a search is narrowed to, by their search values, and why they cannot be. */
export function yearsOf(search: SearchValues, source: FilterSource) {
  const [least, most] = source === 'vehicles' ? ['yearMin', 'yearMax'] : ['year_model_min', 'year_model_max'];
  const [from, to] = [Number(search[least]) || 0, Number(search[most]) || 0];
  const error = to && from > to ? t('formValidation:rangeError', { field: t('adForm:year').toLowerCase() }) : undefined;
  return { least, most, from, error };
}
