import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { RootReducers } from '@/store/RootReducers';
import { SearchAdItemsSelector } from '@/store/search/selectors';
import { SearchItemsActions } from '@/store/search/slice';
import { searchCards } from '@/store/selectors/adCards';
import { sentCars, sentProperties } from './replies';

const ROUNDS = 201;

function timeOf(work: () => unknown) {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/**
 * How many times as long as a plain copy of the reply it takes to turn its ads into cards. Both are timed side by side,
 * either first in turn, so that a busy machine slows them alike; the middle of the ratios leaves the odd pause out.
 */
function againstCopy(sent: object, toCards: () => unknown) {
  const copy = () => timeOf(() => structuredClone(sent));
  const cards = () => timeOf(toCards);
  const ratios = Array.from({ length: ROUNDS }, (_, round) => {
    if (round % 2) return cards() / copy();
    const copied = copy();
    return cards() / copied;
  });
  return ratios.sort((one, other) => one - other)[(ROUNDS - 1) / 2]!;
}

export const measureCards = () => ({
  cars: againstCopy(sentCars, () => searchCards(transformCarAds(sentCars))),
  properties: againstCopy(sentProperties, () => searchCards(transformPropertyAds(100561, sentProperties))),
});

/** How many cards of a list are built anew when one of its 1,000 ads gets a favourite mark. */
export function countCardsBuiltAnew() {
  const found = RootReducers(
    undefined,
    SearchItemsActions.searchItemsSuccess(transformCarAds(sentCars), 1, false, 1000),
  );
  const marked = RootReducers(found, SearchItemsActions.updateSearchItemsFavoriteStatus(500, true));
  const before = new Set(SearchAdItemsSelector(found).searchItems);
  return SearchAdItemsSelector(marked).searchItems.filter((card) => !before.has(card)).length;
}
