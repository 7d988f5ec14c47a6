import { getLeftEndOffset } from '@/components/getLeftEndOffset';
import { isRTL } from '@/platform/flags';

/** Returns the page at a scroll offset, counted from 1 in reading direction. */
export function getPageAtOffset(offset: number, width: number, pages: number) {
  // In browsers, the left end of a right-to-left scroll view has a negative offset.
  const leftEndOffset = getLeftEndOffset(width * (pages - 1));
  const distanceFromLeft = offset - leftEndOffset;
  // Adds 1, because phones round scroll offsets to physical pixels. An offset that was rounded down would otherwise
  // count as the previous page.
  const pagesToTheLeft = Math.floor((distanceFromLeft + 1) / width);
  // On iPhones, the offset can be outside the pages for a moment, because the scroll view bounces.
  const pageFromLeft = Math.max(1, Math.min(pages, pagesToTheLeft + 1));
  // In Arabic, the first page is on the right.
  return isRTL ? pages - pageFromLeft + 1 : pageFromLeft;
}

/** Returns the scroll offset of a page, which is counted from 1 in reading direction. */
export function getPageOffset(page: number, width: number, pages: number) {
  // In Arabic, the first page is on the right.
  const pagesToTheLeft = isRTL ? pages - page : page - 1;
  return getLeftEndOffset(width * (pages - 1)) + width * pagesToTheLeft;
}
