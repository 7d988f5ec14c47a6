import { getRTLScrollCorrection } from '@/components/getRTLScrollCorrection';
import { isRTL } from '@/platform/flags';

/** Returns the page at a scroll offset, counted from 1 in reading direction. */
export function getPageAtOffset(offset: number, width: number, pages: number) {
  const fromLeft = offset + getRTLScrollCorrection(width * (pages - 1));
  // Adds 1, because phones round scroll offsets to physical pixels. An offset that was rounded down would otherwise
  // count as the previous page.
  const page = Math.max(1, Math.min(pages, Math.floor((fromLeft + 1) / width) + 1));
  return isRTL ? pages - page + 1 : page;
}

/** Returns the scroll offset of a page, which is counted from 1 in reading direction. */
export const getPageOffset = (page: number, width: number, pages: number) =>
  width * (isRTL ? pages - page : page - 1) - getRTLScrollCorrection(width * (pages - 1));
