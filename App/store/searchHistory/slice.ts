import type { Id } from '@/services/records/readers';
import { failure, feature, none } from '../feature';
import type { ShowroomData } from '../search/searchValues';

/** One search, known by its text. */
export interface SearchHistoryEntry {
  key: string;
  categoryId?: number;
  categoryName?: string;
  subCategoryId?: readonly Id[];
  subCategoryName?: string;
  showroomData?: ShowroomData;
}

/** The latest search comes first. */
const noSearches = { error: '', history: [] as SearchHistoryEntry[] };

const without = (history: SearchHistoryEntry[], key: string) => history.filter((entry) => entry.key !== key);

export const {
  Actions: SearchHistoryActions,
  Types: SearchHistoryTypes,
  Reducer: SearchHistoryReducer,
} = feature({
  state: noSearches,
  actions: {
    addSearchRequest: (item: Partial<SearchHistoryEntry>) => ({ item }),
    addSearchItem: (item: SearchHistoryEntry) => ({ item }),
    removeSearchItem: (key: string) => ({ key }),
    clearSearchHistory: none,
    removeEmptyHistory: none,
    searchHistoryFailure: failure,
  },
  on: {
    addSearchRequest: (state) => {
      state.error = '';
    },
    addSearchItem: ({ history }, { item }) => ({ error: '', history: [item, ...without(history, item.key)] }),
    removeSearchItem: ({ history }, { key }) => ({ error: '', history: without(history, key) }),
    clearSearchHistory: () => noSearches,
    removeEmptyHistory: ({ history }) => ({ error: '', history: history.filter((entry) => entry.categoryId) }),
    searchHistoryFailure: (state, { error }) => {
      state.error = error;
    },
  },
});
