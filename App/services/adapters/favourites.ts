import { type SagaGenerator, select } from 'typed-redux-saga';
import { callServer } from '../callServer';
import type { ApiOperation } from '../endpoints';
import type { PropertiesClient } from '../PropertiesClient';
import type { ServicesState } from '../storeHolder';
import type { VehiclesClient } from '../VehiclesClient';

/** Loads the signed-in user's favourites among the given cars. */
export const checkFavoriteZelNextAds = (api: VehiclesClient, adIds: readonly number[]) =>
  loadFavourites(api.checkFavoriteCars, adIds);

/** Loads the signed-in user's favourites among the given properties, as a list of ids. */
export const checkFavoritePropertiesAds = (api: PropertiesClient, adIds: readonly number[]) =>
  loadFavourites(api.checkFavoritePropertiesAds, adIds);

function* loadFavourites<Favourite>(
  operation: ApiOperation<readonly Favourite[]>,
  adIds: readonly number[],
): SagaGenerator<readonly Favourite[]> {
  const uid = yield* select((state: ServicesState) => state.auth.auth?.uid);
  if (!uid || !adIds.length) return [];
  const { res } = yield* callServer(operation, { adIds }, false, true, 'adIds');
  return res;
}
