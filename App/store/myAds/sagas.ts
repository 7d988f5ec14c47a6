import { all, put, type SagaGenerator } from 'typed-redux-saga';
import type { AdsBySection } from '../adLists';
import type { ApiClients } from '../apiClients';
import type { MyAdsListName } from '../backEnds/adBackEnd';
import { loadAdsBySection } from '../backEnds/backEnds';
import { reportErrorAndGetMessage } from '../reportError';
import { logMainSiteImpressions } from './impressions';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from './slice';

export const FIRST_PAGE_REQUEST = { page: 1, size: 10 };

const { userActiveAdSuccess, userActiveAdFailure } = UserActiveAdActions;
const { userDraftAdItemsSuccess, userDraftAdItemsFailure } = UserDraftAdActions;
const { userHistoryAdSuccess, userHistoryAdFailure } = UserHistoryAdActions;

type ResultActions = {
  success: (ads: AdsBySection) => { type: string };
  failure: (error: string) => { type: string };
};

const loadTab = (listing: MyAdsListName, { success, failure }: ResultActions) =>
  function* (clients: ApiClients): SagaGenerator<void> {
    try {
      const ads = yield* loadAdsBySection((backEnd) => backEnd.myAds(clients, listing, FIRST_PAGE_REQUEST));
      yield* put(success(ads));
      yield* logMainSiteImpressions(Object.values(ads).flat(), false);
    } catch (error) {
      yield* put(failure(reportErrorAndGetMessage(error)));
    }
  };

export const getProfileActiveAdsMainList = loadTab('active', {
  success: userActiveAdSuccess,
  failure: userActiveAdFailure,
});
export const getProfileUnpublishedAdsMainList = loadTab('draft', {
  success: userDraftAdItemsSuccess,
  failure: userDraftAdItemsFailure,
});
export const getProfileHistoryAdsMainList = loadTab('archive', {
  success: userHistoryAdSuccess,
  failure: userHistoryAdFailure,
});

export function* initialAdsListsLoading(clients: ApiClients) {
  yield* all([
    getProfileActiveAdsMainList(clients),
    getProfileUnpublishedAdsMainList(clients),
    getProfileHistoryAdsMainList(clients),
  ]);
}
