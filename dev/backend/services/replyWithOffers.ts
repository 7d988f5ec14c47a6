import type { Offer } from '../data/offers';
import { type ApiRequest, getPage } from '../request';
import { toOfferRecord } from '../responseRecords';

const comparators: Record<string, (a: Offer, b: Offer) => number> = {
  'New Offers': (a, b) => b.startDate.localeCompare(a.startDate),
  'Expiry Date': (a, b) => a.endDate.localeCompare(b.endDate),
};
const compareByDefault = (a: Offer, b: Offer) =>
  Number(b.isFeatured) - Number(a.isFeatured) || b.startDate.localeCompare(a.startDate);

export function replyWithOffers(request: ApiRequest, offers: readonly Offer[]) {
  const sorted = [...offers].sort(comparators[request.text('sortBy')] ?? compareByDefault);
  const { rows, total, pageNumber, nextPage } = getPage(sorted, request.number('curPage'), request.number('perPage'));
  return request.respond({
    offers: rows.map((offer) => toOfferRecord(request, offer)),
    meta: { curPage: pageNumber, ...(nextPage ? { nextPage } : {}), totalResults: total },
  });
}
