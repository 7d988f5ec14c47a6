import { type SagaGenerator, select } from 'typed-redux-saga';
import { sendRequest } from '../callServer';
import type { ApiOperation } from '../endpoints';
import type { PropertiesClient } from '../PropertiesClient';
import type { PartialRootState } from '../storeHolder';
import type { VehiclesClient } from '../VehiclesClient';

/** Returns the user's favourites among these cars, as objects with an `adId`. */
export const checkFavoriteZelNextAds = (api: VehiclesClient, adIds: readonly number[]) =>
  loadFavourites(api.checkFavoriteCars, adIds);

/** Returns the ids of the user's favourites among these properties. */
export const checkFavoritePropertiesAds = (api: PropertiesClient, adIds: readonly number[]) =>
  loadFavourites(api.checkFavoritePropertiesAds, adIds);

function* loadFavourites<Favourite>(
  operation: ApiOperation<readonly Favourite[]>,
  adIds: readonly number[],
): SagaGenerator<readonly Favourite[]> {
  const uid = yield* select((state: PartialRootState) => state.auth.auth?.uid);
  if (!uid || !adIds.length) return [];
  return yield* sendRequest(operation, { adIds });
}
