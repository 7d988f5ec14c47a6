import { Platform } from 'react-native';
import { isRTL } from '@/platform/flags';

/** Where the pages run from right to left, phones still count a row's offset from its left; browsers go down from 0. */
const isBrowser = Platform.OS === 'web';

/** The page that a row has reached, counted from 1 as one reads. */
export function pageAt(offset: number, width: number, pages: number) {
  const fromLeft = isRTL && isBrowser ? offset + width * (pages - 1) : offset;
  // Phones round an offset to their own pixels.
  const page = Math.max(1, Math.min(pages, Math.floor((fromLeft + 1) / width) + 1));
  return isRTL ? pages - page + 1 : page;
}

/** Where a row has to be scrolled to show a page. */
export function offsetOf(page: number, width: number, pages: number) {
  if (!isRTL) return (page - 1) * width;
  return isBrowser ? (1 - page) * width : (pages - page) * width;
}
