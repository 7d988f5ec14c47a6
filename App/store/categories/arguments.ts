import type { Id } from '@/services/records/readers';
import type { RootState } from '../RootReducers';

// A path holds the ids of the selected sub-categories, outermost first. An id path starts with the top category.

export type Path = readonly Id[];

export const categoryData = (state: RootState) => state.categoryData;
export const categoryArgument = (_: RootState, categoryId: Id = '') => categoryId;
export const pathArgument = (_: RootState, _categoryId: Id = '', path: Path = []) => path;
export const idPathArgument = (_: RootState, idPath: Path) => idPath;

export const topCategory = ({ categoryData: { categories } }: RootState, categoryId: Id = '') =>
  categories.find(({ id }) => id === categoryId);
