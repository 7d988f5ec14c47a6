import dayjs from 'dayjs';
import '@/i18n/DateLocaleSetup';

/** Formats an ISO 8601 date, such as "2026-03-05", in the app's language. */
export function reformatIsoDate(day = '', format = 'MMM DD, YYYY') {
  const date = dayjs(day.slice(0, 10));
  return date.isValid() ? date.format(format) : '';
}

/** Formats a date that starts with the day: "05/3/2026" is 5 March. */
export function reformatDayFirstDate(text = '', format = 'MMM DD,YYYY') {
  const [day = '', month = '', year = ''] = text.split('/');
  return reformatIsoDate([year, month.padStart(2, '0'), day.padStart(2, '0')].join('-'), format);
}
