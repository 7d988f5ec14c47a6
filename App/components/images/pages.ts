import { leftEnd } from '@/components/leftEnd';
import { isRTL } from '@/platform/flags';

/** The page that a row has reached, counted from 1 as one reads. */
export function pageAt(offset: number, width: number, pages: number) {
  const fromLeft = offset + leftEnd(width * (pages - 1));
  // Phones round an offset to their own pixels.
  const page = Math.max(1, Math.min(pages, Math.floor((fromLeft + 1) / width) + 1));
  return isRTL ? pages - page + 1 : page;
}

/** Where a row has to be scrolled to show a page. */
export const offsetOf = (page: number, width: number, pages: number) =>
  width * (isRTL ? pages - page : page - 1) - leftEnd(width * (pages - 1));
