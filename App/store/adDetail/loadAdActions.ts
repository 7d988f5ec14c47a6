import type { UnknownAction } from '@reduxjs/toolkit';
import { type BackEndId, toBackEndId } from '@/config/BackEnds';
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

type DetailParams = AdRouteParams & MainSiteAdParams & { propertyCategoryId?: Id };
type DetailActionCreator = (id: Id, params: DetailParams, isFromMyAds: boolean) => UnknownAction | undefined;

const detailActionCreators: Readonly<Record<BackEndId, DetailActionCreator>> = {
  '': createLoadMainSiteAdAction,
  vehicles: (id) => IAdDetailActions.sendZelNextDetailRequest(id),
  properties: (id, { categoryId, propertyCategoryId }, isFromMyAds) =>
    propertyCategoryId
      ? IAdDetailActions.sendPropertiesDetailRequest(id, categoryId, propertyCategoryId, isFromMyAds)
      : undefined,
  // Offers have their own detail screen, which loads them itself.
  rewards: () => undefined,
};

/**
 * Creates the action that loads an ad for its detail screen. `isFromMyAds` selects the owner's view of a property.
 * Returns undefined for a property without `propertyCategoryId`, because the back end can't load it.
 */
export function createLoadAdAction(params: DetailParams, isFromMyAds: boolean) {
  const [id, backEnd] = getAdIdentity(params);
  return detailActionCreators[backEnd](id, params, isFromMyAds);
}

type FormParams = MainSiteAdParams & { editId?: Id; zelNextCategory?: BackEndId };
type FormActionCreator = (id: Id, params: FormParams, adUserId?: Id) => UnknownAction | undefined;

const isEditAd = true;

const formActionCreators: Readonly<Record<BackEndId, FormActionCreator>> = {
  '': createLoadMainSiteAdAction,
  vehicles: (id) => IAdDetailActions.sendZelNextDetailRequest(id, isEditAd),
  properties: (id, _, adUserId) => IAdDetailActions.sendPropertiesPreviewRequest(Number(id), adUserId),
  // Offers have their own form, which loads them itself.
  rewards: () => undefined,
};

/** Creates the action that loads an ad for its edit form. Returns undefined for an offer. */
export function createLoadEditableAdAction(params: FormParams, adUserId?: Id) {
  // Only the main site has drafts.
  const backEnd = params.isDraft ? '' : toBackEndId(params.zelNextCategory);
  return formActionCreators[backEnd](String(params.editId ?? ''), params, adUserId);
}
