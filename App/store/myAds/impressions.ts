import { put, select } from 'typed-redux-saga';
import { ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { SiteItem } from '@/services/records/siteAds';
import { zelAnalytics } from '@/utils/analytics';
import { countBanners } from '../analytics/impressions';
import { ZelAnalyticsActions } from '../analytics/slice';
import type { RootState } from '../RootReducers';

/** Counts main-site ads of a user as seen, on the user's own lists or on a seller's. */
export function* countProfileAds(items: readonly SiteItem[], ofSeller: boolean) {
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

/** The same for the ads of a newer back end, which the shared service counts. */
export const countNewerAds = (backEnd: 'vehicles' | 'properties', ads: readonly AdListItemRecord[]) =>
  countBanners(backEnd, ads, NAVIGATION_SCREENS.sellerDetailScreen);
