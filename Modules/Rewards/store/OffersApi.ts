import { createApi } from '@reduxjs/toolkit/query/react';
import { API_METHODS, CACHE_TAGS } from '@/config/CommonEnums';
import { asks, createHttpBaseQuery } from '@/services/createHttpBaseQuery';
import { isRecord } from '@/services/params';
import { offerPage } from '@/services/records/offers';
import { type Id, list, needed, number, oneOf, type Read, record, text, turned } from '@/services/records/readers';
import { removeUndefinedValues } from '@/services/sharedHelpers';
import { getStore, type ServicesState } from '@/services/storeHolder';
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

export interface PageQuery {
  curPage: number;
  perPage?: number;
}

/** A list that keeps all its pages in one entry; `keyOf` tells one list from another. */
export const pagedList = <Arg extends Partial<PageQuery>>(keyOf: (arg: Arg) => unknown = () => '') => ({
  serializeQueryArgs: ({ endpointName, queryArgs }: { endpointName: string; queryArgs: Arg }) =>
    `${endpointName} ${JSON.stringify(keyOf(queryArgs))}`,
  // A first page takes the place of all that were there; a later one is added to them, each offer once.
  merge(held: OfferListingPage, page: OfferListingPage, { arg }: { arg: Arg }) {
    const known = new Map(((arg.curPage ?? 1) === 1 ? [] : held.offers).map((offer) => [offer.id, offer]));
    for (const offer of page.offers) known.set(offer.id, offer);
    held.offers = [...known.values()];
    held.meta = page.meta;
  },
  forceRefetch: ({ currentArg, previousArg }: { currentArg?: Arg; previousArg?: Arg }) =>
    !isEqual(currentArg, previousArg),
});

/** How the summary is refused to somebody without a plan. */
export const NO_PLAN = 422;
const KEEP = 'keep';

/** The cache of the rewards service's answers; `offerQueries` adds what the first screen does not need. */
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
      // The token is a secret, and the summary is the same with any.
      serializeQueryArgs: ({ endpointName }) => endpointName,
      async onQueryStarted({ authToken }, { dispatch, getState, queryFulfilled }) {
        const plan = await queryFulfilled.then(
          ({ data }) => data.subscriptions[0]?.subscriptionTypeId,
          // After any other failure the plan that is known stays.
          ({ error }) => (isRecord(error) && error.status === NO_PLAN ? undefined : KEEP),
        );
        const isSignedIn = authToken || (getState() as unknown as ServicesState).auth.authToken;
        if (isSignedIn && plan !== KEEP) dispatch(AuthActions.subscriptionTypeIdSuccess(plan));
      },
    }),

    /** One entry holds all pages that have come; a first page starts it anew. */
    [REWARDS_QUERY_ENDPOINTS.GET_FAVORITE_LISTING]: build.query({
      ...asks(turned(offerPage, toCards), (body: PageQuery) => ({ url: END_POINTS.favoritesList, body })),
      ...pagedList<PageQuery>(),
    }),

    /** Which offers the signed-in user has saved, of all or of these. */
    getFavoriteStatus: build.query(
      asks(list(number), (body: { offerIds?: readonly Id[] }) => ({
        url: END_POINTS.toggleFavorite,
        body: removeUndefinedValues(body),
      })),
    ),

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
        const id = Number(offerId);
        if (!isSaved) dispatch(withoutFavourite(id));
        dispatch(
          OffersApi.util.updateQueryData('getFavoriteStatus', {}, (saved) =>
            isSaved ? [...saved, id] : saved.filter((other) => other !== id),
          ),
        );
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

/** For one answer that is as it is now: `dispatch(endpoint.initiate(question, ANEW))`. */
export const ANEW = { forceRefetch: true, subscribe: false } as const;

/** What the signed-in customer has right now, also for the store, which remembers his plan. */
export const freshSummary = () => getStore().dispatch(offerEndpoints.getDashboardSummary.initiate({}, ANEW));

export const {
  useGetFavoriteStatusQuery,
  useGetRewardFavoriteListingQuery,
  useLazyGetDashboardSummaryQuery,
  useLazyGetFavoriteStatusQuery,
  useLazyGetRewardFavoriteListingQuery,
  useToggleFavoriteAdMutation,
} = OffersApi;
