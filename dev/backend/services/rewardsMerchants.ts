import { OFFER_STATUS, PRE_CREATE_STATUSES, REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';
import { Hono } from 'hono';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import { getMember } from '@/utils/ValueHelpers';
import { offerCategories } from '../data/categories';
import { agencyOf, branchesOf, type Offer, offerTypes } from '../data/offers';
import { joined } from '../data/people';
import { type Asked, type Env, matches, Refusal } from '../request';
import { sendOffer } from '../sends';
import { type OptionRow, type Words, words } from '../words';
import { isOwn, ownOffer, rewardsAccountOf } from './rewardsAsked';
import { sendOffers } from './rewardsLists';

const { INCOMPLETE_PROFILE, NO_MERCHANT_SUBSCRIPTION } = PRE_CREATE_STATUSES;

function merchantOf(asked: Asked) {
  const account = rewardsAccountOf(asked);
  const { merchant } = account;
  if (!merchant) throw new Refusal(NO_MERCHANT_SUBSCRIPTION, 'You need a merchant plan to sell offers.');
  if (account.isIncomplete) throw new Refusal(INCOMPLETE_PROFILE, 'Please complete your business profile first.');
  return { ...account, agency: agencyOf(merchant, asked.signedIn, joined(asked.market, asked.signedIn)) };
}

const named = (row: OptionRow | undefined): { id: number; name: Words } => {
  if (!row) throw new Refusal(422, 'Please choose from what there is.');
  return { id: row[0], name: words(row) };
};

interface SentImage {
  id?: number;
  uri: string;
  sortOrder: number;
}

/** A field of a JSON body that is a list of records, or nothing. */
const records = <Row>({ body }: Asked, name: string) => {
  const value = getMember(body, name);
  return (Array.isArray(value) ? value : []) as readonly Row[];
};

const pictures = (offerId: number, images: readonly SentImage[], kept: Offer['images']) =>
  [...images]
    .sort((one, other) => one.sortOrder - other.sortOrder)
    .map(
      ({ id, uri }, index) =>
        kept.find(({ offerImageId }) => offerImageId === id) ?? {
          offerImageId: offerId * 100 + kept.length + index + 1,
          uri,
          styleGenerated: 1,
        },
    );

/** What a new and an edited offer have in common. */
const told = (asked: Asked) => ({
  ...Object.fromEntries(['title', 'description', 'startDate', 'endDate'].map((name) => [name, asked.needed(name)])),
  ...Object.fromEntries(
    ['termsAndConditions', 'contactMobile', 'contactWhatsapp'].map((name) => [name, asked.text(name)]),
  ),
  redemptionType: asked.number('redemptionType') ?? 0,
  redemptionLimit: asked.number('redemptionLimit'),
});

const linked = (asked: Asked, offer: Offer) => {
  const { agencyId, agencyName } = offer.agency;
  const taken = Math.max(offer.offerId * 10, ...offer.offerBranches.map(({ id }) => id));
  return branchesOf(agencyId, agencyName)
    .filter(({ id }) => asked.numbers('branchIds').includes(id))
    .map((branch, index) => ({ id: taken + index + 1, branch }));
};

const statusAfter: Partial<Record<number, Partial<Offer>>> = {
  [NEXT_STATUS_ACTIONS_IDS.PUBLISH]: { status: OFFER_STATUS.PUBLISHED },
  [NEXT_STATUS_ACTIONS_IDS.UNPUBLISH]: { status: OFFER_STATUS.UNPUBLISHED, isFeatured: false },
  [NEXT_STATUS_ACTIONS_IDS.UNPROMOTE]: { isFeatured: false },
};

export const rewardsMerchants = new Hono<Env>()
  .get('/offers/pre-create', (c) => {
    const { agency, merchantPlans } = merchantOf(c.var.asked);
    return c.var.asked.reply({ message: '', subscription: merchantPlans, user: { agency } });
  })
  .get('/offers/check-featured', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    const hasOne = asked.market.offers.some((offer) => offer.isFeatured && isOwn(asked, offer));
    return asked.reply({ statusCode: hasOne ? 0 : 1 });
  })
  .get('/merchant-branches/:id', (c) => {
    const { agency } = merchantOf(c.var.asked);
    if (agency.agencyId !== Number(c.req.param('id'))) throw new Refusal(404, 'This merchant is not known.');
    return c.var.asked.reply(branchesOf(agency.agencyId, agency.agencyName));
  })
  .get('/dashboard/offers', (c) => {
    const { asked } = c.var;
    if (!rewardsAccountOf(asked).merchant) throw new Refusal(404, 'You are not a merchant.');
    const wanted = asked.numbers('status');
    return sendOffers(
      asked,
      asked.market.offers.filter(
        (offer) =>
          isOwn(asked, offer) &&
          !offer.deletedAt &&
          (wanted.length === 0 || wanted.includes(offer.status)) &&
          matches(asked.text('title'), offer.title),
      ),
    );
  })
  .patch('/dashboard/offers/status', (c) => {
    const { asked } = c.var;
    const change = statusAfter[asked.id('action')];
    if (!change) throw new Refusal(422, 'This cannot be done.');
    for (const id of asked.numbers('offerIds')) Object.assign(ownOffer(asked, id), change);
    return asked.reply({ message: 'Your offer has been changed.' });
  })
  .get('/offers/:id', (c) => {
    const { asked } = c.var;
    return asked.reply(sendOffer(asked, ownOffer(asked, Number(c.req.param('id')))));
  })
  .post('/offers', (c) => {
    const { asked } = c.var;
    const { agency, merchantPlans } = merchantOf(asked);
    const plan = merchantPlans.find(({ subscriptionTypeId }) => subscriptionTypeId === asked.id('subscriptionTypeId'));
    if (!plan?.subscriptionOfferBudget) throw new Refusal(422, 'Your plan allows no more offers.');
    const offerId = Math.max(...asked.market.offers.map((offer) => offer.offerId)) + 3;
    const category = offerCategories.find(([id]) => id === asked.id('categoryId'));
    const price = asked.number('price') ?? 0;
    const discountPercentage = asked.number('discountPercentage') ?? 0;
    const offer: Offer = {
      offerId,
      title: '',
      description: '',
      startDate: '',
      endDate: '',
      ...told(asked),
      status: OFFER_STATUS.PUBLISHED,
      category: named(category && [category[0], category[1], category[2]]),
      subCategory: named(category?.[3].find(([id]) => id === asked.id('subCategoryId'))),
      offerType: named(offerTypes.find(([id]) => id === asked.id('offerTypeId'))),
      isMultiItems: asked.flag('isMultiItems') ?? false,
      isFeatured: false,
      isDorar: plan.subscriptionTypeId === REWARDS_SUBSCRIPTION_TYPE_ID.DORAR,
      subscriptionTypeId: plan.subscriptionTypeId,
      price,
      voucherPrice: asked.number('voucherPrice') ?? 0,
      discountPrice: price * (1 - discountPercentage / 100),
      discountPercentage,
      user: { id: asked.signedIn.nextId, drupalUid: asked.signedIn.uid },
      agency,
      offerBranches: [],
      images: pictures(offerId, records(asked, 'images'), []),
      urls: [{ urlAlias: `/offers/${offerId}` }],
      labels: [],
    };
    offer.offerBranches = linked(asked, offer);
    plan.subscriptionOfferBudget -= 1;
    asked.market.offers.push(offer);
    return asked.reply({ offerId }, 201);
  })
  .put('/offers/:id', (c) => {
    const { asked } = c.var;
    const offer = ownOffer(asked, Number(c.req.param('id')));
    const gone = asked.numbers('removeBranchIds');
    Object.assign(offer, told(asked), {
      images: pictures(offer.offerId, records(asked, 'imageOrders'), offer.images),
      offerBranches: [...offer.offerBranches.filter(({ id }) => !gone.includes(id)), ...linked(asked, offer)],
    });
    return asked.reply({ offerId: offer.offerId });
  })
  .delete('/offers', (c) => {
    const { asked } = c.var;
    const deletedAt = new Date().toISOString();
    for (const id of asked.numbers('offerIds')) ownOffer(asked, id).deletedAt = deletedAt;
    return asked.reply({ message: 'Your offer has been deleted.' });
  });
