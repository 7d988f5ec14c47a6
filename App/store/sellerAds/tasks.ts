import { all, put, type SagaGenerator } from 'typed-redux-saga';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { countNewerAds, countProfileAds } from '../myAds/impressions';
import { NEWEST, sellersCars, sellersHomes } from '../myAds/ownLists';
import { FIRST_PAGE } from '../myAds/tasks';
import { SellerActiveAdActions } from './slice';

/** Loads the first ads of a seller from every back end that knows the seller. */
export function* getSellerActiveAdsMainList(
  { main, vehicles, properties }: Clients,
  { user_id, userDrupalId, companyUserId, username }: ReturnType<typeof SellerActiveAdActions.sellerActiveAdRequest>,
) {
  const page = { cur_page: 1, per_page: FIRST_PAGE };
  const homesQuery = sellersHomes(user_id, companyUserId);
  const carsQuery = sellersCars(username);
  try {
    const { homes, cars, others } = yield* all({
      homes: ask(properties.getPropertiesSearch, homesQuery && { ...page, ...homesQuery, sort_by: NEWEST.properties }),
      cars: ask(vehicles.getCarSearch, carsQuery && { ...page, ...carsQuery, sort_by: NEWEST.vehicles }),
      others: ask(
        main.getProfileCurrentAdListing,
        // The number that another back end has given the seller is somebody else's here.
        userDrupalId ? { number_of_ads: FIRST_PAGE, page: 1, user_id: userDrupalId } : undefined,
      ),
    });
    const Properties = transformPropertyAds(CATEGORIES_IDS.Properties, homes?.ads);
    const Cars = transformCarAds(cars?.adsCar);
    const Other = [...(others?.items ?? [])];
    yield* put(SellerActiveAdActions.sellerActiveAdSuccess({ Properties, Cars, Other }));
    yield* countProfileAds(Other, true);
    countNewerAds('properties', Properties);
    countNewerAds('vehicles', Cars);
  } catch (error) {
    yield* put(SellerActiveAdActions.sellerActiveAdFailure(failureMessage(error)));
  }
}

/** A back end that does not know the seller is not asked. */
function* ask<Reply>(operation: Operation<Reply>, query: object | undefined): SagaGenerator<Reply | undefined> {
  return query && (yield* callServer(operation, query, true)).res;
}
