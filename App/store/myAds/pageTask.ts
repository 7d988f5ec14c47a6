import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { countBanners } from '../analytics/impressions';
import type { Found } from '../backEnds/adBackEnd';
import { hasNext, sections } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { countProfileAds } from './impressions';
import { PAGE, UserAdsListActions } from './slice';

type Request = ReturnType<typeof UserAdsListActions.userAdListRequest>;

/** One page of a full list: of the user's own ads, a seller's, or the favourites on one back end. */
export function* getProfileAdsList(clients: Clients, request: Request) {
  try {
    const page = request.page ? yield* select(nextPage) : 1;
    const found = yield* askPage(clients, request, page);
    yield* put(UserAdsListActions.userAdListSuccess([...found.items], page, hasNext(found, page)));
  } catch (error) {
    yield* put(UserAdsListActions.userAdListFailure(failureMessage(error)));
  }
}

/** Ads that have left the list since have moved those behind them to an earlier page. */
const nextPage = ({ userAdList: { page, gone } }: RootState) => page + 1 - Math.ceil(gone / PAGE);

function* askPage(clients: Clients, request: Request, page: number): SagaGenerator<Found> {
  const { listingName, section, user_id, userDrupalId, username, companyUserId } = request;
  // Offers have full lists of their own.
  const backEnd = sections[section === 'Zellora Rewards' ? 'Other' : section];
  if (listingName === 'favourite') return yield* backEnd.favourites(clients, { page });

  const part = { page, keyword: request.keyword.trim() || undefined };
  const isActive = listingName === 'active';
  const isSellers = isActive && Boolean(user_id || userDrupalId || username || companyUserId);
  const found = isSellers
    ? yield* backEnd.sellers(clients, request, part)
    : yield* backEnd.mine(clients, listingName === 'seller' ? 'active' : listingName, part);
  yield* countProfileAds(found.items, isSellers);
  if (isActive) countBanners(found.items, NAVIGATION_SCREENS.sellerDetailScreen);
  return found;
}
