import { array, type Infer, number, object, required, string, stringOrNumber } from '@/services/records/schema';
import { createEmptyPayload, createErrorPayload, feature } from '../feature';
import { showroomDataSchema } from '../search/searchValues';

export const searchHistoryEntrySchema = object({
  /** The search text. The history contains only one entry for each text. */
  key: required(string),
  categoryId: number,
  categoryName: string,
  subCategoryId: array(stringOrNumber),
  subCategoryName: string,
  showroomData: showroomDataSchema,
});
export type SearchHistoryEntry = Infer<typeof searchHistoryEntrySchema>;

const initialState = { error: '', history: [] as readonly SearchHistoryEntry[] };

const removeByKey = (history: readonly SearchHistoryEntry[], key: string) =>
  history.filter((entry) => entry.key !== key);

export const {
  Actions: SearchHistoryActions,
  Types: SearchHistoryTypes,
  Reducer: SearchHistoryReducer,
} = feature({
  state: initialState,
  actions: {
    addSearchRequest: (item: Partial<SearchHistoryEntry>) => ({ item }),
    addSearchItem: (item: SearchHistoryEntry) => ({ item }),
    removeSearchItem: (key: string) => ({ key }),
    clearSearchHistory: createEmptyPayload,
    removeEmptyHistory: createEmptyPayload,
    searchHistoryFailure: createErrorPayload,
  },
  on: {
    // The saga `addSearchHistory` stores the entry.
    addSearchRequest: (state) => {
      state.error = '';
    },
    addSearchItem: ({ history }, { item }) => ({ error: '', history: [item, ...removeByKey(history, item.key)] }),
    removeSearchItem: ({ history }, { key }) => ({ error: '', history: removeByKey(history, key) }),
    clearSearchHistory: () => initialState,
    // Here, "empty" means without a category.
    removeEmptyHistory: ({ history }) => ({ error: '', history: history.filter((entry) => entry.categoryId) }),
    searchHistoryFailure: (state, { error }) => {
      state.error = error;
    },
  },
});
