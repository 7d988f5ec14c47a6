import { Hono } from 'hono';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { Car } from '../data/cars';
import type { Home } from '../data/homes';
import { type ColouredLabel, labels } from '../data/labels';
import { siteOwnerActions } from '../data/ownerActions';
import { canManageAdsOf } from '../data/people';
import type { StoredSiteAd } from '../data/siteAd';
import { LocalizedText } from '../localization';
import { type ApiRequest, type Env, HttpError } from '../request';

const { PUBLISHED, UNPUBLISHED, SOLD } = NEXT_AD_STATUS;

const messages = {
  ad: {
    sold: new LocalizedText('Your ad is marked as sold.', 'تم وضع علامة «مباع» على إعلانك.'),
    available: new LocalizedText('Your ad is for sale again.', 'إعلانك معروض للبيع من جديد.'),
    removed: new LocalizedText('Your ad has been deleted.', 'تم حذف إعلانك.'),
    refreshed: new LocalizedText('Your ad has been refreshed.', 'تم تحديث إعلانك.'),
  },
  car: {
    sold: new LocalizedText('Your car is marked as sold.', 'تم وضع علامة «مباعة» على سيارتك.'),
    available: new LocalizedText('Your car is for sale again.', 'سيارتك معروضة للبيع من جديد.'),
    promoted: new LocalizedText('Your car is promoted.', 'تم ترويج إعلان سيارتك.'),
    unpromoted: new LocalizedText('Your car is not promoted any more.', 'لم يعد إعلان سيارتك مروَّجًا.'),
    published: new LocalizedText('Your car is published.', 'تم نشر إعلان سيارتك.'),
    unpublished: new LocalizedText('Your car is not public any more.', 'تم سحب إعلان سيارتك.'),
  },
  home: {
    promoted: new LocalizedText('Your property is promoted.', 'تم ترويج إعلان عقارك.'),
    unpromoted: new LocalizedText('Your property is not promoted any more.', 'لم يعد إعلان عقارك مروَّجًا.'),
    published: new LocalizedText('Your property is published.', 'تم نشر إعلان عقارك.'),
    unpublished: new LocalizedText('Your property is not public any more.', 'تم سحب إعلان عقارك.'),
  },
};

const createForbiddenError = () => new HttpError(403, 'This is not your ad.');
const getNow = () => new Date().toISOString();

const promotionLabels = [labels.promoted, labels.featured];

function updatePromotedLabel(labelsBefore: readonly ColouredLabel[], isPromoted: boolean) {
  const otherLabels = labelsBefore.filter((label) => !promotionLabels.includes(label));
  return isPromoted ? [labels.promoted, ...otherLabels] : otherLabels;
}

/** An ad is either promoted or featured, so this also ends the other one. */
export const setPromoted = (ad: Car | Home, isPromoted: boolean) =>
  Object.assign(ad, { labels: updatePromotedLabel(ad.labels, isPromoted), isPromoted, isFeatured: false });

export function promoteSiteAd(ad: StoredSiteAd) {
  ad.labels = updatePromotedLabel(ad.labels, true);
  Object.assign(ad.internal, { promoted: true, featured: false });
}

export function requireOwnSiteAd(request: ApiRequest): StoredSiteAd {
  const nid = request.requireNumber('nid');
  const ad = request.market.items.find(({ id }) => id === nid);
  if (!ad) throw new HttpError(404, 'This ad is no longer here.');
  if (ad.user_id !== request.requireSignedIn().uid) throw createForbiddenError();
  return ad;
}

const { MARK_AS_SOLD, MARK_AS_AVAILABLE } = STATUS_ACTIONS_IDS;

export const siteOwnerRoutes = new Hono<Env>()
  .post('/ad-actions', (c) => {
    const { request } = c.var;
    const ad = requireOwnSiteAd(request);
    const name = request.requireText('action');
    const action = Object.values(siteOwnerActions)
      .flat()
      .find((option) => option.name === name)?.id;
    const isSold = action === MARK_AS_SOLD;
    if (!isSold && action !== MARK_AS_AVAILABLE) throw new HttpError(422, `"${name}" cannot be done with this ad.`);
    Object.assign(ad.internal, { listName: isSold ? 'archive' : 'active', sold: isSold });
    return request.respond({ status: true, message: isSold ? messages.ad.sold : messages.ad.available });
  })
  .post('/delete-ad', (c) => {
    const { request } = c.var;
    const deletedAd = requireOwnSiteAd(request);
    request.market.items = request.market.items.filter((ad) => ad !== deletedAd);
    return request.respond({ status: true, message: messages.ad.removed });
  })
  .post('/refresh-ad', (c) => {
    const { request } = c.var;
    if (request.requireNumber('user_id') !== request.requireSignedIn().uid) throw createForbiddenError();
    requireOwnSiteAd(request).publishDate = getNow();
    return request.respond({ status: true, message: messages.ad.refreshed });
  });

export function requireOwnCar(request: ApiRequest, id = request.requireNumber('id')): Car {
  const car = request.market.cars.find(({ adId }) => adId === id);
  if (!car) throw new HttpError(404, 'This car is no longer here.');
  if (car.ownerUid !== request.requireSignedIn().uid) throw createForbiddenError();
  return car;
}

const replyWithMessage = (request: ApiRequest, message: LocalizedText) => request.respond({ message });

export const vehicleOwnerRoutes = new Hono<Env>()
  .post('/dashboard/sold', (c) => {
    const isSold = c.var.request.flag('markSold');
    requireOwnCar(c.var.request).status = isSold ? SOLD : PUBLISHED;
    return replyWithMessage(c.var.request, isSold ? messages.car.sold : messages.car.available);
  })
  .post('/dashboard/remove', (c) => {
    const deletedCar = requireOwnCar(c.var.request);
    const { market } = c.var.request;
    market.cars = market.cars.filter((car) => car !== deletedCar);
    return replyWithMessage(c.var.request, messages.ad.removed);
  })
  .post('/dashboard/refresh', (c) => {
    Object.assign(requireOwnCar(c.var.request), { publishDate: getNow(), updatedAt: getNow() });
    return replyWithMessage(c.var.request, messages.ad.refreshed);
  })
  .post('/dashboard/promote', (c) => {
    const isPromoted = c.var.request.flag('promote') ?? false;
    setPromoted(requireOwnCar(c.var.request), isPromoted);
    return replyWithMessage(c.var.request, isPromoted ? messages.car.promoted : messages.car.unpromoted);
  })
  .post('/dashboard/publish', (c) => {
    const isPublished = c.var.request.flag('publish') ?? false;
    Object.assign(requireOwnCar(c.var.request), {
      status: isPublished ? PUBLISHED : UNPUBLISHED,
      updatedAt: getNow(),
    });
    return replyWithMessage(c.var.request, isPublished ? messages.car.published : messages.car.unpublished);
  });

/** Returns a property that the user owns, or that one of the agents in the user's agency owns. */
export function requireManagedProperty(request: ApiRequest, id: number) {
  const home = request.market.homes.find(({ adId }) => adId === id);
  if (!home) throw new HttpError(404, 'This property is no longer here.');
  const owner = request.market.people.find(({ uid }) => uid === home.ownerUid);
  if (!owner || !canManageAdsOf(request.requireSignedIn(), owner)) throw createForbiddenError();
  return { home, owner };
}

/** Like `requireManagedProperty`, for requests that also have to contain the owner's id. */
function requirePropertyAndOwner(request: ApiRequest, id: number): Home {
  const { home, owner } = requireManagedProperty(request, id);
  if (owner.zelNextId !== request.requireNumber('userId')) throw createForbiddenError();
  return home;
}

const setPropertyPublished = (home: Home, isPublished: boolean) =>
  Object.assign(home, { status: isPublished ? PUBLISHED : UNPUBLISHED, modifiedDate: getNow() });

export const propertyOwnerRoutes = new Hono<Env>()
  .post('/properties/remove', (c) => {
    const { request } = c.var;
    const deletedHome = requirePropertyAndOwner(request, request.requireNumber('adsIds'));
    request.market.homes = request.market.homes.filter((home) => home !== deletedHome);
    return request.respond({ status: true, message: messages.ad.removed });
  })
  .get('/properties/refresh', (c) => {
    const { request } = c.var;
    const home = requirePropertyAndOwner(request, request.requireNumber('adsIds'));
    Object.assign(home, { publishedDate: getNow(), modifiedDate: getNow() });
    return replyWithMessage(request, messages.ad.refreshed);
  })
  .post('/properties/publish', (c) => {
    const { request } = c.var;
    const isPublished = request.flag('publish') ?? false;
    setPropertyPublished(requirePropertyAndOwner(request, request.requireNumber('adIds')), isPublished);
    return replyWithMessage(request, isPublished ? messages.home.published : messages.home.unpublished);
  })
  .post('/properties/:id/unpublish', (c) => {
    setPropertyPublished(requirePropertyAndOwner(c.var.request, Number(c.req.param('id'))), false);
    return replyWithMessage(c.var.request, messages.home.unpublished);
  })
  .patch('/properties/feature', (c) => {
    const { request } = c.var;
    setPromoted(requirePropertyAndOwner(request, request.requireNumber('adId')), true);
    return replyWithMessage(request, messages.home.promoted);
  })
  .post('/properties/unfeature', (c) => {
    const { request } = c.var;
    setPromoted(requirePropertyAndOwner(request, request.requireNumber('adId')), false);
    return replyWithMessage(request, messages.home.unpromoted);
  });
