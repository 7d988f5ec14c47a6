import type { AdListItemRecord } from '@/services/records';
import { RootReducers } from '@/store/RootReducers';
import { SearchAdItemsSelector } from '@/store/search/selectors';
import { SearchItemsActions } from '@/store/search/slice';
import { searchCards } from '@/store/selectors/adCards';

const ads = Array.from(
  { length: 1000 },
  (_, adId): AdListItemRecord => ({
    adId,
    zelNextCategory: 'vehicles',
    category_id: 100556,
    title: 'Toyota Land Cruiser GXR 2024',
    price: 84_000 + adId,
    price_measure: 'QAR',
    year: '2024',
    mileage: 61_200,
    location: { locationName: 'Al Wakrah', mapLat: 25.17, mapLong: 51.6 },
    labels: [{ label: 'Featured', color: '#EE9500', translation: { en: 'Featured', ar: 'مميز' } }],
    actions: [],
    image_count: 5,
    images: [1, 2, 3].map((n) => `https://pictures.example/qa/car-${adId}/${n}-front.webp`),
  }),
);

/** How many times as long as a plain copy it takes to make cards of 1,000 ads that are new to the app. */
export function measureCards() {
  const ratios = Array.from({ length: 41 }, () => {
    const start = performance.now();
    const fresh = structuredClone(ads);
    const copied = performance.now();
    searchCards(fresh);
    return (performance.now() - copied) / (copied - start);
  });
  return ratios.sort((one, other) => one - other)[20]!;
}

/** How many cards of a list are built anew when one of its 1,000 ads gets a favourite mark. */
export function countCardsBuiltAnew() {
  const found = RootReducers(undefined, SearchItemsActions.searchItemsSuccess(ads, 1, false, ads.length));
  const marked = RootReducers(found, SearchItemsActions.updateSearchItemsFavoriteStatus(500, true));
  const before = new Set(SearchAdItemsSelector(found).searchItems);
  return SearchAdItemsSelector(marked).searchItems.filter((card) => !before.has(card)).length;
}
