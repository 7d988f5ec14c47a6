import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { RootReducers } from '@/store/RootReducers';
import { SearchAdItemsSelector } from '@/store/search/selectors';
import { SearchItemsActions } from '@/store/search/slice';
import { toSearchCards } from '@/store/selectors/adCards';
import { carAdsResponse, propertyAdsResponse } from './responses';

const ROUNDS = 201;

function measureTime(callback: () => unknown) {
  const start = performance.now();
  callback();
  return performance.now() - start;
}

/**
 * Returns how long it takes to convert a response into cards, as a multiple of the time that a plain copy of it takes.
 * Both are timed in turns, so that a busy machine slows them equally. The median ignores outliers.
 */
function measureAgainstCopy(response: object, toCards: () => unknown) {
  const timeCopy = () => measureTime(() => structuredClone(response));
  const timeCards = () => measureTime(toCards);
  const ratios = Array.from({ length: ROUNDS }, (_, round) => {
    if (round % 2) return timeCards() / timeCopy();
    const copyTime = timeCopy();
    return timeCards() / copyTime;
  });
  return ratios.sort((a, b) => a - b)[(ROUNDS - 1) / 2]!;
}

export const measureCardConversion = () => ({
  cars: measureAgainstCopy(carAdsResponse, () => toSearchCards(transformCarAds(carAdsResponse))),
  properties: measureAgainstCopy(propertyAdsResponse, () =>
    toSearchCards(transformPropertyAds(100561, propertyAdsResponse)),
  ),
});

/** Returns how many of a list's 1,000 cards are created again when one ad is marked as a favourite. */
export function countRebuiltCards() {
  const stateWithResults = RootReducers(
    undefined,
    SearchItemsActions.searchItemsSuccess(transformCarAds(carAdsResponse), 1, false, 1000),
  );
  const stateWithFavorite = RootReducers(
    stateWithResults,
    SearchItemsActions.updateSearchItemsFavoriteStatus(500, true),
  );
  const previousCards = new Set(SearchAdItemsSelector(stateWithResults).searchItems);
  return SearchAdItemsSelector(stateWithFavorite).searchItems.filter((card) => !previousCards.has(card)).length;
}
