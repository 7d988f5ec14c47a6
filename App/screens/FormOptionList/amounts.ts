import { optionName } from '@/i18n/optionName';
import type { OptionDependent } from '@/services/records/options';
import { commaSeparatedString, removeComma } from '@/services/sharedHelpers';
import { normalizeNumberInput } from '@/utils/ValueHelpers';

const MIN_AMOUNT = 1;
const LIMITS = { Cash: 9_999_999_999, other: 1000 };

/** Whether the amount is a sum of money. Otherwise, it is a percentage. */
export const isCash = ({ label }: OptionDependent) => label === 'Cash';
const limitOf = (amountField: OptionDependent) => (isCash(amountField) ? LIMITS.Cash : LIMITS.other);

export const getAmountFieldLabel = ({ translation, label = '' }: OptionDependent) =>
  optionName({ name: label, translation });

/**
 * Returns the error message, as a translation key and the number that the text contains. Undefined if the amount is
 * valid.
 */
export function validateAmount(amountField: OptionDependent, input: string) {
  const text = (removeComma(normalizeNumberInput(input)) ?? '').trim();
  const amount = Number(text);
  if (!input) return { key: 'formOptionList:requiredField' };
  if (!text || Number.isNaN(amount) || amount < 0) return { key: 'formValidation:invalidFormat' };
  // In spite of its key, this message fits any number: "Value must be greater than 0."
  const tooSmall = { key: 'formValidation:engineSizeError' };
  if (amount < MIN_AMOUNT) return tooSmall;
  const limit = limitOf(amountField);
  return amount > limit ? { key: 'formValidation:maxValue', number: commaSeparatedString(String(limit)) } : undefined;
}
