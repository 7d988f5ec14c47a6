import { put, type SagaGenerator, select } from 'typed-redux-saga';
import type { BackEnd } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { transformPropertiesDetailAd } from '@/services/adapters/propertyDetail';
import { transformSiteDetail } from '@/services/adapters/siteDetail';
import { transformCarDetailAd } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import { navigationRef } from '@/services/navigation';
import { isRecord } from '@/services/params';
import type { AdDetailRecord } from '@/services/records/adDetails';
import type { Id } from '@/services/records/readers';
import { keyOfPage } from '../adDetail/askedAd';
import { IAdDetailActions, keyOf, openedAdKey } from '../adDetail/slice';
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
    const ad = yield* askAgain(clients, nid, known);
    if (ad) yield* put(IAdDetailActions.adItemsDetail(ad));
  } catch (error) {
    recordFailure(error);
  }
}

function* askAgain(clients: Clients, id: Id, known: AdDetailRecord): SagaGenerator<AdDetailRecord | undefined> {
  const { main, vehicles, properties } = clients;
  if (known.zelNextCategory === 'rewards') return undefined;
  if (known.zelNextCategory === 'vehicles') {
    const { res } = yield* callServer(vehicles.getCarDetail, { id });
    return res ? transformCarDetailAd(res) : undefined;
  }
  if (known.zelNextCategory === 'properties') {
    const userId = known.user?.id ?? (yield* select((state: RootState) => state.auth.auth?.zelnext_user_id));
    const { res } = yield* callServer(properties.getPropertiesPreviewDetail, { id: Number(id), userId });
    return res
      ? transformPropertiesDetailAd(res, Number(known.category_id), Number(known.propertyCategoryId))
      : undefined;
  }
  const { res } =
    known.type === 'job'
      ? yield* callServer(main.getJobItemsDetail, { entity_id: id })
      : known.type === 'jobseeker'
        ? yield* callServer(main.getJobSeekerDetail, { entity_id: id })
        : yield* callServer(main.getItemsDetail, { id });
  return transformSiteDetail(res);
}
