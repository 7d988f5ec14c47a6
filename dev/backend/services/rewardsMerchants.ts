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

function requireMerchant(request: ApiRequest) {
  const account = getRewardsAccount(request);
  const { merchant } = account;
  if (!merchant) throw new HttpError(NO_MERCHANT_SUBSCRIPTION, 'You need a merchant plan to sell offers.');
  if (account.isIncomplete) throw new HttpError(INCOMPLETE_PROFILE, 'Please complete your business profile first.');
  return {
    ...account,
    agency: toAgencyRecord(merchant, request.signedInPerson, getSignUpDate(request.market, request.signedInPerson)),
  };
}

const requireOption = (row: OptionRow | undefined): { id: number; name: LocalizedText } => {
  if (!row) throw new HttpError(422, 'Please choose from what there is.');
  return { id: row[0], name: toLocalizedText(row) };
};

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

const getOfferImages = (offerId: number, images: readonly PostedImage[], oldImages: Offer['images']) =>
  [...images]
    .sort((a, b) => a.sortOrder - b.sortOrder)
    .map(
      ({ id, uri }, index) =>
        oldImages.find(({ offerImageId }) => offerImageId === id) ?? {
          offerImageId: offerId * 100 + oldImages.length + index + 1,
          uri,
          styleGenerated: 1,
        },
    );

const parseOfferForm = (request: ApiRequest) => ({
  ...Object.fromEntries(
    ['title', 'description', 'startDate', 'endDate'].map((name) => [name, request.requiredText(name)]),
  ),
  ...Object.fromEntries(
    ['termsAndConditions', 'contactMobile', 'contactWhatsapp'].map((name) => [name, request.text(name)]),
  ),
  redemptionType: request.number('redemptionType') ?? 0,
  redemptionLimit: request.number('redemptionLimit'),
});

const addBranches = (request: ApiRequest, offer: Offer) => {
  const { agencyId, agencyName } = offer.agency;
  const lastId = Math.max(offer.offerId * 10, ...offer.offerBranches.map(({ id }) => id));
  return getBranches(agencyId, agencyName)
    .filter(({ id }) => request.numbers('branchIds').includes(id))
    .map((branch, index) => ({ id: lastId + index + 1, branch }));
};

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
    request.signedInPerson;
    const hasFeaturedOffer = request.market.offers.some((offer) => offer.isFeatured && isOwnOffer(request, offer));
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
    const statuses = request.numbers('status');
    return replyWithOffers(
      request,
      request.market.offers.filter(
        (offer) =>
          isOwnOffer(request, offer) &&
          !offer.deletedAt &&
          (statuses.length === 0 || statuses.includes(offer.status)) &&
          matchesKeywords(request.text('title'), offer.title),
      ),
    );
  })
  .patch('/dashboard/offers/status', (c) => {
    const { request } = c.var;
    const change = CHANGES_BY_ACTION[request.id('action')];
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
    const plan = merchantPlans.find(
      ({ subscriptionTypeId }) => subscriptionTypeId === request.id('subscriptionTypeId'),
    );
    if (!plan?.subscriptionOfferBudget) throw new HttpError(422, 'Your plan allows no more offers.');
    const offerId = Math.max(...request.market.offers.map((offer) => offer.offerId)) + 3;
    const [category, ...subCategories] = offerCategories.find(([[id]]) => id === request.id('categoryId')) ?? [];
    const price = request.number('price') ?? 0;
    const discountPercentage = request.number('discountPercentage') ?? 0;
    const offer: Offer = {
      offerId,
      title: '',
      description: '',
      startDate: '',
      endDate: '',
      ...parseOfferForm(request),
      status: OFFER_STATUS.PUBLISHED,
      category: requireOption(category),
      subCategory: requireOption(subCategories.find(([id]) => id === request.id('subCategoryId'))),
      offerType: requireOption(offerTypes.find(([id]) => id === request.id('offerTypeId'))),
      isMultiItems: request.flag('isMultiItems') ?? false,
      isFeatured: false,
      isDorar: plan.subscriptionTypeId === REWARDS_SUBSCRIPTION_TYPE_ID.DORAR,
      subscriptionTypeId: plan.subscriptionTypeId,
      price,
      voucherPrice: request.number('voucherPrice') ?? 0,
      discountPrice: price * (1 - discountPercentage / 100),
      discountPercentage,
      user: { id: request.signedInPerson.zelNextId, drupalUid: request.signedInPerson.uid },
      agency,
      offerBranches: [],
      images: getOfferImages(offerId, getRecordList(request, 'images'), []),
      urls: [{ urlAlias: `/offers/${offerId}` }],
      labels: [],
    };
    offer.offerBranches = addBranches(request, offer);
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
        ...addBranches(request, offer),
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
