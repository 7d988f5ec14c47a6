import { type SagaGenerator, select } from 'typed-redux-saga';
import { callServer } from '../callServer';
import type { Operation } from '../endpoints';
import type { PropertiesClient } from '../PropertiesClient';
import type { ServicesState } from '../storeHolder';
import type { VehiclesClient } from '../VehiclesClient';

/** Which of these cars the signed-in user has saved. */
export const checkFavoriteZelNextAds = (api: VehiclesClient, adIds: readonly number[]) =>
  savedAmong(api.checkFavoriteCars, adIds);

/** Which of these properties the signed-in user has saved: plain ids, where cars come as records. */
export const checkFavoritePropertiesAds = (api: PropertiesClient, adIds: readonly number[]) =>
  savedAmong(api.checkFavoritePropertiesAds, adIds);

function* savedAmong<Saved>(
  ask: Operation<readonly Saved[]>,
  adIds: readonly number[],
): SagaGenerator<readonly Saved[]> {
  const uid = yield* select((state: ServicesState) => state.auth.auth?.uid);
  if (!uid || !adIds.length) return [];
  const { res } = yield* callServer(ask, { adIds }, false, true, 'adIds');
  return res;
}
