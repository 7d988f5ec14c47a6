import { NOTIFICATION_TYPE } from '@/config/NotificationConstants';
import { APP_PREFIX_URL } from './parseDeepLink';

type Field =
  'notificationType' | 'searchValues' | 'url' | 'title' | 'activeTab' | 'id' | 'categoryId' | 'zelNextCategory';

/** The data of a push message that determines what a tap on it opens. */
export type NotificationPayload = { [Name in Field]?: string };

/**
 * URL-encodes a text. A shortened text may end with half an emoji, for which `encodeURIComponent` would throw an error.
 * This half is removed first.
 */
const encode = (text: string) => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, ''));
const encodeJson = (text = '') => encode(JSON.stringify(text));

/** Returns the deep link for a tap on a notification. If the message has no valid target, the link opens nothing. */
export function generateNavigationRoute(data: NotificationPayload = {}): string {
  return APP_PREFIX_URL + getPath(data);
}

function getPath({ notificationType, searchValues, url, title, activeTab, ...ad }: NotificationPayload) {
  switch (notificationType) {
    case NOTIFICATION_TYPE.SEARCH_RESULTS:
      return searchValues ? `SearchScreen/${encode(searchValues)}` : '';
    case NOTIFICATION_TYPE.EXTERNAL_LINK:
      return url ? `Website/${encodeJson(url)}/${encodeJson(title)}` : '';
    case NOTIFICATION_TYPE.BROWSE_CATEGORY:
      return 'BrowseCategoryScreen';
    case NOTIFICATION_TYPE.MY_ADS:
      return `MyAdsScreen/${activeTab ?? 'Active'}`;
    case NOTIFICATION_TYPE.AD_DETAIL:
      return `AdDetail/${encodeJson(ad.id)}/${encodeJson(ad.categoryId)}/${encodeJson(ad.zelNextCategory)}`;
    case NOTIFICATION_TYPE.REWARDS_HISTORY:
      return 'RewardsHistory/RewardsHistoryScreen';
    default:
      return '';
  }
}
