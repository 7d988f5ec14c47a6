import { CACHE_TAGS, type CacheTag, LINK_TYPE, type LinkType } from '@/config/CommonEnums';
import { inThousands } from '@/utils/format';
import type { CategoryNode } from './records/categories';

/** Every category says how many children it has, by its own count or by those that came with it. */
export const transformCategory = (nodes: readonly CategoryNode[] = []): CategoryNode[] =>
  nodes.map((node) => {
    const subCategories = node.subCategories && transformCategory(node.subCategories);
    return { ...node, children: node.children || subCategories?.length, subCategories };
  });

/** As `Intl` writes it in English, without the long time that `Intl` takes over its first number at every start. */
const grouped = (value: number) => String(Number(value.toFixed(3))).replace(/\d+/, inThousands);

/** "1234567" as "1,234,567", and the same for Arabic-Indic digits. */
export function commaSeparatedString(value: unknown) {
  const text = removeComma(value)?.trim();
  if (!text) return '';
  if (/[٠-٩٫]/.test(text)) return text.replace(/[٠-٩]+/g, inThousands);
  return grouped(Number(text));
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
  ['&nbsp;', ' '],
] as const;

const BLOCK_TAG = '</?(?:p|div|ul|ol|li|h\\d)\\b[^<>]*>';
/** What stands between two blocks, such as paragraphs: their tags, with the white space around them. */
const BETWEEN_WORDS = new RegExp(`(?:\\s+|${BLOCK_TAG})+`, 'gi');
const LINE_BREAK = /\n?<br\b[^<>]*>\n?/gi;
const COMMENT = /<!--.*?-->/gs;
const TAG = /<\/?[a-z]\w*(?:\s[^<>]*|\/)?>/gi;

/** The plain text of an ad's description, for forms to be filled with: it keeps its lines, and "Salary < 5000" too. */
export function removeHtmlTags(html = '') {
  const decoded = ENTITIES.reduce((text, [entity, character]) => text.replaceAll(entity, character), html);
  const text = decoded.replaceAll('\r', '');
  // Each comment that never ends would be read to the end of the text.
  const end = text.lastIndexOf('-->') + 3;
  return (text.slice(0, end).replace(COMMENT, '') + text.slice(end))
    .replace(BETWEEN_WORDS, (between, place: number, whole: string) => {
      if (!between.includes('<')) return between;
      if (place === 0 || place + between.length === whole.length) return '';
      return between.replace(/[^\n]/g, '') || '\n';
    })
    .replace(LINE_BREAK, '\n')
    .replace(TAG, '');
}

const isEmpty = (value: unknown) => value === undefined || value === null || value === '' || Number.isNaN(value);

/** False and 0 are values too. */
export function removeUndefinedValues<Fields extends object>(fields: Fields): Partial<Fields> {
  const kept: Partial<Fields> = { ...fields };
  for (const key in kept) if (isEmpty(kept[key])) delete kept[key];
  return kept;
}

/** The text of a query, in the order of the fields; a list repeats its key. */
export function serializeParams(fields: object) {
  return Object.entries(fields)
    .flatMap(([key, value]) => (Array.isArray(value) ? value.map((element) => [key, element]) : [[key, value]]))
    .filter(([, value]) => value !== undefined)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
    .join('&');
}

const LINK_STARTS = { 'tel:': LINK_TYPE.PHONE, 'mailto:': LINK_TYPE.MAIL, http: LINK_TYPE.WEB };

export const checkLinkType = (link?: string | null): LinkType | undefined =>
  Object.entries(LINK_STARTS).find(([start]) => link?.startsWith(start))?.[1];

/** The tags of a cached list: one for the whole, one for each item. */
export const provideCacheList = <Item extends { id: string | number }>(
  items?: readonly Item[],
  type: CacheTag = CACHE_TAGS.OFFER,
) => [{ type, id: CACHE_TAGS.LIST }, ...(items ?? []).map(({ id }) => ({ type, id }))];
