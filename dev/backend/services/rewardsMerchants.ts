import { OFFER_STATUS, PRE_CREATE_STATUSES, REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';
import { Hono } from 'hono';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import { getObjectProperty } from '@/utils/ValueHelpers';
import { offerCategories } from '../data/categories';
import { getBranches, type Offer, offerTypes, toAgencyRecord } from '../data/offers';
import { getSignUpDate } from '../data/people';
import { type LocalizedText, type OptionRow, toLocalizedText } from '../localization';
import { type ApiRequest, type Env, HttpError, matchesKeywords } from '../request';
import { toOfferRecord } from '../responseRecords';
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

interface PostedImage {
  id?: number;
  uri: string;
  sortOrder: number;
}

/** Returns a list from the JSON body, or an empty list if there is none. */
const getRecordList = <Row>({ body }: ApiRequest, name: string) => {
  const value = getObjectProperty(body, name);
  return (Array.isArray(value) ? value : []) as readonly Row[];
};

/** Returns the posted pictures in order. Pictures that the offer already has are sent with their id. */
function getOfferImages(offerId: number, images: readonly PostedImage[], oldImages: Offer['images']) {
  const sortedImages = [...images].sort((a, b) => a.sortOrder - b.sortOrder);
  return sortedImages.map(({ id, uri }, index) => {
    const oldImage = oldImages.find(({ offerImageId }) => offerImageId === id);
    const newId = offerId * 100 + oldImages.length + index + 1;
    return oldImage ?? { offerImageId: newId, uri, styleGenerated: 1 };
  });
}

const parseOfferForm = (request: ApiRequest) => ({
  title: request.requireText('title'),
  description: request.requireText('description'),
  startDate: request.requireText('startDate'),
  endDate: request.requireText('endDate'),
  termsAndConditions: request.text('termsAndConditions'),
  contactMobile: request.text('contactMobile'),
  contactWhatsapp: request.text('contactWhatsapp'),
  redemptionType: request.number('redemptionType') ?? 0,
  redemptionLimit: request.number('redemptionLimit'),
});

/** Returns the branches that the request adds to the offer. */
function getAddedBranches(request: ApiRequest, { offerId, agency, offerBranches }: Offer) {
  const branchIds = request.numbers('branchIds');
  const lastId = Math.max(offerId * 10, ...offerBranches.map(({ id }) => id));
  return getBranches(agency.agencyId, agency.agencyName)
    .filter(({ id }) => branchIds.includes(id))
    .map((branch, index) => ({ id: lastId + index + 1, branch }));
}

/** What the actions in the menu of an offer change. */
const CHANGES_BY_ACTION: Partial<Record<number, Partial<Offer>>> = {
  [NEXT_STATUS_ACTIONS_IDS.PUBLISH]: { status: OFFER_STATUS.PUBLISHED },
  [NEXT_STATUS_ACTIONS_IDS.UNPUBLISH]: { status: OFFER_STATUS.UNPUBLISHED, isFeatured: false },
  [NEXT_STATUS_ACTIONS_IDS.UNPROMOTE]: { isFeatured: false },
};

export const rewardsMerchantRoutes = new Hono<Env>()
  .get('/offers/pre-create', (c) => {
    const { agency, merchantPlans } = requireMerchant(c.var.request);
    return c.var.request.respond({ message: '', subscription: merchantPlans, user: { agency } });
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
    for (const id of request.numbers('offerIds')) Object.assign(requireOwnOffer(request, id), change);
    return request.respond({ message: 'Your offer has been changed.' });
  })
  .get('/offers/:id', (c) => {
    const { request } = c.var;
    return request.respond(toOfferRecord(request, requireOwnOffer(request, Number(c.req.param('id')))));
  })
  .post('/offers', (c) => {
    const { request } = c.var;
    const { agency, merchantPlans } = requireMerchant(request);
    const subscriptionTypeId = request.requireNumber('subscriptionTypeId');
    const plan = merchantPlans.find((candidate) => candidate.subscriptionTypeId === subscriptionTypeId);
    if (!plan?.subscriptionOfferBudget) throw new HttpError(422, 'Your plan allows no more offers.');
    const offerId = Math.max(...request.market.offers.map((offer) => offer.offerId)) + 3;
    const categoryId = request.requireNumber('categoryId');
    // Each entry is a category, followed by its sub-categories.
    const [category, ...subCategories] = offerCategories.find(([[id]]) => id === categoryId) ?? [];
    const price = request.number('price') ?? 0;
    const discountPercentage = request.number('discountPercentage') ?? 0;
    const offer: Offer = {
      offerId,
      ...parseOfferForm(request),
      status: OFFER_STATUS.PUBLISHED,
      category: toSelectedOption(category),
      subCategory: toSelectedOption(subCategories.find(([id]) => id === request.requireNumber('subCategoryId'))),
      offerType: toSelectedOption(offerTypes.find(([id]) => id === request.requireNumber('offerTypeId'))),
      isMultiItems: request.flag('isMultiItems') ?? false,
      isFeatured: false,
      isDorar: subscriptionTypeId === REWARDS_SUBSCRIPTION_TYPE_ID.DORAR,
      subscriptionTypeId,
      price,
      voucherPrice: request.number('voucherPrice') ?? 0,
      discountPrice: price * (1 - discountPercentage / 100),
      discountPercentage,
      user: { id: request.requireSignedIn().zelNextId, drupalUid: request.requireSignedIn().uid },
      agency,
      offerBranches: [],
      images: getOfferImages(offerId, getRecordList(request, 'images'), []),
      urls: [{ urlAlias: `/offers/${offerId}` }],
      labels: [],
    };
    offer.offerBranches = getAddedBranches(request, offer);
    plan.subscriptionOfferBudget -= 1;
    request.market.offers.push(offer);
    return request.respond({ offerId }, 201);
  })
  .put('/offers/:id', (c) => {
    const { request } = c.var;
    const offer = requireOwnOffer(request, Number(c.req.param('id')));
    const removedBranchIds = request.numbers('removeBranchIds');
    Object.assign(offer, parseOfferForm(request), {
      images: getOfferImages(offer.offerId, getRecordList(request, 'imageOrders'), offer.images),
      offerBranches: [
        ...offer.offerBranches.filter(({ id }) => !removedBranchIds.includes(id)),
        ...getAddedBranches(request, offer),
      ],
    });
    return request.respond({ offerId: offer.offerId });
  })
  .delete('/offers', (c) => {
    const { request } = c.var;
    const deletedAt = new Date().toISOString();
    for (const id of request.numbers('offerIds')) requireOwnOffer(request, id).deletedAt = deletedAt;
    return request.respond({ message: 'Your offer has been deleted.' });
  });
