import { put, type SagaGenerator } from 'typed-redux-saga';
import { ANALYTIC_TYPE } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { checkFavoritePropertiesAds, checkFavoriteZelNextAds } from '@/services/adapters/favourites';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { PropertyDetail } from '@/services/records/adDetails';
import type { PropertyAd } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { tellSharedService } from '@/services/verticalAnalytics';
import type { Clients } from '../clients';
import { recordFailure } from '../failureMessage';
import { IAdDetailActions } from './slice';

const SHOWN = 4;
/** Of so many cars some are chosen, others at each visit. */
const CARS_ASKED_FOR = 12;

/** Cars of the same make. */
export const loadRelatedCars = ({ vehicles }: Clients, shownId: number, makeId?: Id) =>
  aside(function* () {
    const query = { vehicleMakeIds: makeId, per_page: CARS_ASKED_FOR };
    const { res } = yield* callServer(vehicles.getCarSearch, query, false, true);
    const found = res.adsCar ?? [];
    if (!found.length) return;
    const related = transformCarAds(shuffled(found.filter(({ adId }) => adId !== shownId)).slice(0, SHOWN));
    yield* attach('vehicles', shownId, related, function* (ids) {
      return (yield* checkFavoriteZelNextAds(vehicles, ids)).map(({ adId }) => adId);
    });
  });

/** Properties that share the most with the shown one, as their back end sees it. */
export const loadRelatedProperties = ({ properties }: Clients, ad: PropertyAd, shown: PropertyDetail) =>
  aside(function* () {
    const { area, city, zone, country } = ad.location ?? {};
    const query = {
      category: shown.propertyCategoryId,
      propertyTypes: ad.propertyType?.name,
      bedrooms: ad.bedroom?.name ?? '',
      areaNames: area?.name,
      cityNames: city?.name,
      zoneNames: zone?.name,
      countryNames: country?.name,
      excludeAdIds: ad.adId,
      per_page: SHOWN,
    };
    const { res } = yield* callServer(properties.getPropertiesSearch, query, false, true);
    const related = transformPropertyAds(Number(shown.category_id), res.ads);
    yield* attach('properties', ad.adId, related, (ids) => checkFavoritePropertiesAds(properties, ids));
  });

/** The ad is on screen already: whatever fails here costs nothing else. */
function* aside(steps: () => SagaGenerator<void>) {
  try {
    yield* steps();
  } catch (error) {
    recordFailure(error);
  }
}

type AskSaved = (ids: readonly number[]) => SagaGenerator<readonly number[]>;

function* attach(backEnd: 'vehicles' | 'properties', shownId: number, related: AdListItemRecord[], askSaved: AskSaved) {
  const impressions = related.map(({ adId }) => adId);
  let saved: readonly number[] | undefined;
  yield* aside(function* () {
    saved = yield* askSaved([...impressions, shownId]);
  });
  yield* put(IAdDetailActions.updateRelatedAds(shownId, related, saved, backEnd));
  tellSharedService(backEnd, {
    type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION,
    adId: shownId,
    impressions: impressions.length ? impressions : undefined,
    url: NAVIGATION_SCREENS.detailedScreen,
  });
}

function shuffled<Item>(items: readonly Item[]) {
  const left = [...items];
  return items.flatMap(() => left.splice(Math.floor(Math.random() * left.length), 1));
}
