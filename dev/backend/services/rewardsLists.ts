import type { Offer } from '../data/offers';
import { type Asked, page } from '../request';
import { sendOffer } from '../sends';

const sorts: Record<string, (one: Offer, other: Offer) => number> = {
  'New Offers': (one, other) => other.startDate.localeCompare(one.startDate),
  'Expiry Date': (one, other) => one.endDate.localeCompare(other.endDate),
};
const usual = (one: Offer, other: Offer) =>
  Number(other.isFeatured) - Number(one.isFeatured) || other.startDate.localeCompare(one.startDate);

/** The page that is asked for, in the order that is asked for. */
export function sendOffers(asked: Asked, offers: readonly Offer[]) {
  const sorted = [...offers].sort(sorts[asked.text('sortBy')] ?? usual);
  const { rows, total, number, next } = page(sorted, asked.number('curPage'), asked.number('perPage'));
  return asked.reply({
    offers: rows.map((offer) => sendOffer(asked, offer)),
    meta: { curPage: number, ...(next ? { nextPage: next } : {}), totalResults: total },
  });
}
