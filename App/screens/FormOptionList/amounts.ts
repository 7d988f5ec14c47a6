import { optionName } from '@/i18n/optionName';
import type { OptionDependent } from '@/services/records/options';
import { commaSeparatedString, removeComma } from '@/services/sharedHelpers';
import { parseNumber } from '@/utils/ValueHelpers';

// Some options ask for an amount: so many riyals, or so many percent.

const LIMITS = { Cash: 9_999_999_999, other: 1000 };

const limitOf = ({ label }: OptionDependent) => (label === 'Cash' ? LIMITS.Cash : LIMITS.other);

export const nameOfAmount = ({ translation, label = '' }: OptionDependent) => optionName({ name: label, translation });

/** The key of the text that says what is wrong with a typed amount, and its number. */
export function checkAmount(asked: OptionDependent, typed: string) {
  const text = (removeComma(parseNumber(typed)) ?? '').trim();
  const amount = Number(text);
  if (!typed) return { key: 'formOptionList:requiredField' };
  if (!text || Number.isNaN(amount) || amount < 0) return { key: 'formValidation:invalidFormat' };
  if (amount < 1) return { key: 'formValidation:engineSizeError' };
  const limit = limitOf(asked);
  return amount > limit ? { key: 'formValidation:maxValue', number: commaSeparatedString(String(limit)) } : undefined;
}
