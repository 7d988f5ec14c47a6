import { CACHE_TAGS, type CacheTagType, LINK_TYPE, type LinkType } from '@/config/CommonEnums';
import { groupThousands } from '@/utils/format';
import type { CategoryNode } from './records/categories';

/**
 * Adds `children`, the number of sub-categories, to categories for which the server hasn't sent it. Returns an empty
 * list if `nodes` isn't a list.
 */
export function transformCategory(nodes?: readonly CategoryNode[] | null): CategoryNode[] {
  const categories: readonly CategoryNode[] = Array.isArray(nodes) ? nodes : [];
  return categories.map((node) => {
    const subCategories = node.subCategories && transformCategory(node.subCategories);
    return { ...node, children: node.children || subCategories?.length, subCategories };
  });
}

/** Formats a number like `Intl.NumberFormat('en')`, which isn't used because its first call is slow. */
function formatEnglishNumber(value: number) {
  const text = String(Number(value.toFixed(3)));
  const integerDigits = /\d+/;
  return text.replace(integerDigits, groupThousands);
}

/**
 * Adds thousands separators: "1234567" becomes "1,234,567". Also supports Arabic-Indic digits. Returns an empty string
 * if `value` isn't a string.
 */
export function commaSeparatedString(value: unknown) {
  const text = removeComma(value)?.trim();
  if (!text) return '';
  if (!/[٠-٩٫]/.test(text)) return formatEnglishNumber(Number(text));
  return text.replace(/[.٫]?[٠-٩]+/g, (digits) => {
    const isFraction = /^[.٫]/.test(digits);
    return isFraction ? digits : groupThousands(digits);
  });
}

export const removeComma = (value: unknown) =>
  typeof value === 'string' ? value.trim().replaceAll(',', '') : undefined;

export const removeSpaces = (text: string) => text.replaceAll(' ', '');

const ENTITIES = [
  ['&amp;', '&'],
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&quot;', '"'],
  ['&#39;', "'"],
  ['&#039;', "'"],
  ['&nbsp;', ' '],
] as const;

const BLOCK_TAG = '</?(?:p|div|ul|ol|li|h\\d)\\b[^<>]*>';
const SPACES_AND_BLOCK_TAGS = new RegExp(`(?:\\s+|${BLOCK_TAG})+`, 'gi');
const LINE_BREAK = /\n?<br\b[^<>]*>\n?/gi;
const COMMENT = /<!--.*?-->/gs;
const TAG = /<\/?[a-z]\w*(?:\s[^<>]*|\/)?>/gi;

/**
 * Converts the HTML of an ad's description to plain text for a form. Keeps line breaks, and any "<" that doesn't start
 * a tag, as in "Salary < 5000".
 */
export function removeHtmlTags(html = '') {
  let text = html;
  for (const [entity, character] of ENTITIES) text = text.replaceAll(entity, character);
  text = removeComments(text.replaceAll('\r', ''));
  return replaceBlockTags(text).replace(LINE_BREAK, '\n').replace(TAG, '');
}

function removeComments(text: string) {
  const lastEnd = text.lastIndexOf('-->');
  if (lastEnd < 0) return text;
  // Don't search the rest: the regular expression would scan it to the end for each unclosed "<!--", which is slow.
  const restStart = lastEnd + '-->'.length;
  return text.slice(0, restStart).replace(COMMENT, '') + text.slice(restStart);
}

/** Replaces the tags between two HTML blocks, such as paragraphs, by a line break. */
function replaceBlockTags(text: string) {
  return text.replace(SPACES_AND_BLOCK_TAGS, (gap, offset: number) => {
    const hasTag = gap.includes('<');
    if (!hasTag) return gap;
    const isAtStartOrEnd = offset === 0 || offset + gap.length === text.length;
    if (isAtStartOrEnd) return '';
    const existingLineBreaks = gap.replace(/[^\n]/g, '');
    return existingLineBreaks || '\n';
  });
}

const isMissing = (value: unknown) => value === undefined || value === null || value === '' || Number.isNaN(value);

/** Removes fields that are undefined, null, NaN or an empty string. Keeps false and 0. */
export function removeUndefinedValues<Fields extends object>(fields: Fields): Partial<Fields> {
  const result: Partial<Fields> = { ...fields };
  for (const key in result) if (isMissing(result[key])) delete result[key];
  return result;
}

/** Creates the query of a URL. A list becomes `key=a&key=b`. */
export function serializeParams(fields: object) {
  const pairs: string[] = [];
  for (const [key, value] of Object.entries(fields))
    for (const element of Array.isArray(value) ? value : [value])
      if (element !== undefined) pairs.push(`${encodeURIComponent(key)}=${encodeURIComponent(String(element))}`);
  return pairs.join('&');
}

const LINK_PREFIXES = { 'tel:': LINK_TYPE.PHONE, 'mailto:': LINK_TYPE.MAIL, http: LINK_TYPE.WEB };

export function checkLinkType(link?: string | null): LinkType | undefined {
  for (const [prefix, type] of Object.entries(LINK_PREFIXES)) if (link?.startsWith(prefix)) return type;
  return undefined;
}

/** Returns the RTK Query cache tags of a list: one tag for the whole list, and one for each item. */
export function provideCacheList<Item extends { id: string | number }>(
  items: readonly Item[] = [],
  type: CacheTagType = CACHE_TAGS.OFFER,
) {
  return [{ type, id: CACHE_TAGS.LIST }, ...items.map(({ id }) => ({ type, id }))];
}
