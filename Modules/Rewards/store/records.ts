import { offerPictureFields, offerSchemaFields } from '@/services/records/offers';
import {
  type FilterOption,
  type FilterOrderEntry,
  filterOrderEntrySchema,
  optionTreeSchema,
} from '@/services/records/options';
import {
  array,
  boolean,
  date,
  defaultToEmpty,
  type Infer,
  id,
  nullable,
  number,
  object,
  oneOf,
  required,
  type Schema,
  string,
  transform,
  unknown,
} from '@/services/records/schema';
import { REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../config/RewardCategoryConstants';

const pageMetaSchema = object({ curPage: number, nextPage: number, totalResults: number });

/** The fields of a merchant. In responses, `agencyLogoUri` is a storage path, not a URL. */
const agencyFields = {
  agencyId: number,
  agencyName: string,
  agencyEmail: string,
  agencyLogoUri: string,
  contactMobile: string,
  contactWhatsapp: string,
  createdAt: date,
};
export const agencySchema = object(agencyFields);

const offerDetailFields = {
  ...offerSchemaFields,
  description: string,
  termsAndConditions: string,
  contactMobile: string,
  contactWhatsapp: string,
  startDate: date,
  endDate: date,
  /** One of `RedemptionType`. */
  redemptionType: number,
  redemptionLimit: number,
  isFeatured: boolean,
  /** Whether the merchant pays for this offer singly ("Dorar"), instead of having it in a yearly plan. */
  isDorar: boolean,
  subscriptionTypeId: number,
};
export const offerDetailSchema = object({
  ...offerDetailFields,
  urls: array(object({ urlAlias: string })),
  agency: agencySchema,
});
export type OfferDetailResponse = Infer<typeof offerDetailSchema>;

const picturesSchema = array(object({ ...offerPictureFields, id: required(string), url: required(string) }));
/** An offer as `transformOffersResponse` converts it. The recently viewed ads contain such records. */
export const offerDetailRecordSchema = object({
  ...offerDetailFields,
  zelNextCategory: required(oneOf('rewards')),
  images: required(picturesSchema),
  originalImages: required(picturesSchema),
  url: required(string),
  agency: required(object({ ...agencyFields, agencyLogoUri: required(string) })),
});
export type OfferDetailRecord = Infer<typeof offerDetailRecordSchema>;

const offerTypeSchema = object({
  id: required(number),
  name: required(string),
  sortOrder: number,
  /** Whether offers of the plan "Dorar" can have this type. */
  isDorar: boolean,
});
export type OfferTypeRecord = Infer<typeof offerTypeSchema>;

const { ZelloraRewards } = REWARD_CATEGORY_ID;
const categoryName = REWARD_CATEGORY[ZelloraRewards];
/** The options of the search filter "Category". All offers are in the same category. */
export const offerCategoryOptions: readonly FilterOption[] = [
  { id: ZelloraRewards, name: categoryName, translation: { en: categoryName, ar: categoryName } },
];

export const rewardFiltersSchema = transform(
  object({
    offerTypes: defaultToEmpty(array(offerTypeSchema)),
    locations: optionTreeSchema,
    /** Replaced by `offerCategoryOptions`. */
    Category: unknown,
  }),
  ({ offerTypes, ...others }) => ({
    ...others,
    Category: offerCategoryOptions,
    offerTypes: offerTypes.toSorted((first, second) => (first.sortOrder ?? 0) - (second.sortOrder ?? 0)),
  }),
);

/** The order of the search filters. The last one is removed, because the app doesn't support it. */
export const filterOrderSchema: Schema<readonly FilterOrderEntry[]> = (input) =>
  array(filterOrderEntrySchema)(Array.isArray(input) ? input.slice(0, -1) : input);

/** Whether the customer may claim, gift or review an offer, and the message if not. */
export const redemptionValidationSchema = object({
  canClaim: boolean,
  canReview: boolean,
  message: string,
  reviewMessage: string,
  /** The number of claims that are left; null if unlimited. */
  redeemBudget: nullable(number),
  /** `status` is one of `REDEEM_OFFER_STATUS`. */
  lastRedeemOffer: object({ status: number, redeemOfferId: number }),
  /** 1 if the customer has to buy a plan before claiming the offer. */
  statusCode: number,
});
export type RedemptionValidationRecord = Infer<typeof redemptionValidationSchema>;

const offerReviewSchema = object({
  offerReviewId: required(number),
  rating: number,
  review: string,
  reviewedOn: date,
  reviewer: object({ firstName: string, lastName: string, totalRatings: number, totalReviews: number }),
});
export type OfferReviewRecord = Infer<typeof offerReviewSchema>;

export const offerReviewsResponseSchema = object({
  reviews: defaultToEmpty(array(offerReviewSchema)),
  totalReviews: number,
  meta: pageMetaSchema,
});
export type OfferReviewsResponse = Infer<typeof offerReviewsResponseSchema>;

/** An offer that the customer has claimed. Its dates start with the day: "05/3/2025" is 5 March. */
const customerClaimSchema = object({
  redeemOfferId: required(number),
  /** One of `REDEEM_OFFER_STATUS`. */
  status: number,
  claimedOn: date,
  confirmationOn: date,
  claimsLeft: number,
  canClaim: boolean,
  /** The recipient, if the offer was claimed as a gift. */
  giftOffer: object({ name: string }),
  offerBranch: object({ branch: object({ name: string, locationName: string }) }),
  offer: object({
    offerId: number,
    title: string,
    isExpired: boolean,
    deletedAt: string,
    /** One of `OFFER_STATUS`. */
    status: number,
    redemptionType: number,
    agency: object({ agencyName: string }),
  }),
});
export type RedemptionHistoryRecord = Infer<typeof customerClaimSchema>;

export const claimHistoryPageSchema = object({
  data: defaultToEmpty(array(customerClaimSchema)),
  meta: pageMetaSchema,
});

const merchantPlanSchema = object({
  id: required(number),
  startDate: date,
  endDate: date,
  /** In days. */
  duration: number,
  /** The number of offers that the plan still allows. */
  subscriptionOfferBudget: number,
  subscriptionTypeId: number,
});
export type MerchantSubscription = Infer<typeof merchantPlanSchema>;

export const merchantPlansAndAgencySchema = object({
  message: string,
  subscription: array(merchantPlanSchema),
  user: object({ agency: agencySchema }),
});

export const featuringPermissionSchema = object({ statusCode: number, message: string });

export const merchantBranchesSchema = transform(
  array(object({ id: required(number), name: string, locationName: string })),
  (branches) => branches.map(({ id, name = '', locationName = '' }) => ({ id, name: `${name} - ${locationName}` })),
);

export const claimResponseSchema = object({ redeemOfferId: required(number) });
export const giftResponseSchema = object({ message: string, uri: string });
export const updateOfferResponseSchema = object({ offerId: id });
/** `offerId` is required: without it, the offer wasn't created, and the request has to fail. */
export const createOfferResponseSchema = object({ offerId: required(id) });
export const messageResponseSchema = object({ message: string });
