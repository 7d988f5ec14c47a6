import { all, put, type SagaGenerator } from 'typed-redux-saga';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import type { AdSections } from '../adLists';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { countProfileAds } from './impressions';
import { NEWEST, OWN_LISTS, type OwnListing } from './ownLists';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from './slice';

export const FIRST_PAGE = 10;

const { userActiveAdSuccess, userActiveAdFailure } = UserActiveAdActions;
const { userDraftAdItemsSuccess, userDraftAdItemsFailure } = UserDraftAdActions;
const { userHistoryAdSuccess, userHistoryAdFailure } = UserHistoryAdActions;

type Outcome = {
  stored: (ads: AdSections) => { type: string };
  failed: (error: string) => { type: string };
};

/** Loads the first of the user's own ads of one list, from every back end. */
const loadTab = (listing: OwnListing, { stored, failed }: Outcome) =>
  function* ({ main, vehicles, properties }: Clients): SagaGenerator<void> {
    const { newer, site } = OWN_LISTS[listing];
    const query = (sort_by: string) => ({
      ...newer,
      cur_page: 1,
      per_page: FIRST_PAGE,
      ...(listing === 'archive' ? {} : { sort_by }),
    });
    try {
      const { homes, cars, others } = yield* all({
        homes: callServer(properties.getMyPropertyAds, query(NEWEST.properties), true),
        cars: callServer(vehicles.getMyNextAds, query(NEWEST.vehicles), true),
        others: callServer(main[site], { number_of_ads: FIRST_PAGE, page: 1 }, true),
      });
      const Other = [...(others.res.items ?? [])];
      yield* put(
        stored({
          Properties: transformPropertyAds(CATEGORIES_IDS.Properties, homes.res.ads),
          Cars: transformCarAds(cars.res.adsCar),
          Other,
        }),
      );
      yield* countProfileAds(Other, false);
    } catch (error) {
      yield* put(failed(failureMessage(error)));
    }
  };

export const getProfileActiveAdsMainList = loadTab('active', {
  stored: userActiveAdSuccess,
  failed: userActiveAdFailure,
});
export const getProfileUnpublishedAdsMainList = loadTab('draft', {
  stored: userDraftAdItemsSuccess,
  failed: userDraftAdItemsFailure,
});
export const getProfileHistoryAdsMainList = loadTab('archive', {
  stored: userHistoryAdSuccess,
  failed: userHistoryAdFailure,
});

export function* initialAdsListsLoading(clients: Clients) {
  yield* all([
    getProfileActiveAdsMainList(clients),
    getProfileUnpublishedAdsMainList(clients),
    getProfileHistoryAdsMainList(clients),
  ]);
}
