import { formatAmountInput, formatNumberInput } from '@/components/inputs/formatNumberInput';
import type { BackEndId } from '@/config/BackEnds';
import { FILTER_API_PARAM, type RangeInputDefinition, SLIDER_INPUT } from '@/config/FilterConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { commaSeparatedString } from '@/services/sharedHelpers';
import type { SearchValues } from '@/store/search/searchValues';
import { lookUpByKey, normalizeNumberInput } from '@/utils/ValueHelpers';

export type RangeFields = readonly [min: RangeInputDefinition, max: RangeInputDefinition];

export const RANGE_FIELDS: readonly RangeFields[] = Object.values(SLIDER_INPUT);

/**
 * Returns the two fields of a filter, or undefined if the filter isn't a number range that the app supports.
 * `fieldName` is a search parameter, such as "priceMax", or the name of a filter of the main site, such as "Max Price".
 */
export function getRangeFields(fieldName: string, backEnd?: BackEndId): RangeFields | undefined {
  const isMainSite = !backEnd;
  const searchParam = isMainSite ? lookUpByKey(FILTER_API_PARAM, fieldName) : fieldName;
  return lookUpByKey(SLIDER_INPUT, searchParam);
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
  const searchValues: Record<string, string> = {};
  for (const [min, max] of RANGE_FIELDS) {
    const minValue = normalizeNumber(inputValues[min.key]);
    const maxValue = normalizeNumber(inputValues[max.key]);
    searchValues[min.key] = maxValue && !minValue ? '0' : minValue;
    searchValues[max.key] = maxValue;
  }
  return searchValues;
}

interface NumberRule {
  /** The name of the number in error messages. */
  name: TextKey;
  isOutOfRange: (text: string) => boolean;
  outOfRangeMessage: TextKey;
}

const PRICE_RULE: NumberRule = {
  name: 'filterScreen:price',
  isOutOfRange: (text) => text.length > 13,
  outOfRangeMessage: 'formValidation:maxPriceChar',
};
const MILEAGE_RULE: NumberRule = {
  name: 'filterScreen:mileage',
  isOutOfRange: (text) => Number(text) > 10_000_000,
  outOfRangeMessage: 'formValidation:maxKMValue',
};
const CAR_MILEAGE_RULE: NumberRule = { ...MILEAGE_RULE, name: 'filterScreen:milagemax' };
const ENGINE_SIZE_RULE: NumberRule = {
  name: 'filterScreen:enginesizemax',
  isOutOfRange: (text) => text === '0' || Number(text) > 19,
  outOfRangeMessage: 'formValidation:maxEngineSize',
};

function getNumberRule(searchParam: string) {
  if (/price/i.test(searchParam)) return PRICE_RULE;
  if (/mileage/i.test(searchParam)) return MILEAGE_RULE;
  // The vehicles back end spells its parameters "milage".
  return /milage/i.test(searchParam) ? CAR_MILEAGE_RULE : ENGINE_SIZE_RULE;
}

/** Adds thousands separators to a typed number. Returns any other text unchanged. */
export function formatRangeInput(key: string, text: string) {
  // An engine can have 1.998 litres, but a price of "45.000" is 45,000.
  const format = getNumberRule(key) === ENGINE_SIZE_RULE ? formatNumberInput : formatAmountInput;
  return format(normalizeNumberInput(text)) ?? text;
}

/** Returns the error message of the field `key`, which is one of the two fields of a range. */
export function rangeError(key: string, [min, max]: RangeFields, inputValues: RangeInputValues): string | undefined {
  const { name, isOutOfRange, outOfRangeMessage } = getNumberRule(key);
  const text = normalizeNumber(inputValues[key]);
  if (Number.isNaN(Number(text))) return t('formValidation:invalidFormat');
  if (Number(text) < 0) return t('formValidation:lessThanZero');
  if (isOutOfRange(text)) return t(outOfRangeMessage);
  const minValue = normalizeNumber(inputValues[min.key]);
  const maxValue = normalizeNumber(inputValues[max.key]);
  if (maxValue && Number(minValue) > Number(maxValue)) return t('formValidation:rangeError', { field: t(name) });
}
