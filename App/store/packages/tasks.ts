import { REWARDS_PROMOTE_PACKAGES } from '@rewards/config/RewardsConstants';
import { put, type SagaGenerator } from 'typed-redux-saga';
import { PackagesType, PackageTransaction } from '@/config/AdFormConstants';
import { NEXT_PROMOTE_PACKAGES, NEXT_PUBLISH_PACKAGES, ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import { getPropertiesPromotePackage, getPropertiesPublishPackage } from '@/services/adapters/propertyPackages';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { isFullAddress } from '@/services/http';
import type { PackageRecord } from '@/services/records/packages';
import { CustomError } from '@/utils/CustomError';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { PackagesActions } from './slice';

type ListRequest = ReturnType<typeof PackagesActions.packagesRequest>;
type Purchase = ReturnType<typeof PackagesActions.packagesBuyRequest>;

const isProperty = ({ packageName, zelNextCategory }: ListRequest | Purchase) =>
  packageName === PackagesType.PROPERTIES || zelNextCategory === ZEL_NEXT_CATEGORIES.Properties;

/** What can be bought for an ad. The app itself knows what the newer back ends sell. */
export function* getPackages(clients: Clients, request: ListRequest) {
  try {
    yield* put(PackagesActions.packagesSuccess(yield* packagesFor(clients, request)));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(failureMessage(error)));
  }
}

function* packagesFor({ main }: Clients, request: ListRequest): SagaGenerator<readonly PackageRecord[]> {
  const { packageName, transaction_type, category_id, subcategory_id, publishedDate } = request;
  const isPromotion = transaction_type === PackageTransaction.PIN;
  if (request.zelNextCategory === ZEL_NEXT_CATEGORIES.Rewards) return REWARDS_PROMOTE_PACKAGES;
  if (request.zelNextCategory === ZEL_NEXT_CATEGORIES.Vehicles)
    return isPromotion ? NEXT_PROMOTE_PACKAGES : NEXT_PUBLISH_PACKAGES;
  if (isProperty(request))
    return isPromotion
      ? getPropertiesPromotePackage(subcategory_id, publishedDate)
      : getPropertiesPublishPackage(subcategory_id);
  const form = { transaction_type, type: packageName, category_id, subcategory_id };
  const { res } = yield* callServer(main.getPackagesList, form, false, true);
  return res.packages ?? [];
}

/** Asks for the page on which a package is paid for. */
export function* packageBuy(clients: Clients, request: Purchase) {
  try {
    const { status, message, gateway_url, result } = yield* buy(clients, request);
    const address = gateway_url ?? result?.checkout_url ?? '';
    if (status === 'error' || !isFullAddress(address)) throw new CustomError(0, message || somethingWentWrong());
    yield* put(PackagesActions.packagesBuySuccess(address));
  } catch (error) {
    yield* put(PackagesActions.packagesFailure(failureMessage(error)));
  }
}

function* buy({ main, vehicles, properties }: Clients, request: Purchase) {
  const { packageName, transaction_type, nid, package: bought, raffleFormValues } = request;
  const { price, productType, name } = typeof bought === 'string' ? { name: bought } : bought;
  if (isProperty(request)) {
    const form = { adId: Number(nid), productType, ...raffleFormValues };
    return (yield* callServer(properties.payPropertiesPackage, form, false, true)).res;
  }
  if (request.zelNextCategory === ZEL_NEXT_CATEGORIES.Vehicles) {
    const form = { amount: price, productType, adId: nid, ...raffleFormValues };
    return (yield* callServer(vehicles.payPackage, form, false, true)).res;
  }
  const form = { package: name, ...raffleFormValues, type: packageName, nid, transaction_type };
  return (yield* callServer(main.buyPackage, form, false, true)).res;
}
