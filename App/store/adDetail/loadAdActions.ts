import type { BackEndId } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Id } from '@/services/records/schema';
import { type AdRouteParams, getAdIdentity } from './adIdentity';
import { IAdDetailActions } from './slice';

interface MainSiteAdParams {
  categoryId?: Id;
  isDraft?: boolean;
  unpublished?: boolean;
}

function createLoadMainSiteAdAction(id: Id, { categoryId, isDraft, unpublished }: MainSiteAdParams) {
  if (isDraft) return IAdDetailActions.sendDraftDetailRequest(id, categoryId);
  if (Number(categoryId) === CATEGORIES_IDS.Jobs) return IAdDetailActions.sendJobDetailRequest(id);
  if (Number(categoryId) === CATEGORIES_IDS.JobSeeker) return IAdDetailActions.sendJobSeekerDetailRequest(id);
  return IAdDetailActions.sendAdDetailRequest(id, unpublished);
}

/**
 * Creates the action that loads an ad for its detail screen. `isFromMyAds` selects the owner's view of a property.
 * Returns undefined for a property without `propertyCategoryId`, because the back end can't load it.
 */
export function createLoadAdAction(
  params: AdRouteParams & MainSiteAdParams & { propertyCategoryId?: Id },
  isFromMyAds: boolean,
) {
  const { categoryId, propertyCategoryId } = params;
  const [id, backEnd] = getAdIdentity(params);
  if (backEnd === 'vehicles') return IAdDetailActions.sendZelNextDetailRequest(id);
  if (backEnd !== 'properties') return createLoadMainSiteAdAction(id, params);
  if (!propertyCategoryId) return undefined;
  return IAdDetailActions.sendPropertiesDetailRequest(id, categoryId, propertyCategoryId, isFromMyAds);
}

/** Creates the action that loads an ad for its edit form. */
export function createLoadEditableAdAction(
  params: MainSiteAdParams & { editId?: Id; zelNextCategory?: BackEndId },
  adUserId?: Id,
) {
  const id = String(params.editId ?? '');
  const isEditAd = true;
  // Only the main site has drafts.
  const backEnd = params.isDraft ? '' : params.zelNextCategory;
  if (backEnd === 'vehicles') return IAdDetailActions.sendZelNextDetailRequest(id, isEditAd);
  if (backEnd === 'properties') return IAdDetailActions.sendPropertiesPreviewRequest(Number(id), adUserId);
  return createLoadMainSiteAdAction(id, params);
}
