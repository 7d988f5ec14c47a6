import { QueryStatus } from '@reduxjs/toolkit/query';
import { FORCE_REFETCH, MY_ADS_OFFERS_QUERY, offerQueries } from '@rewards/forStore';
import { all, put, type SagaGenerator, select } from 'typed-redux-saga';
import { initiateQuery } from '@/services/initiateQuery';
import type { AdsBySection } from '../adLists';
import type { ApiClients } from '../apiClients';
import type { MyAdsListName } from '../backEnds/adBackEnd';
import { loadAdsBySection } from '../backEnds/backEnds';
import { reportErrorAndGetMessage } from '../reportError';
import { logMainSiteImpressions } from './impressions';
import { UserActiveAdActions, UserDraftAdActions, UserHistoryAdActions } from './slice';

export const FIRST_PAGE_REQUEST = { page: 1, size: 10 };

type ResultActions = {
  success: (ads: AdsBySection) => { type: string };
  failure: (error: string) => { type: string };
};

function* loadTab(
  clients: ApiClients,
  listing: MyAdsListName,
  { success, failure }: ResultActions,
): SagaGenerator<void> {
  try {
    const ads = yield* loadAdsBySection((backEnd) => backEnd.myAds(clients, listing, FIRST_PAGE_REQUEST));
    yield* put(success(ads));
    yield* logMainSiteImpressions(Object.values(ads).flat());
  } catch (error) {
    yield* put(failure(reportErrorAndGetMessage(error)));
  }
}

export function getProfileActiveAdsMainList(clients: ApiClients) {
  return loadTab(clients, 'active', {
    success: UserActiveAdActions.userActiveAdSuccess,
    failure: UserActiveAdActions.userActiveAdFailure,
  });
}

export function getProfileUnpublishedAdsMainList(clients: ApiClients) {
  return loadTab(clients, 'draft', {
    success: UserDraftAdActions.userDraftAdItemsSuccess,
    failure: UserDraftAdActions.userDraftAdItemsFailure,
  });
}

export function getProfileHistoryAdsMainList(clients: ApiClients) {
  return loadTab(clients, 'archive', {
    success: UserHistoryAdActions.userHistoryAdSuccess,
    failure: UserHistoryAdActions.userHistoryAdFailure,
  });
}

/** Loads a merchant's first offers, which the tabs of My Ads read from the query cache. */
function* loadOffers(endpoint: typeof offerQueries.getMerchantActiveOffers) {
  const { data, status } = yield* select(endpoint.select(MY_ADS_OFFERS_QUERY));
  // A tab that has just opened is already loading its offers, and shows the error itself.
  if (status === QueryStatus.pending) return;
  // Most users have no offers, so don't tell them that the rewards service is down.
  const showError = Boolean(data?.offers.length);
  yield* initiateQuery(endpoint, MY_ADS_OFFERS_QUERY, FORCE_REFETCH, { showError });
}

export function* initialAdsListsLoading(clients: ApiClients) {
  yield* all([
    loadOffers(offerQueries.getMerchantActiveOffers),
    loadOffers(offerQueries.getMerchantUnpublishedOffers),
    getProfileActiveAdsMainList(clients),
    getProfileUnpublishedAdsMainList(clients),
    getProfileHistoryAdsMainList(clients),
  ]);
}
