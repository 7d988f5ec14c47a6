import dayjs from 'dayjs';

const UNIX_TIME_IN_S_OR_MS = /^\d{10}(\d{3})?$/;

/** Formats a date from a back end as month and year: "Mar 2026". Returns an empty string for an invalid date. */
export function formatMonthAndYear(date: unknown) {
  const text = String(date ?? '');
  // Three more digits convert seconds to milliseconds.
  const day = dayjs(UNIX_TIME_IN_S_OR_MS.test(text) ? Number(text.padEnd(13, '0')) : text);
  return day.isValid() ? day.format('MMM YYYY') : '';
}
