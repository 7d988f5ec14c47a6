import { delay, put, type SagaGenerator } from 'typed-redux-saga';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { t } from '@/i18n/translate';
import { showMyAds } from '@/services/navigation';
import type { Outcome } from '@/services/records/outcomes';
import { backEndNamed } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { UserActiveAdActions, UserDraftAdActions } from '../myAds/slice';
import { forgetAd, leaveLists } from './lists';
import { reloadOpenList } from './openList';
import { reloadOpenPage } from './openPage';
import { OwnerAdActions } from './slice';

// Sagas for what owners do with their ads. Each one stores a message for the app to show, then updates the lists and
// screens that contain the ad.

type OwnerAction<Name extends keyof typeof OwnerAdActions> = ReturnType<(typeof OwnerAdActions)[Name]>;

function* runOwnerAction(
  sendRequest: () => SagaGenerator<Outcome>,
  defaultMessage: string,
  onSuccess: () => SagaGenerator<void>,
) {
  try {
    const { message } = yield* sendRequest();
    yield* put(OwnerAdActions.adSuccess(message || defaultMessage));
  } catch (error) {
    yield* put(OwnerAdActions.adFailure(failureMessage(error)));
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

export function* adActionRequest(clients: Clients, ad: OwnerAction<'adAction'>) {
  const { nid, actionId, zelNextCategory } = ad;
  yield* runOwnerAction(
    () => backEndNamed(zelNextCategory).act(clients, ad),
    t('common:operationSuccess'),
    function* () {
      const listToLeave = LIST_TO_LEAVE[actionId ?? 0];
      if (listToLeave) yield* leaveLists(nid, zelNextCategory, [listToLeave]);
      yield* reloadOpenPage(clients, nid, zelNextCategory);
    },
  );
}

/** The lists of the back ends are updated with a delay: if they were reloaded at once, the ad could reappear. */
const LIST_UPDATE_DELAY_MS = 1000;

export function* deleteAdRequest(clients: Clients, ad: OwnerAction<'deleteAd'>) {
  yield* runOwnerAction(
    function* () {
      const response = yield* backEndNamed(ad.zelNextCategory).remove(clients, ad);
      yield* delay(LIST_UPDATE_DELAY_MS);
      return response;
    },
    t('common:deleteAd'),
    () => forgetAd(ad.nid, ad.zelNextCategory, ad.adType === 'drafts'),
  );
}

export function* refreshAdRequest(clients: Clients, ad: OwnerAction<'refreshAd'>) {
  yield* runOwnerAction(
    () => backEndNamed(ad.zelNextCategory).refresh(clients, ad),
    t('common:refreshAd'),
    () => reloadOpenPage(clients, ad.nid, ad.zelNextCategory),
  );
  if (!ad.navigateToActive) return;
  yield* put(UserActiveAdActions.userActiveAdRequest(false));
  showMyAds();
}

export function* promoteSubscriberAdRequest(clients: Clients, ad: OwnerAction<'promoteSubscriberAd'>) {
  yield* runOwnerAction(
    () => backEndNamed(ad.zelNextCategory).promote(clients, ad),
    t('common:operationSuccess'),
    function* () {
      yield* put(UserActiveAdActions.userActiveAdRequest(false));
      yield* reloadOpenList(ad.zelNextCategory);
      yield* reloadOpenPage(clients, ad.nid, ad.zelNextCategory);
    },
  );
}

export function* publishSubscriberAdRequest(clients: Clients, ad: OwnerAction<'publishSubscriberAd'>) {
  const { nid, publish, zelNextCategory } = ad;
  yield* runOwnerAction(
    () => backEndNamed(zelNextCategory).publish(clients, ad),
    t('common:operationSuccess'),
    function* () {
      if (publish) {
        yield* leaveLists(nid, zelNextCategory, ['draft']);
        yield* put(UserActiveAdActions.userActiveAdRequest(false));
        yield* reloadOpenPage(clients, nid, zelNextCategory);
      } else {
        yield* forgetAd(nid, zelNextCategory);
        yield* put(UserDraftAdActions.userDraftAdRequest(false));
      }
    },
  );
}
