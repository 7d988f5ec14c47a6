import { offerEndpoints } from '@rewards/store/OffersApi';
import { all, fork, put, type SagaGenerator, select } from 'typed-redux-saga';
import { BACK_ENDS, type BackEnd, backEndOfCategory } from '@/config/BackEnds';
import { ENUM_USER_AD_LISTING, ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import { DEFAULT_ADS_LIST, DEFAULT_ZEL_NEXT_ADS_LIST } from '@/config/FilterConstants';
import { transformPropertyFavoriteAd } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { initiateQuery } from '@/services/initiateQuery';
import type { Id } from '@/services/records/readers';
import { showErrorMessage } from '@/utils/flash';
import { IAdDetailActions } from '../adDetail/slice';
import type { AdSections } from '../adLists';
import { recordImpressions } from '../analytics/impressions';
import { SubCategoryFeaturedActions } from '../categories/slice';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { UserAdsListActions } from '../myAds/slice';
import type { RootState } from '../RootReducers';
import { SearchItemsActions } from '../search/slice';
import { newFavourite } from './newFavourite';
import { FavoriteActions } from './slice';

const { PROPERTIES, Car, D8 } = ENUM_USER_AD_SECTION_KEY;

const savedOffers = () =>
  initiateQuery(offerEndpoints.getRewardFavoriteListing, { curPage: 1 }, { forceRefetch: true });

/** The first favourites of every back end. Those among the offers are kept with the offers: nothing waits for them. */
export function* sendFavoriteItemRequest({ main, vehicles, properties }: Clients) {
  yield* fork(savedOffers);
  try {
    const saved = yield* all({
      homes: callServer(properties.getPropertiesFavoriteAds, DEFAULT_ZEL_NEXT_ADS_LIST, true, true),
      cars: callServer(vehicles.getFavoriteAds, { ...DEFAULT_ZEL_NEXT_ADS_LIST, sort_by: 'created_desc' }, true, true),
      others: callServer(main.getFavoriteListing, DEFAULT_ADS_LIST, true, true),
    });
    const others = [...(saved.others.res.items ?? [])];
    yield* put(
      FavoriteActions.favoriteItemsSuccess({
        [PROPERTIES]: transformPropertyFavoriteAd(saved.homes.res.ads),
        [Car]: transformCarAds(saved.cars.res.adsCar),
        [D8]: others,
      }),
    );
    yield* recordImpressions(others);
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(failureMessage(error)));
  }
}

export function* getFavoritesCountRequest({ main, vehicles, properties }: Clients) {
  try {
    const { homes, cars, others } = yield* all({
      homes: callServer(properties.getPropertiesFavoriteAds, undefined, false, true),
      cars: callServer(vehicles.getFavoriteAds, undefined, false, true),
      others: callServer(main.getFavoritesCount, undefined, false, true),
    });
    // When it fails, `data` still holds the last good answer.
    const offers = yield* savedOffers();
    const counts = [homes.res.meta, cars.res.meta, offers.data?.meta].map((meta) => meta?.totalResults ?? 0);
    const count = counts.reduce((sum, some) => sum + some, others.res.count ?? 0);
    yield* put(FavoriteActions.favoriteItemCountSuccess(count));
  } catch (error) {
    const message = failureMessage(error);
    showErrorMessage(message || somethingWentWrong());
    yield* put(FavoriteActions.favoriteItemCountFailure(message));
  }
}

/** Offers are marked by their own query cache. */
type MarkedBackEnd = Exclude<BackEnd, 'rewards'>;

/** Cards of older lists know a property by its category alone. */
function servedBy(category: string, zelNextCategory: BackEnd): MarkedBackEnd {
  if (backEndOfCategory(category) === 'properties') return 'properties';
  return zelNextCategory === 'rewards' ? '' : zelNextCategory;
}

const sectionOf = (backEnd: MarkedBackEnd) => BACK_ENDS[backEnd].section as keyof AdSections;

function mark({ main, vehicles, properties }: Clients, backEnd: MarkedBackEnd, adId: Id, favorite: boolean) {
  switch (backEnd) {
    case 'properties':
      return callServer(
        favorite ? properties.markPropertiesFavorite : properties.unMarkPropertiesFavorite,
        { adId },
        true,
        true,
      );
    case 'vehicles':
      return callServer(favorite ? vehicles.markCarsFavorite : vehicles.unMarkCarsFavorite, { adId }, true, true);
    default:
      return callServer(main.updateFavoriteItem, { entity_id: adId, action: favorite ? '1' : '0' }, true, true);
  }
}

/** The same ad shows the same mark wherever it stands. */
function* updateFavoriteAds(id: Id, favorite: boolean, category: string, backEnd: MarkedBackEnd): SagaGenerator<void> {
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
    yield* mark(clients, backEnd, entity_id, favorite);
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
    yield* mark(clients, backEnd, item_id, false);
    yield* updateFavoriteAds(item_id, false, category, backEnd);
    yield* put(FavoriteActions.deleteFavoriteSuccess(String(item_id), sectionOf(backEnd)));
  } catch (error) {
    yield* put(FavoriteActions.favoriteItemsFailure(failureMessage(error)));
  }
}
