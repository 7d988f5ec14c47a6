import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { reportZelNextImpressions } from '../analytics/impressions';
import type { ApiClients } from '../apiClients';
import type { AdListPage } from '../backEnds/adBackEnd';
import { backEndsBySection, hasNextPage } from '../backEnds/backEnds';
import type { RootState } from '../RootReducers';
import { reportAndGetMessage } from '../reportError';
import { recordProfileImpressions } from './impressions';
import { PAGE_SIZE, UserAdsListActions } from './slice';

type Request = ReturnType<typeof UserAdsListActions.userAdListRequest>;

/** Loads one page of a full list: the user's own ads, a seller's ads, or the favourites on one back end. */
export function* getProfileAdsList(clients: ApiClients, request: Request) {
  try {
    const page = request.page ? yield* select(selectNextPage) : 1;
    const adPage = yield* loadPage(clients, request, page);
    yield* put(UserAdsListActions.userAdListSuccess([...adPage.items], page, hasNextPage(adPage, page)));
  } catch (error) {
    yield* put(UserAdsListActions.userAdListFailure(reportAndGetMessage(error)));
  }
}

/**
 * The page after the last loaded one. If ads were removed from the list, later ads have moved to earlier pages, so the
 * last page may have to be loaded again.
 */
const selectNextPage = ({ userAdList: { page, gone } }: RootState) => page + 1 - Math.ceil(gone / PAGE_SIZE);

function* loadPage(clients: ApiClients, request: Request, page: number): SagaGenerator<AdListPage> {
  const { listingName, section, user_id, userDrupalId, username, companyUserId } = request;
  // Rewards offers have separate full lists, so the fallback only satisfies the type.
  const backEnd = backEndsBySection[section === 'Zellora Rewards' ? 'Other' : section];
  if (listingName === 'favourite') return yield* backEnd.favourites(clients, { page });

  const pageRequest = { page, keyword: request.keyword.trim() || undefined };
  const isActive = listingName === 'active';
  const isSellerList = isActive && Boolean(user_id || userDrupalId || username || companyUserId);
  const adPage = isSellerList
    ? yield* backEnd.sellers(clients, request, pageRequest)
    : yield* backEnd.mine(clients, listingName === 'seller' ? 'active' : listingName, pageRequest);
  yield* recordProfileImpressions(adPage.items, isSellerList);
  if (isActive) reportZelNextImpressions(adPage.items, NAVIGATION_SCREENS.sellerDetailScreen);
  return adPage;
}
