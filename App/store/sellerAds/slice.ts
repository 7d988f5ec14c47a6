import type { Id } from '@/services/records/readers';
import type { AdSections } from '../adLists';
import { beginListOf, endList, failList, failure, feature, none } from '../feature';

const initialState = {
  error: '',
  fetching: false,
  refreshing: false,
  /** Identifies the seller, see `getSellerKey`. */
  of: '',
  sellerAdItems: undefined as AdSections | undefined,
};

export const sellerKey = (userId: Id, drupalId: Id) => `${userId}/${drupalId}`;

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
    sellerActiveAdSuccess: (sellerAdItems: AdSections) => ({ sellerAdItems }),
    sellerActiveAdFailure: failure,
    sellerActiveAdReset: none,
  },
  on: {
    sellerActiveAdRequest: (state, { refreshing, user_id, userDrupalId }) =>
      beginListOf(state, initialState, { refreshing, of: sellerKey(user_id, userDrupalId) }),
    sellerActiveAdSuccess: (state, { sellerAdItems }) => {
      endList(state);
      state.sellerAdItems = sellerAdItems;
    },
    sellerActiveAdFailure: failList,
    sellerActiveAdReset: () => initialState,
  },
});
