import { put } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { countBanners } from '../analytics/impressions';
import { fromEachSection } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { countProfileAds } from '../myAds/impressions';
import { FIRST_PAGE } from '../myAds/tasks';
import { SellerActiveAdActions } from './slice';

export function* getSellerActiveAdsMainList(
  clients: Clients,
  seller: ReturnType<typeof SellerActiveAdActions.sellerActiveAdRequest>,
) {
  try {
    const sections = yield* fromEachSection((backEnd) => backEnd.sellers(clients, seller, FIRST_PAGE));
    yield* put(SellerActiveAdActions.sellerActiveAdSuccess(sections));
    const ads = Object.values(sections).flat();
    yield* countProfileAds(ads, true);
    countBanners(ads, NAVIGATION_SCREENS.sellerDetailScreen);
  } catch (error) {
    yield* put(SellerActiveAdActions.sellerActiveAdFailure(failureMessage(error)));
  }
}
