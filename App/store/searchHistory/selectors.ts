import type { RootState } from '../RootReducers';

/** The latest search first. */
export const SearchHistorySelector = (state: RootState) => state.searchHistory.history;
