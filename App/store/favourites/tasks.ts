import { offerEndpoints } from '@rewards/forStore';
import { all, fork, put, type SagaGenerator, select } from 'typed-redux-saga';
import { type BackEnd, backEndOfCategory } from '@/config/BackEnds';
import { ENUM_USER_AD_LISTING } from '@/config/CommonEnums';
import { DEFAULT_ADS_LIST } from '@/config/FilterConstants';
import { somethingWentWrong } from '@/services/failures';
import { initiateQuery } from '@/services/initiateQuery';
import type { Id } from '@/services/records/readers';
import { showErrorMessage } from '@/utils/flash';
import { IAdDetailActions } from '../adDetail/slice';
import { sectionOf } from '../adLists';
import { recordImpressions } from '../analytics/impressions';
import { backEndNamed, fromEachSection, sections } from '../backEnds/backEnds';
import { SubCategoryFeaturedActions } from '../categories/slice';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { UserAdsListActions } from '../myAds/slice';
import type { RootState } from '../RootReducers';
import { SearchItemsActions } from '../search/slice';
import { newFavourite } from './newFavourite';
import { FavoriteActions } from './slice';

const savedOffers = () =>
  initiateQuery(offerEndpoints.getRewardFavoriteListing, { curPage: 1 }, { forceRefetch: true });

const FIRST = { size: DEFAULT_ADS_LIST.number_of_ads };

/** The first favourites of every back end. Those among the offers are kept with the offers: nothing waits for them. */
export function* sendFavoriteItemRequest(clients: Clients) {
  yield* fork(savedOffers);
  try {
    const saved = yield* fromEachSection((backEnd) => backEnd.favourites(clients, FIRST));
    yield* put(FavoriteActions.favoriteItemsSuccess(saved));
    yield* recordImpressions(saved.Other ?? []);
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(failureMessage(error)));
  }
}

export function* getFavoritesCountRequest(clients: Clients) {
  try {
    const counts = yield* all(Object.values(sections).map((backEnd) => backEnd.favouriteCount(clients)));
    // When it fails, `data` still holds the last good answer.
    const offers = yield* savedOffers();
    const count = counts.reduce((sum, some) => sum + some, offers.data?.meta?.totalResults ?? 0);
    yield* put(FavoriteActions.favoriteItemCountSuccess(count));
  } catch (error) {
    const message = failureMessage(error);
    showErrorMessage(message || somethingWentWrong());
    yield* put(FavoriteActions.favoriteItemCountFailure(message));
  }
}

/** Cards of older lists know their ad by its category alone. */
const servedBy = (category: string, backEnd: BackEnd) => backEnd || backEndOfCategory(category);

/** The same ad shows the same mark wherever it stands. */
function* updateFavoriteAds(id: Id, favorite: boolean, category: string, backEnd: BackEnd): SagaGenerator<void> {
  yield* put(IAdDetailActions.updateAdDetailFavoriteStatus(id, favorite, backEnd));
  yield* put(SearchItemsActions.updateSearchItemsFavoriteStatus(id, favorite, backEnd));
  yield* put(SubCategoryFeaturedActions.subCategoryFeaturedFavoriteStatus(category || '1', id, favorite, backEnd));
  const openList = yield* select((state: RootState) => state.userAdList.of);
  // What is no favourite any more leaves the full list of them, also when it was unmarked on a page above it.
  if (!favorite && openList.startsWith(ENUM_USER_AD_LISTING.FAVOURITE))
    yield* put(UserAdsListActions.updateAdListItem(String(id), backEnd));
}

export function* updateFavoritesItemRequest(
  clients: Clients,
  { data }: ReturnType<typeof FavoriteActions.updateFavoriteItemRequest>,
) {
  const { entity_id, category, fromSwiper } = data;
  const favorite = data.action !== '0';
  const backEnd = servedBy(category, data.zelNextCategory);
  try {
    yield* backEndNamed(backEnd).mark(clients, entity_id, favorite);
    yield* updateFavoriteAds(entity_id, favorite, category, backEnd);
    yield* put(FavoriteActions.updateFavoriteItemSuccess(entity_id, favorite, sectionOf(backEnd)));
    if (!favorite) return;
    const user = yield* select((state: RootState) => state.auth.auth);
    newFavourite(backEnd, entity_id, fromSwiper, user?.zelnext_user_id);
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(failureMessage(error), entity_id));
  }
}

export function* deleteFavoritesItemRequest(
  clients: Clients,
  { data: { item_id, category, zelNextCategory } }: ReturnType<typeof FavoriteActions.deleteFavoriteRequest>,
) {
  const backEnd = servedBy(category, zelNextCategory);
  try {
    yield* backEndNamed(backEnd).mark(clients, item_id, false);
    yield* updateFavoriteAds(item_id, false, category, backEnd);
    yield* put(FavoriteActions.deleteFavoriteSuccess(String(item_id), sectionOf(backEnd)));
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(failureMessage(error)));
  }
}
