/** What the rewards service answers beyond its lists of offers. */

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

const pageMeta = record({ curPage: number, nextPage: number, totalResults: number });

/** A merchant; its logo is a storage path. */
export const agency = record({
  agencyId: number,
  agencyName: text,
  agencyEmail: text,
  agencyLogoUri: text,
  contactMobile: text,
  contactWhatsapp: text,
  createdAt: text,
});

/** An offer as its own page needs it. */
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
  /** How often one customer may claim it. */
  redemptionLimit: number,
  isFeatured: flag,
  isDorar: flag,
  subscriptionTypeId: number,
  urls: list(record({ urlAlias: text })),
  agency,
});
export type SentWholeOffer = Read<typeof wholeOffer>;

const offerType = record({ id: needed(number), name: needed(text), sortOrder: number, isDorar: flag });

/** What offers can be filtered and described by. */
export const rewardFilters = turned(
  record({
    offerTypes: orEmpty(list(offerType)),
    locations: optionTree,
  }),
  ({ offerTypes, ...others }) => ({
    ...others,
    offerTypes: offerTypes.toSorted((one, other) => (one.sortOrder ?? 0) - (other.sortOrder ?? 0)),
  }),
);

export const filterOrder = list(filterOrderEntry);

/** Whether a customer may claim an offer, give it away or review it, and what to tell him if not. */
export const redemptionValidation = record({
  canClaim: flag,
  canReview: flag,
  message: text,
  reviewMessage: text,
  /** Claims that are left; null for any number. */
  redeemBudget: orNull(number),
  /** `status` is one of `REDEEM_OFFER_STATUS`. */
  lastRedeemOffer: record({ status: number, redeemOfferId: number }),
  /** 1 when a plan is needed first. */
  statusCode: number,
});
export type RedemptionValidationRecord = Read<typeof redemptionValidation>;

const offerReview = record({
  offerReviewId: needed(number),
  rating: number,
  review: text,
  reviewedOn: text,
  reviewer: record({ firstName: text, lastName: text, totalRatings: number, totalReviews: number }),
});
export type OfferReviewRecord = Read<typeof offerReview>;

export const reviewPage = record({ reviews: orEmpty(list(offerReview)), totalReviews: number, meta: pageMeta });
export type ReviewPage = Read<typeof reviewPage>;

/** One claim. Its days are texts like "05/3/2025", the day first. */
const redemption = record({
  redeemOfferId: needed(number),
  /** One of `REDEEM_OFFER_STATUS`. */
  status: number,
  claimedOn: text,
  confirmationOn: text,
  claimsLeft: number,
  canClaim: flag,
  /** For whom it was, when it was a gift. */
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
export type RedemptionHistoryRecord = Read<typeof redemption>;

export const historyPage = record({ data: orEmpty(list(redemption)), meta: pageMeta });

const merchantPlan = record({
  id: needed(number),
  startDate: text,
  endDate: text,
  /** In days. */
  duration: number,
  /** Offers that the plan still allows. */
  subscriptionOfferBudget: number,
  subscriptionTypeId: number,
});
export type MerchantSubscription = Read<typeof merchantPlan>;

/** Whether a merchant may post an offer, and under which plans. */
export const preCreateReply = record({ message: text, subscription: list(merchantPlan), user: record({ agency }) });

export const featuredCheck = record({ statusCode: number, message: text });

export const merchantBranches = turned(
  list(record({ id: needed(number), name: text, locationName: text })),
  (branches) => branches.map(({ id, name = '', locationName = '' }) => ({ id, name: `${name} - ${locationName}` })),
);

export const claim = record({ redeemOfferId: needed(number) });
export const gift = record({ message: text, uri: text });
export const storedOffer = record({ offerId: id });
/** An answer without the number of the new offer has not made one. */
export const createdOffer = record({ offerId: needed(id) });
export const told = record({ message: text });
