import dayjs from 'dayjs';
import '@/i18n/DateLocaleSetup';

/** "2026-03-05" in the app's language; empty for what is no day. A day is the same one wherever the phone is. */
export function writtenDay(day = '', format = 'MMM DD, YYYY') {
  const date = dayjs(day.slice(0, 10));
  return date.isValid() ? date.format(format) : '';
}

/** The same of "05/3/2026", which has the day first. */
export function writtenDayFirst(text = '', format = 'MMM DD,YYYY') {
  const [day = '', month = '', year = ''] = text.split('/');
  return writtenDay([year, month.padStart(2, '0'), day.padStart(2, '0')].join('-'), format);
}
