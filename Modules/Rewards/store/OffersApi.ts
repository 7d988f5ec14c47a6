import { createApi } from '@reduxjs/toolkit/query/react';
import { API_METHODS, CACHE_TAGS } from '@/config/CommonEnums';
import { asks, createHttpBaseQuery } from '@/services/createHttpBaseQuery';
import { offerPage } from '@/services/records/offers';
import { type Id, list, needed, number, oneOf, type Read, record, text, turned } from '@/services/records/readers';
import type { ServicesState } from '@/services/storeHolder';
import { AuthActions } from '@/store/auth/slice';
import { FavoriteActions } from '@/store/favourites/slice';
import { isEqual } from '@/store/selectors/isEqual';
import { END_POINTS, REWARDS_URL } from '../config/RewardsConfig';
import { REWARDS_QUERY_ENDPOINTS, REWARDS_SUBSCRIPTION_TYPE_ID } from '../config/RewardsConstants';
import { type OfferListingPage, toCards } from './offers';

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

interface PageQuery {
  curPage: number;
  perPage?: number;
}

/** A first page takes the place of all that were there; a later one is added to them. */
function joinPages(held: OfferListingPage, page: OfferListingPage, { arg: { curPage } }: { arg: PageQuery }) {
  held.offers = curPage === 1 ? page.offers : [...held.offers, ...page.offers];
  held.meta = page.meta;
}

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

    /** One entry holds all pages that have come; a first page starts it anew. */
    [REWARDS_QUERY_ENDPOINTS.GET_FAVORITE_LISTING]: build.query({
      ...asks(turned(offerPage, toCards), (body: PageQuery) => ({ url: END_POINTS.favoritesList, body })),
      serializeQueryArgs: ({ endpointName }) => endpointName,
      merge: joinPages,
      forceRefetch: ({ currentArg, previousArg }) => !isEqual(currentArg, previousArg),
    }),

    /** Answers with the offer when it is a favourite now, with nothing when it is none any more. */
    [REWARDS_QUERY_ENDPOINTS.TOGGLE_FAVORITE_AD]: build.mutation({
      ...asks(list(number), (body: { offerId: Id }) => ({
        url: END_POINTS.toggleFavorite,
        method: API_METHODS.POST,
        body,
      })),
      async onQueryStarted({ offerId }, { dispatch, getState, queryFulfilled }) {
        const answer = await queryFulfilled.catch(() => undefined);
        if (!answer) return;
        const isSaved = answer.data.length > 0;
        if (!isSaved) dispatch(withoutFavourite(Number(offerId)));
        const { count } = (getState() as unknown as { favouriteItems: { count: number } }).favouriteItems;
        dispatch(FavoriteActions.favoriteItemCountSuccess(Math.max(0, count + (isSaved ? 1 : -1))));
      },
    }),
  }),
});

/** Takes an offer out of the favourites that are on screen. */
const withoutFavourite = (offerId: number) =>
  OffersApi.util.updateQueryData(REWARDS_QUERY_ENDPOINTS.GET_FAVORITE_LISTING, { curPage: 1 }, (held) => {
    const left = held.offers.filter(({ id }) => id !== offerId);
    if (left.length === held.offers.length) return;
    held.offers = left;
    held.meta.totalResults = Math.max(0, (held.meta.totalResults ?? 0) - 1);
  });

export const offerEndpoints = OffersApi.endpoints;
export const { useLazyGetDashboardSummaryQuery, useToggleFavoriteAdMutation } = OffersApi;
