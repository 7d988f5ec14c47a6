import { REWARD_CATEGORY_ID } from '@rewards/config/RewardCategoryConstants';
import { Hono } from 'hono';
import { offerCategories } from '../data/categories';
import type { Offer } from '../data/offers';
import { offerTypes } from '../data/offers';
import { places } from '../data/places';
import { type Asked, type Env, matches, page, Refusal } from '../request';
import { sendOffer } from '../sends';
import { type OptionRow, option, options } from '../words';
import { signUploads } from './uploads';

const sorts: Record<string, (one: Offer, other: Offer) => number> = {
  'New Offers': (one, other) => other.startDate.localeCompare(one.startDate),
  'Expiry Date': (one, other) => one.endDate.localeCompare(other.endDate),
};
const usual = (one: Offer, other: Offer) =>
  Number(other.isFeatured) - Number(one.isFeatured) || other.startDate.localeCompare(one.startDate);

function list(asked: Asked, offers: readonly Offer[]) {
  const sorted = [...offers].sort(sorts[asked.text('sortBy')] ?? usual);
  const { rows, total, number, next } = page(sorted, asked.number('curPage'), asked.number('perPage'));
  return asked.reply({
    offers: rows.map(sendOffer),
    meta: { curPage: number, ...(next ? { nextPage: next } : {}), totalResults: total },
  });
}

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

function offerOf(asked: Asked, id: number): Offer {
  const offer = asked.market.offers.find((one) => one.offerId === id);
  if (!offer) throw new Refusal(404, 'This offer has ended.');
  return offer;
}

const bilingual = ([id, en, ar]: readonly [number, string, string, ...unknown[]]) => option([id, en, ar]);

export const rewards = new Hono<Env>()
  .get('/dashboard/summary', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    throw new Refusal(422, 'You have no rewards subscription yet.');
  })
  .get('/offers', (c) => list(c.var.asked, c.var.asked.market.offers.filter(fits(c.var.asked))))
  .get('/offers/details', (c) => c.var.asked.reply(sendOffer(offerOf(c.var.asked, c.var.asked.id('offerId')))))
  .get('/dashboard/offers', (c) => {
    c.var.asked.signedIn;
    throw new Refusal(404, 'You are not a merchant.');
  })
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
    return list(
      asked,
      asked.market.offers.filter(({ offerId }) => asked.saved('rewards', offerId)),
    );
  })
  .get('/filters', (c) =>
    c.var.asked.reply({
      Category: [option([REWARD_CATEGORY_ID.ZelloraRewards, 'Zellora Rewards', 'مكافآت زيلورا'])],
      offerTypes: offerTypes.map(([id, en, ar], index) => ({
        ...option([id, en, ar]),
        sortOrder: index + 1,
        isDorar: false,
      })),
      locations: options(places.map(({ area }): OptionRow => area)),
      categories: offerCategories.map((row) => ({ ...bilingual(row), subCategories: row[3].map(bilingual) })),
    }),
  )
  .get('/filters/order', (c) =>
    c.var.asked.reply(
      ['Category', 'Offer Type', 'Location', 'Level 1', 'Level 2'].map((name) => ({
        name,
        type: 'select_list',
        translation: { en: name, ar: { Category: 'فئة', 'Offer Type': 'نوع العرض', Location: 'الموقع' }[name] ?? name },
        multiple: name === 'Offer Type' || name === 'Location',
      })),
    ),
  )
  .get('/images/generateSignedURL', (c) => c.var.asked.reply(signUploads(c.var.asked, 'rewards')));
