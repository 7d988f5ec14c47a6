import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';

// A path holds the ids of the selected sub-categories, outermost first. An id path starts with the top category.

export type CategoryPath = readonly Id[];

export const categoryData = (state: RootState) => state.categoryData;
export const getCategoryIdArgument = (_: RootState, categoryId: Id = '') => categoryId;
export const getPathArgument = (_: RootState, _categoryId: Id = '', path: CategoryPath = []) => path;
export const getIdPathArgument = (_: RootState, idPath: CategoryPath) => idPath;

export const findTopCategory = ({ categoryData: { categories } }: RootState, categoryId: Id = '') =>
  categories.find(({ id }) => id === categoryId);
