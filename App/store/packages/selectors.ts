import type { RootState } from '../RootReducers';
import { createResultWeakMapMemoizeSelector } from '../selectors/factories';

/** The packages that can be bought, the cheapest first. */
export const pricePackageSelector = createResultWeakMapMemoizeSelector(
  [(state: RootState) => state.packages],
  ({ packagesList, ...others }) => ({
    ...others,
    packagesList: packagesList
      .filter(({ label, price }) => label !== null && price)
      .sort((one, other) => Number(one.price) - Number(other.price) || 0),
  }),
);

export const packageGatewaySelector = (state: RootState) => state.packages.gatewayURL;
