import { REWARDS_PROMOTE_PACKAGES } from '@rewards/config/RewardsConstants';
import { FORCE_REFETCH, offerQueries } from '@rewards/forStore';
import { call } from 'typed-redux-saga';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { SharedApi } from '@/services/SharedApi';
import { getStore } from '@/services/storeHolder';
import type { AdBackEnd } from './adBackEnd';
import { throwRequestRejected, throwUnsupported } from './requestFailures';

/** Handles what rewards offers have in common with ads. The `Rewards` module does everything else. */
export const rewardsBackEnd: AdBackEnd = {
  *load(_, nid) {
    const request = offerQueries.lookAtOffer.initiate({ offerId: nid }, FORCE_REFETCH);
    // After an error, `data` may still hold an earlier response.
    const { data, error } = yield* call(async () => getStore().dispatch(request));
    return data && !error ? { ad: data } : throwRequestRejected(getQueryErrorMessage(error));
  },
  *report(_, nid) {
    const request = SharedApi.endpoints.reportAd.initiate({ entity_id: Number(nid) });
    return (yield* call(async () => getStore().dispatch(request))).data ?? throwRequestRejected();
  },
  setFavourite: throwUnsupported,

  *remove(_, { nid }) {
    const request = offerQueries.deleteOffer.initiate({ offerId: Number(nid), showError: false });
    const { data, error } = yield* call(async () => getStore().dispatch(request));
    // The service doesn't know the user's language, so leave out its message. The app then shows its own.
    return data ? {} : throwRequestRejected(getQueryErrorMessage(error));
  },
  refresh: throwUnsupported,
  publish: throwUnsupported,
  promote: throwUnsupported,
  runOwnerAction: throwUnsupported,

  packages: () => call(() => REWARDS_PROMOTE_PACKAGES),
  pay: throwUnsupported,

  checkPostingPermission: throwUnsupported,
  post: throwUnsupported,
};
