import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { FEATURED_PARAMS, JOB_PARAMS } from '@/config/FilterConstants';
import type { Id } from '@/services/records/schema';
import { SubCategoryFeaturedActions } from './slice';

const { getSubCategoryFeatured, getJobSubCategoryFeatured } = SubCategoryFeaturedActions;

/**
 * Creates the action that loads the promoted ads of a category; `level` selects one of its sub-categories. Returns
 * undefined for rewards offers, which are loaded separately.
 */
export function createLoadFeaturedAdsAction(categoryId: number, level: Id = categoryId) {
  switch (categoryId) {
    case CATEGORIES_IDS.ZelloraRewards:
      return undefined;
    case CATEGORIES_IDS.Jobs:
    case CATEGORIES_IDS.JobSeeker: {
      const { promoted, number_of_ads } = JOB_PARAMS[categoryId].featured;
      return getJobSubCategoryFeatured(categoryId, promoted, number_of_ads);
    }
    default:
      return getSubCategoryFeatured(level, FEATURED_PARAMS.promoted, FEATURED_PARAMS.ads, categoryId);
  }
}
