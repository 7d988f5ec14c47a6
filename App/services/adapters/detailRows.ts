import { lookUp } from '@/utils/ValueHelpers';
import type { DetailTableRow } from '../records/mainSiteAds';

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === 0 || value === '' || Number.isNaN(value);

type NonNullFields<Ad> = { [Member in keyof Ad]?: NonNullable<Ad[Member]> };

/**
 * Splits an ad's fields into detail rows (fields with a label) and the rest. Drops empty fields, except for those in
 * `keepIfEmpty`. Sorts the rows by `order`; rows that aren't in it come last.
 */
export function extractDetailRows<Ad extends object>(
  ad: Ad,
  labels: Readonly<Record<string, string>>,
  order: readonly string[],
  toRow: (field: string, value: unknown) => Omit<DetailTableRow, 'label' | 'field'>,
  keepIfEmpty: readonly string[] = [],
) {
  const kept: NonNullFields<Ad> = {};
  const rows: (DetailTableRow & { field: string })[] = [];
  for (const field in ad) {
    const value = ad[field];
    if (isEmpty(value) && !keepIfEmpty.includes(field)) continue;
    const label = lookUp(labels, field);
    if (label) rows.push({ ...toRow(field, value), label, field });
    else if (value !== null && value !== undefined) kept[field] = value;
  }
  const getRank = ({ field }: { field: string }) => (order.includes(field) ? order.indexOf(field) : order.length);
  return { kept, details: rows.sort((a, b) => getRank(a) - getRank(b)) };
}
