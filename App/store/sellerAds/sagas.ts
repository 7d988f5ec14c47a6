import { put } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { reportZelNextImpressions } from '../analytics/impressions';
import type { ApiClients } from '../apiClients';
import { loadAdsBySection } from '../backEnds/backEnds';
import { recordProfileImpressions } from '../myAds/impressions';
import { FIRST_PAGE } from '../myAds/sagas';
import { reportAndGetMessage } from '../reportError';
import { SellerActiveAdActions } from './slice';

export function* getSellerActiveAdsMainList(
  clients: ApiClients,
  seller: ReturnType<typeof SellerActiveAdActions.sellerActiveAdRequest>,
) {
  try {
    const sections = yield* loadAdsBySection((backEnd) => backEnd.sellers(clients, seller, FIRST_PAGE));
    yield* put(SellerActiveAdActions.sellerActiveAdSuccess(sections));
    const ads = Object.values(sections).flat();
    yield* recordProfileImpressions(ads, true);
    reportZelNextImpressions(ads, NAVIGATION_SCREENS.sellerDetailScreen);
  } catch (error) {
    yield* put(SellerActiveAdActions.sellerActiveAdFailure(reportAndGetMessage(error)));
  }
}
