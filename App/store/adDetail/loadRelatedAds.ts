import { put, type SagaGenerator } from 'typed-redux-saga';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { trackAdEvent } from '@/services/trackAdEvent';
import type { ApiClients } from '../apiClients';
import type { LoadedAd } from '../backEnds/adBackEnd';
import { getListingBackEndByName } from '../backEnds/backEnds';
import { reportUnexpectedError } from '../reportError';
import { IAdDetailActions } from './slice';

/**
 * Loads the related ads and their favourite marks. The ad itself is already on screen, so errors are reported but not
 * shown.
 */
export const loadRelatedAds = (clients: ApiClients, { ad, related }: LoadedAd) =>
  reportErrors(function* () {
    const { adId: openedAdId, zelNextCategory: backEnd } = ad;
    if (!related || !openedAdId || !backEnd) return;
    const relatedAds = yield* related();
    if (!relatedAds) return;
    const relatedAdIds = relatedAds.map(({ adId }) => adId);
    let favouriteIds: readonly number[] | undefined;
    yield* reportErrors(function* () {
      favouriteIds = yield* getListingBackEndByName(backEnd).savedAmong(clients, [...relatedAdIds, openedAdId]);
    });
    yield* put(IAdDetailActions.updateRelatedAds(openedAdId, relatedAds, favouriteIds, backEnd));
    // For cars, the impression event is sent even if there are no related ads.
    if (!relatedAdIds.length && backEnd !== 'vehicles') return;
    trackAdEvent(backEnd, {
      type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION,
      adId: openedAdId,
      impressions: relatedAdIds.length ? relatedAdIds : undefined,
      url: NAVIGATION_SCREENS.detailedScreen,
    });
  });

function* reportErrors(run: () => SagaGenerator<void>) {
  try {
    yield* run();
  } catch (error) {
    reportUnexpectedError(error);
  }
}
