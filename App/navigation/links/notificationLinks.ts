import { NOTIFICATION_TYPE } from '@/config/NotificationConstants';
import { APP_PREFIX_URL } from './readLink';

type Field =
  'notificationType' | 'searchValues' | 'url' | 'title' | 'activeTab' | 'id' | 'categoryId' | 'zelNextCategory';

/** The data of a push message, as far as it says where a tap leads. */
export type NotificationPayload = { [Name in Field]?: string };

/** A text that was cut in the middle of an emoji ends with half a character, which `encodeURIComponent` refuses. */
const encode = (text: string) => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, ''));
const json = (text = '') => encode(JSON.stringify(text));

/** The link that a tap on a notification follows; for a message that points nowhere, one that opens nothing. */
export function generateNavigationRoute(data: NotificationPayload = {}): string {
  return APP_PREFIX_URL + pathOf(data);
}

function pathOf({ notificationType, searchValues, url, title, activeTab, ...ad }: NotificationPayload) {
  switch (notificationType) {
    case NOTIFICATION_TYPE.SEARCH_RESULTS:
      return searchValues ? `SearchScreen/${encode(searchValues)}` : '';
    case NOTIFICATION_TYPE.EXTERNAL_LINK:
      return url ? `Website/${json(url)}/${json(title)}` : '';
    case NOTIFICATION_TYPE.BROWSE_CATEGORY:
      return 'BrowseCategoryScreen';
    case NOTIFICATION_TYPE.MY_ADS:
      return `MyAdsScreen/${activeTab ?? 'Active'}`;
    case NOTIFICATION_TYPE.AD_DETAIL:
      return `AdDetail/${json(ad.id)}/${json(ad.categoryId)}/${json(ad.zelNextCategory)}`;
    case NOTIFICATION_TYPE.REWARDS_HISTORY:
      return 'RewardsHistory/RewardsHistoryScreen';
    default:
      return '';
  }
}
