/** The schemas of the rewards service's responses, except for its lists of offers. */

import { offerMembers } from '@/services/records/offers';
import { filterOrderEntry, optionTree } from '@/services/records/options';
import {
  flag,
  id,
  list,
  needed,
  number,
  orEmpty,
  orNull,
  type Read,
  record,
  text,
  turned,
} from '@/services/records/readers';

const pageMetaSchema = record({ curPage: number, nextPage: number, totalResults: number });

/** A merchant. `agencyLogoUri` is a storage path, not a URL. */
export const agency = record({
  agencyId: number,
  agencyName: text,
  agencyEmail: text,
  agencyLogoUri: text,
  contactMobile: text,
  contactWhatsapp: text,
  createdAt: text,
});

export const wholeOffer = record({
  ...offerMembers,
  description: text,
  termsAndConditions: text,
  contactMobile: text,
  contactWhatsapp: text,
  startDate: text,
  endDate: text,
  /** One of `RedemptionType`. */
  redemptionType: number,
  redemptionLimit: number,
  isFeatured: flag,
  isDorar: flag,
  subscriptionTypeId: number,
  urls: list(record({ urlAlias: text })),
  agency,
});
export type SentWholeOffer = Read<typeof wholeOffer>;

const offerTypeSchema = record({ id: needed(number), name: needed(text), sortOrder: number, isDorar: flag });

export const rewardFilters = turned(
  record({
    offerTypes: orEmpty(list(offerTypeSchema)),
    locations: optionTree,
  }),
  ({ offerTypes, ...others }) => ({
    ...others,
    offerTypes: offerTypes.toSorted((first, second) => (first.sortOrder ?? 0) - (second.sortOrder ?? 0)),
  }),
);

export const filterOrder = list(filterOrderEntry);

/** Whether the customer may claim, give away or review an offer, and the message if not. */
export const redemptionValidation = record({
  canClaim: flag,
  canReview: flag,
  message: text,
  reviewMessage: text,
  /** The number of claims that are left; null if unlimited. */
  redeemBudget: orNull(number),
  /** `status` is one of `REDEEM_OFFER_STATUS`. */
  lastRedeemOffer: record({ status: number, redeemOfferId: number }),
  /** 1 if the customer needs a plan first. */
  statusCode: number,
});
export type RedemptionValidationRecord = Read<typeof redemptionValidation>;

const offerReviewSchema = record({
  offerReviewId: needed(number),
  rating: number,
  review: text,
  reviewedOn: text,
  reviewer: record({ firstName: text, lastName: text, totalRatings: number, totalReviews: number }),
});
export type OfferReviewRecord = Read<typeof offerReviewSchema>;

export const reviewPage = record({
  reviews: orEmpty(list(offerReviewSchema)),
  totalReviews: number,
  meta: pageMetaSchema,
});
export type ReviewPage = Read<typeof reviewPage>;

/** A claim of a customer. Dates are texts with the day first, such as "05/3/2025". */
const customerClaimSchema = record({
  redeemOfferId: needed(number),
  /** One of `REDEEM_OFFER_STATUS`. */
  status: number,
  claimedOn: text,
  confirmationOn: text,
  claimsLeft: number,
  canClaim: flag,
  /** The recipient, if the offer was claimed as a gift. */
  giftOffer: record({ name: text }),
  offerBranch: record({ branch: record({ name: text, locationName: text }) }),
  offer: record({
    offerId: number,
    title: text,
    isExpired: flag,
    deletedAt: text,
    /** One of `OFFER_STATUS`. */
    status: number,
    redemptionType: number,
    agency: record({ agencyName: text }),
  }),
});
export type RedemptionHistoryRecord = Read<typeof customerClaimSchema>;

export const historyPage = record({ data: orEmpty(list(customerClaimSchema)), meta: pageMetaSchema });

const merchantPlanSchema = record({
  id: needed(number),
  startDate: text,
  endDate: text,
  /** In days. */
  duration: number,
  /** The number of offers that the plan still allows. */
  subscriptionOfferBudget: number,
  subscriptionTypeId: number,
});
export type MerchantSubscription = Read<typeof merchantPlanSchema>;

export const preCreateReply = record({
  message: text,
  subscription: list(merchantPlanSchema),
  user: record({ agency }),
});

export const featuredCheck = record({ statusCode: number, message: text });

export const merchantBranches = turned(
  list(record({ id: needed(number), name: text, locationName: text })),
  (branches) => branches.map(({ id, name = '', locationName = '' }) => ({ id, name: `${name} - ${locationName}` })),
);

export const claim = record({ redeemOfferId: needed(number) });
export const gift = record({ message: text, uri: text });
export const storedOffer = record({ offerId: id });
/** Without an id, the offer wasn't created and the request counts as failed. */
export const createdOffer = record({ offerId: needed(id) });
export const told = record({ message: text });
