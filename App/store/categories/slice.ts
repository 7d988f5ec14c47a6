/*
 * Holds two independent pieces of state: the category tree with its sub-category lists, and the
 * featured ads of each category. A request action sets the loading flags, and a later success or
 * failure action stores the result and resets them. All levels of the tree share one set of flags,
 * while lists and error messages are kept per level, so one level's result doesn't replace
 * another's.
 */
import type { BackEndId } from '@/config/BackEnds';
import type { ListedAd } from '@/services/records/adCards';
import type { CategoryNode, Showroom } from '@/services/records/categories';
import type { Id } from '@/services/records/schema';
import { setFavoriteInLists } from '../adLists';
import { clearLoadingState, createErrorPayload, feature, setError, startLoading } from '../feature';

export type CategoryOrShowroom = CategoryNode | Showroom;

/**
 * The lists of one top-level category, keyed by parent id. If category 8 is opened below 7, its
 * list is under `8` in the entry for 7.
 */
type SubCategoryLists = Record<string, readonly CategoryOrShowroom[]>;

const initialState = {
  error: '',
  fetching: false,
  refreshing: false,
  subCategoryFetching: false,
  subCategoryRefreshing: false,
  categories: [] as readonly CategoryNode[],
  /**
   * The loaded lists of sub-categories, keyed by the id of their top-level category, then by that of their parent
   * category.
   */
  subCategories: undefined as Record<string, SubCategoryLists> | undefined,
  /**
   * Error messages of failed requests for sub-categories, keyed by `getCategoryLevelKey`. If the top-level categories
   * fail to load, the message is in `error`.
   */
  levelErrors: {} as Record<string, string>,
};
type CategoriesState = typeof initialState;

/**
 * Without a second argument the top-level category is its own level: 7 gives `7/7`, and 7 with 8
 * gives `7/8`. Numeric and string ids produce the same key.
 */
export const getCategoryLevelKey = (topCategoryId: Id, openedCategoryId: Id = topCategoryId) =>
  `${topCategoryId}/${openedCategoryId}`;

function startSubCategoryLoad(
  state: CategoriesState,
  { subCategoryRefreshing }: { subCategoryRefreshing: boolean },
  levelKey: string,
) {
  // Clears only the message of the level being loaded, so a retry starts clean while errors of
  // other levels stay.
  delete state.levelErrors[levelKey];
  state.subCategoryRefreshing = subCategoryRefreshing;
  state.subCategoryFetching = !subCategoryRefreshing;
  // Set while any categories load, also those of the top level.
  state.fetching = !subCategoryRefreshing;
}

export const {
  Actions: CategoryActions,
  Types: CategoryTypes,
  Reducer: CategoryReducer,
} = feature({
  state: initialState,
  actions: {
    getCategories: (refreshing = false) => ({ refreshing }),
    getSubCategory: (category: Id, parentId: Id, subCategoryRefreshing = false) => ({
      category,
      parentId,
      subCategoryRefreshing,
    }),
    getShowrooms: (category: Id, subCategory: Id, keyword = '', subCategoryRefreshing = false) => ({
      category,
      subCategory,
      keyword,
      subCategoryRefreshing,
    }),
    getJobSubCategory: (category: Id, bundle: string, field_name: string, subCategoryRefreshing = false) => ({
      category,
      bundle,
      field_name,
      subCategoryRefreshing,
    }),
    // With `refreshing` left out, the list replaces the stored one completely.
    getCategorySuccess: (categories: readonly CategoryNode[] = [], refreshing = false) => ({ categories, refreshing }),
    getSubCategorySuccess: (subCategories: SubCategoryLists, categoryId: Id) => ({ subCategories, categoryId }),
    /** `level` is a key from `getCategoryLevelKey`; empty if the top-level categories failed to load. */
    getCategoryFailure: (error: string, level = '') => ({ error, level }),
    /** Removes loaded lists of sub-categories. `subCategoryId` contains the ids of their parent categories. */
    removeSubCategory: (subCategoryId: readonly string[], categoryId: Id) => ({ subCategoryId, categoryId }),
  },
  on: {
    getCategories: (state, { refreshing }) => {
      state.fetching = !refreshing;
      state.error = '';
      // Set but not reset here: a plain load that starts during a refresh leaves the flag on until
      // a result arrives.
      if (refreshing) state.refreshing = true;
    },
    // `category` is the opened category and `parentId` the top-level one, so they swap places in
    // the key: `getSubCategory('8', 7)` uses `7/8`.
    getSubCategory: (state, request) =>
      startSubCategoryLoad(state, request, getCategoryLevelKey(request.parentId, request.category)),
    getShowrooms: (state, request) =>
      startSubCategoryLoad(state, request, getCategoryLevelKey(request.category, request.subCategory)),
    getJobSubCategory: (state, request) => {
      startSubCategoryLoad(state, request, getCategoryLevelKey(request.category));
      // For job roles, the loading state is also set during a refresh.
      state.fetching = true;
      state.subCategoryFetching = true;
    },
    getCategorySuccess: (state, { categories, refreshing }) => {
      clearLoadingState(state);
      state.refreshing = false;
      // After a refresh, fields that the response leaves out keep their stored values.
      const storedCategories = new Map(refreshing ? state.categories.map((category) => [category.id, category]) : []);
      // The response decides which categories exist and in what order; stored ones that it lacks
      // are dropped. Its fields win, so a stored name "Sofas" with count 3 and a new name "Beds"
      // without a count give "Beds" with count 3.
      state.categories = categories.map((category) => ({ ...storedCategories.get(category.id), ...category }));
    },
    getSubCategorySuccess: (state, { subCategories, categoryId }) => {
      state.fetching = false;
      state.subCategoryFetching = false;
      state.subCategoryRefreshing = false;
      // Merges on both levels. If 7 holds a list for 8 and one for 9 arrives, both remain; a
      // second list for 8 replaces the first. Spreading the initial `undefined` adds nothing.
      state.subCategories = {
        ...state.subCategories,
        [categoryId]: { ...state.subCategories?.[categoryId], ...subCategories },
      };
    },
    // Resets the flags of all levels, whichever one failed. Loaded categories and lists stay, so
    // screens can go on showing them beside the message.
    getCategoryFailure: (state, { error, level }) => {
      if (level) state.levelErrors[level] = error;
      else state.error = error;
      state.fetching = false;
      state.refreshing = false;
      state.subCategoryFetching = false;
      state.subCategoryRefreshing = false;
    },
    // Object keys are strings, so `parentIds` must hold strings too: `'8'` removes the list for 8,
    // the number 8 would not. If nothing is loaded for the top-level category, an empty entry is
    // stored.
    removeSubCategory: (state, { subCategoryId: parentIds, categoryId: topCategoryId }) => {
      const lists = Object.entries(state.subCategories?.[topCategoryId] ?? {});
      const remainingLists = lists.filter(([parentId]) => !parentIds.includes(parentId));
      state.subCategories = { ...state.subCategories, [topCategoryId]: Object.fromEntries(remainingLists) };
    },
  },
});

/**
 * `featuredItems` is keyed by category id and stays undefined until the first success.
 */
const initialFeaturedState = {
  fetching: false,
  error: '',
  featuredItems: undefined as Record<string, ListedAd[]> | undefined,
};

export const {
  Actions: SubCategoryFeaturedActions,
  Types: SubCategoryFeaturedTypes,
  Reducer: SubCategoryReducer,
} = feature({
  state: initialFeaturedState,
  actions: {
    getSubCategoryFeatured: (category: Id, promoted: number, number_of_ads: number, top_category?: Id) => ({
      category,
      promoted,
      number_of_ads,
      top_category,
    }),
    getJobSubCategoryFeatured: (category: Id, promoted: number, number_of_ads: number) => ({
      category,
      promoted,
      number_of_ads,
    }),
    subCategoryFeaturedSuccess: (items: Record<string, ListedAd[]>) => ({ items }),
    /** The reducer ignores `category`, because the ad may be in the lists of several categories. */
    subCategoryFeaturedFavoriteStatus: (category: Id, id: Id, favorite: boolean, zelNextCategory: BackEndId = '') => ({
      category,
      id,
      favorite,
      zelNextCategory,
    }),
    subCategoryFeaturedFailure: createErrorPayload,
    removeSubcategoryFeatured: (subCategoryId: string | readonly string[]) => ({ subCategoryId }),
    markSubcategoryFeaturedFavorite: (category: Id, adIds: readonly Id[]) => ({ category, adIds }),
  },
  on: {
    getSubCategoryFeatured: startLoading,
    getJobSubCategoryFeatured: startLoading,
    subCategoryFeaturedSuccess: (state, { items }) => {
      clearLoadingState(state);
      // Replaces the ads of the categories in `items` and keeps those of the others.
      state.featuredItems = { ...state.featuredItems, ...items };
    },
    subCategoryFeaturedFavoriteStatus: (state, { id, favorite, zelNextCategory }) =>
      setFavoriteInLists(Object.values(state.featuredItems ?? {}), id, favorite, zelNextCategory),
    subCategoryFeaturedFailure: setError,
    removeSubcategoryFeatured: (state, { subCategoryId }) => {
      // Wraps and flattens, so a single id and an array of ids both end up as a flat array.
      const categoryIds = [subCategoryId].flat();
      for (const categoryId of categoryIds) delete state.featuredItems?.[categoryId];
    },
    // Only sets the mark; ads outside `adIds` keep theirs. The ids are compared strictly, so 5
    // doesn't match `'5'`, and entries without an `adId` are passed over.
    markSubcategoryFeaturedFavorite: (state, { category, adIds }) => {
      clearLoadingState(state);
      for (const ad of state.featuredItems?.[category] ?? [])
        if ('adId' in ad && adIds.includes(ad.adId)) ad.isFavorite = true;
    },
  },
});
