import { lookUp } from '@/utils/ValueHelpers';
import type { DetailTableRow } from '../records/siteAds';

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === 0 || value === '' || Number.isNaN(value);

type Given<Ad> = { [Member in keyof Ad]?: NonNullable<Ad[Member]> };

/**
 * Splits an ad into its rows, one for each labelled member, and what else there is. Empty members go, but for those
 * that say something by being empty. Rows named in `order` lead; the others keep the ad's own order.
 */
export function splitDetails<Ad extends object>(
  ad: Ad,
  labels: Readonly<Record<string, string>>,
  order: readonly string[],
  toRow: (field: string, value: unknown) => Omit<DetailTableRow, 'label' | 'field'>,
  telling: readonly string[] = [],
) {
  const kept: Given<Ad> = {};
  const rows: (DetailTableRow & { field: string })[] = [];
  for (const field in ad) {
    const value = ad[field];
    if (isEmpty(value) && !telling.includes(field)) continue;
    const label = lookUp(labels, field);
    if (label) rows.push({ ...toRow(field, value), label, field });
    else if (value !== null && value !== undefined) kept[field] = value;
  }
  const rank = ({ field }: { field: string }) => (order.includes(field) ? order.indexOf(field) : order.length);
  return { kept, details: rows.sort((a, b) => rank(a) - rank(b)) };
}
