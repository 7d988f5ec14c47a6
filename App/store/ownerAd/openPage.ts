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

/** Whether the page of a published ad is open, on top or below other screens. */
function isPageOpen(id: Id, backEnd: BackEnd) {
  const routes = navigationRef.current?.getRootState()?.routes ?? [];
  return routes.some(
    ({ name, params }) =>
      name === NAVIGATION_SCREENS.detailedScreen && isRecord(params) && keyOfPage(params) === openedAdKey(id, backEnd),
  );
}

/** Loads an ad that its owner has changed again, for its open page. When that fails, the page stays as it is. */
export function* reloadOpenPage(clients: Clients, nid: Id, backEnd: BackEnd) {
  if (!isPageOpen(nid, backEnd)) return;
  const known = yield* select(({ itemsDetail }: RootState) =>
    itemsDetail.itemsDetail.find((ad) => keyOf(ad) === openedAdKey(nid, backEnd)),
  );
  if (!known) return;
  try {
    const opened = yield* backEndNamed(backEnd).load(clients, nid, { ...known, isOwn: true });
    if (opened) yield* put(IAdDetailActions.adItemsDetail(opened.ad));
  } catch (error) {
    recordFailure(error);
  }
}
