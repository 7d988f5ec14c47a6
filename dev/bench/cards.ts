import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { RootReducers } from '@/store/RootReducers';
import { SearchAdItemsSelector } from '@/store/search/selectors';
import { SearchItemsActions } from '@/store/search/slice';
import { toSearchCards } from '@/store/selectors/adCards';
import { getMedian } from './getMedian';
import { carAdsResponse, propertyAdsResponse } from './responses';

const ROUNDS = 201;

function measureTime(callback: () => unknown) {
  const start = performance.now();
  callback();
  return performance.now() - start;
}

/**
 * Returns how long it takes to convert a response into cards, as a multiple of the time that a plain copy of it takes.
 * Both are timed in turns, so that a busy machine slows them equally.
 */
function measureAgainstCopy(response: object, toCards: () => unknown) {
  const copyTimes: number[] = [];
  const cardTimes: number[] = [];
  const timeCopy = () => copyTimes.push(measureTime(() => structuredClone(response)));
  const timeCards = () => cardTimes.push(measureTime(toCards));
  const measurements = [timeCopy, timeCards];
  for (let round = 0; round < ROUNDS; round++) {
    for (const measure of measurements) measure();
    // The next round starts with the other one, in case the first slows the second.
    measurements.reverse();
  }
  return getMedian(cardTimes.map((time, round) => time / copyTimes[round]!));
}

export const measureCardConversion = () => ({
  cars: measureAgainstCopy(carAdsResponse, () => toSearchCards(transformCarAds(carAdsResponse))),
  properties: measureAgainstCopy(propertyAdsResponse, () =>
    toSearchCards(transformPropertyAds(100561, propertyAdsResponse)),
  ),
});

/** Returns how many of a list's 1,000 cards are created again when one ad is marked as a favourite. */
export function countRebuiltCards() {
  const [page, hasMore, count, favoriteId] = [1, false, 1000, 500];
  const { searchItemsSuccess, updateSearchItemsFavoriteStatus } = SearchItemsActions;
  const ads = transformCarAds(carAdsResponse);
  const stateWithResults = RootReducers(undefined, searchItemsSuccess(ads, page, hasMore, count));
  const stateWithFavorite = RootReducers(stateWithResults, updateSearchItemsFavoriteStatus(favoriteId, true));
  const previousCards = new Set(SearchAdItemsSelector(stateWithResults).searchItems);
  return SearchAdItemsSelector(stateWithFavorite).searchItems.filter((card) => !previousCards.has(card)).length;
}
