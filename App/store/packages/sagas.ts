import { all, delay, put, race, take } from 'typed-redux-saga';
import { PackagesType } from '@/config/AdFormConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { isAbsoluteUrl } from '@/services/http';
import { RootNavigation, resetToMyAds } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import { showFlashMessage } from '@/utils/flash';
import { getAdKeyFromRoute } from '../adDetail/adIdentity';
import { createAdKey } from '../adDetail/slice';
import type { ApiClients } from '../apiClients';
import { getBackEndByName } from '../backEnds/backEnds';
import { throwRejection } from '../backEnds/callBackEnd';
import { UserActiveAdActions } from '../myAds/slice';
import { reloadOpenDetailScreen } from '../ownerAd/reloadOpenDetailScreen';
import { reloadOpenList } from '../ownerAd/reloadOpenList';
import { removeAdFromLists } from '../ownerAd/removeAdFromLists';
import { reportAndGetMessage, reportUnexpectedError } from '../reportError';
import { StartupTypes } from '../startup/slice';
import { PackagesActions, PackagesTypes } from './slice';

type ListRequest = ReturnType<typeof PackagesActions.packagesRequest>;
type Purchase = ReturnType<typeof PackagesActions.packagesBuyRequest>;
type AdInPayment = ReturnType<typeof PackagesActions.paymentOpened>['ad'];

/**
 * Ads whose payment page was closed, with their state before the payment. The bank may still confirm the payment later.
 */
const closedPayments = new Map<Id | undefined, { ad: AdInPayment; before: string }>();

const STATUS_CHECK_TIMEOUT_MS = 3000;

/** Some requests only identify a property by its package type. */
const findBackEnd = ({ packageName, zelNextCategory }: ListRequest | Purchase) =>
  getBackEndByName(zelNextCategory || (packageName === PackagesType.PROPERTIES ? 'properties' : ''));

export function* getPackages(clients: ApiClients, request: ListRequest) {
  closedPayments.clear();
  yield* loadPackages(clients, request);
}

export function* restorePackages(
  clients: ApiClients,
  { asked, packages }: ReturnType<typeof PackagesActions.packagesRestored>,
) {
  if (!packages.length) yield* loadPackages(clients, PackagesActions.packagesRequest(asked));
}

function* loadPackages(clients: ApiClients, request: ListRequest) {
  try {
    yield* put(PackagesActions.packagesSuccess(yield* findBackEnd(request).packages(clients, request)));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(reportAndGetMessage(error)));
  }
}

/** Requests the payment page for a package, unless a previous payment for the ad has succeeded meanwhile. */
export function* packageBuy(clients: ApiClients, request: Purchase) {
  try {
    const lastPayment = closedPayments.get(request.nid);
    const [currentState] = lastPayment
      ? yield* race([loadPaymentState(clients, lastPayment.ad), delay(STATUS_CHECK_TIMEOUT_MS)])
      : [];
    if (lastPayment && currentState && currentState !== lastPayment.before)
      return yield* updatePaidAd(clients, lastPayment.ad);
    const { status, message, gateway_url, result } = yield* findBackEnd(request).pay(clients, request);
    const paymentUrl = gateway_url ?? result?.checkout_url ?? '';
    if (status === 'error' || !isAbsoluteUrl(paymentUrl)) throwRejection(message);
    yield* put(PackagesActions.packagesBuySuccess(paymentUrl, request.startedIn));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(reportAndGetMessage(error)));
  }
}

/**
 * Loads the labels and owner actions of an ad. A payment changes them, so comparing them shows whether it has
 * succeeded.
 */
function* loadPaymentState(clients: ApiClients, { adId, type, isPublish, zelNextCategory }: AdInPayment) {
  try {
    const hints = { type, unpublished: isPublish, isOwn: true };
    const { labels, actions } = (yield* getBackEndByName(zelNextCategory).load(clients, adId, hints))?.ad ?? {};
    // Owners always have at least one action for their ad, so a response without actions is invalid.
    return actions?.length ? JSON.stringify([labels, actions]) : undefined;
  } catch (error) {
    reportUnexpectedError(error);
    return undefined;
  }
}

/** Delay before a failed status check is repeated. It doubles each time, and ends early when the network is back. */
const RETRY_DELAY_MS = 3000;

/**
 * Users may close the payment page after they have paid. Comparing the ad before and after tells whether the payment
 * has succeeded, so that they aren't asked to pay again.
 */
export function* trackPayment(clients: ApiClients, { ad }: ReturnType<typeof PackagesActions.paymentOpened>) {
  const { before } = yield* all({ before: loadPaymentState(clients, ad), closed: take(PackagesTypes.PAYMENT_CLOSED) });
  if (before) closedPayments.set(ad.adId, { ad, before });
  let stateAfter = before && (yield* loadPaymentState(clients, ad));
  for (let retryDelay = RETRY_DELAY_MS; before && !stateAfter; retryDelay *= 2) {
    yield* race([delay(retryDelay), take(StartupTypes.RECONNECTED)]);
    stateAfter = yield* loadPaymentState(clients, ad);
  }
  if (before === stateAfter) yield* put(PackagesActions.resetError());
  else yield* updatePaidAd(clients, ad);
}

function* updatePaidAd(clients: ApiClients, { adId, isPublish, zelNextCategory: backEnd = '' }: AdInPayment) {
  yield* put(PackagesActions.resetError());
  yield* put(UserActiveAdActions.userActiveAdRequest(false));
  if (isPublish) yield* removeAdFromLists(adId, backEnd, ['draft']);
  yield* reloadOpenList(backEnd);
  showFlashMessage({ message: t('common:operationSuccess') });
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  // The detail screen may have been opened while the ad was still a draft, so the draft flag of its route is ignored.
  const isAdOpen =
    name === NAVIGATION_SCREENS.detailedScreen &&
    getAdKeyFromRoute({ ...params, isDraft: false }) === createAdKey(adId, backEnd);
  if (isAdOpen || name === NAVIGATION_SCREENS.packageListScreen) resetToMyAds();
  else yield* reloadOpenDetailScreen(clients, adId, backEnd);
}
