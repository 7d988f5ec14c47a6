import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { SLICES_NAME } from '@/config/CommonEnums';
import { SharedApi } from '@/services/SharedApi';
import { eachOnce, type HomeRow, type HomeSectionEntry, transformHomeAdItems, transformHomeSectionList } from './rows';

// Both slices follow the request of the featured ads. Without an `itemKey` it asks for the whole home, with one for the
// second page of that row.
const { matchPending, matchFulfilled, matchRejected } = SharedApi.endpoints.getHomeFeaturedAds;

type HomeRows = Record<string, HomeRow>;

function putBack(rows: HomeRows) {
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
      // A refresh that was asked for shows the home as loading; one that the last run did not live to see end is undone.
      .addMatcher(matchPending, (rows, { meta: { arg } }) => {
        if (arg.originalArgs.itemKey) return;
        if (!arg.forceRefetch) return putBack(rows);
        for (const row of Object.values(rows)) {
          row.former ??= row.items;
          row.items = [];
        }
      })
      .addMatcher(matchFulfilled, (rows, { payload, meta }) => {
        const key = meta.arg.originalArgs.itemKey;
        const fresh = transformHomeAdItems(payload.items ?? {});
        // An answer without any ad is treated as a failure of the server: the rows stay as they were.
        if (!key) return Object.values(fresh).some(({ items }) => items.length) ? fresh : putBack(rows);
        const row = rows[key];
        const next = fresh[key];
        if (!row || row.former || !next) return;
        // The row's list stays the one that the user has scrolled.
        rows[key] = { ...row, hasMore: false, items: eachOnce([...row.items, ...next.items]) };
      })
      // With `condition` the request was skipped because another one is running, whose rows must stay as they are.
      .addMatcher(matchRejected, (rows, { meta }) => {
        if (!meta.arg.originalArgs.itemKey && !meta.condition) putBack(rows);
      }),
});
export const { reducer: HomeAdItemReducer, actions: HomeAdItemAction } = HomeAdItemSlice;

/** The sections in the order and choice of the user. */
export const HomeSectionItemSlice = createSlice({
  name: SLICES_NAME.HOME_SECTION_ITEM_SLICE,
  initialState: { homeSectionItems: [] as HomeSectionEntry[] },
  reducers: {
    updateHomeSectionItems: (state, { payload }: PayloadAction<HomeSectionEntry[]>) => {
      state.homeSectionItems = payload;
    },
  },
  extraReducers: (builder) =>
    builder.addMatcher(matchFulfilled, (state, { payload }) => {
      if (!payload.categories?.length) return;
      const fresh = new Map(transformHomeSectionList(payload.categories).map((section) => [section.key, section]));
      const stored = state.homeSectionItems.flatMap(({ key, isActive }) => {
        const section = fresh.get(key);
        fresh.delete(key);
        return section ? [{ ...section, isActive }] : [];
      });
      state.homeSectionItems = [...stored, ...fresh.values()];
    }),
});
export const { reducer: HomeSectionItemReducer, actions: HomeSectionItemAction } = HomeSectionItemSlice;
