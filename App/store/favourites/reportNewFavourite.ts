import { ANALYTICS_EVENT_PARAM } from '@/config/AnalyticsConstants';
import type { BackEnd } from '@/config/BackEnds';
import { ANALYTIC_TYPE, ANALYTICS_LEAD } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { Id } from '@/services/records/schema';
import { trackAdEvent } from '@/services/trackAdEvent';

/** Sends an analytics event to the shared service, which only counts favourites on the newer back ends. */
export const reportNewFavourite = (backEnd: BackEnd, adId: Id, onAdPage = false, userId?: Id) =>
  trackAdEvent(backEnd, {
    type: ANALYTIC_TYPE.LEAD,
    lead: ANALYTICS_LEAD.FAVORITE_CLICK,
    url: onAdPage ? NAVIGATION_SCREENS.detailedScreen : '',
    adId,
    userId: userId ?? ANALYTICS_EVENT_PARAM.ANONYMOUS_USER,
  });
