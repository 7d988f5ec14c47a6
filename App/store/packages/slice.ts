import type { BackEnd } from '@/config/BackEnds';
import type { PackageRecord } from '@/services/records/packages';
import type { Id } from '@/services/records/readers';
import { begin, end, fail, failure, feature, none } from '../feature';

interface PackagesRequest {
  packageName?: string;
  transaction_type?: string;
  subcategory_id?: Id;
  category_id?: Id;
  zelNextCategory?: BackEnd;
  publishedDate?: string;
}

const noPackages = {
  fetching: false,
  error: '',
  packagesList: [] as readonly PackageRecord[],
  /** What they were asked for with, to ask again. */
  asked: undefined as PackagesRequest | undefined,
  /** The payment page of the purchase just started. */
  gatewayURL: '',
  /** The key of the screen that has started it: only there does the page open. */
  startedIn: '',
};

/** An ad whose payment page is open. */
interface PaidAd {
  adId: Id;
  /** The family of its packages. */
  type?: string;
  /** Paid for to be published, not to be promoted. */
  isPublish?: boolean;
  zelNextCategory?: BackEnd;
}

interface Purchase {
  packageName?: string;
  transaction_type?: string;
  nid?: Id;
  /** The newer back ends take the whole package, the main site its name. */
  package?: PackageRecord | string;
  zelNextCategory?: BackEnd;
  raffleFormValues?: { name?: string; email?: string; phone?: string; vertical?: number };
  startedIn?: string;
}

export const {
  Actions: PackagesActions,
  Types: PackagesTypes,
  Reducer: PackagesReducer,
} = feature({
  state: noPackages,
  actions: {
    packagesRequest: ({
      packageName = '',
      transaction_type = '',
      subcategory_id = '',
      category_id = '',
      zelNextCategory = '',
      publishedDate = '',
    }: PackagesRequest) => ({
      packageName,
      transaction_type,
      subcategory_id,
      category_id,
      zelNextCategory,
      publishedDate,
    }),
    packagesSuccess: (packages: readonly PackageRecord[]) => ({ packages }),
    packagesFailure: failure,
    /** Shows an open list again, with the packages that it had: a payment goes on. Without any they are loaded. */
    packagesRestored: (asked: PackagesRequest, packages: readonly PackageRecord[]) => ({ asked, packages }),
    packagesBuyRequest: ({
      packageName = '',
      transaction_type = '',
      nid = '',
      package: bought = '',
      zelNextCategory = '',
      raffleFormValues = {},
      startedIn = '',
    }: Purchase) => ({
      packageName,
      transaction_type,
      nid,
      package: bought,
      zelNextCategory,
      raffleFormValues,
      startedIn,
    }),
    packagesBuySuccess: (gateway_url: string, startedIn = '') => ({ gateway_url, startedIn }),
    paymentOpened: (ad: PaidAd) => ({ ad }),
    /** The page was closed before it told how the payment ended. */
    paymentClosed: none,
    resetError: none,
    resetOnCall: none,
  },
  on: {
    packagesRequest: (_, { type: _type, ...asked }) => ({ ...noPackages, fetching: true, asked }),
    packagesSuccess: (state, { packages }) => {
      end(state);
      state.packagesList = packages;
    },
    packagesFailure: fail,
    packagesRestored: (state, { asked, packages }) => {
      // The other list is awaited no more; a payment is, and packages that had not come.
      const isPaying = state.fetching && state.packagesList.length > 0;
      state.fetching = isPaying || !packages.length;
      state.error = '';
      state.asked = asked;
      state.packagesList = packages;
    },
    packagesBuyRequest: (state) => {
      begin(state);
      state.gatewayURL = '';
    },
    packagesBuySuccess: (state, { gateway_url, startedIn }) => {
      end(state);
      state.gatewayURL = gateway_url;
      state.startedIn = startedIn;
    },
    // Until it is known what became of it, nothing else is paid for.
    paymentClosed: (state) => {
      if (state.gatewayURL) begin(state);
      state.gatewayURL = '';
    },
    resetError: end,
    resetOnCall: (state) => {
      end(state);
      state.gatewayURL = '';
    },
  },
});
