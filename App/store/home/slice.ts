import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { SLICES_NAME } from '@/config/CommonEnums';
import { SharedApi } from '@/services/SharedApi';
import {
  type HomeRowState,
  type HomeSectionEntry,
  removeDuplicateItems,
  transformHomeAdItems,
  transformHomeSectionList,
} from './rows';

// Both slices handle the request for featured ads. With an `itemKey`, the request loads the second page of that row,
// otherwise the whole home screen.
const { matchPending, matchFulfilled, matchRejected } = SharedApi.endpoints.getHomeFeaturedAds;

type HomeRows = Record<string, HomeRowState>;

function restoreRows(rows: HomeRows) {
  for (const row of Object.values(rows)) {
    row.items = row.former ?? row.items;
    delete row.former;
  }
}

export const HomeAdItemSlice = createSlice({
  name: SLICES_NAME.HOME_ITEM_SLICE,
  initialState: (): HomeRows => ({}),
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addMatcher(matchPending, (rows, { meta: { arg } }) => {
        if (arg.originalArgs.itemKey) return;
        // The first request after the start isn't a refresh. If the app was closed during a refresh, the persisted rows
        // are empty, so restore their previous items.
        if (!arg.forceRefetch) return restoreRows(rows);
        // Empty rows show their loading state.
        for (const row of Object.values(rows)) {
          row.former ??= row.items;
          row.items = [];
        }
      })
      .addMatcher(matchFulfilled, (rows, { payload, meta }) => {
        const rowKey = meta.arg.originalArgs.itemKey;
        const loadedRows = transformHomeAdItems(payload.items ?? {});
        if (!rowKey) {
          const hasAds = Object.values(loadedRows).some(({ items }) => items.length);
          // A response without any ads is treated as a server error, so the current rows are kept.
          return hasAds ? loadedRows : restoreRows(rows);
        }
        const row = rows[rowKey];
        const nextPage = loadedRows[rowKey];
        // If the row has `former` items, a refresh is in flight and will replace them.
        if (!row || row.former || !nextPage) return;
        // `keyTime` stays the same, so that the row keeps its scroll position.
        Object.assign(row, { hasMore: false, items: removeDuplicateItems([...row.items, ...nextPage.items]) });
      })
      // If `condition` is true, the request was skipped because the same request is already in flight.
      .addMatcher(matchRejected, (rows, { meta }) => {
        if (!meta.arg.originalArgs.itemKey && !meta.condition) restoreRows(rows);
      }),
});
export const { reducer: HomeAdItemReducer, actions: HomeAdItemAction } = HomeAdItemSlice;

/** The sections of the home screen. The user can reorder and hide them. */
export const HomeSectionItemSlice = createSlice({
  name: SLICES_NAME.HOME_SECTION_ITEM_SLICE,
  initialState: { homeSectionItems: [] as readonly HomeSectionEntry[] },
  reducers: {
    updateHomeSectionItems: (state, { payload }: PayloadAction<HomeSectionEntry[]>) => {
      state.homeSectionItems = payload;
    },
  },
  extraReducers: (builder) =>
    builder.addMatcher(matchFulfilled, (state, { payload }) => {
      if (!payload.categories?.length) return;
      const loadedSections = transformHomeSectionList(payload.categories);
      const storedSections = state.homeSectionItems;
      // Keeps the order and visibility that the user has selected. New sections come last.
      const updatedSections = storedSections.flatMap(({ key, isActive }) => {
        const section = loadedSections.find((loaded) => loaded.key === key);
        return section ? [{ ...section, isActive }] : [];
      });
      const newSections = loadedSections.filter(({ key }) => !storedSections.some((stored) => stored.key === key));
      state.homeSectionItems = [...updatedSections, ...newSections];
    }),
});
export const { reducer: HomeSectionItemReducer, actions: HomeSectionItemAction } = HomeSectionItemSlice;
