import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';

// `path` contains the ids of the selected sub-categories, outermost first. `idPath` also contains the id of their
// top-level category, as its first entry.

export type CategoryIdPath = readonly Id[];

export const categoryData = (state: RootState) => state.categoryData;
export const getCategoryIdArgument = (_: RootState, categoryId: Id = '') => categoryId;
export const getSubCategoryPathArgument = (_: RootState, _categoryId: Id = '', path: CategoryIdPath = []) => path;
export const getCategoryPathArgument = (_: RootState, idPath: CategoryIdPath) => idPath;

/** Returns the id of the category that the user has opened: the last sub-category in `path`, or the top-level one. */
export const getOpenedCategoryId = (topCategoryId: Id, path: CategoryIdPath) => path.at(-1) ?? topCategoryId;

export const findTopCategoryById = ({ categoryData: { categories } }: RootState, categoryId: Id = '') =>
  categories.find(({ id }) => id === categoryId);
