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

/** Loads one page of a full list: the user's own ads, a seller's ads, or the favourites on one back end. */
export function* getProfileAdsList(clients: Clients, request: Request) {
  try {
    const page = request.page ? yield* select(selectNextPage) : 1;
    const adPage = yield* loadPage(clients, request, page);
    yield* put(UserAdsListActions.userAdListSuccess([...adPage.items], page, hasNext(adPage, page)));
  } catch (error) {
    yield* put(UserAdsListActions.userAdListFailure(failureMessage(error)));
  }
}

/** Every ad that was removed from the list has moved the ads behind it towards earlier pages. */
const selectNextPage = ({ userAdList: { page, gone } }: RootState) => page + 1 - Math.ceil(gone / PAGE);

function* loadPage(clients: Clients, request: Request, page: number): SagaGenerator<Found> {
  const { listingName, section, user_id, userDrupalId, username, companyUserId } = request;
  // Rewards offers have separate full lists, so their section never gets here.
  const backEnd = sections[section === 'Zellora Rewards' ? 'Other' : section];
  if (listingName === 'favourite') return yield* backEnd.favourites(clients, { page });

  const pageRequest = { page, keyword: request.keyword.trim() || undefined };
  const isActive = listingName === 'active';
  const isSellerList = isActive && Boolean(user_id || userDrupalId || username || companyUserId);
  const adPage = isSellerList
    ? yield* backEnd.sellers(clients, request, pageRequest)
    : yield* backEnd.mine(clients, listingName === 'seller' ? 'active' : listingName, pageRequest);
  yield* countProfileAds(adPage.items, isSellerList);
  if (isActive) countBanners(adPage.items, NAVIGATION_SCREENS.sellerDetailScreen);
  return adPage;
}
