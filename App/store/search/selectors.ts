import type { RootState } from '../RootReducers';
import { searchCards } from '../selectors/adCards';
import { createLRUArgMemoizeSelector, createResultWeakMapMemoizeSelector } from '../selectors/factories';

const search = (state: RootState) => state.searchItems;

export const SearchAdItemsSelector = createResultWeakMapMemoizeSelector(
  [search],
  ({ error, fetching, showLoading, refreshing, searchItems, hasMore, page, count }) => ({
    error,
    fetching,
    showLoading,
    refreshing,
    searchItems: searchCards(searchItems),
    hasMore,
    page,
    count,
  }),
);

export const SearchItemsLengthSelector = createLRUArgMemoizeSelector([search], ({ error, fetching, searchItems }) => ({
  error,
  fetching,
  length: searchItems.length,
}));
