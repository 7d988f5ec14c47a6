import { OFFERS_PER_PAGE } from '@rewards/config/RewardsConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Id } from '@/services/records/schema';
import type { SearchValues } from './searchValues';

/** Creates a search for all ads of a category. `path` contains the selected sub-categories, outermost first. */
export function createCategorySearchValues(categoryId: number | undefined, path: readonly Id[]): SearchValues {
  const im_cl_category = categoryId;
  switch (categoryId) {
    case CATEGORIES_IDS.Jobs:
    case CATEGORIES_IDS.JobSeeker:
      return { im_cl_category, job_role: path.at(-1) };
    case CATEGORIES_IDS.ZelloraRewards: {
      const [offerCategoryId, offerSubCategoryId] = path;
      return {
        im_cl_category,
        cl_category: path,
        cur_page: 1,
        per_page: OFFERS_PER_PAGE,
        // These parameters accept several ids, but the user browses one category at a time. In `subCategoryIds`, the id
        // of a category stands for all its sub-categories.
        categoryIds: offerCategoryId,
        subCategoryIds: offerSubCategoryId ?? offerCategoryId,
      };
    }
    default:
      return { im_cl_category, cl_category: path.length ? path : undefined };
  }
}
