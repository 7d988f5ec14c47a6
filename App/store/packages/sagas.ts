import { all, delay, put, race, take } from 'typed-redux-saga';
import { PackagesType } from '@/config/AdFormConstants';
import type { BackEndId } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { reportMissingDataAndGetMessage } from '@/services/failures';
import { isAbsoluteUrl } from '@/services/http';
import { RootNavigation, resetNavigationToMyAds } from '@/services/navigation';
import type { Id } from '@/services/records/schema';
import { showFlashMessage } from '@/utils/flash';
import { getAdKeyFromRoute } from '../adDetail/adIdentity';
import { createAdKey } from '../adDetail/slice';
import type { ApiClients } from '../apiClients';
import { getBackEndById } from '../backEnds/backEnds';
import { throwRequestRejected } from '../backEnds/requestFailures';
import { UserActiveAdActions } from '../myAds/slice';
import { loadOwnAd } from '../ownerAd/loadOwnAd';
import { reloadDetailScreenIfOpen } from '../ownerAd/reloadDetailScreenIfOpen';
import { reloadSeeAllListIfOpen } from '../ownerAd/reloadSeeAllListIfOpen';
import { removeAdFromLists } from '../ownerAd/removeAdFromLists';
import { reportErrorAndGetMessage } from '../reportError';
import { StartupTypes } from '../startup/slice';
import { PackagesActions, PackagesTypes } from './slice';

type ListRequest = ReturnType<typeof PackagesActions.packagesRequest>;
type Purchase = ReturnType<typeof PackagesActions.packagesBuyRequest>;
type AdInPayment = ReturnType<typeof PackagesActions.paymentOpened>['ad'];

interface UnconfirmedPayment {
  ad: AdInPayment;
  /** The result of `loadLabelsAndActions` before the payment. */
  stateBefore: string;
}
/** Payments whose result was unknown when the user closed the payment page, keyed by ad id. */
const unconfirmedPayments = new Map<Id | undefined, UnconfirmedPayment>();

const STATUS_CHECK_TIMEOUT_MS = 3000;

/** Some requests for properties have no `zelNextCategory`, only a `packageName`. */
function getBackEndIdOfRequest({ packageName, zelNextCategory }: ListRequest | Purchase) {
  const defaultId = packageName === PackagesType.PROPERTIES ? 'properties' : '';
  return zelNextCategory || defaultId;
}

export function* getPackages(clients: ApiClients, request: ListRequest) {
  // The user starts a new purchase. `packageBuy` must not mistake an earlier payment for it.
  unconfirmedPayments.clear();
  yield* loadPackages(clients, request);
}

export function* loadMissingPackages(
  clients: ApiClients,
  { requestParams, packages }: ReturnType<typeof PackagesActions.packagesRestored>,
) {
  if (!packages.length) yield* loadPackages(clients, PackagesActions.packagesRequest(requestParams));
}

function* loadPackages(clients: ApiClients, request: ListRequest) {
  try {
    const packages = yield* getBackEndById(getBackEndIdOfRequest(request)).packages(clients, request);
    yield* put(PackagesActions.packagesSuccess(packages));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(reportErrorAndGetMessage(error)));
  }
}

/** Requests the payment page for a package, unless the previous payment for the same ad has already succeeded. */
export function* packageBuy(clients: ApiClients, request: Purchase) {
  try {
    const lastPayment = unconfirmedPayments.get(request.nid);
    if (lastPayment && (yield* hasSucceeded(clients, lastPayment))) return yield* updatePaidAd(clients, lastPayment.ad);
    const backEndId = getBackEndIdOfRequest(request);
    const { status, message, gateway_url, result } = yield* getBackEndById(backEndId).pay(clients, request);
    const paymentUrl = gateway_url ?? result?.checkout_url ?? '';
    if (status === 'error' || !isAbsoluteUrl(paymentUrl))
      throwRequestRejected(
        reportMissingDataAndGetMessage(`URL of a payment page for ${backEndId || 'the main site'}`, message),
      );
    yield* put(PackagesActions.packagesBuySuccess(paymentUrl, request.screenKey));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(reportErrorAndGetMessage(error)));
  }
}

/**
 * Whether an earlier payment has succeeded: it has then changed the labels or actions of the ad. If the check takes too
 * long, the user can pay again.
 */
function* hasSucceeded(clients: ApiClients, { ad, stateBefore }: UnconfirmedPayment) {
  const { currentState } = yield* race({
    currentState: loadLabelsAndActions(clients, ad),
    timeout: delay(STATUS_CHECK_TIMEOUT_MS),
  });
  return currentState !== undefined && currentState !== stateBefore;
}

/**
 * Returns the labels and owner actions of an ad as a string, which a successful payment changes. Returns undefined if
 * they can't be loaded.
 */
function* loadLabelsAndActions(clients: ApiClients, ad: AdInPayment) {
  const { adId, type, isPublish: isPaidToPublish, zelNextCategory: backEndId } = ad;
  const ownAd = yield* loadOwnAd(clients, adId, backEndId, { type, unpublished: isPaidToPublish });
  return ownAd && JSON.stringify([ownAd.labels, ownAd.actions]);
}

/** Ends the loading state, which prevents a second payment while the result of the first one is unknown. */
const allowNextPayment = () => put(PackagesActions.resetError());

/** Delay before the first retry of a failed status check. It doubles with each further retry. */
const RETRY_DELAY_MS = 3000;

/**
 * When the user closes the payment page, checks whether they have paid. A successful payment changes the labels or
 * owner actions of the ad, so this saga compares them with those from before the payment.
 */
export function* waitForPaymentResult(clients: ApiClients, { ad }: ReturnType<typeof PackagesActions.paymentOpened>) {
  const { stateBefore } = yield* all({
    stateBefore: loadLabelsAndActions(clients, ad),
    closed: take(PackagesTypes.PAYMENT_CLOSED),
  });
  // Without the earlier labels and actions, nothing shows whether the payment has succeeded.
  if (!stateBefore) return yield* allowNextPayment();
  // `packageBuy` checks this payment again before the user pays a second time.
  unconfirmedPayments.set(ad.adId, { ad, stateBefore });

  let stateAfter = yield* loadLabelsAndActions(clients, ad);
  for (let retryDelay = RETRY_DELAY_MS; !stateAfter; retryDelay *= 2) {
    yield* race([delay(retryDelay), take(StartupTypes.RECONNECTED)]);
    stateAfter = yield* loadLabelsAndActions(clients, ad);
  }
  const hasPaid = stateAfter !== stateBefore;
  if (hasPaid) yield* updatePaidAd(clients, ad);
  else yield* allowNextPayment();
}

/** Updates the lists and screens that show the paid ad, and tells the user that the payment has succeeded. */
function* updatePaidAd(clients: ApiClients, ad: AdInPayment) {
  const { adId, isPublish: isPaidToPublish, zelNextCategory: backEndId = '' } = ad;
  yield* allowNextPayment();
  yield* put(UserActiveAdActions.userActiveAdRequest(false));
  if (isPaidToPublish) yield* removeAdFromLists(adId, backEndId, ['draft']);
  yield* reloadSeeAllListIfOpen(backEndId);
  showFlashMessage({ message: t('common:operationSuccess') });
  // "My ads" opens after a payment, unless the user has gone on to a screen that has nothing to do with it.
  if (isPurchaseScreenOpen(adId, backEndId)) resetNavigationToMyAds();
  else yield* reloadDetailScreenIfOpen(clients, adId, backEndId);
}

/** Whether the current screen shows the packages or the paid ad. */
function isPurchaseScreenOpen(adId: Id, backEndId: BackEndId) {
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  if (name === NAVIGATION_SCREENS.packageListScreen) return true;
  if (name !== NAVIGATION_SCREENS.detailedScreen) return false;
  // The screen may have been opened with the ad's draft, which the payment has published.
  return getAdKeyFromRoute({ ...params, isDraft: false }) === createAdKey(adId, backEndId);
}
