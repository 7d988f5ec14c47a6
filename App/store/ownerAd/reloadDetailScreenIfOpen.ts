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

function isDetailScreenOpen(adKey: string) {
  const routes = navigationRef.current?.getRootState()?.routes ?? [];
  return routes.some(
    ({ name, params }) =>
      name === NAVIGATION_SCREENS.detailedScreen && isPlainObject(params) && getAdKeyFromRoute(params) === adKey,
  );
}

/** Loads an ad again after its owner has changed it. If the request fails, the screen keeps the previous version. */
export function* reloadDetailScreenIfOpen(clients: ApiClients, adId: Id, backEndId: BackEndId) {
  const adKey = createAdKey(adId, backEndId);
  if (!isDetailScreenOpen(adKey)) return;
  const openedAds = yield* select((state: RootState) => state.itemsDetail.itemsDetail);
  const cachedAd = openedAds.find((ad) => getAdKey(ad) === adKey);
  if (!cachedAd) return;
  try {
    // `load` takes the category, type and owner from the cached ad.
    const loadedAd = yield* getBackEndById(backEndId).load(clients, adId, { ...cachedAd, asOwner: true });
    if (loadedAd) yield* put(IAdDetailActions.adItemsDetail(loadedAd.ad));
  } catch (error) {
    reportUnexpectedError(error);
  }
}
