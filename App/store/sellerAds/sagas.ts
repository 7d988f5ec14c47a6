import { put } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { logZelNextImpressions } from '../analytics/impressions';
import type { ApiClients } from '../apiClients';
import { loadAdsBySection } from '../backEnds/backEnds';
import { logMainSiteImpressions } from '../myAds/impressions';
import { FIRST_PAGE_REQUEST } from '../myAds/sagas';
import { reportErrorAndGetMessage } from '../reportError';
import { SellerActiveAdActions } from './slice';

export function* getSellerActiveAdsMainList(
  clients: ApiClients,
  seller: ReturnType<typeof SellerActiveAdActions.sellerActiveAdRequest>,
) {
  try {
    const sections = yield* loadAdsBySection((backEnd) => backEnd.sellerAds(clients, seller, FIRST_PAGE_REQUEST));
    yield* put(SellerActiveAdActions.sellerActiveAdSuccess(sections));
    const ads = Object.values(sections).flat();
    // Each of these functions skips the ads that the other one logs.
    yield* logMainSiteImpressions(ads, { isSellerList: true });
    logZelNextImpressions(ads, NAVIGATION_SCREENS.sellerDetailScreen);
  } catch (error) {
    yield* put(SellerActiveAdActions.sellerActiveAdFailure(reportErrorAndGetMessage(error)));
  }
}
