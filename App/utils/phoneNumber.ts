import { parseArabic } from './ValueHelpers';

export const PREFIX = '+974';

/** A local phone number: eight digits with or without the calling code, all in ASCII or all in Arabic digits. */
export const LOCAL_PHONE = /^(?:(?:\+?974)?[0-9]{8}|(?:\+?٩٧٤)?[٠-٩]{8})$/;

/** Adds the calling code to a local number; other numbers stay unchanged. */
export const withPrefix = (phone: string) => (LOCAL_PHONE.test(phone) ? PREFIX + parseArabic(phone).slice(-8) : phone);

/**
 * Creates the validation of a form field for local numbers, which must start with the calling code. `firstDigit` is a
 * pattern for the digit after it.
 */
export const numberOfQatar =
  (missingCodeMessage: string, invalidMessage: string, firstDigit = '\\d') =>
  (phone: string) => {
    if (!phone.startsWith(PREFIX)) return missingCodeMessage;
    return new RegExp(`^\\${PREFIX}${firstDigit}\\d{2,7}$`).test(phone) ? undefined : invalidMessage;
  };

export const numberAbroad = (missingPlusMessage: string, invalidMessage: string) => (phone: string) => {
  if (!phone.startsWith('+')) return missingPlusMessage;
  return /^\+\d{7,15}$/.test(phone) ? undefined : invalidMessage;
};
