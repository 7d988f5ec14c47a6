import { createApi } from '@reduxjs/toolkit/query/react';
import { CACHE_TAGS } from '@/config/CommonEnums';
import { asks, createHttpBaseQuery } from '@/services/createHttpBaseQuery';
import { list, needed, number, oneOf, type Read, record, text, turned } from '@/services/records/readers';
import type { ServicesState } from '@/services/storeHolder';
import { AuthActions } from '@/store/auth/slice';
import { END_POINTS, REWARDS_URL } from '../config/RewardsConfig';
import { REWARDS_QUERY_ENDPOINTS, REWARDS_SUBSCRIPTION_TYPE_ID } from '../config/RewardsConstants';

const { BASIC, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;

/** Plans of other types are a merchant's. */
const customerPlan = record({
  /** One of `REWARDS_SUBSCRIPTION_STATUS`. */
  status: number,
  endDate: text,
  subscriptionTypeId: needed(oneOf(BASIC, TRIAL)),
});

/** A customer's plan, points and claims. */
const dashboardSummary = turned(
  record({ subscriptions: list(customerPlan), rewardsPoints: number, redemptionsOffers: number }),
  ({ subscriptions = [], ...summary }) => ({ ...summary, subscriptions }),
);
export type RewardsDashboardSummary = Read<typeof dashboardSummary>;

/** The cache of the rewards service's answers. */
export const OffersApi = createApi({
  reducerPath: 'OffersApi',
  baseQuery: createHttpBaseQuery({ baseURL: REWARDS_URL }),
  tagTypes: [
    CACHE_TAGS.OFFERS,
    CACHE_TAGS.PREVIEW_OFFER,
    CACHE_TAGS.OFFER,
    CACHE_TAGS.MY_OFFERS,
    CACHE_TAGS.REDEMPTION_DATA,
  ],
  endpoints: (build) => ({
    /** Sign-in asks with the new token, which the store does not hold yet. */
    [REWARDS_QUERY_ENDPOINTS.GET_DASHBOARD_SUMMARY]: build.query({
      ...asks(dashboardSummary, ({ authToken }: { authToken?: string }) => ({
        url: END_POINTS.rewardsSummary,
        config: authToken ? { headers: { Authorization: `Bearer ${authToken}` } } : {},
      })),
      extraOptions: { showError: false },
      async onQueryStarted({ authToken }, { dispatch, getState, queryFulfilled }) {
        const { data } = await queryFulfilled.catch(() => ({ data: undefined }));
        const isSignedIn = authToken || (getState() as unknown as ServicesState).auth.authToken;
        if (data && isSignedIn)
          dispatch(AuthActions.subscriptionTypeIdSuccess(data.subscriptions[0]?.subscriptionTypeId));
      },
    }),
  }),
});

export const offerEndpoints = OffersApi.endpoints;
export const { useLazyGetDashboardSummaryQuery } = OffersApi;
