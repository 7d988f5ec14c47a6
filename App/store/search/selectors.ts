import type { RootState } from '../RootReducers';
import { searchCards } from '../selectors/adCards';
import { createAppSelector, createLRUArgMemoizeSelector } from '../selectors/factories';
import { nothingFound } from './slice';

const search = (state: RootState) => state.searchItems;

/** The results of the search that this screen (by its route key) has made; none when they are another screen's. */
const searchOf = (state: RootState, screen = state.searchItems.of) =>
  state.searchItems.of === screen ? state.searchItems : nothingFound;

const cards = createAppSelector([(...args: Parameters<typeof searchOf>) => searchOf(...args).searchItems], (found) =>
  searchCards(found),
);

export const SearchAdItemsSelector = createAppSelector([searchOf, cards], (held, searchItems) => ({
  ...held,
  searchItems,
}));

export const SearchItemsLengthSelector = createLRUArgMemoizeSelector([search], ({ error, fetching, searchItems }) => ({
  error,
  fetching,
  length: searchItems.length,
}));
