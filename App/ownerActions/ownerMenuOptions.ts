import type { MenuOption } from '@/components/popupMenu/ZelMenu';
import { AdType } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT, ANALYTICS_EVENT_PARAM as event } from '@/config/AnalyticsConstants';
import type { BackEndId } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_STATUS_ACTIONS_IDS as zelNextIds } from '@/config/VehiclesConstants';
import { optionName } from '@/i18n/optionName';
import type { OwnerActionRecord } from '@/services/records/ads';
import type { Id } from '@/services/records/schema';
import { type AnalyticsEventParams, firebaseAnalyticsEvent } from '@/utils/analytics';
import type { OwnerActionHandlers } from './AdActionContext';

/**
 * An action that the back end allows the owner of an ad. `action` replaces the default behaviour: it creates the press
 * handler of the menu option, which must also log the analytics event.
 */
export type AllowedOwnerAction = OwnerActionRecord & { action?: (analytics: AnalyticsEventParams) => () => void };

interface OwnAdDetails {
  id: Id;
  backEnd: BackEndId;
  /** Type of the ad on the main site, one of `AdType`. Other back ends send none. */
  type?: string;
  isDraft: boolean;
  isUnpublished?: boolean;
  categoryId?: Id;
  /** ID of the ad's deepest sub-category or, for a property, of its property type. */
  subCategoryId?: Id;
  publishedDate?: string;
  adUserId?: Id;
  userSubscriptionId?: Id;
  subscriptionTypeId?: Id;
  actions: readonly AllowedOwnerAction[];
  analytics: AnalyticsEventParams;
}

type OwnerMenuOption = MenuOption & { id: number };

export type AdToDelete = Parameters<OwnerActionHandlers['deleteAction']>[0];

export function logAdAction(actionType: string, analytics: AnalyticsEventParams) {
  return firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_ACTIONS, { actionType, ...analytics });
}

const JOB_AD_TYPES: Partial<Record<Id, string>> = {
  [CATEGORIES_IDS.Jobs]: AdType.JOB,
  [CATEGORIES_IDS.JobSeeker]: AdType.JOBSEEKER,
};

/** Uses the category if the type doesn't tell: in lists, all drafts have the type "drafts", also those of jobs. */
const resolveAdType = ({ type, categoryId = '' }: OwnAdDetails) =>
  type && type !== AdType.DRAFT ? type : (JOB_AD_TYPES[categoryId] ?? AdType.CLASSIFIED);

/**
 * Returns the menu options for the actions that the back end allows the owner. Selecting an option runs its action and
 * logs an analytics event. Menus have to leave out options without a title, whose action has no name.
 */
export function getOwnerMenuOptions(
  ad: OwnAdDetails,
  actions: OwnerActionHandlers,
  askToDelete: (ad: AdToDelete) => void,
): OwnerMenuOption[] {
  const { id, backEnd: zelNextCategory, categoryId, subCategoryId, analytics, adUserId } = ad;
  const type = resolveAdType(ad);
  const adParams = {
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
  const editParams = { itemId: id, type, draft: ad.isDraft, unpublished: ad.isUnpublished, zelNextCategory, adUserId };

  /** Keyed by action ID: the name of the action in analytics, and the function that runs it. */
  const operations: Partial<Record<number, readonly [string, () => void]>> = {
    [STATUS_ACTIONS_IDS.EDIT]: [event.EDIT, () => actions.editAction(editParams, analytics)],
    [STATUS_ACTIONS_IDS.PUBLISH]: [event.PUBLISH, () => promote(true)],
    [STATUS_ACTIONS_IDS.PROMOTE]: [event.PROMOTE, () => promote(false)],
    [STATUS_ACTIONS_IDS.REFRESH]: [
      event.REFRESH,
      () => actions.refreshAction({ ...adParams, subscriptionTypeId: ad.subscriptionTypeId }, analytics),
    ],
    [zelNextIds.PUBLISH]: [
      event.PUBLISH,
      () => actions.publishSubscriberAction({ ...adParams, publish: true }, analytics),
    ],
    [zelNextIds.UNPUBLISH]: [
      event.UNPUBLISH,
      () => actions.publishSubscriberAction({ ...adParams, publish: false }, analytics),
    ],
    [zelNextIds.PROMOTE]: [
      event.PROMOTE,
      () => actions.promoteSubscriberAction({ ...adParams, promote: true }, analytics),
    ],
    [zelNextIds.UNPROMOTE]: [
      event.UNPROMOTE,
      () => actions.promoteSubscriberAction({ ...adParams, promote: false }, analytics),
    ],
  };
  const toMenuOption = (action: AllowedOwnerAction): OwnerMenuOption => {
    const { id: actionId, name = '' } = action;
    const title = optionName(action);
    if (action.action) return { id: actionId, title, action: action.action(analytics) };
    if (actionId === STATUS_ACTIONS_IDS.REMOVE) {
      const adToDelete = { nid: id, adType: ad.isDraft ? AdType.DRAFT : ad.type, zelNextCategory, adUserId };
      return { id: actionId, title, action: () => askToDelete(adToDelete) };
    }
    const [actionType, runAction] = operations[actionId] ?? [
      name,
      () => actions.customAdAction(id, name, actionId, ad.type ?? '', zelNextCategory, analytics),
    ];
    return {
      id: actionId,
      title,
      action: () => {
        runAction();
        logAdAction(actionType, analytics);
      },
    };
  };
  return ad.actions.map(toMenuOption);
}
