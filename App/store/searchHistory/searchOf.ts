import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { scopeOf } from '../search/scopeOf';
import type { SearchValues } from '../search/searchValues';
import type { SearchHistoryEntry } from './slice';

/** The path below the category; older entries hold an empty step for none. */
export const pathOfEntry = ({ subCategoryId = [] }: SearchHistoryEntry) => subCategoryId.filter(Boolean);

function valuesOf(entry: SearchHistoryEntry): SearchValues {
  const { categoryId, showroomData } = entry;
  // Cars are a part of the vehicles; every other category is one of its own.
  if (categoryId === SUB_CATEGORIES_IDS.Cars) return scopeOf(CATEGORIES_IDS.Vehicles, [categoryId]);
  return { ...scopeOf(categoryId, pathOfEntry(entry)), showroomData };
}

/** What the search screen needs to search for an entry of the history. */
export const searchOf = (entry: SearchHistoryEntry) => ({
  categoryName: entry.categoryName,
  globalSearch: !entry.categoryId,
  searchValues: { ...valuesOf(entry), keyword: entry.key },
});
