import {
  OFFER_STATUS,
  REDEEM_OFFER_STATUS,
  REWARDS_PRODUCT_TYPE,
  REWARDS_SUBSCRIPTION_STATUS,
  REWARDS_SUBSCRIPTION_TYPE_ID,
  RedemptionType,
  SUBSCRIPTION_PRODUCT_TYPE,
} from '@rewards/config/RewardsConstants';
import { Hono } from 'hono';
import { isOnSale, type Offer } from '../data/offers';
import type { Claim } from '../data/rewards';
import { formatDateAfter } from '../data/rewardsAccounts';
import { RelativeUrl } from '../localization';
import { type ApiRequest, type Env, getPage, HttpError } from '../request';
import { createCheckoutUrl } from './checkout';
import { getRewardsAccount, isOwnOffer, requireOffer, requireOwnOffer } from './rewardsLookups';
import { toUploadKey } from './uploads';

const { APPROVED, PENDING, CANCELED, REJECTED } = REDEEM_OFFER_STATUS;
const { ACTIVE, EXPIRED } = REWARDS_SUBSCRIPTION_STATUS;
const { BASIC, TRIAL, REGULAR } = REWARDS_SUBSCRIPTION_TYPE_ID;

/**
 * Subscription plans for customers. Prices are in thousandths of a QAR; customers pay `fee` minus `discountedPrice`.
 */
const plans = [
  {
    id: 1,
    name: 'trial',
    title: 'Two weeks free',
    description: 'All offers for 14 days. Ends by itself.',
    fee: 0,
    discountedPrice: 0,
    subscriptionTypeId: TRIAL,
    days: 14,
  },
  {
    id: 2,
    name: 'monthly',
    title: 'Monthly',
    description: 'All offers, renewed each month. Stop whenever you like.',
    fee: 25000,
    discountedPrice: 0,
    subscriptionTypeId: BASIC,
    days: 30,
  },
  {
    id: 3,
    name: 'yearly',
    title: 'Yearly',
    description: 'All offers for a year at the price of eight months.',
    fee: 300000,
    discountedPrice: 100000,
    subscriptionTypeId: BASIC,
    days: 365,
  },
];

/** The user's claims of an offer, newest first, including gifts. */
const getClaims = ({ market, person }: ApiRequest, offerId: number) =>
  market.rewards.claims.filter((claim) => claim.uid === person?.uid && claim.offerId === offerId);

/** Returns null if the number of claims is unlimited. */
function countClaimsLeft(request: ApiRequest, { offerId, redemptionType, redemptionLimit = 1 }: Offer) {
  if (redemptionType === RedemptionType.UNLIMITED) return null;
  const countedClaims = getClaims(request, offerId).filter(({ status }) => status !== CANCELED && status !== REJECTED);
  return Math.max(0, redemptionLimit - countedClaims.length);
}

/** What the app needs to know before it lets the user claim an offer ("redeem" it) or review it. */
interface RedemptionValidation {
  canClaim: boolean;
  canReview: boolean;
  message: string;
  reviewMessage: string;
  lastRedeemOffer?: { status: REDEEM_OFFER_STATUS; redeemOfferId: number };
  /** With 1, the app offers a plan to the user. */
  statusCode: 0 | 1;
  /** Missing if the user can't claim this offer at all. */
  redeemBudget?: number | null;
}

function getOwnOfferMessage(offer: Offer) {
  if (offer.status === OFFER_STATUS.EXPIRED) return 'This offer has ended.';
  return isOnSale(offer)
    ? 'This is your own offer: customers can claim it.'
    : 'This is your own offer: customers cannot see it.';
}

function getReviewFields(request: ApiRequest, { offerId }: Offer) {
  const isReviewed = request.market.rewards.reviews.some(
    (review) => review.uid === request.person?.uid && review.offerId === offerId,
  );
  if (isReviewed) return { canReview: false, reviewMessage: 'You have reviewed this offer.' };
  const hasClaimed = getClaims(request, offerId).some(({ status }) => status !== PENDING && status !== REJECTED);
  return { canReview: hasClaimed, reviewMessage: hasClaimed ? '' : 'Claim this offer first.' };
}

function validateRedemption(request: ApiRequest, offer: Offer): RedemptionValidation {
  const { plan } = getRewardsAccount(request);
  const lastClaim = getClaims(request, offer.offerId).find(({ gift }) => !gift);
  const commonFields = {
    ...getReviewFields(request, offer),
    ...(lastClaim ? { lastRedeemOffer: { status: lastClaim.status, redeemOfferId: lastClaim.redeemOfferId } } : {}),
  };
  if (isOwnOffer(request, offer))
    return { ...commonFields, canClaim: false, statusCode: 0, message: getOwnOfferMessage(offer) };
  if (plan?.status !== ACTIVE) {
    // The status code 1 makes the app offer a plan.
    const message =
      plan?.status === EXPIRED ? 'Your rewards plan has ended.' : 'You need a rewards plan to claim offers.';
    return { ...commonFields, canClaim: false, statusCode: 1, message };
  }
  const redeemBudget = countClaimsLeft(request, offer);
  let message = '';
  if (lastClaim?.status === PENDING) message = 'The merchant has not confirmed your last claim yet.';
  else if (redeemBudget === 0) message = 'You have claimed this offer as often as you can.';
  return { ...commonFields, canClaim: message === '', statusCode: 0, message, redeemBudget };
}

const CONFIRMATION_DELAY_MS = 30_000;

/** Adds a claim, which the merchant confirms half a minute later. Returns the claim's id. */
function addClaim(request: ApiRequest, claim: Pick<Claim, 'offerId' | 'branchId' | 'gift'>) {
  const { uid } = request.requireSignedIn();
  const { claims } = request.market.rewards;
  const redeemOfferId = Math.max(8000, ...claims.map((other) => other.redeemOfferId)) + 1;
  const claimedOn = formatDateAfter(new Date(), 0);
  const newClaim: Claim = { ...claim, redeemOfferId, uid, status: PENDING, claimedOn };
  claims.unshift(newClaim);
  const confirm = () => Object.assign(newClaim, { status: APPROVED, confirmationOn: formatDateAfter(new Date(), 0) });
  setTimeout(confirm, CONFIRMATION_DELAY_MS).unref();
  return redeemOfferId;
}

/** Formats "2025-03-05" as "05/3/2025". */
const formatDate = (date: string) => {
  const [year, month, day] = date.split('-');
  return `${day}/${Number(month)}/${year}`;
};

function toClaimRecord(request: ApiRequest, { offerId, branchId, gift, uid: _uid, ...claim }: Claim) {
  const offer = request.market.offers.find((candidate) => candidate.offerId === offerId)!;
  const branch = offer.offerBranches.find(({ id }) => id === branchId)?.branch;
  return {
    ...claim,
    claimedOn: formatDate(claim.claimedOn),
    ...(claim.confirmationOn ? { confirmationOn: formatDate(claim.confirmationOn) } : {}),
    claimsLeft: countClaimsLeft(request, offer) ?? 0,
    canClaim: validateRedemption(request, offer).canClaim,
    ...(gift ? { giftOffer: { name: gift } } : {}),
    ...(branch ? { offerBranch: { branch } } : {}),
    offer: {
      offerId,
      title: offer.title,
      isExpired: offer.status === OFFER_STATUS.EXPIRED,
      ...(offer.deletedAt ? { deletedAt: offer.deletedAt } : {}),
      status: offer.status,
      redemptionType: offer.redemptionType,
      agency: { agencyName: offer.agency.agencyName },
    },
  };
}

/** Returns the URL of the page on which the user pays for a plan or a featured offer. A free trial starts at once. */
export function createRewardsPaymentUrl(request: ApiRequest) {
  const account = getRewardsAccount(request);
  const productType = request.requireNumber('productType');
  if (productType === REWARDS_PRODUCT_TYPE.PROMOTE_1) {
    const offer = requireOwnOffer(request, request.requireNumber('adId'));
    const onPaid = () => {
      offer.isFeatured = true;
    };
    return createCheckoutUrl(request, { title: 'Feature an offer: 200 QAR', onPaid });
  }
  const planId = request.requireNumber('subscriptionId');
  const selectedPlan = plans.find(({ id }) => id === planId);
  if (productType !== SUBSCRIPTION_PRODUCT_TYPE || !selectedPlan) throw new HttpError(422, 'This cannot be bought.');
  if (account.plan?.status === ACTIVE && account.plan.subscriptionTypeId === BASIC)
    throw new HttpError(422, 'You have a running plan.');
  const startPlan = () => {
    const endDate = formatDateAfter(new Date(), selectedPlan.days);
    account.plan = { status: ACTIVE, endDate, subscriptionTypeId: selectedPlan.subscriptionTypeId };
  };
  if (selectedPlan.subscriptionTypeId === TRIAL) {
    if (account.plan) throw new HttpError(422, 'You have had your free weeks.');
    startPlan();
    return new RelativeUrl('/web/rewards/en/subscription');
  }
  const fee = (selectedPlan.fee - selectedPlan.discountedPrice) / 1000;
  // Each point pays for one QAR.
  const points = request.flag('usePoints') ? Math.min(Math.floor(account.points), fee) : 0;
  const onPaid = () => {
    account.points -= points;
    startPlan();
  };
  return createCheckoutUrl(request, { title: `${selectedPlan.title}: ${fee - points} QAR`, onPaid });
}

/** The free trial is only available to visitors, and to users who have never had a plan. */
export function getAvailablePlans(request: ApiRequest) {
  const hasHadPlan = request.person !== undefined && getRewardsAccount(request).plan !== undefined;
  return hasHadPlan ? plans.filter(({ subscriptionTypeId }) => subscriptionTypeId !== TRIAL) : plans;
}

export const rewardsCustomerRoutes = new Hono<Env>()
  .get('/dashboard/summary', (c) => {
    const { request } = c.var;
    const person = request.requireSignedIn();
    const { plan, points, merchant } = getRewardsAccount(request);
    if (!plan && !merchant) throw new HttpError(422, 'You have no rewards subscription yet.');
    const merchantPlan = { status: ACTIVE, endDate: formatDateAfter(new Date(), 100), subscriptionTypeId: REGULAR };
    const confirmedClaims = request.market.rewards.claims.filter(
      ({ uid, confirmationOn }) => uid === person.uid && confirmationOn,
    );
    return request.respond({
      subscriptions: [...(plan ? [plan] : []), ...(merchant ? [merchantPlan] : [])],
      rewardsPoints: points,
      redemptionsOffers: confirmedClaims.length,
    });
  })
  .get('/offer-redemption/details/:id', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const offer = requireOffer(request, Number(c.req.param('id')));
    return request.respond(validateRedemption(request, offer));
  })
  .post('/offer-redemption', (c) => {
    const { request } = c.var;
    const offer = requireOffer(request, request.requireNumber('offerId'));
    const branchId = request.requireNumber('branchId');
    if (!offer.offerBranches.some(({ id }) => id === branchId)) throw new HttpError(422, 'This branch is not known.');
    const { canClaim, message } = validateRedemption(request, offer);
    if (!canClaim) throw new HttpError(409, message);
    return request.respond({ redeemOfferId: addClaim(request, { offerId: offer.offerId, branchId }) }, 201);
  })
  .post('/offer-redemption/gift-offer', (c) => {
    const { request } = c.var;
    const offer = requireOffer(request, request.requireNumber('offerId'));
    const { redeemBudget, message } = validateRedemption(request, offer);
    // Unlike a claim, a gift doesn't have to wait until the merchant has confirmed the last claim.
    const canGive = redeemBudget !== undefined && redeemBudget !== 0;
    if (!canGive) throw new HttpError(409, message);
    const gift = request.requireText('name');
    for (const name of ['phone', 'message']) request.requireText(name);
    const video = request.text('videoUri');
    if (video && !request.market.uploads.has(toUploadKey('rewards', video)))
      throw new HttpError(422, 'The video is missing.');
    // The app doesn't ask for the branch of a gift.
    const branchId = offer.offerBranches[0]?.id;
    const redeemOfferId = addClaim(request, { offerId: offer.offerId, branchId, gift });
    return request.respond(
      { message: request.text('message'), uri: new RelativeUrl(`/web/rewards/en/gifts/${redeemOfferId}`) },
      201,
    );
  })
  .get('/offer-redemption/history', (c) => {
    const { request } = c.var;
    const ownClaims = request.market.rewards.claims.filter(({ uid }) => uid === request.requireSignedIn().uid);
    const { rows, total } = getPage(ownClaims, request.number('curPage'), request.number('perPage'));
    return request.respond({ data: rows.map((claim) => toClaimRecord(request, claim)), meta: { totalResults: total } });
  })
  .get('/reviews/:id', (c) => {
    const { request } = c.var;
    const { people, rewards } = request.market;
    const offerReviews = rewards.reviews.filter(({ offerId }) => offerId === Number(c.req.param('id')));
    const { rows, total, pageNumber, nextPage } = getPage(
      offerReviews,
      request.number('curPage'),
      request.number('perPage'),
    );
    return request.respond({
      reviews: rows.map(({ uid, offerId: _offer, ...review }) => {
        const reviewsByPerson = rewards.reviews.filter((other) => other.uid === uid);
        const [firstName, ...lastNames] = people.find((candidate) => candidate.uid === uid)?.name.split(' ') ?? [];
        const totalReviews = reviewsByPerson.filter((other) => other.review).length;
        return {
          ...review,
          reviewer: { firstName, lastName: lastNames.join(' '), totalRatings: reviewsByPerson.length, totalReviews },
        };
      }),
      totalReviews: total,
      meta: { curPage: pageNumber, ...(nextPage ? { nextPage } : {}) },
    });
  })
  .post('/reviews', (c) => {
    const { request } = c.var;
    const offer = requireOffer(request, request.requireNumber('offerId'));
    const { uid } = request.requireSignedIn();
    const { canReview, reviewMessage } = getReviewFields(request, offer);
    if (!canReview) throw new HttpError(409, reviewMessage);
    const rating = request.requireNumber('rating');
    if (rating < 1 || rating > 5) throw new HttpError(422, 'A rating has 1 to 5 stars.');
    const { reviews } = request.market.rewards;
    reviews.unshift({
      offerReviewId: Math.max(600, ...reviews.map((other) => other.offerReviewId)) + 1,
      offerId: offer.offerId,
      uid,
      rating,
      review: request.text('review'),
      reviewedOn: new Date().toISOString().slice(0, 10),
    });
    return request.respond({ message: 'Thank you for your review.' }, 201);
  });
