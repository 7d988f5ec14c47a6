import { Hono } from 'hono';
import { PackagesType, PackageTransaction } from '@/config/AdFormConstants';
import { NEXT_AD_STATUS, NEXT_PROMOTE_PACKAGES, NEXT_PUBLISH_PACKAGES } from '@/config/VehiclesConstants';
import { getPropertiesPromotePackage, getPropertiesPublishPackage } from '@/services/adapters/propertyPackages';
import type { PackageRecord, packagesSchema, purchaseResponseSchema } from '@/services/records/packages';
import type { Infer } from '@/services/records/schema';
import type { Car } from '../data/cars';
import type { Home } from '../data/homes';
import type { StoredSiteAd } from '../data/siteAd';
import type { RelativeUrl } from '../localization';
import { type ApiRequest, type Env, HttpError } from '../request';
import { createCheckoutUrl } from './checkout';
import { promoteSiteAd, requireManagedProperty, requireOwnCar, requireOwnSiteAd, setPromoted } from './owners';

const PACKAGES = [
  { name: 'Daily', label: 'Day', arabic: 'يوم', price: 10 },
  { name: 'Weekly', label: 'Week', arabic: 'أسبوع', price: 50 },
  { name: 'Monthly', label: 'Month', arabic: 'شهر', price: 150 },
];

const PACKAGE_TYPES: readonly string[] = Object.values(PackagesType);

/** Returns the packages of the main site: promoting an ad costs twice as much as publishing it. */
function getSitePackages(request: ApiRequest) {
  const { PUBLISH, PIN } = PackageTransaction;
  const transaction = request.requireText('transaction_type');
  const isValid = PACKAGE_TYPES.includes(request.requireText('type')) && [PUBLISH, PIN].some((t) => t === transaction);
  if (!isValid) throw new HttpError(422, 'There are no such packages.');
  const packages = PACKAGES.map((row) => ({ ...row, price: String(transaction === PIN ? row.price * 2 : row.price) }));
  // The main site also lists packages that can't be bought.
  return [...packages, { name: 'Yearly', label: 'Year', arabic: 'سنة', price: null }];
}

interface Purchase {
  isForPublishing: boolean;
  /** Missing if the user may not buy the package for this ad. */
  selectedPackage: Pick<PackageRecord, 'price'> | undefined;
  onPaid: () => void;
}

/** Returns the URL of the page on which the user pays. Its title tells what the user buys. */
function createPaymentUrl(request: ApiRequest, { isForPublishing, selectedPackage, onPaid }: Purchase) {
  if (!selectedPackage?.price) throw new HttpError(422, 'This package is not available for your ad.');
  const title = `${isForPublishing ? 'Publish' : 'Promote'} an ad: ${selectedPackage.price} QAR`;
  return createCheckoutUrl(request, { title, onPaid });
}

function publishSiteAd(ad: StoredSiteAd) {
  ad.internal.listName = 'active';
}

export const sitePaymentRoutes = new Hono<Env>()
  .post('/packages-list', (c) => {
    const { request } = c.var;
    const packages = getSitePackages(request);
    const isJobOrJobSeeker = request.text('type').startsWith('job');
    if (!isJobOrJobSeeker) request.requireNumber('category_id');
    return request.respond<Infer<typeof packagesSchema>>({ packages });
  })
  .post('/packages-buy', (c) => {
    const { request } = c.var;
    const ad = requireOwnSiteAd(request);
    const isForPublishing = request.text('transaction_type') === PackageTransaction.PUBLISH;
    const isDraft = ad.internal.listName === 'draft';
    const packages = isForPublishing === isDraft ? getSitePackages(request) : [];
    const gateway_url = createPaymentUrl(request, {
      isForPublishing,
      selectedPackage: packages.find(({ name }) => name === request.requireText('package')),
      onPaid: () => (isForPublishing ? publishSiteAd(ad) : promoteSiteAd(ad)),
    });
    return request.respond<Infer<typeof purchaseResponseSchema>>({ status: 'success', gateway_url });
  });

const isPublished = (ad: Car | Home) => ad.status === NEXT_AD_STATUS.PUBLISHED;

/** Replies with the payment page for one of the packages that the app offers for the ad. */
function replyWithPaymentUrl(request: ApiRequest, ad: Car | Home, packages: readonly PackageRecord[]) {
  const productType = request.requireNumber('productType');
  const isForPublishing = !isPublished(ad);
  const checkout_url: RelativeUrl = createPaymentUrl(request, {
    isForPublishing,
    selectedPackage: packages.find((option) => option.productType === productType),
    onPaid: () => (isForPublishing ? Object.assign(ad, { status: NEXT_AD_STATUS.PUBLISHED }) : setPromoted(ad, true)),
  });
  return request.respond<Infer<typeof purchaseResponseSchema>>({ status: 'SUCCESS', result: { checkout_url } });
}

export const vehiclePaymentRoutes = new Hono<Env>().post('/pay', (c) => {
  const { request } = c.var;
  const car = requireOwnCar(request, request.requireNumber('adId'));
  const amount = request.requireNumber('amount');
  const packages = isPublished(car) ? NEXT_PROMOTE_PACKAGES : NEXT_PUBLISH_PACKAGES;
  return replyWithPaymentUrl(
    request,
    car,
    packages.filter(({ price }) => Number(price) === amount),
  );
});

export const propertyPaymentRoutes = new Hono<Env>().post('/pay', (c) => {
  const { request } = c.var;
  const { home } = requireManagedProperty(request, request.requireNumber('adId'));
  const getPackages = isPublished(home) ? getPropertiesPromotePackage : getPropertiesPublishPackage;
  return replyWithPaymentUrl(request, home, getPackages(home.propertyType.id));
});
