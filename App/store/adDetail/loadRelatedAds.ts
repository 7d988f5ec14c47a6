import { put, type SagaGenerator } from 'typed-redux-saga';
import type { ZelNextBackEndId } from '@/config/BackEnds';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { logAdEvent } from '@/services/logAdEvent';
import type { ApiClients } from '../apiClients';
import type { LoadedAd } from '../backEnds/adBackEnd';
import { getAdListBackEndById } from '../backEnds/backEnds';
import { reportUnexpectedError } from '../reportError';
import { IAdDetailActions } from './slice';

/** Loads the related ads, and then the favourite status of these ads and the opened ad. */
export function* loadRelatedAds(clients: ApiClients, { ad, loadRelated }: LoadedAd): SagaGenerator<void> {
  const { adId: openedAdId, zelNextCategory: backEnd } = ad;
  if (!loadRelated || !openedAdId || !backEnd) return;
  const relatedAds = yield* loadRelated();
  if (!relatedAds) return;
  const relatedAdIds = relatedAds.map(({ adId }) => adId);
  const favouriteIds = yield* findFavourites(clients, backEnd, [...relatedAdIds, openedAdId]);
  yield* put(IAdDetailActions.updateRelatedAds(openedAdId, relatedAds, favouriteIds, backEnd));

  // For a car without related ads, the event still counts the view of the car itself.
  if (!relatedAdIds.length && backEnd !== 'vehicles') return;
  logAdEvent(backEnd, {
    type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION,
    adId: openedAdId,
    impressions: relatedAdIds.length ? relatedAdIds : undefined,
    url: NAVIGATION_SCREENS.detailedScreen,
  });
}

/** Returns the ids of the user's favourites among these ads, or undefined if the request fails. */
function* findFavourites(
  clients: ApiClients,
  backEnd: ZelNextBackEndId,
  adIds: readonly number[],
): SagaGenerator<readonly number[] | undefined> {
  try {
    return yield* getAdListBackEndById(backEnd).findFavouritesAmong(clients, adIds);
  } catch (error) {
    reportUnexpectedError(error);
    return undefined;
  }
}
