import type { Id } from '@/services/records/schema';
import type { AdsBySection } from '../adLists';
import {
  clearListLoadingState,
  createEmptyPayload,
  createErrorPayload,
  feature,
  setListError,
  switchListAndStartLoading,
} from '../feature';

const initialState = {
  error: '',
  fetching: false,
  refreshing: false,
  /** Identifies the seller, see `getSellerKey`. */
  listKey: '',
  sellerAdItems: undefined as AdsBySection | undefined,
};

export const getSellerKey = (userId: Id, drupalId: Id) => `${userId}/${drupalId}`;

export const {
  Actions: SellerActiveAdActions,
  Types: SellerActiveAdTypes,
  Reducer: SellerActiveAdReducer,
} = feature({
  state: initialState,
  actions: {
    sellerActiveAdRequest: (
      refreshing: boolean,
      user_id: Id,
      userDrupalId: Id,
      companyUserId: Id,
      username: string,
    ) => ({ refreshing, user_id, userDrupalId, companyUserId, username }),
    sellerActiveAdSuccess: (sellerAdItems: AdsBySection) => ({ sellerAdItems }),
    sellerActiveAdFailure: createErrorPayload,
    sellerActiveAdReset: createEmptyPayload,
  },
  on: {
    sellerActiveAdRequest: (state, { refreshing, user_id, userDrupalId }) =>
      switchListAndStartLoading(state, initialState, { refreshing, listKey: getSellerKey(user_id, userDrupalId) }),
    sellerActiveAdSuccess: (state, { sellerAdItems }) => {
      clearListLoadingState(state);
      state.sellerAdItems = sellerAdItems;
    },
    sellerActiveAdFailure: setListError,
    sellerActiveAdReset: () => initialState,
  },
});
