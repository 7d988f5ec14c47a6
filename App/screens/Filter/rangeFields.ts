import type { BackEndId } from '@/config/BackEnds';
import { FILTER_API_PARAM, FILTERING_INPUT, type RangeInputDefinition, SLIDER_INPUT } from '@/config/FilterConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { commaSeparatedString } from '@/services/sharedHelpers';
import type { SearchValues } from '@/store/search/searchValues';
import { lookUpByKey, normalizeNumberInput } from '@/utils/ValueHelpers';

export type RangeFields = readonly [min: RangeInputDefinition, max: RangeInputDefinition];

export const RANGE_FIELDS: readonly RangeFields[] = Object.values(SLIDER_INPUT);

/** Returns undefined if the filter isn't a number range that the app supports. */
export function getRangeFields(fieldName: string, backEnd?: BackEndId): RangeFields | undefined {
  const key = backEnd ? fieldName : (lookUpByKey(FILTER_API_PARAM, fieldName) ?? '');
  return FILTERING_INPUT.includes(key) ? lookUpByKey(SLIDER_INPUT, key) : undefined;
}

/** The texts in the range fields, keyed by search parameter. */
export type RangeInputValues = Record<string, string>;

/** Removes commas and converts Arabic digits, so that the text can be compared and sent. */
const normalizeNumber = (input = '') => normalizeNumberInput(input).replaceAll(',', '').trim();

/** Formats the numbers of a search for the range fields. A minimum of 0 is shown as an empty field. */
export const toRangeInputValues = (search: SearchValues): RangeInputValues =>
  Object.fromEntries(
    RANGE_FIELDS.flatMap(([min, max]) => [
      [min.key, commaSeparatedString(String(Number(search[min.key]) || ''))],
      [max.key, commaSeparatedString(String(search[max.key] ?? ''))],
    ]),
  );

/** Converts the field texts to search values. If only the maximum is set, the back ends also need the minimum 0. */
export function parseRangeInputValues(inputValues: RangeInputValues): SearchValues {
  const rangeValues = RANGE_FIELDS.map(([min, max]): [RangeInputDefinition, RangeInputDefinition, string, string] => [
    min,
    max,
    normalizeNumber(inputValues[min.key]),
    normalizeNumber(inputValues[max.key]),
  ]);
  return Object.fromEntries(
    rangeValues.flatMap(([min, max, minValue, maxValue]) => [
      [min.key, maxValue && !minValue ? '0' : minValue],
      [max.key, maxValue],
    ]),
  );
}

/** The first rule whose pattern matches the search parameter applies. The last rule is for engine sizes. */
const NUMBER_RULES: readonly [key: RegExp, name: TextKey, isTooLarge: (text: string) => boolean, message: TextKey][] = [
  [/price/i, 'filterScreen:price', (text) => text.length > 13, 'formValidation:maxPriceChar'],
  [/milage|mileage/i, 'filterScreen:mileage', (text) => Number(text) > 10_000_000, 'formValidation:maxKMValue'],
  [/./, 'filterScreen:enginesizemax', (text) => text === '0' || Number(text) > 19, 'formValidation:maxEngineSize'],
];

export function rangeError(key: string, [min, max]: RangeFields, inputValues: RangeInputValues): string | undefined {
  const [, name, isTooLarge, message] = NUMBER_RULES.find(([pattern]) => pattern.test(key))!;
  const text = normalizeNumber(inputValues[key]);
  if (Number.isNaN(Number(text))) return t('formValidation:invalidFormat');
  if (Number(text) < 0) return t('formValidation:lessThanZero');
  if (isTooLarge(text)) return t(message);
  const [minValue, maxValue] = [normalizeNumber(inputValues[min.key]), normalizeNumber(inputValues[max.key])];
  return maxValue && Number(minValue) > Number(maxValue)
    ? t('formValidation:rangeError', { field: t(name) })
    : undefined;
}
