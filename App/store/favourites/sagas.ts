import { offerEndpoints } from '@rewards/forStore';
import { all, fork, put, type SagaGenerator, select } from 'typed-redux-saga';
import { type BackEndId, getBackEndOfCategory } from '@/config/BackEnds';
import { ENUM_USER_AD_LISTING } from '@/config/CommonEnums';
import { DEFAULT_ADS_LIST } from '@/config/FilterConstants';
import { somethingWentWrong } from '@/services/failures';
import { initiateQuery } from '@/services/initiateQuery';
import type { Id } from '@/services/records/schema';
import { showErrorMessage } from '@/utils/flash';
import { IAdDetailActions } from '../adDetail/slice';
import { getAdListSection } from '../adLists';
import { logImpressions } from '../analytics/impressions';
import type { ApiClients } from '../apiClients';
import { backEndsBySection, getBackEndById, loadAdsBySection } from '../backEnds/backEnds';
import { SubCategoryFeaturedActions } from '../categories/slice';
import { UserAdsListActions } from '../myAds/slice';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { SearchItemsActions } from '../search/slice';
import { logFavouriteAdded } from './logFavouriteAdded';
import { FavoriteActions } from './slice';

function loadFavouriteOffers() {
  return initiateQuery(offerEndpoints.getRewardFavoriteListing, { curPage: 1 }, { forceRefetch: true });
}

const FIRST_ADS = { size: DEFAULT_ADS_LIST.number_of_ads };

/**
 * Loads the first favourites of each back end. Favourite offers are stored in a separate query cache, so this saga only
 * starts their request and doesn't wait for the response.
 */
export function* sendFavoriteItemRequest(clients: ApiClients) {
  yield* fork(loadFavouriteOffers);
  try {
    const favouriteAds = yield* loadAdsBySection((backEnd) => backEnd.favourites(clients, FIRST_ADS));
    yield* put(FavoriteActions.favoriteItemsSuccess(favouriteAds));
    // Only impressions of the main site's ads are logged.
    const { Other: mainSiteAds = [] } = favouriteAds;
    yield* logImpressions(mainSiteAds);
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(reportErrorAndGetMessage(error)));
  }
}

export function* getFavoritesCountRequest(clients: ApiClients) {
  try {
    const adCounts = yield* all(Object.values(backEndsBySection).map((backEnd) => backEnd.favouriteCount(clients)));
    // If this request fails, `offers.data` still contains the last successful response.
    const offers = yield* loadFavouriteOffers();
    const offerCount = offers.data?.meta?.totalResults ?? 0;
    const count = adCounts.reduce((sum, adCount) => sum + adCount, offerCount);
    yield* put(FavoriteActions.favoriteItemCountSuccess(count));
  } catch (error) {
    const message = reportErrorAndGetMessage(error);
    showErrorMessage(message || somethingWentWrong());
    yield* put(FavoriteActions.favoriteItemCountFailure(message));
  }
}

/** Some ad cards don't contain the id of their back end. In that case, it is derived from the category. */
const findBackEndId = (category: string, backEndId: BackEndId) => backEndId || getBackEndOfCategory(category);

/**
 * Updates the ad in all lists of the store that may contain it. Only `favouriteItems`, the list of the favourites
 * screen, is updated by the callers.
 */
function* updateFavouriteStatus(id: Id, favorite: boolean, category: string, backEnd: BackEndId): SagaGenerator<void> {
  yield* put(IAdDetailActions.updateAdDetailFavoriteStatus(id, favorite, backEnd));
  yield* put(SearchItemsActions.updateSearchItemsFavoriteStatus(id, favorite, backEnd));
  yield* put(SubCategoryFeaturedActions.subCategoryFeaturedFavoriteStatus(category, id, favorite, backEnd));
  if (favorite) return;
  const seeAllListKey = yield* select((state: RootState) => state.userAdList.listKey);
  const isFavouritesList = seeAllListKey.startsWith(ENUM_USER_AD_LISTING.FAVOURITE);
  // Despite its name, `updateAdListItem` removes the ad from the "See all" list.
  if (isFavouritesList) yield* put(UserAdsListActions.updateAdListItem(String(id), backEnd));
}

export function* updateFavoritesItemRequest(
  clients: ApiClients,
  { data }: ReturnType<typeof FavoriteActions.updateFavoriteItemRequest>,
) {
  const { entity_id: adId, category, zelNextCategory, fromSwiper: isOnAdPage } = data;
  const favorite = data.action !== '0';
  const backEndId = findBackEndId(category, zelNextCategory);
  try {
    yield* getBackEndById(backEndId).setFavourite(clients, adId, favorite);
    yield* updateFavouriteStatus(adId, favorite, category, backEndId);
    yield* put(FavoriteActions.updateFavoriteItemSuccess(adId, favorite, getAdListSection(backEndId)));
    if (!favorite) return;
    const user = yield* select((state: RootState) => state.auth.auth);
    logFavouriteAdded(backEndId, adId, isOnAdPage, user?.zelnext_user_id);
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(reportErrorAndGetMessage(error), adId));
  }
}

export function* deleteFavoritesItemRequest(
  clients: ApiClients,
  { data }: ReturnType<typeof FavoriteActions.deleteFavoriteRequest>,
) {
  const { item_id: adId, category, zelNextCategory } = data;
  const backEndId = findBackEndId(category, zelNextCategory);
  const favorite = false;
  try {
    yield* getBackEndById(backEndId).setFavourite(clients, adId, favorite);
    yield* updateFavouriteStatus(adId, favorite, category, backEndId);
    yield* put(FavoriteActions.deleteFavoriteSuccess(String(adId), getAdListSection(backEndId)));
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(reportErrorAndGetMessage(error)));
  }
}
