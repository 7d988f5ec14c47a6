import { parseArabic } from './ValueHelpers';

/** The country's code. */
export const PREFIX = '+974';

/** A number of the country: eight digits, with or without its code, all in one script. */
export const LOCAL_PHONE = /^(?:(?:\+?974)?[0-9]{8}|(?:\+?٩٧٤)?[٠-٩]{8})$/;

/** Puts the country's code in front of its numbers; any other stays as it is. */
export const withPrefix = (phone: string) => (LOCAL_PHONE.test(phone) ? PREFIX + parseArabic(phone).slice(-8) : phone);

/** A form's check for numbers that must begin with the code; `first` lists the digits that may follow it. */
export const numberOfQatar =
  (noPrefix: string, invalid: string, first = '\\d') =>
  (phone: string) => {
    if (!phone.startsWith(PREFIX)) return noPrefix;
    return new RegExp(`^\\${PREFIX}${first}\\d{2,7}$`).test(phone) ? undefined : invalid;
  };

/** The same for numbers of any country. */
export const numberAbroad = (noPlus: string, invalid: string) => (phone: string) => {
  if (!phone.startsWith('+')) return noPlus;
  return /^\+\d{7,15}$/.test(phone) ? undefined : invalid;
};
