import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { BackEndId } from '@/config/BackEnds';
import { ANALYTIC_TYPE, ANALYTICS_LEAD } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { logAdEvent } from '@/services/logAdEvent';
import type { Id } from '@/services/records/schema';

/** Sends an analytics event when a user adds a favourite. `logAdEvent` skips ads of the main site. */
export function logFavouriteAdded(backEnd: BackEndId, adId: Id, onAdPage = false, userId?: Id) {
  return logAdEvent(backEnd, {
    type: ANALYTIC_TYPE.LEAD,
    lead: ANALYTICS_LEAD.FAVORITE_CLICK,
    url: onAdPage ? NAVIGATION_SCREENS.detailedScreen : '',
    adId,
    userId: userId ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER,
  });
}
