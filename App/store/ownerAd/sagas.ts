import { delay, put, type SagaGenerator } from 'typed-redux-saga';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { t } from '@/i18n/translate';
import { resetNavigationToMyAds } from '@/services/navigation';
import type { StatusResponse } from '@/services/records/responses';
import type { ApiClients } from '../apiClients';
import { getBackEndById } from '../backEnds/backEnds';
import { UserActiveAdActions, UserDraftAdActions } from '../myAds/slice';
import { reportErrorAndGetMessage } from '../reportError';
import { reloadDetailScreenIfOpen } from './reloadDetailScreenIfOpen';
import { reloadSeeAllListIfOpen } from './reloadSeeAllListIfOpen';
import { removeAdFromLists, removeAdFromStore } from './removeAdFromLists';
import { OwnerAdActions } from './slice';

// Sagas for what owners can do with their ads, such as promoting or deleting them. After a successful request, they
// update the lists and screens that contain the ad. One reload isn't made here: `useOwnerActionFeedback` reloads the
// list to which a sold, closed, deleted or available ad moves.

type OwnerAction<Name extends keyof typeof OwnerAdActions> = ReturnType<(typeof OwnerAdActions)[Name]>;

interface OwnerRequest {
  send: () => SagaGenerator<StatusResponse>;
  /** The success message if the response contains none. */
  defaultMessage: string;
  /** Updates the lists and screens. */
  onSuccess: () => SagaGenerator<void>;
}

function* sendOwnerRequest({ send, defaultMessage, onSuccess }: OwnerRequest) {
  try {
    const { message } = yield* send();
    yield* put(OwnerAdActions.adSuccess(message || defaultMessage));
  } catch (error) {
    yield* put(OwnerAdActions.adFailure(reportErrorAndGetMessage(error)));
    return;
  }
  yield* onSuccess();
}

const { MARK_AS_SOLD, MARK_AS_CLOSE, MARK_AVAILABLE, MARK_AS_AVAILABLE } = STATUS_ACTIONS_IDS;
const LIST_TO_LEAVE: Partial<Record<number, 'active' | 'archive'>> = {
  [MARK_AS_SOLD]: 'active',
  [MARK_AS_CLOSE]: 'active',
  [MARK_AVAILABLE]: 'archive',
  [MARK_AS_AVAILABLE]: 'archive',
};

export function* adActionRequest(clients: ApiClients, ad: OwnerAction<'adAction'>) {
  const { nid: adId, actionId, zelNextCategory: backEndId } = ad;
  yield* sendOwnerRequest({
    send: () => getBackEndById(backEndId).runOwnerAction(clients, ad),
    defaultMessage: t('common:operationSuccess'),
    *onSuccess() {
      const listToLeave = LIST_TO_LEAVE[actionId ?? 0];
      if (listToLeave) yield* removeAdFromLists(adId, backEndId, [listToLeave]);
      yield* reloadDetailScreenIfOpen(clients, adId, backEndId);
    },
  });
}

/** Back ends update their lists with a delay. If a list were reloaded immediately, the deleted ad could reappear. */
const LIST_UPDATE_DELAY_MS = 1000;

export function* deleteAdRequest(clients: ApiClients, ad: OwnerAction<'deleteAd'>) {
  const { nid: adId, zelNextCategory: backEndId, adType } = ad;
  yield* sendOwnerRequest({
    *send() {
      const response = yield* getBackEndById(backEndId).remove(clients, ad);
      yield* delay(LIST_UPDATE_DELAY_MS);
      return response;
    },
    defaultMessage: t('common:deleteAd'),
    onSuccess: () => removeAdFromStore(adId, backEndId, { isDraft: adType === 'drafts' }),
  });
}

export function* refreshAdRequest(clients: ApiClients, ad: OwnerAction<'refreshAd'>) {
  const { nid: adId, zelNextCategory: backEndId, navigateToActive } = ad;
  yield* sendOwnerRequest({
    send: () => getBackEndById(backEndId).refresh(clients, ad),
    defaultMessage: t('common:refreshAd'),
    onSuccess: () => reloadDetailScreenIfOpen(clients, adId, backEndId),
  });
  if (!navigateToActive) return;
  // The form of a new ad closes this way, even if the refresh has failed.
  yield* put(UserActiveAdActions.userActiveAdRequest());
  resetNavigationToMyAds();
}

export function* promoteSubscriberAdRequest(clients: ApiClients, ad: OwnerAction<'promoteSubscriberAd'>) {
  const { nid: adId, zelNextCategory: backEndId } = ad;
  yield* sendOwnerRequest({
    send: () => getBackEndById(backEndId).promote(clients, ad),
    defaultMessage: t('common:operationSuccess'),
    *onSuccess() {
      yield* put(UserActiveAdActions.userActiveAdRequest());
      yield* reloadSeeAllListIfOpen(backEndId);
      yield* reloadDetailScreenIfOpen(clients, adId, backEndId);
    },
  });
}

export function* publishSubscriberAdRequest(clients: ApiClients, ad: OwnerAction<'publishSubscriberAd'>) {
  const { nid: adId, publish, zelNextCategory: backEndId } = ad;
  yield* sendOwnerRequest({
    send: () => getBackEndById(backEndId).publish(clients, ad),
    defaultMessage: t('common:operationSuccess'),
    *onSuccess() {
      if (publish) {
        yield* removeAdFromLists(adId, backEndId, ['draft']);
        yield* put(UserActiveAdActions.userActiveAdRequest());
        yield* reloadDetailScreenIfOpen(clients, adId, backEndId);
      } else {
        yield* removeAdFromStore(adId, backEndId);
        yield* put(UserDraftAdActions.userDraftAdRequest());
      }
    },
  });
}
