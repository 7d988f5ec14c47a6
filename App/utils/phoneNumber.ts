import { parseArabic } from './ValueHelpers';

export const COUNTRY_CALLING_CODE = '+974';

/** A local phone number: eight digits with or without the calling code, all in ASCII or all in Arabic digits. */
export const LOCAL_PHONE_PATTERN = /^(?:(?:\+?974)?[0-9]{8}|(?:\+?٩٧٤)?[٠-٩]{8})$/;

export const addCallingCode = (phone: string) =>
  LOCAL_PHONE_PATTERN.test(phone) ? COUNTRY_CALLING_CODE + parseArabic(phone).slice(-8) : phone;

interface LocalPhoneRules {
  /** The error message for a number without the calling code. */
  missingCode: string;
  /** The error message for all other invalid numbers. */
  invalid: string;
  /** A regular expression for the first digit after the code. */
  firstDigit?: string;
}

/**
 * Creates the validation function of a form field for local numbers. Unlike `LOCAL_PHONE_PATTERN`, it requires the
 * calling code.
 */
export const createLocalPhoneValidator =
  ({ missingCode, invalid, firstDigit = '\\d' }: LocalPhoneRules) =>
  (phone: string) => {
    if (!phone.startsWith(COUNTRY_CALLING_CODE)) return missingCode;
    return new RegExp(`^\\${COUNTRY_CALLING_CODE}${firstDigit}\\d{2,7}$`).test(phone) ? undefined : invalid;
  };

export const createInternationalPhoneValidator =
  ({ missingPlus, invalid }: Record<'missingPlus' | 'invalid', string>) =>
  (phone: string) => {
    if (!phone.startsWith('+')) return missingPlus;
    return /^\+\d{7,15}$/.test(phone) ? undefined : invalid;
  };
