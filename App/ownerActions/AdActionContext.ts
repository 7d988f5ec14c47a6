import { createContext } from 'react';
import type { BackEnd } from '@/config/BackEnds';
import type { Id } from '@/services/records/readers';
import type { OwnAd } from '@/store/ownerAd/requests';
import type { AnalyticsData } from '@/utils/analytics';

/** What owners do with their ads. Each operation tells by itself how it ended. */
export interface AdActions {
  editAction(
    ad: { itemId: Id; unpublished?: boolean; type?: string; zelNextCategory: BackEnd; draft?: boolean; adUserId?: Id },
    analyticsData?: AnalyticsData,
  ): void;
  promoteAction(
    ad: {
      adDetail: { adId: Id; isPublish: boolean; type?: string; publishedDate?: string };
      categoryId?: Id;
      subCategoryId?: Id;
      zelNextCategory: BackEnd;
    },
    analyticsData?: AnalyticsData,
  ): void;
  refreshAction(ad: OwnAd & { subscriptionTypeId?: Id }, analyticsData?: AnalyticsData): void;
  deleteAction(
    ad: { nid: Id; adType?: string; zelNextCategory: BackEnd; adUserId?: Id },
    analyticsData?: AnalyticsData,
  ): void;
  customAdAction(
    nid: Id,
    action: string,
    actionId: number,
    adType: string,
    zelNextCategory: BackEnd,
    analyticsData?: AnalyticsData,
  ): void;
  publishSubscriberAction(ad: OwnAd & { publish: boolean }, analyticsData?: AnalyticsData): void;
  promoteSubscriberAction(ad: OwnAd & { promote: boolean }, analyticsData?: AnalyticsData): void;
}

const nothing = () => undefined;

export const AdActionContext = createContext<AdActions>({
  editAction: nothing,
  promoteAction: nothing,
  refreshAction: nothing,
  deleteAction: nothing,
  customAdAction: nothing,
  publishSubscriberAction: nothing,
  promoteSubscriberAction: nothing,
});
