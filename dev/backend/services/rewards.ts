import { REWARD_CATEGORY_ID } from '@rewards/config/RewardCategoryConstants';
import { OfferType } from '@rewards/config/RewardsConstants';
import { Hono } from 'hono';
import { isOnSale, type Offer, offerTypes } from '../data/offers';
import { places } from '../data/places';
import { type Asked, type Env, matches } from '../request';
import { sendOffer } from '../sends';
import { type OptionRow, option, options } from '../words';
import { offerOf } from './rewardsAsked';
import { rewardsCustomers } from './rewardsCustomers';
import { sendOffers } from './rewardsLists';
import { rewardsMerchants } from './rewardsMerchants';
import { signUploads } from './uploads';

function fits(asked: Asked): (offer: Offer) => boolean {
  const any = (key: string, ids: (offer: Offer) => (string | number)[]) => {
    const wanted = asked.texts(key);
    return (offer: Offer) => wanted.length === 0 || ids(offer).some((id) => wanted.includes(String(id)));
  };
  const choices = [
    any('categoryIds', (offer) => [offer.category.id]),
    any('subCategoryIds', (offer) => [offer.subCategory.id, offer.category.id]),
    any('offerTypeIds', (offer) => [offer.offerType.id]),
    any('locationIds', (offer) => offer.offerBranches.map(({ branch }) => branch.id % 1000)),
    any('agencyNames', (offer) => [offer.agency.agencyName]),
    any('isFeatured', (offer) => [String(offer.isFeatured)]),
    any('isDorarOnly', (offer) => [String(offer.isDorar)]),
  ];
  return (offer) =>
    choices.every((choice) => choice(offer)) &&
    matches(asked.text('search'), offer.title, offer.agency.agencyName, offer.category, offer.subCategory);
}

export const rewards = new Hono<Env>()
  .route('/', rewardsCustomers)
  .get('/offers', (c) => sendOffers(c.var.asked, c.var.asked.market.offers.filter(isOnSale).filter(fits(c.var.asked))))
  .get('/offers/details', (c) => {
    const { asked } = c.var;
    return asked.reply(sendOffer(asked, offerOf(asked, asked.id('offerId'))));
  })
  // After the paths that a number would hide.
  .route('/', rewardsMerchants)
  .get('/favorite', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    const among = asked.numbers('offerIds');
    const saved = asked.market.offers.map(({ offerId }) => offerId).filter((id) => asked.saved('rewards', id));
    return asked.reply(among.length > 0 ? saved.filter((id) => among.includes(id)) : saved);
  })
  .post('/favorite', (c) => {
    const { asked } = c.var;
    const { offerId } = offerOf(asked, asked.id('offerId'));
    const on = !asked.saved('rewards', offerId);
    asked.save('rewards', offerId, on);
    return asked.reply(on ? [offerId] : []);
  })
  .get('/favorite/offers', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    return sendOffers(
      asked,
      asked.market.offers.filter((offer) => isOnSale(offer) && asked.saved('rewards', offer.offerId)),
    );
  })
  .get('/filters', (c) =>
    c.var.asked.reply({
      Category: [option([REWARD_CATEGORY_ID.ZelloraRewards, 'Zellora Rewards', 'مكافآت زيلورا'])],
      offerTypes: offerTypes.map(([id, en, ar], index) => ({
        ...option([id, en, ar]),
        sortOrder: index + 1,
        isDorar: id === OfferType.VOUCHER,
      })),
      locations: options(places.map(({ area }): OptionRow => area)),
    }),
  )
  .get('/filters/order', (c) =>
    c.var.asked.reply(
      // The app shows all but the last.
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
  .get('/images/generateSignedURL', (c) => c.var.asked.reply(signUploads(c.var.asked, 'rewards')));
