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
  stored: (ads: AdsBySection) => { type: string };
  failed: (error: string) => { type: string };
};

const loadTab = (listing: MyAdsListName, { stored, failed }: ResultActions) =>
  function* (clients: ApiClients): SagaGenerator<void> {
    try {
      const ads = yield* loadAdsBySection((backEnd) => backEnd.mine(clients, listing, FIRST_PAGE_REQUEST));
      yield* put(stored(ads));
      yield* logMainSiteImpressions(Object.values(ads).flat(), false);
    } catch (error) {
      yield* put(failed(reportErrorAndGetMessage(error)));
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

export function* initialAdsListsLoading(clients: ApiClients) {
  yield* all([
    getProfileActiveAdsMainList(clients),
    getProfileUnpublishedAdsMainList(clients),
    getProfileHistoryAdsMainList(clients),
  ]);
}
