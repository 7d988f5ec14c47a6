import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { SearchValues } from '../search/searchValues';
import type { SearchHistoryEntry } from './slice';

const JOBS: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

/** The path below the category; older entries hold an empty step for none. */
export const pathOfEntry = ({ subCategoryId = [] }: SearchHistoryEntry) => subCategoryId.filter(Boolean);

function scopeOf(entry: SearchHistoryEntry): SearchValues {
  const { categoryId = 0, showroomData } = entry;
  const path = pathOfEntry(entry);
  // Cars are a part of the vehicles; every other category is one of its own.
  if (categoryId === SUB_CATEGORIES_IDS.Cars)
    return { im_cl_category: CATEGORIES_IDS.Vehicles, cl_category: [categoryId] };
  if (JOBS.includes(categoryId)) return { im_cl_category: categoryId, job_role: path.at(-1) };
  return { im_cl_category: categoryId, cl_category: path.length ? path : undefined, showroomData };
}

/** What the search screen needs to search for an entry of the history. */
export const searchOf = (entry: SearchHistoryEntry) => ({
  categoryName: entry.categoryName,
  globalSearch: !entry.categoryId,
  searchValues: { ...scopeOf(entry), keyword: entry.key },
});
