import { put, select } from 'typed-redux-saga';
import { ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import type { ListedAd } from '@/services/records/adCards';
import type { ListedMainSiteAd } from '@/services/records/mainSiteAds';
import { zelAnalytics } from '@/utils/analytics';
import { filterMainSiteAds } from '../adLists';
import { ZelAnalyticsActions } from '../analytics/slice';
import type { RootState } from '../RootReducers';

/** Logs an impression for each main-site ad. Without `isSellerList`, all ads belong to the signed-in user. */
export function* logMainSiteImpressions(ads: readonly ListedAd[], { isSellerList = false } = {}) {
  const items = filterMainSiteAds(ads);
  if (!items.length) return;
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const getOwnerId = ({ user_id, user }: ListedMainSiteAd) => {
    if (!isSellerList) return userId;
    const sellerId = String(user_id ?? user?.userId ?? '');
    return sellerId === userId ? '' : sellerId;
  };
  const events = items.map((ad) =>
    zelAnalytics(
      'impression',
      userId,
      String(ad.id),
      ad.type ?? '',
      ANALYTICS_NAVIGATION.ProfileScreen,
      getOwnerId(ad),
    ),
  );
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(events.flat()));
}
