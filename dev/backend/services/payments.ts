import { Hono } from 'hono';
import { NEXT_AD_STATUS, NEXT_PRODUCT_TYPE } from '@/config/VehiclesConstants';
import type { packagesSchema, paymentSchema } from '@/services/records/packages';
import type { Infer } from '@/services/records/schema';
import type { Car } from '../data/cars';
import type { Home } from '../data/homes';
import { type Asked, type Env, Refusal } from '../request';
import type { Address } from '../words';
import { checkout } from './checkout';
import { keptHome, ownCar, ownItem, promote, promoteItem } from './owners';

// What owners pay for: an ad that is to be published, or promoted.

const offers = [
  { name: 'Daily', label: 'Day', arabic: 'يوم', price: '10' },
  { name: 'Weekly', label: 'Week', arabic: 'أسبوع', price: '50' },
  { name: 'Monthly', label: 'Month', arabic: 'شهر', price: '150' },
];

const pageFor = ({ market, fields }: Asked, isToPublish: boolean, paid: () => void) =>
  checkout(market, fields, { title: isToPublish ? 'Publish an ad' : 'Promote an ad', paid });

export const sitePayments = new Hono<Env>()
  .post('/packages-list', (c) => {
    c.var.asked.needed('type');
    return c.var.asked.reply<Infer<typeof packagesSchema>>({ packages: offers });
  })
  .post('/packages-buy', (c) => {
    const { asked } = c.var;
    const item = ownItem(asked);
    const name = asked.needed('package');
    if (!offers.some((offer) => offer.name === name)) throw new Refusal(422, 'There is no such package.');
    const isToPublish = asked.needed('transaction_type') === 'publish';
    const gateway_url = pageFor(asked, isToPublish, () => {
      if (isToPublish) item.hidden.shelf = 'active';
      else promoteItem(item);
    });
    return asked.reply<Infer<typeof paymentSchema>>({ status: 'success', gateway_url });
  });

function payFor(asked: Asked, ad: Car | Home, publishing: number) {
  const isToPublish = asked.id('productType') === publishing;
  const checkout_url: Address = pageFor(asked, isToPublish, () => {
    if (isToPublish) ad.status = NEXT_AD_STATUS.PUBLISHED;
    else promote(ad, true);
  });
  return asked.reply<Infer<typeof paymentSchema>>({ status: 'SUCCESS', result: { checkout_url } });
}

export const vehiclePayments = new Hono<Env>().post('/pay', (c) => {
  c.var.asked.id('amount');
  return payFor(c.var.asked, ownCar(c.var.asked, 'adId'), NEXT_PRODUCT_TYPE.PUBLISH);
});

const PUBLISH_PROPERTY = 100;

export const propertyPayments = new Hono<Env>().post('/pay', (c) => {
  const { asked } = c.var;
  return payFor(asked, keptHome(asked, asked.id('adId')).home, PUBLISH_PROPERTY);
});
