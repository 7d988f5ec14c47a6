import { put, select } from 'typed-redux-saga';
import { ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import type { ListedAd } from '@/services/records/adCards';
import type { SiteItem } from '@/services/records/siteAds';
import { zelAnalytics } from '@/utils/analytics';
import { siteAdsOf } from '../adLists';
import { ZelAnalyticsActions } from '../analytics/slice';
import type { RootState } from '../RootReducers';

/** Counts the main-site ads among those of a user as seen, on the user's own lists or on a seller's. */
export function* countProfileAds(ads: readonly ListedAd[], ofSeller: boolean) {
  const items = siteAdsOf(ads);
  if (!items.length) return;
  const me = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const sellerOf = ({ user_id, user }: SiteItem) => {
    if (!ofSeller) return me;
    const seller = String(user_id ?? user?.userId ?? '');
    return seller === me ? '' : seller;
  };
  const seen = items.map((ad) =>
    zelAnalytics('impression', me, String(ad.id), ad.type ?? '', ANALYTICS_NAVIGATION.ProfileScreen, sellerOf(ad)),
  );
  yield* put(ZelAnalyticsActions.zelAnalyticsRequest(seen.flat()));
}
