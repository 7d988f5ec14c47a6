import { createContext } from 'react';
import type { BackEndId } from '@/config/BackEnds';
import type { Id } from '@/services/records/schema';
import type { OwnerActionTarget } from '@/store/ownerAd/actionCreators';
import type { AnalyticsEventParams } from '@/utils/analytics';

/**
 * Actions on the user's own ads. `useOwnerActionFeedback` shows their results. Only `promoteAction` uses
 * `analyticsData`: it passes the data to the package screen.
 */
export interface OwnerActionHandlers {
  editAction(
    ad: {
      itemId: Id;
      unpublished?: boolean;
      type?: string;
      zelNextCategory: BackEndId;
      draft?: boolean;
      adUserId?: Id;
    },
    analyticsData?: AnalyticsEventParams,
  ): void;
  promoteAction(
    ad: {
      adDetail: { adId: Id; isPublish: boolean; type?: string; publishedDate?: string };
      categoryId?: Id;
      subCategoryId?: Id;
      zelNextCategory: BackEndId;
    },
    analyticsData?: AnalyticsEventParams,
  ): void;
  refreshAction(ad: OwnerActionTarget & { subscriptionTypeId?: Id }, analyticsData?: AnalyticsEventParams): void;
  deleteAction(
    ad: { nid: Id; adType?: string; zelNextCategory: BackEndId; adUserId?: Id },
    analyticsData?: AnalyticsEventParams,
  ): void;
  customAdAction(
    nid: Id,
    action: string,
    actionId: number,
    adType: string,
    zelNextCategory: BackEndId,
    analyticsData?: AnalyticsEventParams,
  ): void;
  publishSubscriberAction(ad: OwnerActionTarget & { publish: boolean }, analyticsData?: AnalyticsEventParams): void;
  promoteSubscriberAction(ad: OwnerActionTarget & { promote: boolean }, analyticsData?: AnalyticsEventParams): void;
}

const doNothing = () => undefined;

export const AdActionContext = createContext<OwnerActionHandlers>({
  editAction: doNothing,
  promoteAction: doNothing,
  refreshAction: doNothing,
  deleteAction: doNothing,
  customAdAction: doNothing,
  publishSubscriberAction: doNothing,
  promoteSubscriberAction: doNothing,
});
