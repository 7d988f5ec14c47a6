import { leftEnd } from '@/components/leftEnd';
import { isRTL } from '@/platform/flags';

/** Returns the page at a scroll offset, counted from 1 in reading direction. */
export function pageAt(offset: number, width: number, pages: number) {
  const fromLeft = offset + leftEnd(width * (pages - 1));
  // Phones round scroll offsets to physical pixels.
  const page = Math.max(1, Math.min(pages, Math.floor((fromLeft + 1) / width) + 1));
  return isRTL ? pages - page + 1 : page;
}

export const offsetOf = (page: number, width: number, pages: number) =>
  width * (isRTL ? pages - page : page - 1) - leftEnd(width * (pages - 1));
