import { lookUpByKey } from '@/utils/ValueHelpers';
import type { DetailTableRow } from '../records/mainSiteAds';

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === 0 || value === '' || Number.isNaN(value);

type NonNullFields<Ad> = { [Member in keyof Ad]?: NonNullable<Ad[Member]> };

interface DetailRowOptions {
  /** Labels by field name. Fields without a label aren't converted. */
  labels: Readonly<Record<string, string>>;
  /** Names of the fields whose rows come first, in this order. */
  firstFields: readonly string[];
  /** Names of the fields that get a row even if they are empty. */
  keepIfEmpty?: readonly string[];
  toRow: (field: string, value: unknown) => Omit<DetailTableRow, 'label' | 'field'>;
}

/**
 * Converts all fields of an ad that have a label to detail rows, and returns the others unchanged in `otherFields`.
 * Empty fields are removed.
 */
export function extractDetailRows<Ad extends object>(
  ad: Ad,
  { labels, firstFields, keepIfEmpty = [], toRow }: DetailRowOptions,
) {
  const otherFields: NonNullFields<Ad> = {};
  const rows: (DetailTableRow & { field: string })[] = [];
  for (const field in ad) {
    const value = ad[field];
    if (isEmpty(value) && !keepIfEmpty.includes(field)) continue;
    const label = lookUpByKey(labels, field);
    if (label) rows.push({ ...toRow(field, value), label, field });
    else if (value !== null && value !== undefined) otherFields[field] = value;
  }
  const getRank = ({ field }: { field: string }) =>
    firstFields.includes(field) ? firstFields.indexOf(field) : firstFields.length;
  return { otherFields, details: rows.sort((a, b) => getRank(a) - getRank(b)) };
}
