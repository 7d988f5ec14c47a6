import dayjs from 'dayjs';

/** Month and year of a date as a back end writes it; empty for what is none. */
export function monthOf(date: unknown) {
  const day = dayjs(String(date ?? ''));
  return day.isValid() ? day.format('MMM YYYY') : '';
}
