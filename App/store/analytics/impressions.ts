import { put, select } from 'typed-redux-saga';
import { ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import type { RouteName } from '@/config/RouteConstants';
import { logAdEvent } from '@/services/logAdEvent';
import { RootNavigation } from '@/services/navigation';
import type { ListedAd } from '@/services/records/adCards';
import { zelAnalytics } from '@/utils/analytics';
import { lookUpByKey } from '@/utils/ValueHelpers';
import type { RootState } from '../RootReducers';
import { ZelAnalyticsActions } from './slice';

/** Returns the fields of an ad that its analytics record needs. Only ads of the main site have a type. */
function getAnalyticsFields(ad: ListedAd) {
  if ('adId' in ad) return { id: ad.adId, ownerId: ad.user?.userId ?? ad.user?.id, type: '' };
  return { id: ad.id, ownerId: ad.user_id ?? ad.user?.userId, type: ad.type ?? '' };
}

export function* logImpressions(ads: readonly ListedAd[], event: 'impression' | 'view' = 'impression') {
  if (!ads.length) return;
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const screen = lookUpByKey(ANALYTICS_NAVIGATION, RootNavigation.getCurrentRoute()?.name) ?? '';
  const events = ads.map((ad) => {
    const { id, ownerId, type } = getAnalyticsFields(ad);
    return zelAnalytics(event, userId, String(id), type, screen, String(ownerId ?? ''));
  });
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(events.flat()));
}

/** Logs that cars and properties were shown, with one event for each back end. Ads of the main site are skipped. */
export function logZelNextImpressions(ads: readonly ListedAd[], url: RouteName) {
  const zelNextAds = ads.filter((ad) => 'adId' in ad);
  for (const backEnd of new Set(zelNextAds.map((ad) => ad.zelNextCategory))) {
    const adIds = zelNextAds.filter((ad) => ad.zelNextCategory === backEnd).map(({ adId }) => adId);
    logAdEvent(backEnd, { type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION, impressions: adIds, url });
  }
}
