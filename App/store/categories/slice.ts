import type { BackEnd } from '@/config/BackEnds';
import type { ListedAd } from '@/services/records/adCards';
import type { CategoryNode, Showroom } from '@/services/records/categories';
import type { Id } from '@/services/records/readers';
import { markIn } from '../adLists';
import { begin, end, fail, failure, feature } from '../feature';

/** What one level below a category lists. */
export type SubCategoryEntry = CategoryNode | Showroom;

/** The lists under one top category, by the id of the level that each belongs to. */
type SubCategoryLists = Record<string, readonly SubCategoryEntry[]>;

const noCategories = {
  error: '',
  fetching: false,
  refreshing: false,
  subCategoryFetching: false,
  subCategoryRefreshing: false,
  categories: [] as readonly CategoryNode[],
  /** By top category. */
  subCategories: undefined as Record<string, SubCategoryLists> | undefined,
  /** Why a level could not be loaded, by its `levelKey`; `error` is that of the categories. */
  levelErrors: {} as Record<string, string>,
};
type Categories = typeof noCategories;

export const levelKey = (categoryId: Id, level: Id = categoryId) => `${categoryId}/${level}`;

const loadLevel = (state: Categories, { subCategoryRefreshing }: { subCategoryRefreshing: boolean }, of: string) => {
  delete state.levelErrors[of];
  state.fetching = !subCategoryRefreshing;
  state.subCategoryFetching = !subCategoryRefreshing;
  state.subCategoryRefreshing = subCategoryRefreshing;
};

export const {
  Actions: CategoryActions,
  Types: CategoryTypes,
  Reducer: CategoryReducer,
} = feature({
  state: noCategories,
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
    getCategorySuccess: (categories: readonly CategoryNode[] = [], refreshing = false) => ({ categories, refreshing }),
    getSubCategorySuccess: (subCategories: SubCategoryLists, categoryId: Id) => ({ subCategories, categoryId }),
    /** Without a level, it is the categories that could not be loaded. */
    getCategoryFailure: (error: string, level = '') => ({ error, level }),
    removeSubCategory: (subCategoryId: readonly string[], categoryId: Id) => ({ subCategoryId, categoryId }),
  },
  on: {
    getCategories: (state, { refreshing }) => {
      state.fetching = !refreshing;
      state.error = '';
      if (refreshing) state.refreshing = true;
    },
    getSubCategory: (state, request) => loadLevel(state, request, levelKey(request.parentId, request.category)),
    getShowrooms: (state, request) => loadLevel(state, request, levelKey(request.category, request.subCategory)),
    getJobSubCategory: (state, request) => {
      loadLevel(state, request, levelKey(request.category));
      state.fetching = true;
      state.subCategoryFetching = true;
    },
    getCategorySuccess: (state, { categories, refreshing }) => {
      end(state);
      state.refreshing = false;
      const stored = new Map(refreshing ? state.categories.map((category) => [category.id, category]) : []);
      state.categories = categories.map((category) => ({ ...stored.get(category.id), ...category }));
    },
    getSubCategorySuccess: (state, { subCategories, categoryId }) => {
      state.fetching = false;
      state.subCategoryFetching = false;
      state.subCategoryRefreshing = false;
      state.subCategories = {
        ...state.subCategories,
        [categoryId]: { ...state.subCategories?.[categoryId], ...subCategories },
      };
    },
    getCategoryFailure: (state, { error, level }) => {
      if (level) state.levelErrors[level] = error;
      else state.error = error;
      state.fetching = false;
      state.refreshing = false;
      state.subCategoryFetching = false;
      state.subCategoryRefreshing = false;
    },
    removeSubCategory: (state, { subCategoryId, categoryId }) => {
      const lists = Object.entries(state.subCategories?.[categoryId] ?? {});
      state.subCategories = {
        ...state.subCategories,
        [categoryId]: Object.fromEntries(lists.filter(([level]) => !subCategoryId.includes(level))),
      };
    },
  },
});

const noFeatured = {
  fetching: false,
  error: '',
  /** The promoted ads of each level, by the level's id. */
  featuredItems: undefined as Record<string, ListedAd[]> | undefined,
};

export const {
  Actions: SubCategoryFeaturedActions,
  Types: SubCategoryFeaturedTypes,
  Reducer: SubCategoryReducer,
} = feature({
  state: noFeatured,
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
    /** An ad can stand in the lists of several levels; `category` is the one where it was marked. */
    subCategoryFeaturedFavoriteStatus: (category: Id, id: Id, favorite: boolean, zelNextCategory: BackEnd = '') => ({
      category,
      id,
      favorite,
      zelNextCategory,
    }),
    subCategoryFeaturedFailure: failure,
    removeSubcategoryFeatured: (subCategoryId: string | readonly string[]) => ({ subCategoryId }),
    markSubcategoryFeaturedFavorite: (category: Id, adIds: readonly Id[]) => ({ category, adIds }),
  },
  on: {
    getSubCategoryFeatured: begin,
    getJobSubCategoryFeatured: begin,
    subCategoryFeaturedSuccess: (state, { items }) => {
      end(state);
      state.featuredItems = { ...state.featuredItems, ...items };
    },
    subCategoryFeaturedFavoriteStatus: (state, { id, favorite, zelNextCategory }) =>
      markIn(Object.values(state.featuredItems ?? {}), id, favorite, zelNextCategory),
    subCategoryFeaturedFailure: fail,
    removeSubcategoryFeatured: (state, { subCategoryId }) => {
      for (const level of [subCategoryId].flat()) delete state.featuredItems?.[level];
    },
    markSubcategoryFeaturedFavorite: (state, { category, adIds }) => {
      end(state);
      for (const ad of state.featuredItems?.[category] ?? [])
        if ('adId' in ad && adIds.includes(ad.adId)) ad.isFavorite = true;
    },
  },
});
