import { all, put, type SagaGenerator } from 'typed-redux-saga';
import type { AdSections } from '../adLists';
import type { OwnListing } from '../backEnds/adBackEnd';
import { fromEachSection } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { countProfileAds } from './impressions';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from './slice';

/** Only as many ads as a row shows. */
export const FIRST_PAGE = { page: 1, size: 10 };

const { userActiveAdSuccess, userActiveAdFailure } = UserActiveAdActions;
const { userDraftAdItemsSuccess, userDraftAdItemsFailure } = UserDraftAdActions;
const { userHistoryAdSuccess, userHistoryAdFailure } = UserHistoryAdActions;

type ResultActions = {
  stored: (ads: AdSections) => { type: string };
  failed: (error: string) => { type: string };
};

const loadTab = (listing: OwnListing, { stored, failed }: ResultActions) =>
  function* (clients: Clients): SagaGenerator<void> {
    try {
      const ads = yield* fromEachSection((backEnd) => backEnd.mine(clients, listing, FIRST_PAGE));
      yield* put(stored(ads));
      yield* countProfileAds(Object.values(ads).flat(), false);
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
