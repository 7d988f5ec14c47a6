import type { BackEndId } from '@/config/BackEnds';
import type { PackageRecord } from '@/services/records/packages';
import type { Id } from '@/services/records/schema';
import { clearLoadingState, createEmptyPayload, createErrorPayload, feature, setError, startLoading } from '../feature';

interface PackagesRequest {
  packageName?: string;
  transaction_type?: string;
  subcategory_id?: Id;
  category_id?: Id;
  zelNextCategory?: BackEndId;
  publishedDate?: string;
}

const initialState = {
  fetching: false,
  error: '',
  packagesList: [] as readonly PackageRecord[],
  /** The parameters of the last request. They are needed to repeat it. */
  requestParams: undefined as PackagesRequest | undefined,
  gatewayURL: '',
  /** Route key of the screen that started the purchase: only that screen opens the payment page. */
  screenKey: '',
};

interface AdInPayment {
  adId: Id;
  /** One of `PackagesType`. */
  type?: string;
  /** Whether the payment publishes the ad; otherwise it promotes the ad. */
  isPublish?: boolean;
  zelNextCategory?: BackEndId;
}

interface Purchase {
  packageName?: string;
  transaction_type?: string;
  nid?: Id;
  /** The newer back ends need the whole package, the main site only its name. */
  package?: PackageRecord | string;
  zelNextCategory?: BackEndId;
  raffleFormValues?: { name?: string; email?: string; phone?: string; vertical?: number };
  screenKey?: string;
}

export const {
  Actions: PackagesActions,
  Types: PackagesTypes,
  Reducer: PackagesReducer,
} = feature({
  state: initialState,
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
    packagesFailure: createErrorPayload,
    /**
     * Stores the packages of a screen again when the screen is focused, because another screen may have replaced them
     * in the store. If `packages` is empty, they are loaded again.
     */
    packagesRestored: (requestParams: PackagesRequest, packages: readonly PackageRecord[]) => ({
      requestParams,
      packages,
    }),
    packagesBuyRequest: ({
      packageName = '',
      transaction_type = '',
      nid = '',
      package: selectedPackage = '',
      zelNextCategory = '',
      raffleFormValues = {},
      screenKey = '',
    }: Purchase) => ({
      packageName,
      transaction_type,
      nid,
      package: selectedPackage,
      zelNextCategory,
      raffleFormValues,
      screenKey,
    }),
    packagesBuySuccess: (gateway_url: string, screenKey = '') => ({ gateway_url, screenKey }),
    paymentOpened: (ad: AdInPayment) => ({ ad }),
    /** The user has closed the payment page before it reported a result. */
    paymentClosed: createEmptyPayload,
    resetError: createEmptyPayload,
    resetOnCall: createEmptyPayload,
  },
  on: {
    packagesRequest: (_, { type: _type, ...requestParams }) => ({
      ...initialState,
      fetching: true,
      requestParams,
    }),
    packagesSuccess: (state, { packages }) => {
      clearLoadingState(state);
      state.packagesList = packages;
    },
    packagesFailure: setError,
    packagesRestored: (state, { requestParams, packages }) => {
      // If packages are already loaded, `fetching` means that a payment is in flight.
      const isPaying = state.fetching && state.packagesList.length > 0;
      state.fetching = isPaying || !packages.length;
      state.error = '';
      state.requestParams = requestParams;
      state.packagesList = packages;
    },
    packagesBuyRequest: (state) => {
      startLoading(state);
      state.gatewayURL = '';
    },
    packagesBuySuccess: (state, { gateway_url, screenKey }) => {
      clearLoadingState(state);
      state.gatewayURL = gateway_url;
      state.screenKey = screenKey;
    },
    // The loading state blocks further payments until the result of this one is known.
    paymentClosed: (state) => {
      if (state.gatewayURL) startLoading(state);
      state.gatewayURL = '';
    },
    resetError: clearLoadingState,
    resetOnCall: (state) => {
      clearLoadingState(state);
      state.gatewayURL = '';
    },
  },
});
