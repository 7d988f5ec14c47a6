import { lookUpByKey } from '@/utils/ValueHelpers';
import type { DetailTableRow } from '../records/mainSiteAds';

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === 0 || value === '' || Number.isNaN(value);

type NonNullFields<Ad> = { [Member in keyof Ad]?: NonNullable<Ad[Member]> };

/**
 * Converts all fields of an ad that have a label to detail rows, and returns the others unchanged in `otherFields`.
 * Empty fields are removed, unless `keepIfEmpty` contains their name. `order` lists the names of the fields whose rows
 * come first.
 */
export function extractDetailRows<Ad extends object>(
  ad: Ad,
  labels: Readonly<Record<string, string>>,
  order: readonly string[],
  toRow: (field: string, value: unknown) => Omit<DetailTableRow, 'label' | 'field'>,
  keepIfEmpty: readonly string[] = [],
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
  const getRank = ({ field }: { field: string }) => (order.includes(field) ? order.indexOf(field) : order.length);
  return { otherFields, details: rows.sort((a, b) => getRank(a) - getRank(b)) };
}
