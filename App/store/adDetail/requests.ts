import type { BackEnd } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Id } from '@/services/records/readers';
import { type AskedAd, askedAd } from './askedAd';
import { IAdDetailActions } from './slice';

// The request that loads an ad, from what a route says of it.

interface SiteAd {
  categoryId?: Id;
  isDraft?: boolean;
  unpublished?: boolean;
}

function siteRequest(id: Id, { categoryId, isDraft, unpublished }: SiteAd) {
  if (isDraft) return IAdDetailActions.sendDraftDetailRequest(id, categoryId);
  if (Number(categoryId) === CATEGORIES_IDS.Jobs) return IAdDetailActions.sendJobDetailRequest(id);
  if (Number(categoryId) === CATEGORIES_IDS.JobSeeker) return IAdDetailActions.sendJobSeekerDetailRequest(id);
  return IAdDetailActions.sendAdDetailRequest(id, unpublished);
}

/** For the ad's page; nothing where a link leaves out what that takes. */
export function pageRequest(asked: AskedAd & SiteAd & { propertyCategoryId?: Id }, isFromMyAds: boolean) {
  const { categoryId, propertyCategoryId } = asked;
  const [id, backEnd] = askedAd(asked);
  if (backEnd === 'vehicles') return IAdDetailActions.sendZelNextDetailRequest(id);
  if (backEnd !== 'properties') return siteRequest(id, asked);
  if (!propertyCategoryId) return undefined;
  return IAdDetailActions.sendPropertiesDetailRequest(id, categoryId, propertyCategoryId, isFromMyAds);
}

/** For the form in which its owner changes it. */
export function formRequest(edited: SiteAd & { editId?: Id; zelNextCategory?: BackEnd }, adUserId?: Id) {
  const id = String(edited.editId ?? '');
  const backEnd = edited.isDraft ? '' : edited.zelNextCategory;
  if (backEnd === 'vehicles') return IAdDetailActions.sendZelNextDetailRequest(id, true);
  if (backEnd === 'properties') return IAdDetailActions.sendPropertiesPreviewRequest(Number(id), adUserId);
  return siteRequest(id, edited);
}
