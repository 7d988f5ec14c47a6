import { put, type SagaGenerator } from 'typed-redux-saga';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { tellSharedService } from '@/services/tellSharedService';
import type { Opened } from '../backEnds/adBackEnd';
import { listedBackEnd } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { recordFailure } from '../failureMessage';
import { IAdDetailActions } from './slice';

/** Loads ads like one that is on screen already, so a failure here is not shown. */
export const loadRelated = (clients: Clients, { ad, related }: Opened) =>
  aside(function* () {
    const { adId: shownId, zelNextCategory: backEnd } = ad;
    if (!related || !shownId || !backEnd) return;
    const found = yield* related();
    if (!found) return;
    const impressions = found.map(({ adId }) => adId);
    let saved: readonly number[] | undefined;
    yield* aside(function* () {
      saved = yield* listedBackEnd(backEnd).savedAmong(clients, [...impressions, shownId]);
    });
    yield* put(IAdDetailActions.updateRelatedAds(shownId, found, saved, backEnd));
    // Of cars, an empty row counts too.
    if (!impressions.length && backEnd !== 'vehicles') return;
    tellSharedService(backEnd, {
      type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION,
      adId: shownId,
      impressions: impressions.length ? impressions : undefined,
      url: NAVIGATION_SCREENS.detailedScreen,
    });
  });

function* aside(steps: () => SagaGenerator<void>) {
  try {
    yield* steps();
  } catch (error) {
    recordFailure(error);
  }
}
