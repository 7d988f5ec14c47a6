import { createApi } from '@reduxjs/toolkit/query/react';
import { CACHE_TAGS } from '@/config/CommonEnums';
import { createHttpBaseQuery } from '@/services/createHttpBaseQuery';
import { itemsOf } from '@/services/params';
import type { Sent } from '@/services/replies';
import type { ServicesState } from '@/services/storeHolder';
import { AuthActions } from '@/store/auth/slice';
import { END_POINTS, REWARDS_URL } from '../config/RewardsConfig';
import {
  REWARDS_QUERY_ENDPOINTS,
  type REWARDS_SUBSCRIPTION_STATUS,
  REWARDS_SUBSCRIPTION_TYPE_ID,
} from '../config/RewardsConstants';

type SentSummary = Sent<{
  subscriptions: readonly {
    status: REWARDS_SUBSCRIPTION_STATUS;
    endDate: string;
    subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID;
  }[];
  rewardsPoints: number;
  redemptionsOffers: number;
}>;

/** A customer's plan, points and claims; the plans of a merchant are left out. */
export type RewardsDashboardSummary = SentSummary & { subscriptions: NonNullable<SentSummary['subscriptions']> };

const customerPlans = [REWARDS_SUBSCRIPTION_TYPE_ID.BASIC, REWARDS_SUBSCRIPTION_TYPE_ID.TRIAL];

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
    [REWARDS_QUERY_ENDPOINTS.GET_DASHBOARD_SUMMARY]: build.query<RewardsDashboardSummary, { authToken?: string }>({
      query: ({ authToken }) => ({
        url: END_POINTS.rewardsSummary,
        config: authToken ? { headers: { Authorization: `Bearer ${authToken}` } } : {},
      }),
      extraOptions: { showError: false },
      transformResponse: (summary: SentSummary | undefined) => ({
        ...summary,
        subscriptions: itemsOf(summary?.subscriptions).filter((plan) =>
          customerPlans.includes(plan.subscriptionTypeId),
        ),
      }),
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
