import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { scopeOf } from '../search/scopeOf';
import type { SearchValues } from '../search/searchValues';
import type { SearchHistoryEntry } from './slice';

/** Entries of older app versions may contain an empty string as their sub-category. */
export const pathOfEntry = ({ subCategoryId = [] }: SearchHistoryEntry) => subCategoryId.filter(Boolean);

function toSearchValues(entry: SearchHistoryEntry): SearchValues {
  const { categoryId, showroomData } = entry;
  // The app shows "Cars" as a category of its own, but it is a sub-category of "Vehicles".
  if (categoryId === SUB_CATEGORIES_IDS.Cars) return scopeOf(CATEGORIES_IDS.Vehicles, [categoryId]);
  return { ...scopeOf(categoryId, pathOfEntry(entry)), showroomData };
}

export const searchOf = (entry: SearchHistoryEntry) => ({
  categoryName: entry.categoryName,
  globalSearch: !entry.categoryId,
  searchValues: { ...toSearchValues(entry), keyword: entry.key },
});
