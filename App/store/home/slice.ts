import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { SLICES_NAME } from '@/config/CommonEnums';
import type { HomeRow, HomeSectionEntry } from './rows';

/** The rows of the home, by section; they follow the request of the featured ads. */
export const HomeAdItemSlice = createSlice({
  name: SLICES_NAME.HOME_ITEM_SLICE,
  initialState: (): Record<string, HomeRow> => ({}),
  reducers: {},
});
export const { reducer: HomeAdItemReducer, actions: HomeAdItemAction } = HomeAdItemSlice;

/** The sections of the home, in the order and choice of the user. */
export const HomeSectionItemSlice = createSlice({
  name: SLICES_NAME.HOME_SECTION_ITEM_SLICE,
  initialState: { homeSectionItems: [] as HomeSectionEntry[] },
  reducers: {
    updateHomeSectionItems: (state, { payload }: PayloadAction<HomeSectionEntry[]>) => {
      state.homeSectionItems = payload;
    },
  },
});
export const { reducer: HomeSectionItemReducer, actions: HomeSectionItemAction } = HomeSectionItemSlice;
