/** The endpoints of the rewards service that aren't needed to show the home screen. */
import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { ANALYTIC_TYPE, API_METHODS, CACHE_IDS, CACHE_TAGS, type CacheTagType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import { defineEndpoint } from '@/services/createHttpBaseQuery';
import { logAdEvent } from '@/services/logAdEvent';
import { getQueryErrorMessage, getQueryErrorStatus } from '@/services/queryErrors';
import { offerPageSchema } from '@/services/records/offers';
import { signedUrlsSchema } from '@/services/records/posting';
import { type Id, type Schema, transform, unknown } from '@/services/records/schema';
import { provideCacheList, removeUndefinedValues, serializeParams } from '@/services/sharedHelpers';
import { uploadHeaders } from '@/services/uploadFile';
import { IAdDetailActions } from '@/store/adDetail/slice';
import type { SearchValues } from '@/store/search/searchValues';
import { showErrorMessage } from '@/utils/flash';
import { getObjectProperty } from '@/utils/ValueHelpers';
import { END_POINTS } from '../config/RewardsConfig';
import { OFFER_STATUS, OFFERS_PER_PAGE, REVIEWS_PER_PAGE, REWARDS_QUERY_ENDPOINTS } from '../config/RewardsConstants';
import { createPagedListCacheOptions, FORCE_REFETCH, OffersApi, type PaginationQuery } from './OffersApi';
import { addLogoUrl, type OfferCardRecord, toOfferListingPage, transformOffersResponse } from './offers';
import {
  claimHistoryPageSchema,
  claimResponseSchema,
  createOfferResponseSchema,
  featuringPermissionSchema,
  filterOrderSchema,
  giftResponseSchema,
  merchantBranchesSchema,
  merchantPlansAndAgencySchema,
  messageResponseSchema,
  type OfferDetailRecord,
  offerDetailSchema,
  offerReviewsResponseSchema,
  redemptionValidationSchema,
  rewardFiltersSchema,
  updateOfferResponseSchema,
} from './records';

const { POST, PUT, PATCH, DELETE } = API_METHODS;
const { MY_OFFERS, OFFER, PREVIEW_OFFER, REDEMPTION_DATA } = CACHE_TAGS;

interface SellerQuery extends PaginationQuery {
  agencyNames: readonly string[];
  search?: string;
}

/**
 * The query for a merchant's own offers. `listType` is only set for the short list in My Ads, which is cached
 * separately from the full list.
 */
interface MerchantQuery extends Partial<PaginationQuery> {
  title?: string;
  listType?: typeof CACHE_IDS.MY_ADS;
  forceRefetch?: boolean;
}

interface OfferBody {
  title: string;
  description: string;
  startDate: string;
  endDate: string;
  redemptionLimit?: number;
  redemptionType: number;
  contactMobile: string;
  contactWhatsapp: string;
  termsAndConditions: string;
  branchIds: readonly number[];
}

export interface OfferCreateBody extends OfferBody {
  categoryId: number;
  subCategoryId: number;
  discountPercentage?: number;
  price?: number;
  voucherPrice?: number;
  images: readonly { uri: string; sortOrder: number }[];
  offerTypeId: number;
  isMultiItems: boolean;
  subscriptionTypeId: number;
}

export interface OfferUpdateBody extends OfferBody {
  offerId: number;
  addImages: readonly { uri: string; sortOrder: number }[];
  removeImages?: readonly number[];
  imageOrders: readonly { id?: number; uri: string; sortOrder: number }[];
  removeBranchIds: readonly number[];
}

export interface GiftOfferBody {
  offerId: number;
  name: string;
  phone: string;
  message: string;
  /** The storage path of the video; empty if there is none. */
  videoUri: string;
  isWhatsapp: boolean;
  email?: string;
}

const createTags = (type: CacheTagType, id: Id = '') => [
  { type, id: CACHE_TAGS.LIST },
  { type, id },
];

const createGetRequest = <Data>(schema: Schema<Data>, url: string) =>
  defineEndpoint<Data, void>(schema, () => ({ url }));

/**
 * Converts search values to the query string of the rewards service. It leaves out the main site's category parameters.
 */
function toSearchQuery({
  im_cl_category,
  cl_category,
  cl_location,
  per_page,
  cur_page,
  keyword,
  ...rest
}: SearchValues) {
  const renamed = { locationIds: cl_location, perPage: per_page, curPage: cur_page, search: keyword };
  return serializeParams(removeUndefinedValues({ ...rest, ...renamed }));
}

/** Shows the error of a failed request. */
function showRequestError(failure: unknown) {
  // RTK Query sets this flag if the request was aborted, as happens on sign-out. This isn't an error for the user.
  if (getObjectProperty(failure, 'isUnhandledError')) return;
  showErrorMessage(getQueryErrorMessage(getObjectProperty(failure, 'error')));
}

/** The result if the server responds with 404, because the user has no offers or isn't a merchant. */
const NO_OFFERS = { offers: [] };

/**
 * Defines the query for the merchant's own offers that have one of these statuses. `listType` isn't sent: it only
 * separates the short list in My Ads from the full list in the cache.
 */
const createMerchantListQuery = (statuses: readonly OFFER_STATUS[]) => ({
  ...defineEndpoint(
    transform(offerPageSchema, toOfferListingPage),
    ({ curPage = 1, perPage = OFFERS_PER_PAGE, title }: MerchantQuery) => ({
      url: `${END_POINTS.dashboardOffers}?${serializeParams({ curPage, perPage, status: statuses, title: title || undefined })}`,
      dataIfNotFound: toOfferListingPage(NO_OFFERS),
    }),
  ),
  ...createPagedListCacheOptions<MerchantQuery>(({ listType, title }) => [listType, title]),
  // An empty list has this tag, too, so that it reloads after the merchant has created the first offer.
  providesTags: (_: unknown, __: unknown, { listType }: MerchantQuery) => [
    { type: MY_OFFERS, id: listType ?? CACHE_TAGS.LIST },
  ],
});

const { PUBLISHED, UNPUBLISHED, EXPIRED } = OFFER_STATUS;

/** The query for the short lists in My Ads. */
export const MY_ADS_OFFERS_QUERY = { curPage: 1, perPage: 10, listType: CACHE_IDS.MY_ADS };

/** The short lists in My Ads, which are reloaded after the merchant has changed an offer. */
const SHORT_LISTS_TAGS = [{ type: MY_OFFERS, id: CACHE_IDS.MY_ADS }];

/** Loads one of the merchant's own offers, which may be unpublished. */
const merchantOfferEndpoint = defineEndpoint(
  transform(offerDetailSchema, transformOffersResponse),
  ({ offerId }: { offerId: Id }) => ({ url: `${END_POINTS.offers}/${offerId}` }),
);

const api = OffersApi.injectEndpoints({
  endpoints: (build) => ({
    getFilters: build.query(createGetRequest(rewardFiltersSchema, END_POINTS.filters)),
    getRewardFilterOrder: build.query(createGetRequest(filterOrderSchema, `${END_POINTS.filters}/order`)),

    getOfferListing: build.query({
      ...defineEndpoint(
        transform(offerPageSchema, (page) => toOfferListingPage(page, { hasLargePictures: true })),
        (searchValues: SearchValues) => ({ url: `${END_POINTS.offers}?${toSearchQuery(searchValues)}` }),
      ),
      providesTags: (page) => provideCacheList(page?.offers),
      async onQueryStarted({ isFeatured }, { queryFulfilled }) {
        const { data } = await queryFulfilled.catch(() => ({ data: undefined }));
        const { subCategoryScreen, searchScreen } = NAVIGATION_SCREENS;
        trackImpressions(data?.offers, isFeatured ? subCategoryScreen : searchScreen);
      },
    }),

    [REWARDS_QUERY_ENDPOINTS.GET_SELLER_OFFER_LISTING]: build.query({
      ...defineEndpoint(transform(offerPageSchema, toOfferListingPage), (query: SellerQuery) => ({
        url: `${END_POINTS.offers}?${serializeParams(removeUndefinedValues(query))}`,
      })),
      ...createPagedListCacheOptions<SellerQuery>(({ agencyNames, search }) => [agencyNames, search]),
      async onQueryStarted(_, { queryFulfilled }) {
        const { data } = await queryFulfilled.catch(() => ({ data: undefined }));
        trackImpressions(data?.offers, NAVIGATION_SCREENS.sellerDetailScreen);
      },
    }),

    getOfferDetail: build.query({
      ...defineEndpoint(transform(offerDetailSchema, transformOffersResponse), ({ offerId }: { offerId: Id }) => ({
        url: `${END_POINTS.offers}/${END_POINTS.details}?${serializeParams({ offerId })}`,
      })),
      providesTags: (offer, _, { offerId }) => createTags(OFFER, offer?.offerId ?? offerId),
      async onQueryStarted({ offerId }, { dispatch, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          dispatch(IAdDetailActions.addRewardOfferDetail(data));
          logAdEvent('rewards', {
            type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION,
            adId: offerId,
            url: NAVIGATION_SCREENS.detailedScreen,
          });
        } catch (failure) {
          if (getQueryErrorStatus(getObjectProperty(failure, 'error')) === 404)
            dispatch(IAdDetailActions.removeRecentAd(offerId, 'rewards'));
        }
      },
    }),

    /** Loads the offer for the page that the merchant opens from My Ads. */
    previewOffer: build.query({
      ...merchantOfferEndpoint,
      providesTags: (offer, _, { offerId }) => createTags(PREVIEW_OFFER, offer?.offerId ?? offerId),
    }),

    /** Loads the merchant's labels and actions for the page that customers see. Hides errors: it works without them. */
    getOwnOffer: build.query({
      ...merchantOfferEndpoint,
      extraOptions: { showError: false },
      providesTags: (_offer, _error, { offerId }) => createTags(PREVIEW_OFFER, offerId),
      // When the page is opened again, the public offer is newer than an earlier response.
      keepUnusedDataFor: 0,
    }),

    /** Loads an offer in the background and updates it wherever it is shown. Hides errors. */
    lookAtOffer: build.query({
      ...merchantOfferEndpoint,
      extraOptions: { showError: false },
      async onQueryStarted(_, { dispatch, queryFulfilled }) {
        const { data } = await queryFulfilled.catch(() => ({ data: undefined }));
        if (data) dispatch(updateShownOffer(data));
      },
    }),

    getOfferReviews: build.query(
      defineEndpoint(
        offerReviewsResponseSchema,
        ({ offerId, curPage = 1, perPage = REVIEWS_PER_PAGE }: { offerId: Id } & Partial<PaginationQuery>) => ({
          url: `${END_POINTS.reviews}/${offerId}?${serializeParams({ curPage, perPage })}`,
        }),
      ),
    ),
    postOfferReview: build.mutation(
      defineEndpoint(messageResponseSchema, (body: { offerId: number; rating: number; review?: string }) => ({
        url: END_POINTS.reviews,
        method: POST,
        body: removeUndefinedValues(body),
      })),
    ),

    /** Returns whether the customer may claim, gift or review an offer. `forceRefetch: true` skips the cache. */
    getRedemptionValidations: build.query({
      ...defineEndpoint(redemptionValidationSchema, ({ offerId }: { offerId: number; forceRefetch?: boolean }) => ({
        url: `${END_POINTS.offerRedemption}/${END_POINTS.details}/${offerId}`,
      })),
      extraOptions: { showError: false },
      forceRefetch: ({ currentArg }) => currentArg?.forceRefetch === true,
      providesTags: [REDEMPTION_DATA],
    }),
    claimOffer: build.mutation({
      ...defineEndpoint(claimResponseSchema, (body: { offerId: number; branchId: number }) => ({
        url: END_POINTS.offerRedemption,
        method: POST,
        body,
      })),
      invalidatesTags: [REDEMPTION_DATA],
    }),
    giftOffer: build.mutation({
      ...defineEndpoint(giftResponseSchema, (body: GiftOfferBody) => ({
        url: `${END_POINTS.offerRedemption}/gift-offer`,
        method: POST,
        body,
      })),
      invalidatesTags: [REDEMPTION_DATA],
    }),
    getRewardsHistory: build.query(
      defineEndpoint(claimHistoryPageSchema, (body: PaginationQuery) => ({ url: END_POINTS.offersHistory, body })),
    ),
    /** Loads the latest claims, to check whether a gift was created although the response was lost. Hides errors. */
    getLastClaims: build.query({
      ...defineEndpoint(claimHistoryPageSchema, () => ({
        url: END_POINTS.offersHistory,
        body: { curPage: 1, perPage: 10 },
      })),
      extraOptions: { showError: false },
    }),

    preCreate: build.query({
      ...createGetRequest(
        transform(merchantPlansAndAgencySchema, ({ user, ...response }) => ({
          ...response,
          user: { agency: addLogoUrl(user?.agency ?? {}) },
        })),
        END_POINTS.preCreate,
      ),
      extraOptions: { showError: false },
    }),
    checkFeatured: build.query(createGetRequest(featuringPermissionSchema, END_POINTS.checkFeatured)),
    getMerchantBranches: build.query(
      defineEndpoint(merchantBranchesSchema, (agencyId: number) => ({
        url: `${END_POINTS.merchantBranches}/${agencyId}`,
      })),
    ),
    getMerchantActiveOffers: build.query(createMerchantListQuery([PUBLISHED])),
    getMerchantUnpublishedOffers: build.query(createMerchantListQuery([UNPUBLISHED, EXPIRED])),

    /** Finds offers by title, to check whether one was created although the response was lost. Hides errors. */
    getOffersOfTitle: build.query({
      ...defineEndpoint(offerPageSchema, (title: string) => ({
        url: END_POINTS.dashboardOffers,
        body: { curPage: 1, perPage: OFFERS_PER_PAGE, status: [PUBLISHED, UNPUBLISHED, EXPIRED], title },
        dataIfNotFound: NO_OFFERS,
      })),
      extraOptions: { showError: false },
    }),
    createOffer: build.mutation({
      ...defineEndpoint(createOfferResponseSchema, (body: OfferCreateBody) => ({
        url: END_POINTS.offers,
        method: POST,
        body: removeUndefinedValues(body),
      })),
      invalidatesTags: (result) => (result ? SHORT_LISTS_TAGS : []),
    }),
    updateOffer: build.mutation({
      ...defineEndpoint(updateOfferResponseSchema, ({ offerId, ...body }: OfferUpdateBody) => ({
        url: `${END_POINTS.offers}/${offerId}`,
        method: PUT,
        body,
      })),
      invalidatesTags: (result) => (result ? SHORT_LISTS_TAGS : []),
    }),
    deleteOffer: build.mutation({
      ...defineEndpoint(messageResponseSchema, ({ offerId }: { offerId: number; showError?: boolean }) => ({
        url: END_POINTS.offers,
        method: DELETE,
        data: { offerIds: [offerId] },
      })),
      extraOptions: { showError: false },
      invalidatesTags: (result) => (result ? SHORT_LISTS_TAGS : []),
      async onQueryStarted({ offerId, showError = true }, { dispatch, queryFulfilled }) {
        try {
          await queryFulfilled;
          dispatch(removeFromMerchantLists([offerId]));
        } catch (failure) {
          if (showError) showRequestError(failure);
        }
      },
    }),
    updateOfferStatus: build.mutation({
      ...defineEndpoint(
        messageResponseSchema,
        ({ offerIds, action }: { offerIds: readonly number[]; action: NEXT_STATUS_ACTIONS_IDS }) => ({
          url: `${END_POINTS.offerStatus}?${serializeParams({ action })}`,
          method: PATCH,
          body: { offerIds },
        }),
      ),
      invalidatesTags: (result, _, { offerIds }) =>
        result ? [...SHORT_LISTS_TAGS, { type: PREVIEW_OFFER, id: offerIds[0] }] : [],
      async onQueryStarted({ offerIds, action }, { dispatch, queryFulfilled }) {
        const response = await queryFulfilled.catch(() => undefined);
        if (!response) return;
        const previousList = listLeftAfterAction[action];
        if (previousList) {
          dispatch(removeFromMerchantLists(offerIds, [previousList]));
          return;
        }
        // After other actions the offers stay in their list, but their labels and actions change.
        for (const offerId of offerIds) dispatch(reloadOffer(offerId));
      },
    }),

    /** Returns an upload URL for each path. `fileType` is 1 for pictures and 2 for videos. */
    getSignedUrl: build.query(
      defineEndpoint(
        signedUrlsSchema,
        ({ fileType, mediaPaths }: { fileType: 1 | 2; mediaPaths: readonly string[] }) => ({
          url: `${END_POINTS.generateSignedUrl}?${serializeParams({ fileType, path: mediaPaths })}`,
        }),
      ),
    ),
    uploadImage: build.mutation(
      defineEndpoint(unknown, ({ endpoint, uri, type }: { endpoint: string; uri: string; type?: string }) => ({
        url: endpoint,
        method: PUT,
        file: { uri, type },
        config: { headers: type ? { ...uploadHeaders, 'Content-Type': type } : uploadHeaders },
      })),
    ),
  }),
});

function trackImpressions(offers: readonly { id: number }[] = [], screen: string) {
  const impressions = offers.map(({ id }) => id);
  if (!impressions.length) return;
  logAdEvent('rewards', { type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION, impressions, url: screen });
}

type MerchantList = 'getMerchantActiveOffers' | 'getMerchantUnpublishedOffers';

/** The list that an offer leaves, keyed by the action that the merchant has run on it. */
const listLeftAfterAction: Partial<Record<NEXT_STATUS_ACTIONS_IDS, MerchantList>> = {
  [NEXT_STATUS_ACTIONS_IDS.PUBLISH]: 'getMerchantUnpublishedOffers',
  [NEXT_STATUS_ACTIONS_IDS.UNPUBLISH]: 'getMerchantActiveOffers',
};

type ApiState = Parameters<typeof api.util.selectCachedArgsForQuery>[0];

type Offers = readonly OfferCardRecord[];
type Thunk = ThunkAction<void, ApiState, unknown, UnknownAction>;

const MERCHANT_LISTS: readonly MerchantList[] = ['getMerchantActiveOffers', 'getMerchantUnpublishedOffers'];

/** Finds the merchant's lists in the cache, including their search results. */
const findMerchantLists = (state: ApiState, lists = MERCHANT_LISTS) =>
  lists.flatMap((list) => api.util.selectCachedArgsForQuery(state, list).map((query) => ({ list, query })));

const updateMerchantList = (list: MerchantList, query: MerchantQuery, change: (offers: Offers) => Offers) =>
  api.util.updateQueryData(list, query, (cached) => {
    cached.offers = change(cached.offers);
  });

/** Identifies the latest removal of each offer from a list, by offer id. */
const latestRemovals = new Map<number, symbol>();

function removeFromMerchantLists(offerIds: readonly number[], lists = MERCHANT_LISTS): Thunk {
  return (dispatch, getState) => {
    const removal = Symbol('removal');
    for (const id of offerIds) latestRemovals.set(id, removal);
    // An offer that has been removed from the other list since, such as one that was published again, is back in this one.
    const isRemoved = ({ id }: OfferCardRecord) => latestRemovals.get(id) === removal;
    for (const { list, query } of findMerchantLists(getState(), lists)) {
      const removeOffers = () =>
        dispatch(updateMerchantList(list, query, (offers) => offers.filter((offer) => !isRemoved(offer))));
      removeOffers();
      // If the list is loading now, it may still arrive with the removed offers.
      void dispatch(api.util.getRunningQueryThunk(list, query))?.then(removeOffers);
    }
  };
}

/** Updates an offer on its open page, and its labels and actions in the merchant's cached lists. */
function updateShownOffer(offer: OfferDetailRecord): Thunk {
  const { offerId, labels, actions = [] } = offer;
  const updateCard = (card: OfferCardRecord) => (card.id === offerId ? { ...card, labels, actions } : card);
  return (dispatch, getState) => {
    dispatch(api.util.updateQueryData('previewOffer', { offerId }, () => offer));
    for (const { list, query } of findMerchantLists(getState()))
      dispatch(updateMerchantList(list, query, (offers) => offers.map(updateCard)));
  };
}

/** Loads an offer in the background and updates it wherever it is shown. */
function reloadOffer(offerId: number): Thunk {
  return (dispatch) => void dispatch(api.endpoints.lookAtOffer.initiate({ offerId }, FORCE_REFETCH));
}

export const offerQueries = api.endpoints;
export const {
  useClaimOfferMutation,
  useCreateOfferMutation,
  useGetFiltersQuery,
  useGetMerchantBranchesQuery,
  useGetOfferListingQuery,
  useGetOfferReviewsQuery,
  useGetOwnOfferQuery,
  useGetRedemptionValidationsQuery,
  useGetRewardFilterOrderQuery,
  useGetSellerOfferListingQuery,
  useGiftOfferMutation,
  useLazyCheckFeaturedQuery,
  useLazyGetMerchantActiveOffersQuery,
  useLazyGetMerchantUnpublishedOffersQuery,
  useGetOfferDetailQuery,
  useLazyGetOfferDetailQuery,
  useLazyGetOfferListingQuery,
  useLazyGetOfferReviewsQuery,
  useLazyGetRewardsHistoryQuery,
  useLazyGetSellerOfferListingQuery,
  useLazyGetSignedUrlQuery,
  useLazyPreCreateQuery,
  useLazyPreviewOfferQuery,
  usePreviewOfferQuery,
  usePostOfferReviewMutation,
  useUpdateOfferMutation,
  useUpdateOfferStatusMutation,
  useUploadImageMutation,
} = api;
