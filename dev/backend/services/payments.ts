import { Hono } from 'hono';
import { NEXT_AD_STATUS, NEXT_PRODUCT_TYPE } from '@/config/VehiclesConstants';
import type { packagesSchema, purchaseResponseSchema } from '@/services/records/packages';
import type { Infer } from '@/services/records/schema';
import type { Car } from '../data/cars';
import type { Home } from '../data/homes';
import type { StoredSiteAd } from '../data/siteAd';
import type { RelativeUrl } from '../localization';
import { type ApiRequest, type Env, HttpError } from '../request';
import { createCheckoutUrl } from './checkout';
import { promoteSiteAd, requireManagedProperty, requireOwnCar, requireOwnSiteAd, setPromoted } from './owners';

const PACKAGES = [
  { name: 'Daily', label: 'Day', arabic: 'يوم', price: '10' },
  { name: 'Weekly', label: 'Week', arabic: 'أسبوع', price: '50' },
  { name: 'Monthly', label: 'Month', arabic: 'شهر', price: '150' },
];

const PUBLISHING_TITLE = 'Publish an ad';
const PROMOTION_TITLE = 'Promote an ad';

function publishSiteAd(ad: StoredSiteAd) {
  ad.internal.listName = 'active';
}

export const sitePaymentRoutes = new Hono<Env>()
  .post('/packages-list', (c) => {
    c.var.request.requireText('type');
    return c.var.request.respond<Infer<typeof packagesSchema>>({ packages: PACKAGES });
  })
  .post('/packages-buy', (c) => {
    const { request } = c.var;
    const ad = requireOwnSiteAd(request);
    const name = request.requireText('package');
    if (!PACKAGES.some((option) => option.name === name)) throw new HttpError(422, 'There is no such package.');
    const isForPublishing = request.requireText('transaction_type') === 'publish';
    const purchase = isForPublishing
      ? { title: PUBLISHING_TITLE, onPaid: () => publishSiteAd(ad) }
      : { title: PROMOTION_TITLE, onPaid: () => promoteSiteAd(ad) };
    const gateway_url = createCheckoutUrl(request, purchase);
    return request.respond<Infer<typeof purchaseResponseSchema>>({ status: 'success', gateway_url });
  });

function publish(ad: Car | Home) {
  ad.status = NEXT_AD_STATUS.PUBLISHED;
}

/** Users pay either to publish an ad or to promote it. The product type `publishingProduct` means the first. */
function replyWithPaymentUrl(
  request: ApiRequest,
  ad: Car | Home,
  { publishingProduct }: { publishingProduct: number },
) {
  const isForPublishing = request.requireNumber('productType') === publishingProduct;
  const purchase = isForPublishing
    ? { title: PUBLISHING_TITLE, onPaid: () => publish(ad) }
    : { title: PROMOTION_TITLE, onPaid: () => setPromoted(ad, true) };
  const checkout_url: RelativeUrl = createCheckoutUrl(request, purchase);
  return request.respond<Infer<typeof purchaseResponseSchema>>({ status: 'SUCCESS', result: { checkout_url } });
}

export const vehiclePaymentRoutes = new Hono<Env>().post('/pay', (c) => {
  const { request } = c.var;
  request.requireNumber('amount');
  const car = requireOwnCar(request, request.requireNumber('adId'));
  return replyWithPaymentUrl(request, car, { publishingProduct: NEXT_PRODUCT_TYPE.PUBLISH });
});

export const propertyPaymentRoutes = new Hono<Env>().post('/pay', (c) => {
  const { request } = c.var;
  const { home } = requireManagedProperty(request, request.requireNumber('adId'));
  return replyWithPaymentUrl(request, home, { publishingProduct: 100 });
});
