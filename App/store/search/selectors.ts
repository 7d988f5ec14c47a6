import type { RootState } from '../RootReducers';
import { toSearchCards } from '../selectors/adCards';
import { createAppSelector, createLRUArgMemoizeSelector } from '../selectors/factories';
import { emptySearchState } from './slice';

const selectSearch = (state: RootState) => state.searchItems;

/**
 * Returns the search of the screen with the route key `screen`. If another screen has searched since then, the result
 * is empty.
 */
const selectSearchOfScreen = (state: RootState, screen = state.searchItems.listKey) =>
  state.searchItems.listKey === screen ? state.searchItems : emptySearchState;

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
