import { put, type SagaGenerator } from 'typed-redux-saga';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { logAdEvent } from '@/services/logAdEvent';
import type { ApiClients } from '../apiClients';
import type { LoadedAd } from '../backEnds/adBackEnd';
import { getAdListBackEndById } from '../backEnds/backEnds';
import { reportUnexpectedError } from '../reportError';
import { IAdDetailActions } from './slice';

/** Loads the related ads, and then the favourite status of these ads and the opened ad. */
export const loadRelatedAds = (clients: ApiClients, { ad, related }: LoadedAd) =>
  reportErrors(function* () {
    const { adId: openedAdId, zelNextCategory: backEnd } = ad;
    if (!related || !openedAdId || !backEnd) return;
    const relatedAds = yield* related();
    if (!relatedAds) return;
    const relatedAdIds = relatedAds.map(({ adId }) => adId);
    let favouriteIds: readonly number[] | undefined;
    yield* reportErrors(function* () {
      favouriteIds = yield* getAdListBackEndById(backEnd).findFavouritesAmong(clients, [...relatedAdIds, openedAdId]);
    });
    yield* put(IAdDetailActions.updateRelatedAds(openedAdId, relatedAds, favouriteIds, backEnd));
    if (!relatedAdIds.length && backEnd !== 'vehicles') return;
    logAdEvent(backEnd, {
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
