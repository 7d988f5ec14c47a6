import { REWARD_CATEGORY_ID } from '@rewards/config/RewardCategoryConstants';
import { Hono } from 'hono';
import { districts } from '../data/districts';
import { getDistrictIdOfBranch, isDorarOfferType, isOnSale, type Offer, offerTypes } from '../data/offers';
import { type OptionRow, options, toOption } from '../localization';
import { type ApiRequest, type Env, matchesKeywords } from '../request';
import { toOfferRecord } from '../responseRecords';
import { replyWithOffers } from './replyWithOffers';
import { rewardsCustomerRoutes } from './rewardsCustomers';
import { requireOffer } from './rewardsLookups';
import { rewardsMerchantRoutes } from './rewardsMerchants';
import { createUploadUrls } from './uploads';

function createFilter(request: ApiRequest): (offer: Offer) => boolean {
  const matchesAny = (field: string, getValues: (offer: Offer) => (string | number)[]) => {
    const wantedValues = request.texts(field);
    return (offer: Offer) =>
      wantedValues.length === 0 || getValues(offer).some((value) => wantedValues.includes(String(value)));
  };
  const optionFilters = [
    matchesAny('categoryIds', (offer) => [offer.category.id]),
    // The app sends the category here if the user hasn't selected a sub-category.
    matchesAny('subCategoryIds', (offer) => [offer.subCategory.id, offer.category.id]),
    matchesAny('offerTypeIds', (offer) => [offer.offerType.id]),
    matchesAny('locationIds', (offer) => offer.offerBranches.map(({ branch }) => getDistrictIdOfBranch(branch.id))),
    matchesAny('agencyNames', (offer) => [offer.agency.agencyName]),
    matchesAny('isFeatured', (offer) => [String(offer.isFeatured)]),
    matchesAny('isDorarOnly', (offer) => [String(offer.isDorar)]),
  ];
  return (offer) =>
    optionFilters.every((matchesOption) => matchesOption(offer)) &&
    matchesKeywords(request.text('search'), offer.title, offer.agency.agencyName, offer.category, offer.subCategory);
}

export const rewards = new Hono<Env>()
  .route('/', rewardsCustomerRoutes)
  .get('/offers', (c) => {
    const { request } = c.var;
    return replyWithOffers(request, request.market.offers.filter(isOnSale).filter(createFilter(request)));
  })
  .get('/offers/details', (c) => {
    const { request } = c.var;
    return request.respond(toOfferRecord(request, requireOffer(request, request.requireNumber('offerId'))));
  })
  // Has to come after `/offers/details`, which its route `/offers/:id` would match as well.
  .route('/', rewardsMerchantRoutes)
  .get('/favorite', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const requestedIds = request.numbers('offerIds');
    const offerIds = request.market.offers.map(({ offerId }) => offerId);
    return request.respond(
      offerIds.filter(
        (id) => request.isFavourite('rewards', id) && (requestedIds.length === 0 || requestedIds.includes(id)),
      ),
    );
  })
  // Saves an offer, or removes it if it is already saved.
  .post('/favorite', (c) => {
    const { request } = c.var;
    const { offerId } = requireOffer(request, request.requireNumber('offerId'));
    const isSaved = !request.isFavourite('rewards', offerId);
    request.setFavourite('rewards', offerId, isSaved);
    return request.respond(isSaved ? [offerId] : []);
  })
  .get('/favorite/offers', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    return replyWithOffers(
      request,
      request.market.offers.filter((offer) => isOnSale(offer) && request.isFavourite('rewards', offer.offerId)),
    );
  })
  .get('/filters', (c) =>
    c.var.request.respond({
      Category: [toOption([REWARD_CATEGORY_ID.ZelloraRewards, 'Zellora Rewards', 'مكافآت زيلورا'])],
      offerTypes: offerTypes.map(([id, en, ar], index) => ({
        ...toOption([id, en, ar]),
        sortOrder: index + 1,
        isDorar: isDorarOfferType(id),
      })),
      locations: options(districts.map(({ area }): OptionRow => area)),
    }),
  )
  .get('/filters/order', (c) =>
    c.var.request.respond(
      // The app ignores the last entry.
      ['Category', 'Level 1', 'Offer Type', 'Location', 'Level 2'].map((name) => ({
        name,
        type: 'select_list',
        translation: {
          en: name,
          ar: { Category: 'فئة', 'Offer Type': 'نوع العرض', Location: 'الموقع' }[name] ?? name,
        },
        multiple: name === 'Offer Type' || name === 'Location',
      })),
    ),
  )
  .get('/images/generateSignedURL', (c) => c.var.request.respond(createUploadUrls(c.var.request, 'rewards')));
