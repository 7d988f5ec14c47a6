import { put, select } from 'typed-redux-saga';
import { ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import type { RouteName } from '@/config/RouteConstants';
import { RootNavigation } from '@/services/navigation';
import type { ListedAd } from '@/services/records/adCards';
import { trackAdEvent } from '@/services/trackAdEvent';
import { zelAnalytics } from '@/utils/analytics';
import { lookUp } from '@/utils/ValueHelpers';
import type { RootState } from '../RootReducers';
import { ZelAnalyticsActions } from './slice';

export function* recordImpressions(ads: readonly ListedAd[], event: 'impression' | 'view' = 'impression') {
  if (!ads.length) return;
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const screen = lookUp(ANALYTICS_NAVIGATION, RootNavigation.getCurrentRoute()?.name) ?? '';
  const events = ads.map((ad) => {
    const [id, ownerId, adType] = 'adId' in ad ? [ad.adId, ad.user?.userId, ''] : [ad.id, ad.user_id, ad.type ?? ''];
    return zelAnalytics(event, userId, String(id), adType, screen, String(ownerId ?? ''));
  });
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(events.flat()));
}

/** Reports seen ads of the newer back ends to the shared service, which counts their impressions. */
export function reportZelNextImpressions(ads: readonly ListedAd[], url: RouteName) {
  const zelNextAds = ads.filter((ad) => 'adId' in ad);
  for (const backEnd of new Set(zelNextAds.map((ad) => ad.zelNextCategory))) {
    const adIds = zelNextAds.filter((ad) => ad.zelNextCategory === backEnd).map(({ adId }) => adId);
    trackAdEvent(backEnd, { type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION, impressions: adIds, url });
  }
}
