import { put, select } from 'typed-redux-saga';
import { ANALYTICS_NAVIGATION } from '@/config/AnalyticsConstants';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { SiteItem } from '@/services/records/siteAds';
import { tellSharedService } from '@/services/verticalAnalytics';
import { zelAnalytics } from '@/utils/analytics';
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
export function countNewerAds(backEnd: 'vehicles' | 'properties', ads: readonly AdListItemRecord[]) {
  if (!ads.length) return;
  tellSharedService(backEnd, {
    type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION,
    impressions: ads.map(({ adId }) => adId),
    url: NAVIGATION_SCREENS.sellerDetailScreen,
  });
}
