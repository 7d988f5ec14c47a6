import dayjs from 'dayjs';

export { generateWarrantyYears } from '@/store/adOptions/warranty';

export const dateFormats = { DATE_OF_BIRTH: 'YYYY-MM-DD', MMM_DD_YYYY: 'MMM DD, YYYY' } as const;

/**
 * Formats a date with English month names, even if the app is in Arabic. Formats the current time if `date` is
 * `undefined`, and returns an empty string for an invalid date.
 */
export function formatDate(date: Date | number | string | null | undefined, pattern: string) {
  const day = dayjs(date);
  return day.isValid() ? day.locale('en').format(pattern) : '';
}

/** Returns the current date in the format "2026-03-31". */
export const formatToday = () => formatDate(new Date(), dateFormats.DATE_OF_BIRTH);
