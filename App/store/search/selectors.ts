import type { RootState } from '../RootReducers';
import { toSearchCards } from '../selectors/adCards';
import { createAppSelector, createLRUArgMemoizeSelector } from '../selectors/factories';
import { emptySearchState } from './slice';

const selectSearch = (state: RootState) => state.searchItems;

/** The search results, or an empty state if another screen made the search. `screen` is a route key. */
const selectSearchOfScreen = (state: RootState, screen = state.searchItems.of) =>
  state.searchItems.of === screen ? state.searchItems : emptySearchState;

const selectCards = createAppSelector(
  [(...args: Parameters<typeof selectSearchOfScreen>) => selectSearchOfScreen(...args).searchItems],
  (ads) => toSearchCards(ads),
);

export const SearchAdItemsSelector = createAppSelector([selectSearchOfScreen, selectCards], (state, searchItems) => ({
  ...state,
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
