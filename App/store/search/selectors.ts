import type { RootState } from '../RootReducers';
import { toSearchCards } from '../selectors/adCards';
import { createAppSelector, createLRUArgMemoizeSelector } from '../selectors/factories';
import { emptySearchState } from './slice';

const selectSearch = (state: RootState) => state.searchItems;

/**
 * Returns the search of the screen with the route key `screen`, or without a `screen` the latest search. The result is
 * empty if another screen has searched since then.
 */
function selectSearchOfScreen({ searchItems: search }: RootState, screen?: string) {
  const isOfOtherScreen = screen !== undefined && screen !== search.listKey;
  return isOfOtherScreen ? emptySearchState : search;
}

const selectCards = createAppSelector(
  [(state: RootState, screen?: string) => selectSearchOfScreen(state, screen).searchItems],
  (ads) => toSearchCards(ads),
);

export const SearchAdItemsSelector = createAppSelector([selectSearchOfScreen, selectCards], (search, searchItems) => ({
  ...search,
  searchItems,
}));

export const SearchItemsLengthSelector = createLRUArgMemoizeSelector(
  [selectSearch],
  ({ error, fetching, searchItems }) => ({
    error,
    fetching,
    length: searchItems.length,
  }),
);
