import { createApi } from '@reduxjs/toolkit/query/react';
import { API_METHODS, CACHE_TAGS } from '@/config/CommonEnums';
import { createHttpBaseQuery, defineEndpoint } from '@/services/createHttpBaseQuery';
import { getQueryErrorStatus } from '@/services/queryErrors';
import { offerPageSchema } from '@/services/records/offers';
import {
  array,
  date,
  type Id,
  type Infer,
  number,
  object,
  oneOf,
  required,
  transform,
} from '@/services/records/schema';
import { removeUndefinedValues } from '@/services/sharedHelpers';
import { getStore, type PartialRootState } from '@/services/storeHolder';
import { AuthActions } from '@/store/auth/slice';
import { FavoriteActions } from '@/store/favourites/slice';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { getObjectProperty } from '@/utils/ValueHelpers';
import { END_POINTS, REWARDS_URL } from '../config/RewardsConfig';
import { REWARDS_QUERY_ENDPOINTS, REWARDS_SUBSCRIPTION_TYPE_ID } from '../config/RewardsConstants';
import { type OfferListingPage, toOfferListingPage } from './offers';

const { BASIC, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;

/** A plan for customers. Plans of other types are for merchants, and are left out. */
const customerPlanSchema = object({
  /** One of `REWARDS_SUBSCRIPTION_STATUS`. */
  status: number,
  endDate: date,
  subscriptionTypeId: required(oneOf(BASIC, TRIAL)),
});

const dashboardSummarySchema = transform(
  object({ subscriptions: array(customerPlanSchema), rewardsPoints: number, redemptionsOffers: number }),
  ({ subscriptions = [], ...summary }) => ({ ...summary, subscriptions }),
);
export type RewardsDashboardSummary = Infer<typeof dashboardSummarySchema>;

/** Returns the customer's current or last plan, which the server lists first. */
export const getCustomerPlan = (summary?: RewardsDashboardSummary) => summary?.subscriptions[0];

export interface PaginationQuery {
  curPage: number;
  perPage?: number;
}

/**
 * Creates query options that cache all pages of a list as one entry. `keyOf` returns what distinguishes the lists, such
 * as the search text.
 */
export const createPagedListCacheOptions = <Arg extends Partial<PaginationQuery> & { forceRefetch?: boolean }>(
  keyOf: (arg: Arg) => unknown = () => '',
) => ({
  serializeQueryArgs: ({ endpointName, queryArgs }: { endpointName: string; queryArgs: Arg }) =>
    `${endpointName} ${JSON.stringify(keyOf(queryArgs))}`,
  // The first page replaces the cached list. Later pages are appended, without duplicates.
  merge(cached: OfferListingPage, page: OfferListingPage, { arg }: { arg: Arg }) {
    const isFirstPage = (arg.curPage ?? 1) === 1;
    const allOffers = isFirstPage ? page.offers : [...cached.offers, ...page.offers];
    const offersById = new Map(allOffers.map((offer) => [offer.id, offer]));
    cached.offers = [...offersById.values()];
    cached.meta = page.meta;
  },
  // A repeated request for the same page is answered from the cache, unless its argument has `forceRefetch: true`.
  forceRefetch: ({ currentArg, previousArg }: { currentArg?: Arg; previousArg?: Arg }) =>
    currentArg?.forceRefetch === true || !isDeepEqual(currentArg, previousArg),
});

/** The summary request fails with this HTTP status code if the user has no plan. */
const NO_PLAN_HTTP_STATUS = 422;

/** The API client of the rewards service. The endpoints that the home screen doesn't need are in `offerQueries.ts`. */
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
    /** With `authToken`, the summary can be loaded before the store contains the token. */
    [REWARDS_QUERY_ENDPOINTS.GET_DASHBOARD_SUMMARY]: build.query({
      ...defineEndpoint(dashboardSummarySchema, ({ authToken }: { authToken?: string }) => ({
        url: END_POINTS.rewardsSummary,
        config: authToken ? { headers: { Authorization: `Bearer ${authToken}` } } : {},
      })),
      extraOptions: { showError: false, expectedStatus: NO_PLAN_HTTP_STATUS },
      // Keeps the token out of the cache key: it is secret, and the summary doesn't depend on it.
      serializeQueryArgs: ({ endpointName }) => endpointName,
      async onQueryStarted({ authToken }, { dispatch, getState, queryFulfilled }) {
        let summary: RewardsDashboardSummary | undefined;
        try {
          summary = (await queryFulfilled).data;
        } catch (failure) {
          // After any other error, the user may still have a plan, so keep the one in the store.
          if (getQueryErrorStatus(getObjectProperty(failure, 'error')) !== NO_PLAN_HTTP_STATUS) return;
        }
        const isSignedIn = authToken || (getState() as unknown as PartialRootState).auth.authToken;
        if (isSignedIn) dispatch(AuthActions.subscriptionTypeIdSuccess(getCustomerPlan(summary)?.subscriptionTypeId));
      },
    }),

    [REWARDS_QUERY_ENDPOINTS.GET_FAVORITE_LISTING]: build.query({
      ...defineEndpoint(transform(offerPageSchema, toOfferListingPage), (body: PaginationQuery) => ({
        url: END_POINTS.favoritesList,
        body,
      })),
      ...createPagedListCacheOptions<PaginationQuery>(),
    }),

    /** Returns the ids of the user's favourite offers. With `offerIds`, only these offers are checked. */
    getFavoriteStatus: build.query(
      defineEndpoint(array(number), (body: { offerIds?: readonly Id[] }) => ({
        url: END_POINTS.toggleFavorite,
        body: removeUndefinedValues(body),
      })),
    ),

    /** Adds an offer to the favourites, or removes it. The response is empty if it was removed. */
    [REWARDS_QUERY_ENDPOINTS.TOGGLE_FAVORITE_AD]: build.mutation({
      ...defineEndpoint(array(number), (body: { offerId: Id }) => ({
        url: END_POINTS.toggleFavorite,
        method: API_METHODS.POST,
        body,
      })),
      async onQueryStarted({ offerId }, { dispatch, getState, queryFulfilled }) {
        const response = await queryFulfilled.catch(() => undefined);
        if (!response) return;
        const isSaved = response.data.length > 0;
        const id = Number(offerId);
        if (!isSaved) dispatch(removeFromFavourites(id));
        dispatch(
          OffersApi.util.updateQueryData('getFavoriteStatus', {}, (favouriteIds) =>
            isSaved ? [...favouriteIds, id] : favouriteIds.filter((favouriteId) => favouriteId !== id),
          ),
        );
        const { count } = (getState() as unknown as { favouriteItems: { count: number } }).favouriteItems;
        dispatch(FavoriteActions.favoriteItemCountSuccess(Math.max(0, count + (isSaved ? 1 : -1))));
      },
    }),
  }),
});

/** Removes an offer from the cached favourites. */
function removeFromFavourites(offerId: number) {
  // The cache has a single entry for all pages of the favourites, which the query for page 1 selects.
  const query = { curPage: 1 };
  return OffersApi.util.updateQueryData(REWARDS_QUERY_ENDPOINTS.GET_FAVORITE_LISTING, query, (cached) => {
    const remaining = cached.offers.filter(({ id }) => id !== offerId);
    if (remaining.length === cached.offers.length) return;
    cached.offers = remaining;
    cached.meta.totalResults = Math.max(0, (cached.meta.totalResults ?? 0) - 1);
  });
}

export const offerEndpoints = OffersApi.endpoints;

/** Options for a single request that skips the cache: `dispatch(endpoint.initiate(args, FORCE_REFETCH))`. */
export const FORCE_REFETCH = { forceRefetch: true, subscribe: false } as const;

/**
 * Loads the customer's plan and reward points again, which also updates the plan in the `auth` slice. A customer
 * without a plan has no summary; this isn't an error.
 */
export async function refetchDashboardSummary() {
  const { data, error } = await getStore().dispatch(offerEndpoints.getDashboardSummary.initiate({}, FORCE_REFETCH));
  if (!error) return { summary: data };
  // After an error, `data` is still the previous summary, so don't return it.
  return { error: getQueryErrorStatus(error) === NO_PLAN_HTTP_STATUS ? undefined : error };
}

export const {
  useGetFavoriteStatusQuery,
  useGetRewardFavoriteListingQuery,
  useLazyGetDashboardSummaryQuery,
  useLazyGetFavoriteStatusQuery,
  useLazyGetRewardFavoriteListingQuery,
  useToggleFavoriteAdMutation,
} = OffersApi;
