import { createContext } from 'react';
import type { BackEnd } from '@/config/BackEnds';
import { FlashMessageType } from '@/config/CommonEnums';
import { currentLanguage } from '@/i18n/translate';
import type { Id } from '@/services/records/readers';
import { showFlashMessage } from '@/utils/flash';

/** What went before an action, for the events that it logs. */
type AnalyticsData = Readonly<Record<string, string>>;

type OwnAd = { itemId: Id; zelNextCategory: BackEnd; adUserId?: Id; userSubscriptionId?: Id; propertyTypeId?: Id };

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

const NOTE = { en: 'This is still being built.', ar: 'هذه الميزة قيد الإنشاء.' };
const stillToCome = () => showFlashMessage({ message: NOTE[currentLanguage()], alertType: FlashMessageType.INFO });

/** Until ads can be published and changed, every action says so. */
export const AdActionContext = createContext<AdActions>({
  editAction: stillToCome,
  promoteAction: stillToCome,
  refreshAction: stillToCome,
  deleteAction: stillToCome,
  customAdAction: stillToCome,
  publishSubscriberAction: stillToCome,
  promoteSubscriberAction: stillToCome,
});
