import { put, select } from 'typed-redux-saga';
import type { BackEndId } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { navigationRef } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import { isPlainObject } from '@/services/requestParams';
import { getAdKeyFromRoute } from '../adDetail/adIdentity';
import { createAdKey, getAdKey, IAdDetailActions } from '../adDetail/slice';
import type { ApiClients } from '../apiClients';
import { getBackEndById } from '../backEnds/backEnds';
import type { RootState } from '../RootReducers';
import { reportUnexpectedError } from '../reportError';

function isDetailScreenOpen(id: Id, backEnd: BackEndId) {
  const routes = navigationRef.current?.getRootState()?.routes ?? [];
  return routes.some(
    ({ name, params }) =>
      name === NAVIGATION_SCREENS.detailedScreen &&
      isPlainObject(params) &&
      getAdKeyFromRoute(params) === createAdKey(id, backEnd),
  );
}

/** Loads an ad again after its owner has changed it. If the request fails, the screen keeps the previous version. */
export function* reloadDetailScreenIfOpen(clients: ApiClients, nid: Id, backEnd: BackEndId) {
  if (!isDetailScreenOpen(nid, backEnd)) return;
  const cachedAd = yield* select(({ itemsDetail }: RootState) =>
    itemsDetail.itemsDetail.find((ad) => getAdKey(ad) === createAdKey(nid, backEnd)),
  );
  if (!cachedAd) return;
  try {
    // `load` takes the category, type and owner from the cached ad.
    const loadedAd = yield* getBackEndById(backEnd).load(clients, nid, { ...cachedAd, asOwner: true });
    if (loadedAd) yield* put(IAdDetailActions.adItemsDetail(loadedAd.ad));
  } catch (error) {
    reportUnexpectedError(error);
  }
}
