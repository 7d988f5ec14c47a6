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

const loadFavouriteOffers = () =>
  initiateQuery(offerEndpoints.getRewardFavoriteListing, { curPage: 1 }, { forceRefetch: true });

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
    yield* logImpressions(favouriteAds.Other ?? []);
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

/** Some ad cards don't contain the name of their back end. In that case, it is derived from the category. */
const getBackEndName = (category: string, backEnd: BackEndId) => backEnd || getBackEndOfCategory(category);

/** Updates the ad in all lists of the store that may contain it, except for the list of favourites. */
function* updateFavouriteStatus(id: Id, favorite: boolean, category: string, backEnd: BackEndId): SagaGenerator<void> {
  yield* put(IAdDetailActions.updateAdDetailFavoriteStatus(id, favorite, backEnd));
  yield* put(SearchItemsActions.updateSearchItemsFavoriteStatus(id, favorite, backEnd));
  yield* put(SubCategoryFeaturedActions.subCategoryFeaturedFavoriteStatus(category, id, favorite, backEnd));
  const openListKey = yield* select((state: RootState) => state.userAdList.listKey);
  // The "See all" list of favourites may still be open below the current screen, so the ad is removed from that list.
  if (!favorite && openListKey.startsWith(ENUM_USER_AD_LISTING.FAVOURITE))
    yield* put(UserAdsListActions.updateAdListItem(String(id), backEnd));
}

export function* updateFavoritesItemRequest(
  clients: ApiClients,
  { data }: ReturnType<typeof FavoriteActions.updateFavoriteItemRequest>,
) {
  const { entity_id, category, fromSwiper } = data;
  const favorite = data.action !== '0';
  const backEnd = getBackEndName(category, data.zelNextCategory);
  try {
    yield* getBackEndById(backEnd).setFavourite(clients, entity_id, favorite);
    yield* updateFavouriteStatus(entity_id, favorite, category, backEnd);
    yield* put(FavoriteActions.updateFavoriteItemSuccess(entity_id, favorite, getAdListSection(backEnd)));
    if (!favorite) return;
    const user = yield* select((state: RootState) => state.auth.auth);
    logFavouriteAdded(backEnd, entity_id, fromSwiper, user?.zelnext_user_id);
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(reportErrorAndGetMessage(error), entity_id));
  }
}

export function* deleteFavoritesItemRequest(
  clients: ApiClients,
  { data: { item_id, category, zelNextCategory } }: ReturnType<typeof FavoriteActions.deleteFavoriteRequest>,
) {
  const backEnd = getBackEndName(category, zelNextCategory);
  try {
    yield* getBackEndById(backEnd).setFavourite(clients, item_id, false);
    yield* updateFavouriteStatus(item_id, false, category, backEnd);
    yield* put(FavoriteActions.deleteFavoriteSuccess(String(item_id), getAdListSection(backEnd)));
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(reportErrorAndGetMessage(error)));
  }
}
