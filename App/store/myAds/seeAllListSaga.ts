import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { logZelNextImpressions } from '../analytics/impressions';
import type { ApiClients } from '../apiClients';
import type { AdListPage } from '../backEnds/adBackEnd';
import { backEndsBySection, hasNextPage } from '../backEnds/backEnds';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { logMainSiteImpressions } from './impressions';
import { PAGE_SIZE, UserAdsListActions } from './slice';

type Request = ReturnType<typeof UserAdsListActions.userAdListRequest>;

/**
 * Loads one page of a "See all" list: the user's own ads, a seller's ads, or favourites. In the request, `page` is 0
 * for the first page, and any other number for the next one.
 */
export function* getProfileAdsList(clients: ApiClients, request: Request) {
  try {
    const page = request.page ? yield* select(selectNextPage) : 1;
    const adPage = yield* loadPage(clients, request, page);
    yield* put(UserAdsListActions.userAdListSuccess([...adPage.items], page, hasNextPage(adPage, page)));
  } catch (error) {
    yield* put(UserAdsListActions.userAdListFailure(reportErrorAndGetMessage(error)));
  }
}

/**
 * The number of the next page to load. Removing ads moves later ads to earlier pages, so the most recently loaded page
 * may have to be loaded again.
 */
function selectNextPage({ userAdList: { page, removedCount } }: RootState) {
  return page + 1 - Math.ceil(removedCount / PAGE_SIZE);
}

function* loadPage(clients: ApiClients, request: Request, page: number): SagaGenerator<AdListPage> {
  const { listingName, section, user_id, userDrupalId, username, companyUserId } = request;
  const backEnd = backEndsBySection[section];
  if (listingName === 'favourite') return yield* backEnd.favourites(clients, { page });

  const pageRequest = { page, keyword: request.keyword.trim() || undefined };
  const hasSellerIds = Boolean(user_id || userDrupalId || username || companyUserId);
  const isSellerList = listingName === 'active' && hasSellerIds;
  const adPage = isSellerList
    ? yield* backEnd.sellerAds(clients, request, pageRequest)
    : yield* backEnd.myAds(clients, listingName, pageRequest);
  yield* logMainSiteImpressions(adPage.items, { isSellerList });
  // The analytics of cars and properties don't distinguish the user's own active ads from a seller's. Drafts and
  // archived ads aren't logged.
  if (listingName === 'active') logZelNextImpressions(adPage.items, NAVIGATION_SCREENS.sellerDetailScreen);
  return adPage;
}
