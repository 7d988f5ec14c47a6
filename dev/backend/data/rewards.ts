import { REDEEM_OFFER_STATUS, RedemptionType } from '@rewards/config/RewardsConstants';
import type { Offer } from './offers';
import type { Person } from './people';
import { formatDateAfter, makeRewardsAccount, type RewardsAccount } from './rewardsAccounts';

export interface Claim {
  redeemOfferId: number;
  uid: number;
  offerId: number;
  /** The branch's `id` in `offerBranches`. */
  branchId?: number;
  status: REDEEM_OFFER_STATUS;
  claimedOn: string;
  confirmationOn?: string;
  /** Name of the person who gets the claim as a gift. */
  gift?: string;
}

export interface Review {
  offerReviewId: number;
  offerId: number;
  uid: number;
  rating: number;
  review: string;
  reviewedOn: string;
}

export interface Rewards {
  accounts: Map<number, RewardsAccount>;
  claims: Claim[];
  reviews: Review[];
}

/** Ids of offers in special states. The states of claims are those of the account `subscriber`. */
export const oddOffers = {
  reviewed: 70001,
  pending: 70004,
  severalItems: 60001,
  usedUp: 70010,
  claimable: 70019,
  deleted: 70256,
} as const;

/** The ratings of the reviewers, in turn. */
const RATINGS = [5, 4, 3, 5, 4];
/** By the name of the reviewer. All others only give stars. */
const REVIEW_TEXTS: Record<string, string> = {
  'Khalid Al Kaabi': 'Just as described, and the staff were kind.',
  'Fatima Hassan': 'Good value. We will come again.',
  'محمد العبدالله': 'طعام لذيذ وخدمة سريعة.',
};

const { APPROVED, CLAIMED, REJECTED, CANCELED, PENDING } = REDEEM_OFFER_STATUS;

/** Accounts, claims and reviews. Also changes the offers in `oddOffers` so that they are in their special states. */
export function makeRewards(
  start: Date,
  customers: readonly Person[],
  sellers: readonly Person[],
  offers: readonly Offer[],
): Rewards {
  const findOffer = (id: number) => offers.find(({ offerId }) => offerId === id)!;
  Object.assign(findOffer(oddOffers.usedUp), { redemptionType: RedemptionType.LIMITED, redemptionLimit: 1 });
  Object.assign(findOffer(oddOffers.claimable), { redemptionType: RedemptionType.LIMITED, redemptionLimit: 3 });
  findOffer(oddOffers.deleted).deletedAt = formatDateAfter(start, -3);

  const { uid } = customers.find(({ username }) => username === 'subscriber')!;
  const otherStatuses = [APPROVED, CLAIMED, REJECTED, CANCELED];
  // Enough claims for several pages of the list.
  const otherClaims = offers
    .slice(8, 29)
    .map(({ offerId }, index) => ({ offerId, status: otherStatuses[index % otherStatuses.length]! }));
  const claims: Pick<Claim, 'offerId' | 'status' | 'gift'>[] = [
    { offerId: oddOffers.pending, status: PENDING },
    { offerId: oddOffers.usedUp, status: APPROVED },
    { offerId: oddOffers.deleted, status: CLAIMED },
    { offerId: oddOffers.reviewed, status: APPROVED, gift: 'Fatima' },
    ...otherClaims,
  ];
  const reviews = sellers
    .filter(({ company }) => !company)
    .map(
      ({ uid, name }, index): Review => ({
        offerReviewId: 600 - index,
        offerId: oddOffers.reviewed,
        uid,
        rating: RATINGS[index % RATINGS.length]!,
        review: REVIEW_TEXTS[name] ?? '',
        reviewedOn: formatDateAfter(start, -1 - index * 2),
      }),
    );
  /** The first reviewer has also rated another offer, without a text. */
  const secondReview: Review = { ...reviews[0]!, offerReviewId: 500, offerId: oddOffers.severalItems, review: '' };
  return {
    accounts: new Map(customers.map((person) => [person.uid, makeRewardsAccount(start, person.username)])),
    // The latest claim comes first and has the highest id.
    claims: claims.map(({ offerId, status, gift }, index) => ({
      redeemOfferId: 8000 - index,
      uid,
      offerId,
      branchId: findOffer(offerId).offerBranches[0]?.id,
      status,
      claimedOn: formatDateAfter(start, -2 - index * 3),
      ...(status === APPROVED || status === CLAIMED ? { confirmationOn: formatDateAfter(start, -1 - index * 3) } : {}),
      ...(gift ? { gift } : {}),
    })),
    reviews: [...reviews, secondReview],
  };
}
