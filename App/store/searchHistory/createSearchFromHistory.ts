import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { createCategorySearch } from '../search/createCategorySearch';
import type { SearchValues } from '../search/searchValues';
import type { SearchHistoryEntry } from './slice';

/** Entries of older app versions may contain an empty string as their sub-category. */
export const getHistoryPath = ({ subCategoryId = [] }: SearchHistoryEntry) => subCategoryId.filter(Boolean);

function toSearchValues(entry: SearchHistoryEntry): SearchValues {
  const { categoryId, showroomData } = entry;
  // The app shows "Cars" as a category of its own, but it is a sub-category of "Vehicles".
  if (categoryId === SUB_CATEGORIES_IDS.Cars) return createCategorySearch(CATEGORIES_IDS.Vehicles, [categoryId]);
  return { ...createCategorySearch(categoryId, getHistoryPath(entry)), showroomData };
}

export const createSearchFromHistory = (entry: SearchHistoryEntry) => ({
  categoryName: entry.categoryName,
  globalSearch: !entry.categoryId,
  searchValues: { ...toSearchValues(entry), keyword: entry.key },
});
