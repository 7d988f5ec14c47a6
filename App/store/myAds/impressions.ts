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
  const mainSiteAds = filterMainSiteAds(ads);
  if (!mainSiteAds.length) return;
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const events = mainSiteAds.map((ad) => {
    const ownerId = isSellerList ? getSellerId(ad, userId) : userId;
    return zelAnalytics(
      'impression',
      userId,
      String(ad.id),
      ad.type ?? '',
      ANALYTICS_NAVIGATION.ProfileScreen,
      ownerId,
    );
  });
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(events.flat()));
}

/** Returns an empty string if the signed-in user views the seller list with their own ads. */
function getSellerId({ user_id, user }: ListedMainSiteAd, signedInUserId: string) {
  const sellerId = String(user_id ?? user?.userId ?? '');
  return sellerId === signedInUserId ? '' : sellerId;
}
