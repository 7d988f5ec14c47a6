import type { RootState } from '../RootReducers';
import { createResultWeakMapMemoizeSelector } from '../selectors/factories';

/**
 * Lists the cheapest package first. Packages whose `label` or `price` is null can't be bought, so they are left out.
 */
export const pricePackageSelector = createResultWeakMapMemoizeSelector(
  [(state: RootState) => state.packages],
  ({ packagesList, ...state }) => ({
    ...state,
    packagesList: packagesList
      .filter(({ label, price }) => label !== null && price)
      .sort((first, second) => Number(first.price) - Number(second.price) || 0),
  }),
);

export const packageGatewaySelector = (state: RootState) => state.packages.gatewayURL;
