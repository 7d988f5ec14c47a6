import { parseArabic } from './ValueHelpers';

/** The country's code. */
export const PREFIX = '+974';

/** A number of the country: eight digits, with or without its code, all in one script. */
export const LOCAL_PHONE = /^(?:(?:\+?974)?[0-9]{8}|(?:\+?٩٧٤)?[٠-٩]{8})$/;

/** Puts the country's code in front of its numbers; any other stays as it is. */
export const withPrefix = (phone: string) => (LOCAL_PHONE.test(phone) ? PREFIX + parseArabic(phone).slice(-8) : phone);
