/** All that the rewards screens ask their service, beyond what the first screen needs of it. */
import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { ANALYTIC_TYPE, API_METHODS, CACHE_IDS, CACHE_TAGS, type CacheTag } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import { asks } from '@/services/createHttpBaseQuery';
import { statusOf, textOf } from '@/services/queryFailures';
import { offerPage } from '@/services/records/offers';
import { signedAddresses } from '@/services/records/posting';
import { anything, type Id, type Reader, turned } from '@/services/records/readers';
import { provideCacheList, removeUndefinedValues, serializeParams } from '@/services/sharedHelpers';
import { tellSharedService } from '@/services/tellSharedService';
import { storageHeaders } from '@/services/uploadFile';
import { IAdDetailActions } from '@/store/adDetail/slice';
import type { SearchValues } from '@/store/search/searchValues';
import { isEqual } from '@/store/selectors/isEqual';
import { showErrorMessage } from '@/utils/flash';
import { memberOf } from '@/utils/ValueHelpers';
import { END_POINTS } from '../config/RewardsConfig';
import {
  OFFER_STATUS,
  OFFERS_PER_PAGE,
  REVIEWS_PER_PAGE,
  REWARD_STYLE_NAME,
  REWARDS_QUERY_ENDPOINTS,
} from '../config/RewardsConstants';
import { ANEW, OffersApi, type PageQuery, pagedList } from './OffersApi';
import { type OfferCardRecord, type OfferDetailRecord, toCards, transformOffersResponse, withLogo } from './offers';
import {
  claim,
  createdOffer,
  featuredCheck,
  filterOrder,
  gift,
  historyPage,
  merchantBranches,
  preCreateReply,
  redemptionValidation,
  reviewPage,
  rewardFilters,
  storedOffer,
  told,
  wholeOffer,
} from './records';

const { POST, PUT, PATCH, DELETE } = API_METHODS;
const { MY_OFFERS, OFFER, PREVIEW_OFFER, REDEMPTION_DATA } = CACHE_TAGS;

/** The offers of one merchant. */
interface SellerQuery extends PageQuery {
  agencyNames: readonly string[];
  search?: string;
}

/** A merchant's own offers: those of My Ads (`listType`), or the full list that can be searched. */
interface MerchantQuery extends Partial<PageQuery> {
  title?: string;
  listType?: typeof CACHE_IDS.MY_ADS;
  forceRefetch?: boolean;
}

/** What an offer says, as its form writes it. */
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
  /** Left out when all have stayed. */
  removeImages?: readonly number[];
  imageOrders: readonly { id?: number; uri: string; sortOrder: number }[];
  removeBranchIds: readonly number[];
}

export interface GiftOfferBody {
  offerId: number;
  name: string;
  phone: string;
  message: string;
  /** Where the video was stored; empty without one. */
  videoUri: string;
  isWhatsapp: boolean;
  email?: string;
}

const tagged = (type: CacheTag, id: Id = '') => [
  { type, id: CACHE_TAGS.LIST },
  { type, id },
];

/** The only answer of an address. */
const reads = <Answer>(answer: Reader<Answer>, url: string) => asks<Answer, void>(answer, () => ({ url }));

/** A search as the rewards service reads it; what chooses another back end stays here. */
function searchText({ im_cl_category, cl_category, cl_location, per_page, cur_page, keyword, ...rest }: SearchValues) {
  const renamed = { locationIds: cl_location, perPage: per_page, curPage: cur_page, search: keyword };
  return serializeParams(removeUndefinedValues({ ...rest, ...renamed }));
}

/** Says why a request failed, unless it was given up as its user signed out. */
const tell = (failure: unknown) => {
  if (!memberOf(failure, 'isUnhandledError')) showErrorMessage(textOf(memberOf(failure, 'error')));
};

/** How a merchant without offers is answered, and a user who is no merchant. */
const NO_OFFERS = { offers: [] };

/** The merchant's own offers in these states, page by page. */
const merchantList = (statuses: readonly OFFER_STATUS[]) => ({
  ...asks(turned(offerPage, toCards), ({ curPage = 1, perPage = OFFERS_PER_PAGE, title }: MerchantQuery) => ({
    url: `${END_POINTS.dashboardOffers}?${serializeParams({ curPage, perPage, status: statuses, title: title || undefined })}`,
    none: toCards(NO_OFFERS),
  })),
  ...pagedList<MerchantQuery>(({ listType, title }) => [listType, title]),
  forceRefetch: ({ currentArg, previousArg }: { currentArg?: MerchantQuery; previousArg?: MerchantQuery }) =>
    currentArg?.forceRefetch === true || !isEqual(currentArg, previousArg),
  // Also without offers, so that the first one appears.
  providesTags: (_: unknown, __: unknown, { listType }: MerchantQuery) => [
    { type: MY_OFFERS, id: listType ?? CACHE_TAGS.LIST },
  ],
});

const { PUBLISHED, UNPUBLISHED, EXPIRED } = OFFER_STATUS;

const stored = { myOffers: [{ type: MY_OFFERS, id: CACHE_IDS.MY_ADS }] };

const api = OffersApi.injectEndpoints({
  endpoints: (build) => ({
    getFilters: build.query(reads(rewardFilters, END_POINTS.filters)),

    /** The last entry is the service's own. */
    getRewardFilterOrder: build.query(
      reads(
        turned(filterOrder, (entries) => entries.slice(0, -1)),
        `${END_POINTS.filters}/order`,
      ),
    ),

    getOfferListing: build.query({
      ...asks(
        turned(offerPage, (page) => toCards(page, REWARD_STYLE_NAME.DETAIL_COVER, false)),
        (searchValues: SearchValues) => ({ url: `${END_POINTS.offers}?${searchText(searchValues)}` }),
      ),
      providesTags: (page) => provideCacheList(page?.offers),
      async onQueryStarted({ isFeatured }, { queryFulfilled }) {
        const { data } = await queryFulfilled.catch(() => ({ data: undefined }));
        const { subCategoryScreen, searchScreen } = NAVIGATION_SCREENS;
        countSeen(data?.offers, isFeatured ? subCategoryScreen : searchScreen);
      },
    }),

    [REWARDS_QUERY_ENDPOINTS.GET_SELLER_OFFER_LISTING]: build.query({
      ...asks(turned(offerPage, toCards), (query: SellerQuery) => ({
        url: `${END_POINTS.offers}?${serializeParams(removeUndefinedValues(query))}`,
      })),
      ...pagedList<SellerQuery>(({ agencyNames, search }) => [agencyNames, search]),
      async onQueryStarted(_, { queryFulfilled }) {
        const { data } = await queryFulfilled.catch(() => ({ data: undefined }));
        countSeen(data?.offers, NAVIGATION_SCREENS.sellerDetailScreen);
      },
    }),

    getOfferDetail: build.query({
      ...asks(turned(wholeOffer, transformOffersResponse), ({ offerId }: { offerId: Id }) => ({
        url: `${END_POINTS.offers}/${END_POINTS.details}?${serializeParams({ offerId })}`,
      })),
      providesTags: (offer, _, { offerId }) => tagged(OFFER, offer?.offerId ?? offerId),
      async onQueryStarted({ offerId }, { dispatch, queryFulfilled }) {
        try {
          const { data } = await queryFulfilled;
          dispatch(IAdDetailActions.addRewardOfferDetail(data));
          tellSharedService('rewards', {
            type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION,
            adId: offerId,
            url: NAVIGATION_SCREENS.detailedScreen,
          });
        } catch (failure) {
          if (statusOf(memberOf(failure, 'error')) === 404)
            dispatch(IAdDetailActions.removeRecentAd(offerId, 'rewards'));
        }
      },
    }),

    /** The merchant's own offer, also one that is not published. */
    previewOffer: build.query({
      ...asks(turned(wholeOffer, transformOffersResponse), ({ offerId }: { offerId: Id }) => ({
        url: `${END_POINTS.offers}/${offerId}`,
      })),
      providesTags: (offer, _, { offerId }) => tagged(PREVIEW_OFFER, offer?.offerId ?? offerId),
    }),

    /** The same in the background, to see whether it has changed, also where it stands: a failure is not shown. */
    lookAtOffer: build.query({
      ...asks(turned(wholeOffer, transformOffersResponse), (offerId: Id) => ({
        url: `${END_POINTS.offers}/${offerId}`,
      })),
      extraOptions: { showError: false },
      async onQueryStarted(_, { dispatch, getState, queryFulfilled }) {
        const { data } = await queryFulfilled.catch(() => ({ data: undefined }));
        if (data) dispatch(showAsItIs(data, getState));
      },
    }),

    getOfferReviews: build.query(
      asks(
        reviewPage,
        ({ offerId, curPage = 1, perPage = REVIEWS_PER_PAGE }: { offerId: Id } & Partial<PageQuery>) => ({
          url: `${END_POINTS.reviews}/${offerId}?${serializeParams({ curPage, perPage })}`,
        }),
      ),
    ),
    postOfferReview: build.mutation(
      asks(told, (body: { offerId: number; rating: number; review?: string }) => ({
        url: END_POINTS.reviews,
        method: POST,
        body: removeUndefinedValues(body),
      })),
    ),

    /** Asked anew whenever somebody is about to claim: `{ offerId, forceRefetch: true }`. */
    getRedemptionValidations: build.query({
      ...asks(redemptionValidation, ({ offerId }: { offerId: number; forceRefetch?: boolean }) => ({
        url: `${END_POINTS.offerRedemption}/${END_POINTS.details}/${offerId}`,
      })),
      extraOptions: { showError: false },
      forceRefetch: ({ currentArg }) => currentArg?.forceRefetch === true,
      providesTags: [REDEMPTION_DATA],
    }),
    claimOffer: build.mutation({
      ...asks(claim, (body: { offerId: number; branchId: number }) => ({
        url: END_POINTS.offerRedemption,
        method: POST,
        body,
      })),
      invalidatesTags: [REDEMPTION_DATA],
    }),
    giftOffer: build.mutation({
      ...asks(gift, (body: GiftOfferBody) => ({ url: `${END_POINTS.offerRedemption}/gift-offer`, method: POST, body })),
      invalidatesTags: [REDEMPTION_DATA],
    }),
    getRewardsHistory: build.query(asks(historyPage, (body: PageQuery) => ({ url: END_POINTS.offersHistory, body }))),
    /** To see whether a gift has arrived whose answer was lost; a failure is not shown. */
    getLastClaims: build.query({
      ...asks(historyPage, () => ({ url: END_POINTS.offersHistory, body: { curPage: 1, perPage: 10 } })),
      extraOptions: { showError: false },
    }),

    preCreate: build.query({
      ...reads(
        turned(preCreateReply, ({ user, ...reply }) => ({ ...reply, user: { agency: withLogo(user?.agency ?? {}) } })),
        END_POINTS.preCreate,
      ),
      extraOptions: { showError: false },
    }),
    checkFeatured: build.query(reads(featuredCheck, END_POINTS.checkFeatured)),
    getMerchantBranches: build.query(
      asks(merchantBranches, (agencyId: number) => ({ url: `${END_POINTS.merchantBranches}/${agencyId}` })),
    ),
    getMerchantActiveOffers: build.query(merchantList([PUBLISHED])),
    getMerchantUnpublishedOffers: build.query(merchantList([UNPUBLISHED, EXPIRED])),

    /** To see whether an offer has arrived whose answer was lost; a failure is not shown. */
    getOffersOfTitle: build.query({
      ...asks(offerPage, (title: string) => ({
        url: END_POINTS.dashboardOffers,
        body: { curPage: 1, perPage: OFFERS_PER_PAGE, status: [PUBLISHED, UNPUBLISHED, EXPIRED], title },
        none: NO_OFFERS,
      })),
      extraOptions: { showError: false },
    }),
    createOffer: build.mutation({
      ...asks(createdOffer, (body: OfferCreateBody) => ({
        url: END_POINTS.offers,
        method: POST,
        body: removeUndefinedValues(body),
      })),
      invalidatesTags: (result) => (result ? stored.myOffers : []),
    }),
    updateOffer: build.mutation({
      ...asks(storedOffer, ({ offerId, ...body }: OfferUpdateBody) => ({
        url: `${END_POINTS.offers}/${offerId}`,
        method: PUT,
        body,
      })),
      invalidatesTags: (result) => (result ? stored.myOffers : []),
    }),
    deleteOffer: build.mutation({
      ...asks(told, ({ offerId }: { offerId: number; showError?: boolean }) => ({
        url: END_POINTS.offers,
        method: DELETE,
        data: { offerIds: [offerId] },
      })),
      extraOptions: { showError: false },
      invalidatesTags: (result) => (result ? stored.myOffers : []),
      async onQueryStarted({ offerId, showError = true }, { dispatch, getState, queryFulfilled }) {
        try {
          await queryFulfilled;
          dispatch(changeLists(without([offerId]), getState));
        } catch (failure) {
          if (showError) tell(failure);
        }
      },
    }),
    updateOfferStatus: build.mutation({
      ...asks(told, ({ offerIds, action }: { offerIds: readonly number[]; action: NEXT_STATUS_ACTIONS_IDS }) => ({
        url: `${END_POINTS.offerStatus}?${serializeParams({ action })}`,
        method: PATCH,
        body: { offerIds },
      })),
      invalidatesTags: (result, _, { offerIds }) =>
        result ? [...stored.myOffers, { type: PREVIEW_OFFER, id: offerIds[0] }] : [],
      async onQueryStarted({ offerIds, action }, { dispatch, getState, queryFulfilled }) {
        if (!(await queryFulfilled.catch(() => undefined))) return;
        const list = leftBy[action];
        if (list) dispatch(changeLists(without(offerIds), getState, [list]));
        // It stays where it stands, and looks different there.
        else for (const offerId of offerIds) dispatch(lookAgain(offerId));
      },
    }),

    /** `fileType` is 1 for pictures and 2 for videos; there is one address for each path. */
    getSignedUrl: build.query(
      asks(signedAddresses, ({ fileType, mediaPaths }: { fileType: 1 | 2; mediaPaths: readonly string[] }) => ({
        url: `${END_POINTS.generateSignedUrl}?${serializeParams({ fileType, path: mediaPaths })}`,
      })),
    ),
    uploadImage: build.mutation(
      asks(anything, ({ endpoint, uri, type }: { endpoint: string; uri: string; type?: string }) => ({
        url: endpoint,
        method: PUT,
        file: { uri, type },
        config: { headers: type ? { ...storageHeaders, 'Content-Type': type } : storageHeaders },
      })),
    ),
  }),
});

const countSeen = (offers: readonly { id: number }[] | undefined, url: string) => {
  const impressions = offers?.map(({ id }) => id) ?? [];
  if (impressions.length)
    tellSharedService('rewards', { type: ANALYTIC_TYPE.VIEW_BANNER_IMPRESSION, impressions, url });
};

type MerchantList = 'getMerchantActiveOffers' | 'getMerchantUnpublishedOffers';

/** The full list that an offer leaves when its state changes; those of My Ads are asked for anew. */
const leftBy: Partial<Record<NEXT_STATUS_ACTIONS_IDS, MerchantList>> = {
  [NEXT_STATUS_ACTIONS_IDS.PUBLISH]: 'getMerchantUnpublishedOffers',
  [NEXT_STATUS_ACTIONS_IDS.UNPUBLISH]: 'getMerchantActiveOffers',
};

type ApiState = Parameters<typeof api.util.selectCachedArgsForQuery>[0];

type Offers = readonly OfferCardRecord[];
type Thunk = ThunkAction<void, ApiState, unknown, UnknownAction>;

/** Changes what the merchant's full lists hold, whatever was searched for there. */
const changeLists =
  (
    change: (offers: Offers) => Offers,
    getState: () => unknown,
    lists: readonly MerchantList[] = ['getMerchantActiveOffers', 'getMerchantUnpublishedOffers'],
  ): Thunk =>
  (dispatch) => {
    for (const list of lists)
      for (const arg of api.util.selectCachedArgsForQuery(getState() as ApiState, list))
        if (!arg.listType)
          dispatch(
            api.util.updateQueryData(list, arg, (held) => {
              held.offers = change(held.offers);
            }),
          );
  };

const without = (offerIds: readonly number[]) => (offers: Offers) => offers.filter(({ id }) => !offerIds.includes(id));

/** Renews the labels of the merchant's offer, and what he may do with it, on its open page and in his full lists. */
const showAsItIs =
  (offer: OfferDetailRecord, getState: () => unknown): Thunk =>
  (dispatch) => {
    const { offerId, labels, actions = [] } = offer;
    dispatch(api.util.updateQueryData('previewOffer', { offerId }, () => offer));
    dispatch(
      changeLists((offers) => offers.map((one) => (one.id === offerId ? { ...one, labels, actions } : one)), getState),
    );
  };

const lookAgain =
  (offerId: number): Thunk =>
  (dispatch) =>
    void dispatch(api.endpoints.lookAtOffer.initiate(offerId, ANEW));

export const offerQueries = api.endpoints;
export const {
  useClaimOfferMutation,
  useCreateOfferMutation,
  useGetFiltersQuery,
  useGetMerchantBranchesQuery,
  useGetOfferListingQuery,
  useGetOfferReviewsQuery,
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
  useLazyPreCreateQuery,
  useLazyPreviewOfferQuery,
  usePreviewOfferQuery,
  usePostOfferReviewMutation,
  useUpdateOfferMutation,
  useUpdateOfferStatusMutation,
} = api;
