import dayjs from 'dayjs';

export const dateFormats = { DATE_OF_BIRTH: 'YYYY-MM-DD', MMM_DD_YYYY: 'MMM DD, YYYY' } as const;

/** Month names stay English in Arabic. No date at all means now; one that cannot be read gives an empty text. */
export function formatDate(date: Date | number | string | null | undefined, pattern: string) {
  const day = dayjs(date);
  return day.isValid() ? day.locale('en').format(pattern) : '';
}

/** As periods hold a day: "2026-03-31". */
export const today = () => formatDate(new Date(), dateFormats.DATE_OF_BIRTH);

/** This year and as many after it, for the end of a warranty. */
export function generateWarrantyYears(count: number) {
  const first = new Date().getFullYear();
  return Array.from({ length: count + 1 }, (_, at) => ({ id: first + at, name: String(first + at) }));
}
