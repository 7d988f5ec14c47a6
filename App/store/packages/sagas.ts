import { all, delay, put, race, take } from 'typed-redux-saga';
import { PackagesType } from '@/config/AdFormConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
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
import { reloadDetailScreenIfOpen } from '../ownerAd/reloadDetailScreenIfOpen';
import { reloadSeeAllListIfOpen } from '../ownerAd/reloadSeeAllListIfOpen';
import { removeAdFromLists } from '../ownerAd/removeAdFromLists';
import { reportErrorAndGetMessage, reportUnexpectedError } from '../reportError';
import { StartupTypes } from '../startup/slice';
import { PackagesActions, PackagesTypes } from './slice';

type ListRequest = ReturnType<typeof PackagesActions.packagesRequest>;
type Purchase = ReturnType<typeof PackagesActions.packagesBuyRequest>;
type AdInPayment = ReturnType<typeof PackagesActions.paymentOpened>['ad'];

interface ClosedPayment {
  ad: AdInPayment;
  /** The result of `loadPaymentState` before the payment. */
  stateBefore: string;
}
/** Payments whose result was unknown when the user closed the payment page, keyed by ad id. */
const closedPayments = new Map<Id | undefined, ClosedPayment>();

const STATUS_CHECK_TIMEOUT_MS = 3000;

/** Some requests for properties have no `zelNextCategory`, only a `packageName`. */
const findBackEnd = ({ packageName, zelNextCategory }: ListRequest | Purchase) =>
  getBackEndById(zelNextCategory || (packageName === PackagesType.PROPERTIES ? 'properties' : ''));

export function* getPackages(clients: ApiClients, request: ListRequest) {
  closedPayments.clear();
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
    yield* put(PackagesActions.packagesSuccess(yield* findBackEnd(request).packages(clients, request)));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(reportErrorAndGetMessage(error)));
  }
}

/** Requests the payment page for a package, unless the previous payment for the same ad has already succeeded. */
export function* packageBuy(clients: ApiClients, request: Purchase) {
  try {
    const lastPayment = closedPayments.get(request.nid);
    if (lastPayment && (yield* hasSucceeded(clients, lastPayment))) return yield* updatePaidAd(clients, lastPayment.ad);
    const { status, message, gateway_url, result } = yield* findBackEnd(request).pay(clients, request);
    const paymentUrl = gateway_url ?? result?.checkout_url ?? '';
    if (status === 'error' || !isAbsoluteUrl(paymentUrl)) throwRequestRejected(message);
    yield* put(PackagesActions.packagesBuySuccess(paymentUrl, request.screenKey));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(reportErrorAndGetMessage(error)));
  }
}

/** Checks whether an earlier payment has succeeded. If the check takes too long, the user can pay again. */
function* hasSucceeded(clients: ApiClients, { ad, stateBefore }: ClosedPayment) {
  const { currentState } = yield* race({
    currentState: loadPaymentState(clients, ad),
    timeout: delay(STATUS_CHECK_TIMEOUT_MS),
  });
  return currentState !== undefined && currentState !== stateBefore;
}

/** Returns the labels and owner actions of an ad as a string. If this string has changed, the payment has succeeded. */
function* loadPaymentState(clients: ApiClients, { adId, type, isPublish, zelNextCategory }: AdInPayment) {
  try {
    const loadParams = { type, unpublished: isPublish, asOwner: true };
    const { labels, actions } = (yield* getBackEndById(zelNextCategory).load(clients, adId, loadParams))?.ad ?? {};
    // Owners always have at least one action for their ad, so a response without actions is invalid.
    return actions?.length ? JSON.stringify([labels, actions]) : undefined;
  } catch (error) {
    reportUnexpectedError(error);
    return undefined;
  }
}

/** Delay before the first retry of a failed status check. It doubles with each further retry. */
const RETRY_DELAY_MS = 3000;

/**
 * When the user closes the payment page, checks whether the payment has succeeded: users may close the page after they
 * have paid.
 */
export function* waitForPaymentResult(clients: ApiClients, { ad }: ReturnType<typeof PackagesActions.paymentOpened>) {
  const { stateBefore } = yield* all({
    stateBefore: loadPaymentState(clients, ad),
    closed: take(PackagesTypes.PAYMENT_CLOSED),
  });
  // Without the earlier state, nothing shows whether the payment has succeeded.
  if (!stateBefore) return yield* put(PackagesActions.resetError());
  closedPayments.set(ad.adId, { ad, stateBefore });

  let stateAfter = yield* loadPaymentState(clients, ad);
  for (let retryDelay = RETRY_DELAY_MS; !stateAfter; retryDelay *= 2) {
    yield* race([delay(retryDelay), take(StartupTypes.RECONNECTED)]);
    stateAfter = yield* loadPaymentState(clients, ad);
  }
  if (stateAfter === stateBefore) yield* put(PackagesActions.resetError());
  else yield* updatePaidAd(clients, ad);
}

/** Updates the lists and screens that show the paid ad, and tells the user that the payment has succeeded. */
function* updatePaidAd(clients: ApiClients, { adId, isPublish, zelNextCategory: backEnd = '' }: AdInPayment) {
  yield* put(PackagesActions.resetError());
  yield* put(UserActiveAdActions.userActiveAdRequest(false));
  if (isPublish) yield* removeAdFromLists(adId, backEnd, ['draft']);
  yield* reloadSeeAllListIfOpen(backEnd);
  showFlashMessage({ message: t('common:operationSuccess') });
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  // Ignore the draft flag in the route: the detail screen may have been opened before the payment published the draft.
  const isAdOpen =
    name === NAVIGATION_SCREENS.detailedScreen &&
    getAdKeyFromRoute({ ...params, isDraft: false }) === createAdKey(adId, backEnd);
  if (isAdOpen || name === NAVIGATION_SCREENS.packageListScreen) resetNavigationToMyAds();
  else yield* reloadDetailScreenIfOpen(clients, adId, backEnd);
}
