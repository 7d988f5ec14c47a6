import type { AdActions } from '@/components/adActions/AdActionContext';
import type { MenuOption } from '@/components/popupMenu/ZelMenu';
import { AdType, PackagesType } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM as event } from '@/config/AnalyticsConstants';
import { STATUS_ACTIONS_IDS as site } from '@/config/OwnerActionConstants';
import { NEXT_STATUS_ACTIONS_IDS as next } from '@/config/VehiclesConstants';
import { currentLanguage } from '@/i18n/translate';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import type { AdPageModel, OwnerAction } from './kinds/page';

export const logAction = ({ analytics }: AdPageModel, actionType: string) =>
  firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_ACTIONS, { actionType, ...analytics });

const packageFamily = ({ type, categoryId }: AdPageModel) =>
  type || (categoryId && WORK[categoryId]) || PackagesType.CLASSIFIED;
const WORK: Partial<Record<number, string>> = { 900000001: PackagesType.JOB, 900000002: PackagesType.JOBSEEKER };

/** What owners may do with their ad, as its back end allows it: each entry runs its operation, and is logged. */
export function ownerMenu(
  ad: AdPageModel,
  isDraft: boolean,
  actions: AdActions,
  askToDelete: () => void,
): MenuOption[] {
  const { id, backEnd: zelNextCategory, analytics, ownership, categoryId, subCategoryId } = ad;
  const type = packageFamily(ad);
  const own = {
    itemId: id,
    zelNextCategory,
    adUserId: ownership?.adUserId,
    userSubscriptionId: ownership?.userSubscriptionId,
    propertyTypeId: subCategoryId,
  };
  const promote = (isPublish: boolean) =>
    actions.promoteAction(
      {
        adDetail: { adId: id, isPublish, type, publishedDate: isPublish ? undefined : ownership?.publishedDate },
        categoryId,
        subCategoryId,
        zelNextCategory,
      },
      analytics,
    );

  /** By the action's id: what it is called in events, and what it does. */
  const known: Partial<Record<number, readonly [string, () => void]>> = {
    [site.EDIT]: [event.EDIT, () => editAd(ad, isDraft, actions)],
    [site.PUBLISH]: [event.PUBLISH, () => promote(true)],
    [site.PROMOTE]: [event.PROMOTE, () => promote(false)],
    [next.PUBLISH]: [event.PUBLISH, () => actions.publishSubscriberAction({ ...own, publish: true }, analytics)],
    [next.UNPUBLISH]: [event.UNPUBLISH, () => actions.publishSubscriberAction({ ...own, publish: false }, analytics)],
    [next.PROMOTE]: [event.PROMOTE, () => actions.promoteSubscriberAction({ ...own, promote: true }, analytics)],
    [next.UNPROMOTE]: [event.UNPROMOTE, () => actions.promoteSubscriberAction({ ...own, promote: false }, analytics)],
  };
  const entry = (action: OwnerAction): MenuOption => {
    const { id: actionId, name = '' } = action;
    const title = action.translation?.[currentLanguage()] || name;
    if (action.action) return { title, action: action.action(analytics) };
    if (actionId === site.REMOVE) return { title, action: askToDelete };
    const [actionType, run] = known[actionId] ?? [
      name,
      () => actions.customAdAction(id, name, actionId, ad.type, zelNextCategory, analytics),
    ];
    return {
      title,
      action: () => {
        run();
        logAction(ad, actionType);
      },
    };
  };
  // Refreshing has a button of its own.
  return ad.actions
    .filter((action) => action.id !== site.REFRESH)
    .map(entry)
    .filter(({ title }) => title);
}

/** Opens the ad's form. An agent's property keeps its agent, whoever works on it. */
export const editAd = (ad: AdPageModel, draft: boolean, { editAction }: AdActions) =>
  editAction(
    {
      itemId: ad.id,
      type: packageFamily(ad),
      draft,
      unpublished: ad.isUnpublished,
      zelNextCategory: ad.backEnd,
      adUserId: ad.ownership?.adUserId,
    },
    ad.analytics,
  );

export const refreshAd = (ad: AdPageModel, { refreshAction }: AdActions) =>
  refreshAction({ itemId: ad.id, zelNextCategory: ad.backEnd, propertyTypeId: ad.subCategoryId, ...ad.ownership });

export const deleteAd = (ad: AdPageModel, isDraft: boolean, { deleteAction }: AdActions) =>
  deleteAction({
    nid: ad.id,
    adUserId: ad.ownership?.adUserId,
    adType: isDraft ? AdType.DRAFT : ad.type,
    zelNextCategory: ad.backEnd,
  });

export const mayDo = ({ actions }: AdPageModel, actionId: site) => actions.some(({ id }) => id === actionId);
