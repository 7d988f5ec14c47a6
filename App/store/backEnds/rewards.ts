import { REWARDS_PROMOTE_PACKAGES } from '@rewards/config/RewardsConstants';
import { ANEW, offerQueries } from '@rewards/forStore';
import { call } from 'typed-redux-saga';
import { textOf } from '@/services/queryFailures';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import type { AdBackEnd } from './adBackEnd';
import { notOffered, refuse } from './ask';

/** Handles what rewards offers have in common with ads. The `Rewards` module does everything else. */
export const rewardsBackEnd: AdBackEnd = {
  *load(_, nid) {
    const request = offerQueries.lookAtOffer.initiate(nid, ANEW);
    // After an error, `data` may still hold an earlier response.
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
