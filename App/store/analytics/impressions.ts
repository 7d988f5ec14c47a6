import { put, select } from 'typed-redux-saga';
import { ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import type { RouteName } from '@/config/RouteConstants';
import { RootNavigation } from '@/services/navigation';
import type { ListedAd } from '@/services/records/adCards';
import { tellSharedService } from '@/services/tellSharedService';
import { zelAnalytics } from '@/utils/analytics';
import { lookUp } from '@/utils/ValueHelpers';
import type { RootState } from '../RootReducers';
import { ZelAnalyticsActions } from './slice';

/** Notes in the in-house index that the user has seen these ads, on the screen that is open now. */
export function* recordImpressions(ads: readonly ListedAd[], event: 'impression' | 'view' = 'impression') {
  if (!ads.length) return;
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const screen = lookUp(ANALYTICS_NAVIGATION, RootNavigation.getCurrentRoute()?.name) ?? '';
  const seen = ads.map((ad) => {
    const [id, owner, kind] = 'adId' in ad ? [ad.adId, ad.user?.userId, ''] : [ad.id, ad.user_id, ad.type ?? ''];
    return zelAnalytics(event, userId, String(id), kind, screen, String(owner ?? ''));
  });
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(seen.flat()));
}

/** The same for those of the newer back ends, which the shared service counts. */
export function countBanners(ads: readonly ListedAd[], url: RouteName) {
  const newer = ads.filter((ad) => 'adId' in ad);
  for (const backEnd of new Set(newer.map((ad) => ad.zelNextCategory))) {
    const impressions = newer.filter((ad) => ad.zelNextCategory === backEnd).map(({ adId }) => adId);
    tellSharedService(backEnd, { type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION, impressions, url });
  }
}
