import { Hono } from 'hono';
import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { NEXT_VERTICALS } from '@/config/CommonEnums';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { CategoryNode } from '@/services/records/categories';
import type { ListedOffer } from '@/services/records/offers';
import type { paymentSchema } from '@/services/records/packages';
import type { PropertyAd } from '@/services/records/properties';
import type { Infer } from '@/services/records/schema';
import type { ConfigSettings } from '@/services/records/settings';
import type { ListedSiteAd } from '@/services/records/siteAds';
import type { VehicleAd } from '@/services/records/vehicles';
import { categories, childrenOf, jobs } from '../catalogue';
import { propertyCategories } from '../data/categories';
import { address, banner } from '../data/gallery';
import type { Item } from '../data/item';
import { isOnSale } from '../data/offers';
import { type Asked, type Env, newest, page, Refusal } from '../request';
import { sendCar, sendHome, sendItem, sendOffer } from '../sends';
import { Address, type Written } from '../words';
import { payForRewards, plansFor } from './rewardsCustomers';

const rowSize = 10;

/** Featured first, then the newest: what a row of the home shows. */
function shown<Ad>(ads: readonly Ad[], featured: (ad: Ad) => boolean, date: (ad: Ad) => string): Ad[] {
  const sorted = newest(ads, date);
  return [...sorted.filter(featured), ...sorted.filter((ad) => !featured(ad))];
}

const { PUBLISHED } = NEXT_AD_STATUS;

function cars(asked: Asked) {
  const ads = asked.market.cars.filter(({ status }) => status === PUBLISHED);
  return shown(
    ads,
    (car) => car.isFeatured,
    (car) => car.publishDate,
  ).map((car) => sendCar(asked, car));
}

function homes(asked: Asked, top: number) {
  const groups = propertyCategories.filter((group) => group.top === top).map((group): number => group.category[0]);
  const ads = asked.market.homes.filter(({ status, category }) => status === PUBLISHED && groups.includes(category.id));
  return shown(
    ads,
    (home) => home.isFeatured,
    (home) => home.publishedDate,
  ).map((home) => sendHome(asked, home));
}

const offers = (asked: Asked) =>
  shown(
    asked.market.offers.filter(isOnSale),
    (offer) => offer.isFeatured,
    (offer) => offer.startDate,
  ).map((offer) => sendOffer(asked, offer));

function items(asked: Asked, fits: (item: Item) => boolean) {
  const ads = asked.market.items.filter((item) => item.hidden.shelf === 'active' && !item.hidden.sold && fits(item));
  return shown(
    ads,
    (item) => item.hidden.featured,
    (item) => item.publishDate,
  ).map((item) => sendItem(asked, item));
}

/** The ads of a home row, from the back end that serves its category. */
function rowAds(asked: Asked, row: string): Written<ListedSiteAd | VehicleAd | PropertyAd | ListedOffer>[] {
  if (row === 'featured')
    return items(asked, ({ type, hidden }) => type === 'classified' && (hidden.featured || hidden.promoted));
  const category = Number(row);
  if (category === ids.Vehicles) return cars(asked);
  if (category === ids.ZelloraRewards) return offers(asked);
  if (ZELNP_PROPERTIES_IDS.includes(category)) return homes(asked, category);
  return items(asked, (item) => item.category_id === category);
}

const withoutRow: readonly number[] = [ids.Jobs, ids.JobSeeker];

export const shared = new Hono<Env>()
  .get('/config/settings', (c) =>
    c.var.asked.reply<ConfigSettings>([
      { name: 'raffle_toggle', value: { [ids.MobileDevices]: address(banner) } },
      { name: 'game_ball', value: { switch: false } },
      { name: 'rewards_subscription', value: { switch: true } },
    ]),
  )
  .get('/category-count', (c) => {
    const { asked } = c.var;
    const category = asked.number('categoryId');
    if (category === undefined) return asked.reply<readonly CategoryNode[]>(categories(asked.market));
    if (asked.text('bundle') !== '') return asked.reply<readonly CategoryNode[]>(jobs(asked.market, category));
    return asked.reply<readonly CategoryNode[]>(
      childrenOf(asked.market, category, asked.number('subCategoryId') ?? category),
    );
  })
  .get('/featured-ads', (c) => {
    const { asked } = c.var;
    const tops = categories(asked.market);
    const sections = tops.map(({ id, name, translation }) => ({ id, name, translation }));
    const one = asked.text('category') || asked.text('categoryId');
    const keys = one
      ? [one]
      : ['featured', ...tops.filter(({ id }) => !withoutRow.includes(id)).map(({ id }) => String(id))];
    const items = Object.fromEntries(
      keys.map((row) => [row, page(rowAds(asked, row), asked.number('curPage'), rowSize).rows]),
    );
    return asked.reply({ items, categories: sections });
  })
  .get('/subscriptions', (c) => {
    const { asked } = c.var;
    const types = asked.numbers('subscriptionType');
    return asked.reply(plansFor(asked).filter((plan) => types.length === 0 || types.includes(plan.subscriptionTypeId)));
  })
  .post('/devices/register', (c) => {
    const { asked } = c.var;
    asked.needed('fcmToken');
    asked.needed('deviceId');
    return asked.reply({ message: 'Device registered.' }, 201);
  })
  .post('/analytics', (c) => {
    const { asked } = c.var;
    if (![1, 2, 11].includes(asked.id('vertical'))) throw new Refusal(422, 'Unknown vertical.');
    if (![7, 8].includes(asked.id('type'))) throw new Refusal(422, 'Unknown type.');
    return asked.reply(1);
  })
  .post('/report', (c) => {
    c.var.asked.needed('entity_id');
    return c.var.asked.reply({ status: true, message: 'Thank you. We will look at this ad.' });
  })
  .post('/pay', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    return asked.reply<Infer<typeof paymentSchema>>({
      status: 'SUCCESS',
      result: {
        checkout_url:
          asked.id('vertical') === NEXT_VERTICALS.REWARDS ? payForRewards(asked) : new Address('/web/checkout'),
      },
    });
  });
