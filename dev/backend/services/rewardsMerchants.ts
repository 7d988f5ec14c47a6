import { OFFER_STATUS, PRE_CREATE_STATUSES, REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';
import { Hono } from 'hono';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import { offerCategories } from '../data/categories';
import { getBranches, isDorarOfferType, type Offer, offerTypes, toAgencyRecord } from '../data/offers';
import { getSignUpDate } from '../data/people';
import { formatDateAfter, type RewardsAccount } from '../data/rewardsAccounts';
import { type LocalizedText, type OptionRow, toLocalizedText } from '../localization';
import { type ApiRequest, type Env, HttpError, matchesKeywords } from '../request';
import { toOfferRecord } from '../responseRecords';
import { changeBranches, changeImages, parseOfferForm, parsePrices } from './postedOffers';
import { replyWithOffers } from './replyWithOffers';
import { getRewardsAccount, isOwnOffer, requireOwnOffer } from './rewardsLookups';

const { INCOMPLETE_PROFILE, NO_MERCHANT_SUBSCRIPTION } = PRE_CREATE_STATUSES;

/** Returns the merchant's account, or throws an error whose status tells the app why the user can't sell offers. */
function requireMerchant(request: ApiRequest) {
  const account = getRewardsAccount(request);
  const { merchant } = account;
  if (!merchant) throw new HttpError(NO_MERCHANT_SUBSCRIPTION, 'You need a merchant plan to sell offers.');
  if (account.hasIncompleteProfile)
    throw new HttpError(INCOMPLETE_PROFILE, 'Please complete your business profile first.');
  const person = request.requireSignedIn();
  return { ...account, agency: toAgencyRecord(merchant, person, getSignUpDate(request.market, person)) };
}

function toSelectedOption(row: OptionRow | undefined): { id: number; name: LocalizedText } {
  if (!row) throw new HttpError(422, 'Please choose from what there is.');
  return { id: row[0], name: toLocalizedText(row) };
}

/** Returns the merchant's plan for the new offer. It has to allow the offer's type and period. */
function requirePlan(request: ApiRequest, plans: RewardsAccount['merchantPlans']) {
  const subscriptionTypeId = request.requireNumber('subscriptionTypeId');
  const plan = plans.find((candidate) => candidate.subscriptionTypeId === subscriptionTypeId);
  if (!plan?.subscriptionOfferBudget) throw new HttpError(422, 'Your plan allows no more offers.');
  const isDorar = subscriptionTypeId === REWARDS_SUBSCRIPTION_TYPE_ID.DORAR;
  if (isDorar && !isDorarOfferType(request.requireNumber('offerTypeId')))
    throw new HttpError(422, 'Your plan does not allow offers of this type.');
  const lastDay = 'endDate' in plan ? plan.endDate : formatDateAfter(new Date(), plan.duration);
  if (request.requireText('endDate') > lastDay) throw new HttpError(422, 'Your plan ends before the offer.');
  return { plan, subscriptionTypeId, isDorar };
}

/** What the actions in the menu of an offer change. */
const CHANGES_BY_ACTION: Partial<Record<number, Partial<Offer>>> = {
  [NEXT_STATUS_ACTIONS_IDS.PUBLISH]: { status: OFFER_STATUS.PUBLISHED },
  [NEXT_STATUS_ACTIONS_IDS.UNPUBLISH]: { status: OFFER_STATUS.UNPUBLISHED, isFeatured: false },
  [NEXT_STATUS_ACTIONS_IDS.UNPROMOTE]: { isFeatured: false },
};

/** Returns the merchant's offers whose ids are in `offerIds`. */
function requireOwnOffers(request: ApiRequest) {
  request.requireNumber('offerIds');
  return request.numbers('offerIds').map((id) => requireOwnOffer(request, id));
}

export const rewardsMerchantRoutes = new Hono<Env>()
  .get('/offers/pre-create', (c) => {
    const { agency, merchantPlans } = requireMerchant(c.var.request);
    const message = merchantPlans.length ? '' : 'Please choose a plan for your offers.';
    return c.var.request.respond({ message, subscription: merchantPlans, user: { agency } });
  })
  .get('/offers/check-featured', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const hasFeaturedOffer = request.market.offers.some((offer) => offer.isFeatured && isOwnOffer(request, offer));
    // A merchant can only feature one offer at a time. The status code 1 allows it.
    return request.respond({ statusCode: hasFeaturedOffer ? 0 : 1 });
  })
  .get('/merchant-branches/:id', (c) => {
    const { agency } = requireMerchant(c.var.request);
    if (agency.agencyId !== Number(c.req.param('id'))) throw new HttpError(404, 'This merchant is not known.');
    return c.var.request.respond(getBranches(agency.agencyId, agency.agencyName));
  })
  .get('/dashboard/offers', (c) => {
    const { request } = c.var;
    if (!getRewardsAccount(request).merchant) throw new HttpError(404, 'You are not a merchant.');
    const wantedStatuses = request.numbers('status');
    const ownOffers = request.market.offers.filter(
      (offer) =>
        isOwnOffer(request, offer) &&
        !offer.deletedAt &&
        (wantedStatuses.length === 0 || wantedStatuses.includes(offer.status)) &&
        matchesKeywords(request.text('title'), offer.title),
    );
    return replyWithOffers(request, ownOffers);
  })
  .patch('/dashboard/offers/status', (c) => {
    const { request } = c.var;
    const change = CHANGES_BY_ACTION[request.requireNumber('action')];
    if (!change) throw new HttpError(422, 'This cannot be done.');
    for (const offer of requireOwnOffers(request)) Object.assign(offer, change);
    return request.respond({ message: 'Your offer has been changed.' });
  })
  .get('/offers/:id', (c) => {
    const { request } = c.var;
    return request.respond(toOfferRecord(request, requireOwnOffer(request, Number(c.req.param('id')))));
  })
  .post('/offers', (c) => {
    const { request } = c.var;
    const { agency, merchantPlans } = requireMerchant(request);
    const { plan, subscriptionTypeId, isDorar } = requirePlan(request, merchantPlans);
    const offerId = Math.max(...request.market.offers.map((offer) => offer.offerId)) + 3;
    const categoryId = request.requireNumber('categoryId');
    // Each entry is a category, followed by its sub-categories.
    const [category, ...subCategories] = offerCategories.find(([[id]]) => id === categoryId) ?? [];
    const offer: Offer = {
      offerId,
      ...parseOfferForm(request),
      ...parsePrices(request),
      status: OFFER_STATUS.PUBLISHED,
      category: toSelectedOption(category),
      subCategory: toSelectedOption(subCategories.find(([id]) => id === request.requireNumber('subCategoryId'))),
      offerType: toSelectedOption(offerTypes.find(([id]) => id === request.requireNumber('offerTypeId'))),
      isFeatured: false,
      isDorar,
      subscriptionTypeId,
      user: { id: request.requireSignedIn().zelNextId, drupalUid: request.requireSignedIn().uid },
      agency,
      offerBranches: [],
      images: [],
      urls: [{ urlAlias: `/offers/${offerId}` }],
      labels: [],
    };
    offer.offerBranches = changeBranches(request, offer);
    offer.images = changeImages(request, offer);
    plan.subscriptionOfferBudget -= 1;
    request.market.offers.push(offer);
    return request.respond({ offerId }, 201);
  })
  .put('/offers/:id', (c) => {
    const { request } = c.var;
    const offer = requireOwnOffer(request, Number(c.req.param('id')));
    Object.assign(offer, parseOfferForm(request), {
      images: changeImages(request, offer),
      offerBranches: changeBranches(request, offer),
    });
    // An ended offer is on sale again if its new end date hasn't passed.
    const today = formatDateAfter(new Date(), 0);
    if (offer.status === OFFER_STATUS.EXPIRED && offer.endDate >= today) offer.status = OFFER_STATUS.PUBLISHED;
    return request.respond({ offerId: offer.offerId });
  })
  .delete('/offers', (c) => {
    const { request } = c.var;
    const deletedAt = new Date().toISOString();
    for (const offer of requireOwnOffers(request)) offer.deletedAt = deletedAt;
    return request.respond({ message: 'Your offer has been deleted.' });
  });
