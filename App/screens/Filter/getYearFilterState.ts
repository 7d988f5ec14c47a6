import { t } from '@/i18n/translate';
import type { FilterBackEnd } from '@/store/search/filterModel';
import type { SearchValues } from '@/store/search/searchValues';

/** Returns the search parameters of the year filters, and an error if the minimum year is after the maximum year. */
export function getYearFilterState(search: SearchValues, source: FilterBackEnd) {
  const [minKey, maxKey] = source === 'vehicles' ? ['yearMin', 'yearMax'] : ['year_model_min', 'year_model_max'];
  const [minYear, maxYear] = [Number(search[minKey]) || 0, Number(search[maxKey]) || 0];
  const isInvalid = maxYear > 0 && minYear > maxYear;
  const error = isInvalid ? t('formValidation:rangeError', { field: t('adForm:year').toLowerCase() }) : undefined;
  return { minKey, maxKey, minYear, error };
}
