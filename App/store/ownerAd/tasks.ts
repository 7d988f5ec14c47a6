import { textOf } from '@rewards/store/failures';
import { call, delay, put, type SagaGenerator, select } from 'typed-redux-saga';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { t } from '@/i18n/translate';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { showMyAds } from '@/services/navigation';
import type { Outcome } from '@/services/records/outcomes';
import type { Id } from '@/services/records/readers';
import { getStore } from '@/services/storeHolder';
import { CustomError } from '@/utils/CustomError';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { UserActiveAdActions, UserDraftAdActions } from '../myAds/slice';
import type { RootState } from '../RootReducers';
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

const refuse = (message = somethingWentWrong()): never => {
  throw new CustomError(0, message);
};

/** Where the main site does not say that it has done as asked, it has not. */
const confirmed = (reply: Outcome) => (reply.status ? reply : refuse(reply.message || undefined));

const { MARK_AS_SOLD, MARK_AS_CLOSE, MARK_AVAILABLE, MARK_AS_AVAILABLE } = STATUS_ACTIONS_IDS;
const LISTS_LEFT: Partial<Record<number, 'active' | 'archive'>> = {
  [MARK_AS_SOLD]: 'active',
  [MARK_AS_CLOSE]: 'active',
  [MARK_AVAILABLE]: 'archive',
  [MARK_AS_AVAILABLE]: 'archive',
};

export function* adActionRequest(clients: Clients, ad: Action<'adAction'>) {
  const { nid, action, actionId, zelNextCategory } = ad;
  yield* carryOut(
    function* () {
      if (zelNextCategory === 'vehicles') {
        const query = { id: nid, markSold: actionId === MARK_AS_SOLD };
        return (yield* callServer(clients.vehicles.markCarAdSold, query)).res;
      }
      // The main site knows other ads by these numbers.
      if (zelNextCategory) return refuse();
      return confirmed((yield* callServer(clients.main.adAction, { nid, action })).res);
    },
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
      const reply = yield* askToDelete(clients, ad);
      yield* delay(SETTLES);
      return reply;
    },
    t('common:deleteAd'),
    () => forgetAd(ad.nid, ad.zelNextCategory, ad.adType === 'drafts'),
  );
}

function* askToDelete({ main, vehicles, properties }: Clients, ad: Action<'deleteAd'>): SagaGenerator<Outcome> {
  const { nid, zelNextCategory } = ad;
  switch (zelNextCategory) {
    case 'vehicles':
      return (yield* callServer(vehicles.removeCarAd, { id: nid })).res;
    case 'properties': {
      const userId = yield* ownerOf(ad.adUserId);
      if (!userId) return refuse();
      return confirmed((yield* callServer(properties.removePropertiesAd, { adsIds: [Number(nid)], userId })).res);
    }
    case 'rewards': {
      const { offerQueries } = yield* call(() => import('@rewards/store/offerQueries'));
      const request = offerQueries.deleteOffer.initiate({ offerId: Number(nid), showError: false });
      const { data, error } = yield* call(async () => getStore().dispatch(request));
      return data ?? refuse(textOf(error));
    }
    default:
      return confirmed((yield* callServer(main.deleteAd, { nid })).res);
  }
}

/** An agent's property belongs to the agent, whoever works on it for the company. */
function* ownerOf(adUserId: Id = '') {
  return adUserId || (yield* select((state: RootState) => state.auth.auth?.zelnext_user_id));
}

export function* refreshAdRequest(clients: Clients, ad: Action<'refreshAd'>) {
  yield* carryOut(
    () => askToRefresh(clients, ad),
    t('common:refreshAd'),
    () => reloadOpenPage(clients, ad.nid, ad.zelNextCategory),
  );
  if (!ad.navigateToActive) return;
  yield* put(UserActiveAdActions.userActiveAdRequest(false));
  showMyAds();
}

function* askToRefresh({ main, vehicles, properties }: Clients, ad: Action<'refreshAd'>): SagaGenerator<Outcome> {
  const { nid, user_id, zelNextCategory, subscriptionTypeId, userSubscriptionId } = ad;
  if (zelNextCategory === 'vehicles') return (yield* callServer(vehicles.refreshCarAd, { id: nid })).res;
  if (zelNextCategory !== 'properties') return (yield* callServer(main.refreshAd, { nid, user_id })).res;
  const subscription = subscriptionTypeId && userSubscriptionId ? { subscriptionTypeId, userSubscriptionId } : {};
  const query = { adsIds: Number(nid), userId: yield* ownerOf(ad.adUserId), ...subscription };
  return (yield* callServer(properties.refreshPropertiesAd, query)).res;
}

export function* promoteSubscriberAdRequest(clients: Clients, ad: Action<'promoteSubscriberAd'>) {
  yield* carryOut(
    () => askToPromote(clients, ad),
    t('common:operationSuccess'),
    function* () {
      yield* put(UserActiveAdActions.userActiveAdRequest(false));
      yield* reloadOpenList(ad.zelNextCategory);
      yield* reloadOpenPage(clients, ad.nid, ad.zelNextCategory);
    },
  );
}

function* askToPromote({ vehicles, properties }: Clients, ad: Action<'promoteSubscriberAd'>): SagaGenerator<Outcome> {
  const { nid, promote, userSubscriptionId } = ad;
  if (ad.zelNextCategory !== 'properties') return (yield* callServer(vehicles.promoteCarAd, { id: nid, promote })).res;
  const query = { adId: Number(nid), userId: yield* ownerOf(ad.adUserId) };
  if (!promote) return (yield* callServer(properties.unFeaturePropertiesAd, query)).res;
  const subscription = userSubscriptionId ? { userSubscriptionId } : {};
  return (yield* callServer(properties.featurePropertiesAd, { ...query, ...subscription })).res;
}

export function* publishSubscriberAdRequest(clients: Clients, ad: Action<'publishSubscriberAd'>) {
  const { nid, publish, zelNextCategory } = ad;
  yield* carryOut(
    () => askToPublish(clients, ad),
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

function* askToPublish({ vehicles, properties }: Clients, ad: Action<'publishSubscriberAd'>): SagaGenerator<Outcome> {
  const { nid, publish, userSubscriptionId } = ad;
  if (ad.zelNextCategory !== 'properties') return (yield* callServer(vehicles.publishCarAd, { id: nid, publish })).res;
  const userId = yield* ownerOf(ad.adUserId);
  // Who has no subscription takes ads back one by one.
  if (!publish && !userSubscriptionId)
    return (yield* callServer(properties.unPublishBasicUserPropertiesAd, { id: Number(nid), userId })).res;
  const subscription = userSubscriptionId ? { userSubscriptionId } : {};
  const query = { adIds: [Number(nid)], publish, userId, ...subscription };
  return (yield* callServer(properties.publishPropertiesAd, query)).res;
}
