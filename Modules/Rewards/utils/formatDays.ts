import dayjs from 'dayjs';
import '@/i18n/DateLocaleSetup';

/**
 * Formats a date such as "2026-03-05" in the app's language, in any time zone. Returns an empty string if it is
 * invalid.
 */
export function formatIsoDay(day = '', format = 'MMM DD, YYYY') {
  const date = dayjs(day.slice(0, 10));
  return date.isValid() ? date.format(format) : '';
}

/** Formats a date such as "05/3/2026", which has the day first. */
export function formatDayFirstDate(text = '', format = 'MMM DD,YYYY') {
  const [day = '', month = '', year = ''] = text.split('/');
  return formatIsoDay([year, month.padStart(2, '0'), day.padStart(2, '0')].join('-'), format);
}
