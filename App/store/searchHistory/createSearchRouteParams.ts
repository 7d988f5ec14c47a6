import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { createCategorySearchValues } from '../search/createCategorySearchValues';
import type { SearchValues } from '../search/searchValues';
import type { SearchHistoryEntry } from './slice';

/** Entries of older app versions may contain an empty string as their sub-category. */
export const getHistorySubCategoryIdPath = ({ subCategoryId = [] }: SearchHistoryEntry) =>
  subCategoryId.filter(Boolean);

function toSearchValues(entry: SearchHistoryEntry): SearchValues {
  const { categoryId, showroomData } = entry;
  // The history stores "Cars" as a top-level category, but on the back ends it is a sub-category of "Vehicles".
  if (categoryId === SUB_CATEGORIES_IDS.Cars) return createCategorySearchValues(CATEGORIES_IDS.Vehicles, [categoryId]);
  return { ...createCategorySearchValues(categoryId, getHistorySubCategoryIdPath(entry)), showroomData };
}

export const createSearchRouteParams = (entry: SearchHistoryEntry) => ({
  categoryName: entry.categoryName,
  globalSearch: !entry.categoryId,
  searchValues: { ...toSearchValues(entry), keyword: entry.key },
});
