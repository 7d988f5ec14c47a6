import { all, delay, put, race, take } from 'typed-redux-saga';
import { PackagesType } from '@/config/AdFormConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import { isFullAddress } from '@/services/http';
import { RootNavigation, showMyAds } from '@/services/navigation';
import type { Id } from '@/services/records/readers';
import { showFlashMessage } from '@/utils/flash';
import { keyOfPage } from '../adDetail/askedAd';
import { openedAdKey } from '../adDetail/slice';
import { refuse } from '../backEnds/ask';
import { backEndNamed } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage, recordFailure } from '../failureMessage';
import { UserActiveAdActions } from '../myAds/slice';
import { leaveLists } from '../ownerAd/lists';
import { reloadOpenList } from '../ownerAd/openList';
import { reloadOpenPage } from '../ownerAd/openPage';
import { StartupTypes } from '../startup/slice';
import { PackagesActions, PackagesTypes } from './slice';

type ListRequest = ReturnType<typeof PackagesActions.packagesRequest>;
type Purchase = ReturnType<typeof PackagesActions.packagesBuyRequest>;
type PaidAd = ReturnType<typeof PackagesActions.paymentOpened>['ad'];

/** How the ads stood whose payment pages were closed: the bank may book the payments later. A new list forgets them. */
const closed = new Map<Id | undefined, { ad: PaidAd; before: string }>();

/** Milliseconds that the next payment waits for a look at the last one. */
const PATIENCE = 3000;

/** Some requests tell a property by the family of its packages alone. */
const servedBy = ({ packageName, zelNextCategory }: ListRequest | Purchase) =>
  backEndNamed(zelNextCategory || (packageName === PackagesType.PROPERTIES ? 'properties' : ''));

/** What can be bought for an ad. */
export function* getPackages(clients: Clients, request: ListRequest) {
  closed.clear();
  yield* loadPackages(clients, request);
}

export function* restorePackages(
  clients: Clients,
  { asked, packages }: ReturnType<typeof PackagesActions.packagesRestored>,
) {
  if (!packages.length) yield* loadPackages(clients, PackagesActions.packagesRequest(asked));
}

function* loadPackages(clients: Clients, request: ListRequest) {
  try {
    yield* put(PackagesActions.packagesSuccess(yield* servedBy(request).packages(clients, request)));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(failureMessage(error)));
  }
}

/** Asks for the page on which a package is paid for. */
export function* packageBuy(clients: Clients, request: Purchase) {
  try {
    const last = closed.get(request.nid);
    const [now] = last ? yield* race([standing(clients, last.ad), delay(PATIENCE)]) : [];
    if (last && now && now !== last.before) return yield* showPaid(clients, last.ad);
    const { status, message, gateway_url, result } = yield* servedBy(request).pay(clients, request);
    const address = gateway_url ?? result?.checkout_url ?? '';
    if (status === 'error' || !isFullAddress(address)) refuse(message);
    yield* put(PackagesActions.packagesBuySuccess(address, request.startedIn));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(failureMessage(error)));
  }
}

/** The parts of an ad that a payment changes: its labels, and what its owner may do with it. */
function* standing(clients: Clients, { adId, type, isPublish, zelNextCategory }: PaidAd) {
  try {
    const known = { type, unpublished: isPublish, isOwn: true };
    const { labels, actions } = (yield* backEndNamed(zelNextCategory).load(clients, adId, known))?.ad ?? {};
    // Its owner can always do something with it: an answer that names nothing makes no sense.
    return actions?.length ? JSON.stringify([labels, actions]) : undefined;
  } catch (error) {
    recordFailure(error);
    return undefined;
  }
}

/** Milliseconds until a look that failed is tried again, unless the network comes back before. */
const AGAIN = 3000;

/** Users may close the payment page after they have paid, and must not be asked to pay again. */
export function* followPayment(clients: Clients, { ad }: ReturnType<typeof PackagesActions.paymentOpened>) {
  const { before } = yield* all({ before: standing(clients, ad), closed: take(PackagesTypes.PAYMENT_CLOSED) });
  if (before) closed.set(ad.adId, { ad, before });
  let after = before && (yield* standing(clients, ad));
  for (let pause = AGAIN; before && !after; pause *= 2) {
    yield* race([delay(pause), take(StartupTypes.RECONNECTED)]);
    after = yield* standing(clients, ad);
  }
  if (before === after) yield* put(PackagesActions.resetError());
  else yield* showPaid(clients, ad);
}

/** Shows an ad as it is once it is paid for. */
function* showPaid(clients: Clients, { adId, isPublish, zelNextCategory: backEnd = '' }: PaidAd) {
  yield* put(PackagesActions.resetError());
  yield* put(UserActiveAdActions.userActiveAdRequest(false));
  if (isPublish) yield* leaveLists(adId, backEnd, ['draft']);
  yield* reloadOpenList(backEnd);
  showFlashMessage({ message: t('common:operationSuccess') });
  const { name, params } = RootNavigation.getCurrentRoute() ?? {};
  // It may have been opened while it was a draft.
  const isAdOpen =
    name === NAVIGATION_SCREENS.detailedScreen &&
    keyOfPage({ ...params, isDraft: false }) === openedAdKey(adId, backEnd);
  if (isAdOpen || name === NAVIGATION_SCREENS.packageListScreen) showMyAds();
  else yield* reloadOpenPage(clients, adId, backEnd);
}
