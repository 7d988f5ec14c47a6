import dayjs from 'dayjs';

/** Unix time, in seconds or milliseconds. */
const UNIX_TIME = /^\d{10}(\d{3})?$/;

/** Month and year of a date as a back end writes it; empty for what is none. */
export function monthOf(date: unknown) {
  const text = String(date ?? '');
  const day = dayjs(UNIX_TIME.test(text) ? Number(text.padEnd(13, '0')) : text);
  return day.isValid() ? day.format('MMM YYYY') : '';
}
