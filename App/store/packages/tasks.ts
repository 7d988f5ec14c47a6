import { put } from 'typed-redux-saga';
import { PackagesType } from '@/config/AdFormConstants';
import { isFullAddress } from '@/services/http';
import { refuse } from '../backEnds/ask';
import { backEndNamed } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { PackagesActions } from './slice';

type ListRequest = ReturnType<typeof PackagesActions.packagesRequest>;
type Purchase = ReturnType<typeof PackagesActions.packagesBuyRequest>;

/** Some requests tell a property by the family of its packages alone. */
const servedBy = ({ packageName, zelNextCategory }: ListRequest | Purchase) =>
  backEndNamed(zelNextCategory || (packageName === PackagesType.PROPERTIES ? 'properties' : ''));

/** What can be bought for an ad. */
export function* getPackages(clients: Clients, request: ListRequest) {
  try {
    yield* put(PackagesActions.packagesSuccess(yield* servedBy(request).packages(clients, request)));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(failureMessage(error)));
  }
}

/** Asks for the page on which a package is paid for. */
export function* packageBuy(clients: Clients, request: Purchase) {
  try {
    const { status, message, gateway_url, result } = yield* servedBy(request).pay(clients, request);
    const address = gateway_url ?? result?.checkout_url ?? '';
    if (status === 'error' || !isFullAddress(address)) refuse(message);
    yield* put(PackagesActions.packagesBuySuccess(address));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(failureMessage(error)));
  }
}
