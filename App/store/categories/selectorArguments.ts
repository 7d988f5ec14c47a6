import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';

// A sub-category path holds the ids of the selected sub-categories, outermost first. A full path (`idPath`) starts with
// the id of the top category.

export type CategoryPath = readonly Id[];

export const categoryData = (state: RootState) => state.categoryData;
export const getCategoryIdArgument = (_: RootState, categoryId: Id = '') => categoryId;
export const getSubCategoryPathArgument = (_: RootState, _categoryId: Id = '', path: CategoryPath = []) => path;
export const getFullPathArgument = (_: RootState, idPath: CategoryPath) => idPath;

export const findTopCategory = ({ categoryData: { categories } }: RootState, categoryId: Id = '') =>
  categories.find(({ id }) => id === categoryId);
