import { Hono } from 'hono';
import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { ANALYTIC_TYPE, NEXT_VERTICALS } from '@/config/CommonEnums';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { CategoryNode } from '@/services/records/categories';
import type { ListedMainSiteAd } from '@/services/records/mainSiteAds';
import type { ListedOffer } from '@/services/records/offers';
import type { purchaseResponseSchema } from '@/services/records/packages';
import type { PropertyAd } from '@/services/records/properties';
import type { Infer } from '@/services/records/schema';
import type { RemoteConfig } from '@/services/records/settings';
import type { VehicleAd } from '@/services/records/vehicles';
import { getCategoryTree, getChildCategories, getJobCategories } from '../categoryTree';
import { propertyCategories } from '../data/categories';
import { isOnSale } from '../data/offers';
import { bannerPicture, toSitePictureUrl } from '../data/pictureNames';
import type { StoredSiteAd } from '../data/siteAd';
import { RelativeUrl, type ResponseData } from '../localization';
import { type ApiRequest, type Env, getPage, HttpError, sortByNewest } from '../request';
import { toCarSummary, toOfferRecord, toPropertySummary, toSiteAdSummary } from '../responseRecords';
import { createRewardsPaymentUrl, getAvailablePlans } from './rewardsCustomers';

const { PUBLISHED } = NEXT_AD_STATUS;

const HOME_ROW_SIZE = 10;

/** Featured ads first, then the newest. */
function sortForHomeRow<Ad>(ads: readonly Ad[], isFeatured: (ad: Ad) => boolean, getDate: (ad: Ad) => string): Ad[] {
  const sorted = sortByNewest(ads, getDate);
  return [...sorted.filter(isFeatured), ...sorted.filter((ad) => !isFeatured(ad))];
}

function getCars(request: ApiRequest) {
  const ads = request.market.cars.filter(({ status }) => status === PUBLISHED);
  return sortForHomeRow(
    ads,
    (car) => car.isFeatured,
    (car) => car.publishDate,
  ).map((car) => toCarSummary(request, car));
}

function getProperties(request: ApiRequest, topCategory: number) {
  const categoryIds = propertyCategories
    .filter(({ top }) => top === topCategory)
    .map(({ category: [id] }): number => id);
  const ads = request.market.homes.filter(
    ({ status, category }) => status === PUBLISHED && categoryIds.includes(category.id),
  );
  return sortForHomeRow(
    ads,
    (home) => home.isFeatured,
    (home) => home.publishedDate,
  ).map((home) => toPropertySummary(request, home));
}

const getOffers = (request: ApiRequest) =>
  sortForHomeRow(
    request.market.offers.filter(isOnSale),
    (offer) => offer.isFeatured,
    (offer) => offer.startDate,
  ).map((offer) => toOfferRecord(request, offer));

function getSiteAds(request: ApiRequest, isWanted: (ad: StoredSiteAd) => boolean) {
  const ads = request.market.items.filter(
    (ad) => ad.internal.listName === 'active' && !ad.internal.sold && isWanted(ad),
  );
  return sortForHomeRow(
    ads,
    (ad) => ad.internal.featured,
    (ad) => ad.publishDate,
  ).map((ad) => toSiteAdSummary(request, ad));
}

/** The ads in a row of the home screen: `row` is a category id or "featured". */
function getHomeRowAds(
  request: ApiRequest,
  row: string,
): ResponseData<ListedMainSiteAd | VehicleAd | PropertyAd | ListedOffer>[] {
  if (row === 'featured')
    return getSiteAds(
      request,
      ({ type, internal }) => type === 'classified' && (internal.featured || internal.promoted),
    );
  const category = Number(row);
  if (category === ids.Vehicles) return getCars(request);
  if (category === ids.ZelloraRewards) return getOffers(request);
  if (ZELNP_PROPERTIES_IDS.includes(category)) return getProperties(request, category);
  return getSiteAds(request, (ad) => ad.category_id === category);
}

const CATEGORIES_WITHOUT_ROW: readonly number[] = [ids.Jobs, ids.JobSeeker];
const VERTICALS: readonly number[] = Object.values(NEXT_VERTICALS);
const EVENT_TYPES: readonly number[] = Object.values(ANALYTIC_TYPE);

export const sharedRoutes = new Hono<Env>()
  .get('/config/settings', (c) =>
    c.var.request.respond<RemoteConfig>([
      { name: 'raffle_toggle', value: { [ids.MobileDevices]: toSitePictureUrl(bannerPicture) } },
      { name: 'game_ball', value: { switch: false } },
      { name: 'rewards_subscription', value: { switch: true } },
    ]),
  )
  .get('/category-count', (c) => {
    const { request } = c.var;
    const category = request.number('categoryId');
    if (category === undefined) return request.respond<readonly CategoryNode[]>(getCategoryTree(request.market));
    // Only requests for the sub-categories of jobs and job seekers contain "bundle".
    if (request.text('bundle') !== '')
      return request.respond<readonly CategoryNode[]>(getJobCategories(request.market, category));
    const parent = request.number('subCategoryId') ?? category;
    return request.respond<readonly CategoryNode[]>(getChildCategories(request.market, category, parent));
  })
  .get('/featured-ads', (c) => {
    const { request } = c.var;
    const topCategories = getCategoryTree(request.market);
    const sections = topCategories.map(({ id, name, translation }) => ({ id, name, translation }));
    const categoriesWithRow = topCategories.filter(({ id }) => !CATEGORIES_WITHOUT_ROW.includes(id));
    const allRows = ['featured', ...categoriesWithRow.map(({ id }) => String(id))];
    const requestedRow = request.text('category') || request.text('categoryId');
    const items: Record<string, ReturnType<typeof getHomeRowAds>> = {};
    for (const row of requestedRow ? [requestedRow] : allRows)
      items[row] = getPage(getHomeRowAds(request, row), request.number('curPage'), HOME_ROW_SIZE).rows;
    return request.respond({ items, categories: sections });
  })
  .get('/subscriptions', (c) => {
    const { request } = c.var;
    const types = request.numbers('subscriptionType');
    return request.respond(
      getAvailablePlans(request).filter((plan) => types.length === 0 || types.includes(plan.subscriptionTypeId)),
    );
  })
  .post('/devices/register', (c) => {
    const { request } = c.var;
    request.requireText('fcmToken');
    request.requireText('deviceId');
    return request.respond({ message: 'Device registered.' }, 201);
  })
  .post('/analytics', (c) => {
    const { request } = c.var;
    if (!VERTICALS.includes(request.requireNumber('vertical'))) throw new HttpError(422, 'Unknown vertical.');
    if (!EVENT_TYPES.includes(request.requireNumber('type'))) throw new HttpError(422, 'Unknown type.');
    const [vertical, type] = [request.number('vertical'), request.number('type')];
    request.market.analytics.push({ vertical, type, ...Object(request.body) });
    return request.respond(1);
  })
  .post('/report', (c) => {
    c.var.request.requireText('entity_id');
    return c.var.request.respond({ status: true, message: 'Thank you. We will look at this ad.' });
  })
  .post('/pay', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const isForRewards = request.requireNumber('vertical') === NEXT_VERTICALS.REWARDS;
    // Cars and properties are paid at their own back ends.
    const checkout_url = isForRewards ? createRewardsPaymentUrl(request) : new RelativeUrl('/web/checkout');
    return request.respond<Infer<typeof purchaseResponseSchema>>({ status: 'SUCCESS', result: { checkout_url } });
  });
