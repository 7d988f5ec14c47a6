import { OFFERS_PER_PAGE } from '@rewards/config/RewardsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Id } from '@/services/records/schema';
import type { SearchValues } from './searchValues';

/** Creates a search for all ads of a category. `path` contains the selected sub-categories, outermost first. */
export function createCategorySearchValues(topCategoryId: number | undefined, path: readonly Id[]): SearchValues {
  switch (topCategoryId) {
    case CATEGORIES_IDS.Jobs:
    case CATEGORIES_IDS.JobSeeker:
      return { im_cl_category: topCategoryId, job_role: path.at(-1) };
    case CATEGORIES_IDS.ZelloraRewards:
      return { im_cl_category: topCategoryId, cl_category: path, ...createOfferSearchValues(path) };
    default:
      return { im_cl_category: topCategoryId, cl_category: path.length ? path : undefined };
  }
}

function createOfferSearchValues([categoryId, subCategoryId]: readonly Id[]) {
  return {
    cur_page: 1,
    per_page: OFFERS_PER_PAGE,
    categoryIds: categoryId,
    // In this parameter, the id of a category stands for all its sub-categories.
    subCategoryIds: subCategoryId ?? categoryId,
  };
}
