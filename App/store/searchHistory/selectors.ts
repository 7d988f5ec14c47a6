import type { RootState } from '../RootReducers';

export const SearchHistorySelector = (state: RootState) => state.searchHistory.history;
