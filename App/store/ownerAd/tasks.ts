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

// What owners do with their ads. Each task ends in one message, which the app shows; then all places that show the ad
// follow.

type Action<Name extends keyof typeof OwnerAdActions> = ReturnType<(typeof OwnerAdActions)[Name]>;

/** Carries an action out and tells how it ended. What follows happens only after a success. */
function* carryOut(ask: () => SagaGenerator<Outcome>, done: string, follow: () => SagaGenerator<void>) {
  try {
    const { message } = yield* ask();
    yield* put(OwnerAdActions.adSuccess(message || done));
  } catch (error) {
    yield* put(OwnerAdActions.adFailure(failureMessage(error)));
    return;
  }
  yield* follow();
}

const { MARK_AS_SOLD, MARK_AS_CLOSE, MARK_AVAILABLE, MARK_AS_AVAILABLE } = STATUS_ACTIONS_IDS;
const LISTS_LEFT: Partial<Record<number, 'active' | 'archive'>> = {
  [MARK_AS_SOLD]: 'active',
  [MARK_AS_CLOSE]: 'active',
  [MARK_AVAILABLE]: 'archive',
  [MARK_AS_AVAILABLE]: 'archive',
};

export function* adActionRequest(clients: Clients, ad: Action<'adAction'>) {
  const { nid, actionId, zelNextCategory } = ad;
  yield* carryOut(
    () => backEndNamed(zelNextCategory).act(clients, ad),
    t('common:operationSuccess'),
    function* () {
      const left = LISTS_LEFT[actionId ?? 0];
      if (left) yield* leaveLists(nid, zelNextCategory, [left]);
      yield* reloadOpenPage(clients, nid, zelNextCategory);
    },
  );
}

/** The back ends' lists lag behind: what is loaded at once could still hold the ad. */
const SETTLES = 1000;

export function* deleteAdRequest(clients: Clients, ad: Action<'deleteAd'>) {
  yield* carryOut(
    function* () {
      const reply = yield* backEndNamed(ad.zelNextCategory).remove(clients, ad);
      yield* delay(SETTLES);
      return reply;
    },
    t('common:deleteAd'),
    () => forgetAd(ad.nid, ad.zelNextCategory, ad.adType === 'drafts'),
  );
}

export function* refreshAdRequest(clients: Clients, ad: Action<'refreshAd'>) {
  yield* carryOut(
    () => backEndNamed(ad.zelNextCategory).refresh(clients, ad),
    t('common:refreshAd'),
    () => reloadOpenPage(clients, ad.nid, ad.zelNextCategory),
  );
  if (!ad.navigateToActive) return;
  yield* put(UserActiveAdActions.userActiveAdRequest(false));
  showMyAds();
}

export function* promoteSubscriberAdRequest(clients: Clients, ad: Action<'promoteSubscriberAd'>) {
  yield* carryOut(
    () => backEndNamed(ad.zelNextCategory).promote(clients, ad),
    t('common:operationSuccess'),
    function* () {
      yield* put(UserActiveAdActions.userActiveAdRequest(false));
      yield* reloadOpenList(ad.zelNextCategory);
      yield* reloadOpenPage(clients, ad.nid, ad.zelNextCategory);
    },
  );
}

export function* publishSubscriberAdRequest(clients: Clients, ad: Action<'publishSubscriberAd'>) {
  const { nid, publish, zelNextCategory } = ad;
  yield* carryOut(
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
