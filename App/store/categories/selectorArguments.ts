import type { Id } from '@/services/records/schema';
import type { RootState } from '../RootReducers';

// A sub-category path holds the ids of the selected sub-categories, from the top level down. A full path (`idPath`) has
// the id of the top category in front of them.

export type CategoryIdPath = readonly Id[];

export const categoryData = (state: RootState) => state.categoryData;
export const getCategoryIdArgument = (_: RootState, categoryId: Id = '') => categoryId;
export const getSubCategoryPathArgument = (_: RootState, _categoryId: Id = '', path: CategoryIdPath = []) => path;
export const getFullPathArgument = (_: RootState, idPath: CategoryIdPath) => idPath;

export const findTopCategoryById = ({ categoryData: { categories } }: RootState, categoryId: Id = '') =>
  categories.find(({ id }) => id === categoryId);
