import { parseArabic } from '@/utils/ValueHelpers';

/** A number as WhatsApp finds it: in ASCII digits, and with the country's code. */
export function whatsappNumber(phone: string) {
  const number = parseArabic(phone);
  return number.length === 8 ? `974${number}` : number;
}
