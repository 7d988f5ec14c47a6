import type { AdDetailParams } from '@/components/hooks/useAdNavigation';
import { AdType } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { AdListKind } from '@/config/CommonEnums';
import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import type { AdCardRecord } from '@/services/records/adCards';

export function isRewardsOffer({ categoryId, zelNextCategory }: AdCardRecord) {
  return Number(categoryId) === CATEGORIES_IDS.ZelloraRewards || zelNextCategory === ZEL_NEXT_CATEGORIES.Rewards;
}

/**
 * Returns fixed IDs for offers, jobs and job seekers, because the `categoryId` of their cards can be missing or
 * different.
 */
export function getAdCategoryId(card: AdCardRecord) {
  if (isRewardsOffer(card)) return CATEGORIES_IDS.ZelloraRewards;
  if (card.type === AdType.JOB) return CATEGORIES_IDS.Jobs;
  if (card.type === AdType.JOBSEEKER) return CATEGORIES_IDS.JobSeeker;
  return card.categoryId;
}

export const toDetailParams = (card: AdCardRecord, listingName?: AdListKind): AdDetailParams => ({
  id: String(card.id),
  categoryId: getAdCategoryId(card),
  isDraft: card.type === AdType.DRAFT,
  listingName,
  unpublished: card.unpublished,
  zelNextCategory: card.zelNextCategory,
  propertyCategoryId: card.propertyCategoryId,
});
