import { parseArabic } from './ValueHelpers';

export const COUNTRY_CALLING_CODE = '+974';

/** A local phone number: eight digits with or without the calling code, all in ASCII or all in Arabic digits. */
export const LOCAL_PHONE_PATTERN = /^(?:(?:\+?974)?[0-9]{8}|(?:\+?٩٧٤)?[٠-٩]{8})$/;

/** Returns a local phone number with "+974" and ASCII digits, and any other number unchanged. */
export function addCallingCode(phone: string) {
  if (!LOCAL_PHONE_PATTERN.test(phone)) return phone;
  const lastEightDigits = parseArabic(phone).slice(-8);
  return COUNTRY_CALLING_CODE + lastEightDigits;
}

interface LocalPhoneRules {
  /** The error message for a number without the calling code. */
  missingCode: string;
  /** The error message for all other invalid numbers. */
  invalid: string;
  /** A regular expression for the first digit after the code. */
  firstDigit?: string;
}

/**
 * Creates the validation function of a form field for local numbers, which must start with the calling code. The
 * function returns an error message, or undefined for a valid number.
 */
export function createLocalPhoneValidator({ missingCode, invalid, firstDigit = '\\d' }: LocalPhoneRules) {
  const validNumber = new RegExp(`^${firstDigit}\\d{2,7}$`);
  return (phone: string) => {
    if (!phone.startsWith(COUNTRY_CALLING_CODE)) return missingCode;
    const numberWithoutCode = phone.slice(COUNTRY_CALLING_CODE.length);
    return validNumber.test(numberWithoutCode) ? undefined : invalid;
  };
}

/** Like `createLocalPhoneValidator`, but for numbers of any country. */
export function createInternationalPhoneValidator({ missingPlus, invalid }: Record<'missingPlus' | 'invalid', string>) {
  return (phone: string) => {
    if (!phone.startsWith('+')) return missingPlus;
    return /^\+\d{7,15}$/.test(phone) ? undefined : invalid;
  };
}
