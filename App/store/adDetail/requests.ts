import type { BackEnd } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Id } from '@/services/records/schema';
import { type AdRouteParams, getAdIdentity } from './adIdentity';
import { IAdDetailActions } from './slice';

// These functions create the request action that loads an ad, from the route parameters of a screen.

interface MainSiteAdParams {
  categoryId?: Id;
  isDraft?: boolean;
  unpublished?: boolean;
}

function createMainSiteRequest(id: Id, { categoryId, isDraft, unpublished }: MainSiteAdParams) {
  if (isDraft) return IAdDetailActions.sendDraftDetailRequest(id, categoryId);
  if (Number(categoryId) === CATEGORIES_IDS.Jobs) return IAdDetailActions.sendJobDetailRequest(id);
  if (Number(categoryId) === CATEGORIES_IDS.JobSeeker) return IAdDetailActions.sendJobSeekerDetailRequest(id);
  return IAdDetailActions.sendAdDetailRequest(id, unpublished);
}

/** Creates the request of the detail screen; undefined if a link to a property lacks its property category. */
export function createAdDetailRequest(
  params: AdRouteParams & MainSiteAdParams & { propertyCategoryId?: Id },
  isFromMyAds: boolean,
) {
  const { categoryId, propertyCategoryId } = params;
  const [id, backEnd] = getAdIdentity(params);
  if (backEnd === 'vehicles') return IAdDetailActions.sendZelNextDetailRequest(id);
  if (backEnd !== 'properties') return createMainSiteRequest(id, params);
  if (!propertyCategoryId) return undefined;
  return IAdDetailActions.sendPropertiesDetailRequest(id, categoryId, propertyCategoryId, isFromMyAds);
}

export function createEditableAdRequest(
  params: MainSiteAdParams & { editId?: Id; zelNextCategory?: BackEnd },
  adUserId?: Id,
) {
  const id = String(params.editId ?? '');
  const backEnd = params.isDraft ? '' : params.zelNextCategory;
  if (backEnd === 'vehicles') return IAdDetailActions.sendZelNextDetailRequest(id, true);
  if (backEnd === 'properties') return IAdDetailActions.sendPropertiesPreviewRequest(Number(id), adUserId);
  return createMainSiteRequest(id, params);
}
