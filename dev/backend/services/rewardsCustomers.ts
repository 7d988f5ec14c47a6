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
import { laterDay } from '../data/rewardsAccounts';
import { type Asked, type Env, page, Refusal } from '../request';
import { Address } from '../words';
import { checkout } from './checkout';
import { isOwn, offerOf, ownOffer, rewardsAccountOf } from './rewardsAsked';
import { uploadKey } from './uploads';

const { APPROVED, PENDING, CANCELED, REJECTED } = REDEEM_OFFER_STATUS;
const { ACTIVE, EXPIRED } = REWARDS_SUBSCRIPTION_STATUS;
const { BASIC, TRIAL, REGULAR } = REWARDS_SUBSCRIPTION_TYPE_ID;

/** Plans of the rewards programme, in thousandths of a QAR; what a plan costs is its fee less `discountedPrice`. */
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

/** The person's claims of an offer, newest first; gifts count as well, but are nobody's pending claim. */
const claimsOf = ({ market, person }: Asked, offerId: number) =>
  market.rewards.claims.filter((claim) => claim.uid === person?.uid && claim.offerId === offerId);

/** How many claims are left; null for any number. */
function budgetOf(asked: Asked, { offerId, redemptionType, redemptionLimit = 1 }: Offer) {
  if (redemptionType === RedemptionType.UNLIMITED) return null;
  const used = claimsOf(asked, offerId).filter(({ status }) => status !== CANCELED && status !== REJECTED);
  return Math.max(0, redemptionLimit - used.length);
}

interface RedemptionValidation {
  canClaim: boolean;
  canReview: boolean;
  message: string;
  reviewMessage: string;
  lastRedeemOffer?: { status: REDEEM_OFFER_STATUS; redeemOfferId: number };
  statusCode: number;
  /** Left out for those who cannot claim at all. */
  redeemBudget?: number | null;
}

function validation(asked: Asked, offer: Offer): RedemptionValidation {
  const { plan } = rewardsAccountOf(asked);
  const claims = claimsOf(asked, offer.offerId);
  const last = claims.find(({ gift }) => !gift);
  const isReviewed = asked.market.rewards.reviews.some(
    ({ uid, offerId }) => uid === asked.person?.uid && offerId === offer.offerId,
  );
  const canReview = !isReviewed && claims.some(({ status }) => status !== PENDING && status !== REJECTED);
  const common = {
    canReview,
    reviewMessage: canReview ? '' : isReviewed ? 'You have reviewed this offer.' : 'Claim this offer first.',
    ...(last ? { lastRedeemOffer: { status: last.status, redeemOfferId: last.redeemOfferId } } : {}),
  };
  if (isOwn(asked, offer)) {
    const message =
      offer.status === OFFER_STATUS.EXPIRED
        ? 'This offer has ended.'
        : isOnSale(offer)
          ? 'This is your own offer: customers can claim it.'
          : 'This is your own offer: customers cannot see it.';
    return { ...common, canClaim: false, statusCode: 0, message };
  }
  if (plan?.status !== ACTIVE)
    return {
      ...common,
      canClaim: false,
      statusCode: 1,
      message: plan?.status === EXPIRED ? 'Your rewards plan has ended.' : 'You need a rewards plan to claim offers.',
    };
  const redeemBudget = budgetOf(asked, offer);
  const message =
    last?.status === PENDING
      ? 'The merchant has not confirmed your last claim yet.'
      : redeemBudget === 0
        ? 'You have claimed this offer as often as you can.'
        : '';
  return { ...common, canClaim: message === '', statusCode: 0, message, redeemBudget };
}

/** How long a merchant takes to confirm a claim, in milliseconds. */
const CONFIRMED_AFTER = 30_000;

function addClaim({ market, signedIn }: Asked, claim: Pick<Claim, 'offerId' | 'branchId' | 'gift'>) {
  const { claims } = market.rewards;
  const redeemOfferId = Math.max(8000, ...claims.map((one) => one.redeemOfferId)) + 1;
  const claimedOn = laterDay(new Date(), 0);
  const made: Claim = { ...claim, redeemOfferId, uid: signedIn.uid, status: PENDING, claimedOn };
  claims.unshift(made);
  const confirm = () => Object.assign(made, { status: APPROVED, confirmationOn: laterDay(new Date(), 0) });
  setTimeout(confirm, CONFIRMED_AFTER).unref();
  return redeemOfferId;
}

/** "05/3/2025": the day first. */
const written = (date: string) => {
  const [year, month, day] = date.split('-');
  return `${day}/${Number(month)}/${year}`;
};

function sendClaim(asked: Asked, { offerId, branchId, gift, uid: _uid, ...claim }: Claim) {
  const offer = asked.market.offers.find((one) => one.offerId === offerId)!;
  const branch = offer.offerBranches.find(({ id }) => id === branchId)?.branch;
  return {
    ...claim,
    claimedOn: written(claim.claimedOn),
    ...(claim.confirmationOn ? { confirmationOn: written(claim.confirmationOn) } : {}),
    claimsLeft: budgetOf(asked, offer) ?? 0,
    canClaim: validation(asked, offer).canClaim,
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

/** What the shared service takes money for on behalf of the rewards service. */
export function payForRewards(asked: Asked) {
  const { market, signedIn } = asked;
  const account = rewardsAccountOf(asked);
  const product = asked.id('productType');
  if (product === REWARDS_PRODUCT_TYPE.PROMOTE_1) {
    const offer = ownOffer(asked, asked.id('adId'));
    const paid = () => {
      offer.isFeatured = true;
    };
    return checkout(market, [signedIn.uid, asked.body], { title: 'Feature an offer: 200 QAR', paid });
  }
  const chosen = plans.find(({ id }) => id === asked.id('subscriptionId'));
  if (product !== SUBSCRIPTION_PRODUCT_TYPE || !chosen) throw new Refusal(422, 'This cannot be bought.');
  if (account.plan?.status === ACTIVE && account.plan.subscriptionTypeId === BASIC)
    throw new Refusal(422, 'You have a running plan.');
  const start = () => {
    const endDate = laterDay(new Date(), chosen.days);
    account.plan = { status: ACTIVE, endDate, subscriptionTypeId: chosen.subscriptionTypeId };
  };
  if (chosen.subscriptionTypeId === TRIAL) {
    if (account.plan) throw new Refusal(422, 'You have had your free weeks.');
    start();
    return new Address('/web/rewards/en/subscription');
  }
  const fee = (chosen.fee - chosen.discountedPrice) / 1000;
  const points = asked.flag('usePoints') ? Math.min(Math.floor(account.points), fee) : 0;
  const paid = () => {
    account.points -= points;
    start();
  };
  return checkout(market, [signedIn.uid, asked.body], { title: `${chosen.title}: ${fee - points} QAR`, paid });
}

/** A free trial is for those who have had no plan yet. */
export const plansFor = (asked: Asked) =>
  plans.filter(
    ({ subscriptionTypeId }) => subscriptionTypeId !== TRIAL || !asked.person || !rewardsAccountOf(asked).plan,
  );

export const rewardsCustomers = new Hono<Env>()
  .get('/dashboard/summary', (c) => {
    const { asked } = c.var;
    const { plan, points, merchant } = rewardsAccountOf(asked);
    if (!plan && !merchant) throw new Refusal(422, 'You have no rewards subscription yet.');
    const merchantPlan = { status: ACTIVE, endDate: laterDay(new Date(), 100), subscriptionTypeId: REGULAR };
    return asked.reply({
      subscriptions: [...(plan ? [plan] : []), ...(merchant ? [merchantPlan] : [])],
      rewardsPoints: points,
      redemptionsOffers: asked.market.rewards.claims.filter(
        ({ uid, confirmationOn }) => uid === asked.signedIn.uid && confirmationOn,
      ).length,
    });
  })
  .get('/offer-redemption/details/:id', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    return asked.reply(validation(asked, offerOf(asked, Number(c.req.param('id')))));
  })
  .post('/offer-redemption', (c) => {
    const { asked } = c.var;
    const offer = offerOf(asked, asked.id('offerId'));
    const branchId = asked.id('branchId');
    if (!offer.offerBranches.some(({ id }) => id === branchId)) throw new Refusal(422, 'This branch is not known.');
    const { canClaim, message } = validation(asked, offer);
    if (!canClaim) throw new Refusal(409, message);
    return asked.reply({ redeemOfferId: addClaim(asked, { offerId: offer.offerId, branchId }) }, 201);
  })
  .post('/offer-redemption/gift-offer', (c) => {
    const { asked } = c.var;
    const { offerId } = offerOf(asked, asked.id('offerId'));
    const { redeemBudget, message } = validation(asked, offerOf(asked, offerId));
    if (redeemBudget === undefined || redeemBudget === 0) throw new Refusal(409, message);
    const gift = asked.needed('name');
    for (const name of ['phone', 'message']) asked.needed(name);
    const video = asked.text('videoUri');
    if (video && !asked.market.uploads.has(uploadKey('rewards', video)))
      throw new Refusal(422, 'The video is missing.');
    const number = addClaim(asked, { offerId, gift });
    return asked.reply({ message: asked.text('message'), uri: new Address(`/web/rewards/en/gifts/${number}`) }, 201);
  })
  .get('/offer-redemption/history', (c) => {
    const { asked } = c.var;
    const own = asked.market.rewards.claims.filter(({ uid }) => uid === asked.signedIn.uid);
    const { rows, total } = page(own, asked.number('curPage'), asked.number('perPage'));
    return asked.reply({ data: rows.map((claim) => sendClaim(asked, claim)), meta: { totalResults: total } });
  })
  .get('/reviews/:id', (c) => {
    const { asked } = c.var;
    const { people, rewards } = asked.market;
    const all = rewards.reviews.filter(({ offerId }) => offerId === Number(c.req.param('id')));
    const { rows, total, number, next } = page(all, asked.number('curPage'), asked.number('perPage'));
    return asked.reply({
      reviews: rows.map(({ uid, offerId: _offer, ...review }) => {
        const given = rewards.reviews.filter((one) => one.uid === uid);
        const [firstName, ...others] = people.find((one) => one.uid === uid)?.name.split(' ') ?? [];
        const totalReviews = given.filter((one) => one.review).length;
        return {
          ...review,
          reviewer: { firstName, lastName: others.join(' '), totalRatings: given.length, totalReviews },
        };
      }),
      totalReviews: total,
      meta: { curPage: number, ...(next ? { nextPage: next } : {}) },
    });
  })
  .post('/reviews', (c) => {
    const { asked } = c.var;
    const { offerId } = offerOf(asked, asked.id('offerId'));
    const { canReview, reviewMessage } = validation(asked, offerOf(asked, offerId));
    if (!canReview) throw new Refusal(409, reviewMessage);
    const rating = asked.id('rating');
    if (rating < 1 || rating > 5) throw new Refusal(422, 'A rating has 1 to 5 stars.');
    const { reviews } = asked.market.rewards;
    reviews.unshift({
      offerReviewId: Math.max(600, ...reviews.map((one) => one.offerReviewId)) + 1,
      offerId,
      uid: asked.signedIn.uid,
      rating,
      review: asked.text('review'),
      reviewedOn: new Date().toISOString().slice(0, 10),
    });
    return asked.reply({ message: 'Thank you for your review.' }, 201);
  });
