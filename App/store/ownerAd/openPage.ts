import { put, select } from 'typed-redux-saga';
import type { BackEnd } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { navigationRef } from '@/services/navigation';
import { isRecord } from '@/services/params';
import type { Id } from '@/services/records/readers';
import { keyOfPage } from '../adDetail/askedAd';
import { IAdDetailActions, keyOf, openedAdKey } from '../adDetail/slice';
import { backEndNamed } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { recordFailure } from '../failureMessage';
import type { RootState } from '../RootReducers';

function isPageOpen(id: Id, backEnd: BackEnd) {
  const routes = navigationRef.current?.getRootState()?.routes ?? [];
  return routes.some(
    ({ name, params }) =>
      name === NAVIGATION_SCREENS.detailedScreen && isRecord(params) && keyOfPage(params) === openedAdKey(id, backEnd),
  );
}

/**
 * Reloads an ad that its owner has changed, if its detail screen is open. If this fails, the screen keeps the old
 * version.
 */
export function* reloadOpenPage(clients: Clients, nid: Id, backEnd: BackEnd) {
  if (!isPageOpen(nid, backEnd)) return;
  const cachedAd = yield* select(({ itemsDetail }: RootState) =>
    itemsDetail.itemsDetail.find((ad) => keyOf(ad) === openedAdKey(nid, backEnd)),
  );
  if (!cachedAd) return;
  try {
    const loadedAd = yield* backEndNamed(backEnd).load(clients, nid, { ...cachedAd, isOwn: true });
    if (loadedAd) yield* put(IAdDetailActions.adItemsDetail(loadedAd.ad));
  } catch (error) {
    recordFailure(error);
  }
}
