import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FEATURED_PARAMS, JOB_PARAMS } from '@/config/FilterConstants';
import type { Id } from '@/services/records/schema';
import { SubCategoryFeaturedActions } from './slice';

const { getSubCategoryFeatured, getJobSubCategoryFeatured } = SubCategoryFeaturedActions;

/**
 * Creates the action that loads the promoted ads of a top-level category or of one of its sub-categories. Returns
 * undefined for rewards offers, which are loaded separately.
 */
export function createLoadFeaturedAdsAction(topCategoryId: number, subCategoryId?: Id) {
  switch (topCategoryId) {
    case CATEGORIES_IDS.ZelloraRewards:
      return undefined;
    case CATEGORIES_IDS.Jobs:
    case CATEGORIES_IDS.JobSeeker: {
      // These requests load the promoted jobs of all roles, so a selected role makes no difference.
      const { promoted, number_of_ads } = JOB_PARAMS[topCategoryId].featured;
      return getJobSubCategoryFeatured(topCategoryId, promoted, number_of_ads);
    }
    default: {
      const { promoted, ads } = FEATURED_PARAMS;
      return getSubCategoryFeatured(subCategoryId ?? topCategoryId, promoted, ads, topCategoryId);
    }
  }
}
