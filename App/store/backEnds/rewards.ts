import { REWARDS_PROMOTE_PACKAGES } from '@rewards/config/RewardsConstants';
import { ANEW, offerQueries } from '@rewards/forStore';
import { call } from 'typed-redux-saga';
import { textOf } from '@/services/queryFailures';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import type { AdBackEnd } from './adBackEnd';
import { notOffered, refuse } from './ask';

/** The rewards service. Its market does all else with its offers by itself. */
export const rewardsBackEnd: AdBackEnd = {
  *load(_, nid) {
    const request = offerQueries.lookAtOffer.initiate(nid, ANEW);
    // After a failure the cache still holds the last good answer.
    const { data, error } = yield* call(async () => getStore().dispatch(request));
    return data && !error ? { ad: data } : refuse(textOf(error));
  },
  *report(_, nid) {
    const request = SharedApi.endpoints.reportAd.initiate({ entity_id: Number(nid) });
    return (yield* call(async () => getStore().dispatch(request))).data ?? refuse();
  },
  mark: notOffered,

  *remove(_, { nid }) {
    const request = offerQueries.deleteOffer.initiate({ offerId: Number(nid), showError: false });
    const { data, error } = yield* call(async () => getStore().dispatch(request));
    return data ?? refuse(textOf(error));
  },
  refresh: notOffered,
  publish: notOffered,
  promote: notOffered,
  act: notOffered,

  packages: () => call(() => REWARDS_PROMOTE_PACKAGES),
  pay: notOffered,

  mayPost: notOffered,
  post: notOffered,
};
