import { Hono } from 'hono';
import { NEXT_AD_STATUS, NEXT_PRODUCT_TYPE } from '@/config/VehiclesConstants';
import type { packagesSchema, purchaseResponseSchema } from '@/services/records/packages';
import type { Infer } from '@/services/records/schema';
import type { Car } from '../data/cars';
import type { Home } from '../data/homes';
import type { RelativeUrl } from '../localization';
import { type ApiRequest, type Env, HttpError } from '../request';
import { createCheckoutUrl } from './checkout';
import { promote, promoteSiteAd, requireManagedProperty, requireOwnCar, requireOwnSiteAd } from './owners';

const PACKAGES = [
  { name: 'Daily', label: 'Day', arabic: 'يوم', price: '10' },
  { name: 'Weekly', label: 'Week', arabic: 'أسبوع', price: '50' },
  { name: 'Monthly', label: 'Month', arabic: 'شهر', price: '150' },
];

const createPaymentUrl = (request: ApiRequest, isToPublish: boolean, onPaid: () => void) =>
  createCheckoutUrl(request, isToPublish ? 'Publish an ad' : 'Promote an ad', onPaid);

export const sitePaymentRoutes = new Hono<Env>()
  .post('/packages-list', (c) => {
    c.var.request.requiredText('type');
    return c.var.request.respond<Infer<typeof packagesSchema>>({ packages: PACKAGES });
  })
  .post('/packages-buy', (c) => {
    const { request } = c.var;
    const ad = requireOwnSiteAd(request);
    const name = request.requiredText('package');
    if (!PACKAGES.some((option) => option.name === name)) throw new HttpError(422, 'There is no such package.');
    const isToPublish = request.requiredText('transaction_type') === 'publish';
    const gateway_url = createPaymentUrl(request, isToPublish, () => {
      if (isToPublish) ad.internal.listName = 'active';
      else promoteSiteAd(ad);
    });
    return request.respond<Infer<typeof purchaseResponseSchema>>({ status: 'success', gateway_url });
  });

function replyWithPaymentUrl(request: ApiRequest, ad: Car | Home, publishProductType: number) {
  const isToPublish = request.id('productType') === publishProductType;
  const checkout_url: RelativeUrl = createPaymentUrl(request, isToPublish, () => {
    if (isToPublish) ad.status = NEXT_AD_STATUS.PUBLISHED;
    else promote(ad, true);
  });
  return request.respond<Infer<typeof purchaseResponseSchema>>({ status: 'SUCCESS', result: { checkout_url } });
}

export const vehiclePaymentRoutes = new Hono<Env>().post('/pay', (c) => {
  c.var.request.id('amount');
  return replyWithPaymentUrl(c.var.request, requireOwnCar(c.var.request, 'adId'), NEXT_PRODUCT_TYPE.PUBLISH);
});

const PUBLISH_PROPERTY_PRODUCT = 100;

export const propertyPaymentRoutes = new Hono<Env>().post('/pay', (c) => {
  const { request } = c.var;
  return replyWithPaymentUrl(
    request,
    requireManagedProperty(request, request.id('adId')).home,
    PUBLISH_PROPERTY_PRODUCT,
  );
});
