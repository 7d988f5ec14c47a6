import type { BackEnd } from '@/config/BackEnds';
import { FILTER_API_PARAM, FILTERING_INPUT, type RangeInput, SLIDER_INPUT } from '@/config/FilterConstants';
import type { TextKey } from '@/i18n/texts';
import { t } from '@/i18n/translate';
import { commaSeparatedString } from '@/services/sharedHelpers';
import type { SearchValues } from '@/store/search/searchValues';
import { lookUp, parseNumber } from '@/utils/ValueHelpers';

/** The least and the most of an amount, each with its search value. */
export type Range = readonly [least: RangeInput, most: RangeInput];

export const RANGES: readonly Range[] = Object.values(SLIDER_INPUT);

/** The two fields of a filter by an amount; none for one that the app does not know. */
export function rangeOf(fieldName: string, backEnd?: BackEnd): Range | undefined {
  const key = backEnd ? fieldName : (lookUp(FILTER_API_PARAM, fieldName) ?? '');
  return FILTERING_INPUT.includes(key) ? lookUp(SLIDER_INPUT, key) : undefined;
}

/** What is typed, by search value. */
export type Typed = Record<string, string>;

/** As a server and a comparison need it: without commas, in ASCII digits. */
const plainNumber = (typed = '') => parseNumber(typed).replaceAll(',', '').trim();

/** What a search says, as the fields show it. A least of 0 is none. */
export const typedIn = (search: SearchValues): Typed =>
  Object.fromEntries(
    RANGES.flatMap(([least, most]) => [
      [least.key, commaSeparatedString(String(Number(search[least.key]) || ''))],
      [most.key, commaSeparatedString(String(search[most.key] ?? ''))],
    ]),
  );

/** What the fields add to a search. A most alone needs a least for the back ends to take it. */
export function readTyped(typed: Typed): SearchValues {
  const pairs = RANGES.map(([least, most]): [RangeInput, RangeInput, string, string] => [
    least,
    most,
    plainNumber(typed[least.key]),
    plainNumber(typed[most.key]),
  ]);
  return Object.fromEntries(
    pairs.flatMap(([least, most, from, to]) => [
      [least.key, to && !from ? '0' : from],
      [most.key, to],
    ]),
  );
}

/** What each kind of amount is called, and the most that there is of it. */
const KINDS: readonly [key: RegExp, name: TextKey, isTooMuch: (text: string) => boolean, message: TextKey][] = [
  [/price/i, 'filterScreen:price', (text) => text.length > 13, 'formValidation:maxPriceChar'],
  [/milage|mileage/i, 'filterScreen:mileage', (text) => Number(text) > 10_000_000, 'formValidation:maxKMValue'],
  [/./, 'filterScreen:enginesizemax', (text) => text === '0' || Number(text) > 19, 'formValidation:maxEngineSize'],
];

/** Why a field of the range cannot be searched for; nothing when it can. */
export function rangeError(key: string, [least, most]: Range, typed: Typed): string | undefined {
  const [, name, isTooMuch, message] = KINDS.find(([pattern]) => pattern.test(key))!;
  const text = plainNumber(typed[key]);
  if (Number.isNaN(Number(text))) return t('formValidation:invalidFormat');
  if (Number(text) < 0) return t('formValidation:lessThanZero');
  if (isTooMuch(text)) return t(message);
  const [from, to] = [plainNumber(typed[least.key]), plainNumber(typed[most.key])];
  return to && Number(from) > Number(to) ? t('formValidation:rangeError', { field: t(name) }) : undefined;
}
