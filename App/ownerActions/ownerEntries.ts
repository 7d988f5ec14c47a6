import type { MenuOption } from '@/components/popupMenu/ZelMenu';
import { AdType } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM as event } from '@/config/AnalyticsConstants';
import type { BackEnd } from '@/config/BackEnds';
import { STATUS_ACTIONS_IDS as site } from '@/config/OwnerActionConstants';
import { NEXT_STATUS_ACTIONS_IDS as next } from '@/config/VehiclesConstants';
import { optionName } from '@/i18n/optionName';
import type { AdAction } from '@/services/records/ads';
import type { Id } from '@/services/records/readers';
import { type AnalyticsData, firebaseAnalyticsEvent } from '@/utils/analytics';
import type { AdActions } from './AdActionContext';

/** Something that its owner may do with an ad. One with an `action` brings what it does, and logs it itself. */
export type OwnerAction = AdAction & { action?: (analytics: AnalyticsData) => () => void };

/** What an ad tells of itself to the actions of its owner. */
interface OwnedAd {
  id: Id;
  backEnd: BackEnd;
  /** As the main site calls it. */
  type: string;
  isDraft: boolean;
  isUnpublished?: boolean;
  categoryId?: Id;
  /** The last sub-category; of a property, its type. */
  subCategoryId?: Id;
  publishedDate?: string;
  adUserId?: Id;
  userSubscriptionId?: Id;
  subscriptionTypeId?: Id;
  actions: readonly OwnerAction[];
  analytics: AnalyticsData;
}

type OwnerEntry = MenuOption & { id: number };

/** An ad that is to be deleted, if its owner says yes. */
export type DeletedAd = Parameters<AdActions['deleteAction']>[0];

export const logAdAction = (actionType: string, analytics: AnalyticsData) =>
  firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_ACTIONS, { actionType, ...analytics });

/** What an owner may do with an ad, as its back end allows it: each entry runs its operation, and is logged. */
export function ownerEntries(ad: OwnedAd, actions: AdActions, askToDelete: (ad: DeletedAd) => void): OwnerEntry[] {
  const { id, backEnd: zelNextCategory, type, categoryId, subCategoryId, analytics, adUserId } = ad;
  const own = {
    itemId: id,
    zelNextCategory,
    adUserId,
    userSubscriptionId: ad.userSubscriptionId,
    propertyTypeId: subCategoryId,
  };
  const promote = (isPublish: boolean) => {
    const adDetail = { adId: id, isPublish, type, publishedDate: isPublish ? undefined : ad.publishedDate };
    actions.promoteAction({ adDetail, categoryId, subCategoryId, zelNextCategory }, analytics);
  };
  const edit = { itemId: id, type, draft: ad.isDraft, unpublished: ad.isUnpublished, zelNextCategory, adUserId };

  /** By the action's id: what it is called in events, and what it does. */
  const known: Partial<Record<number, readonly [string, () => void]>> = {
    [site.EDIT]: [event.EDIT, () => actions.editAction(edit, analytics)],
    [site.PUBLISH]: [event.PUBLISH, () => promote(true)],
    [site.PROMOTE]: [event.PROMOTE, () => promote(false)],
    [site.REFRESH]: [
      event.REFRESH,
      () => actions.refreshAction({ ...own, subscriptionTypeId: ad.subscriptionTypeId }, analytics),
    ],
    [next.PUBLISH]: [event.PUBLISH, () => actions.publishSubscriberAction({ ...own, publish: true }, analytics)],
    [next.UNPUBLISH]: [event.UNPUBLISH, () => actions.publishSubscriberAction({ ...own, publish: false }, analytics)],
    [next.PROMOTE]: [event.PROMOTE, () => actions.promoteSubscriberAction({ ...own, promote: true }, analytics)],
    [next.UNPROMOTE]: [event.UNPROMOTE, () => actions.promoteSubscriberAction({ ...own, promote: false }, analytics)],
  };
  const entry = (action: OwnerAction): OwnerEntry => {
    const { id: actionId, name = '' } = action;
    const title = optionName(action);
    if (action.action) return { id: actionId, title, action: action.action(analytics) };
    if (actionId === site.REMOVE) {
      const deleted = { nid: id, adType: ad.isDraft ? AdType.DRAFT : type, zelNextCategory, adUserId };
      return { id: actionId, title, action: () => askToDelete(deleted) };
    }
    const [actionType, run] = known[actionId] ?? [
      name,
      () => actions.customAdAction(id, name, actionId, type, zelNextCategory, analytics),
    ];
    return {
      id: actionId,
      title,
      action: () => {
        run();
        logAdAction(actionType, analytics);
      },
    };
  };
  return ad.actions.map(entry).filter(({ title }) => title);
}
