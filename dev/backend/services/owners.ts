import { Hono } from 'hono';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { Car } from '../data/cars';
import type { Home } from '../data/homes';
import type { Item } from '../data/item';
import { type Label, labels } from '../data/labels';
import { siteActions } from '../data/ownerActions';
import { looksAfter } from '../data/people';
import { type Asked, type Env, Refusal } from '../request';
import { Words } from '../words';

// What owners do with their ads, on the three back ends that serve them.

const { PUBLISHED, UNPUBLISHED, SOLD } = NEXT_AD_STATUS;

/** What owners are told. */
const said = {
  ad: {
    sold: new Words('Your ad is marked as sold.', 'تم وضع علامة «مباع» على إعلانك.'),
    available: new Words('Your ad is for sale again.', 'إعلانك معروض للبيع من جديد.'),
    removed: new Words('Your ad has been deleted.', 'تم حذف إعلانك.'),
    refreshed: new Words('Your ad has been refreshed.', 'تم تحديث إعلانك.'),
  },
  car: {
    sold: new Words('Your car is marked as sold.', 'تم وضع علامة «مباعة» على سيارتك.'),
    available: new Words('Your car is for sale again.', 'سيارتك معروضة للبيع من جديد.'),
    removed: new Words('Your car has been deleted.', 'تم حذف إعلان سيارتك.'),
    refreshed: new Words('Your car has been refreshed.', 'تم تحديث إعلان سيارتك.'),
    promoted: new Words('Your car is promoted.', 'تم ترويج إعلان سيارتك.'),
    unpromoted: new Words('Your car is not promoted any more.', 'لم يعد إعلان سيارتك مروَّجًا.'),
    published: new Words('Your car is published.', 'تم نشر إعلان سيارتك.'),
    unpublished: new Words('Your car is not public any more.', 'تم سحب إعلان سيارتك.'),
  },
  home: {
    removed: new Words('Your property has been deleted.', 'تم حذف إعلان عقارك.'),
    refreshed: new Words('Your property has been refreshed.', 'تم تحديث إعلان عقارك.'),
    promoted: new Words('Your property is promoted.', 'تم ترويج إعلان عقارك.'),
    unpromoted: new Words('Your property is not promoted any more.', 'لم يعد إعلان عقارك مروَّجًا.'),
    published: new Words('Your property is published.', 'تم نشر إعلان عقارك.'),
    unpublished: new Words('Your property is not public any more.', 'تم سحب إعلان عقارك.'),
  },
};

const notYours = () => new Refusal(403, 'This is not your ad.');
const now = () => new Date().toISOString();

const promotions = [labels.promoted, labels.featured];

/** The mark of a promoted ad, which every list shows. */
const marked = (before: readonly Label[], on: boolean) => [
  ...(on ? [labels.promoted] : []),
  ...before.filter((label) => !promotions.includes(label)),
];

export const promote = (ad: Car | Home, on: boolean) =>
  Object.assign(ad, { labels: marked(ad.labels, on), isPromoted: on, isFeatured: false });

export function promoteItem(item: Item) {
  item.labels = marked(item.labels, true);
  Object.assign(item.hidden, { promoted: true, featured: false });
}

export function ownItem(asked: Asked): Item {
  const nid = asked.id('nid');
  const item = asked.market.items.find(({ id }) => id === nid);
  if (!item) throw new Refusal(404, 'This ad is no longer here.');
  if (item.user_id !== asked.signedIn.uid) throw notYours();
  return item;
}

const { MARK_AS_SOLD, MARK_AS_AVAILABLE } = STATUS_ACTIONS_IDS;

export const siteOwners = new Hono<Env>()
  .post('/ad-actions', (c) => {
    const { asked } = c.var;
    const item = ownItem(asked);
    const name = asked.needed('action');
    const action = siteActions[item.hidden.shelf].find((one) => one.name === name)?.id;
    const sold = action === MARK_AS_SOLD;
    if (!sold && action !== MARK_AS_AVAILABLE) throw new Refusal(422, `"${name}" cannot be done with this ad.`);
    Object.assign(item.hidden, { shelf: sold ? 'archive' : 'active', sold });
    return asked.reply({ status: true, message: sold ? said.ad.sold : said.ad.available });
  })
  .post('/delete-ad', (c) => {
    const { asked } = c.var;
    const gone = ownItem(asked);
    asked.market.items = asked.market.items.filter((item) => item !== gone);
    return asked.reply({ status: true, message: said.ad.removed });
  })
  .post('/refresh-ad', (c) => {
    const { asked } = c.var;
    if (asked.id('user_id') !== asked.signedIn.uid) throw notYours();
    ownItem(asked).publishDate = now();
    return asked.reply({ status: true, message: said.ad.refreshed });
  });

export function ownCar(asked: Asked, name = 'id'): Car {
  const id = asked.id(name);
  const car = asked.market.cars.find(({ adId }) => adId === id);
  if (!car) throw new Refusal(404, 'This car is no longer here.');
  if (car.ownerUid !== asked.signedIn.uid) throw notYours();
  return car;
}

const told = (asked: Asked, message: Words) => asked.reply({ message });

export const vehicleOwners = new Hono<Env>()
  .post('/dashboard/sold', (c) => {
    const sold = c.var.asked.flag('markSold');
    ownCar(c.var.asked).status = sold ? SOLD : PUBLISHED;
    return told(c.var.asked, sold ? said.car.sold : said.car.available);
  })
  .post('/dashboard/remove', (c) => {
    const gone = ownCar(c.var.asked);
    const { market } = c.var.asked;
    market.cars = market.cars.filter((car) => car !== gone);
    return told(c.var.asked, said.car.removed);
  })
  .post('/dashboard/refresh', (c) => {
    Object.assign(ownCar(c.var.asked), { publishDate: now(), updatedAt: now() });
    return told(c.var.asked, said.car.refreshed);
  })
  .post('/dashboard/promote', (c) => {
    const on = c.var.asked.flag('promote') ?? false;
    promote(ownCar(c.var.asked), on);
    return told(c.var.asked, on ? said.car.promoted : said.car.unpromoted);
  })
  .post('/dashboard/publish', (c) => {
    const on = c.var.asked.flag('publish') ?? false;
    Object.assign(ownCar(c.var.asked), { status: on ? PUBLISHED : UNPUBLISHED, updatedAt: now() });
    return told(c.var.asked, on ? said.car.published : said.car.unpublished);
  });

/** A home of the person who asks, or of an agent whom he leads. */
export function keptHome(asked: Asked, id: number) {
  const home = asked.market.homes.find(({ adId }) => adId === id);
  if (!home) throw new Refusal(404, 'This property is no longer here.');
  const owner = asked.market.people.find(({ uid }) => uid === home.ownerUid);
  if (!owner || !looksAfter(asked.signedIn, owner)) throw notYours();
  return { home, owner };
}

/** The same, for requests that name the owner as well. */
function ownHome(asked: Asked, id: number): Home {
  const { home, owner } = keptHome(asked, id);
  if (owner.nextId !== asked.id('userId')) throw notYours();
  return home;
}

const publishHome = (home: Home, on: boolean) =>
  Object.assign(home, { status: on ? PUBLISHED : UNPUBLISHED, modifiedDate: now() });

export const propertyOwners = new Hono<Env>()
  .post('/properties/remove', (c) => {
    const { asked } = c.var;
    const gone = ownHome(asked, asked.id('adsIds'));
    asked.market.homes = asked.market.homes.filter((home) => home !== gone);
    return asked.reply({ status: true, message: said.home.removed });
  })
  .get('/properties/refresh', (c) => {
    const { asked } = c.var;
    Object.assign(ownHome(asked, asked.id('adsIds')), { publishedDate: now(), modifiedDate: now() });
    return told(asked, said.home.refreshed);
  })
  .post('/properties/publish', (c) => {
    const { asked } = c.var;
    const on = asked.flag('publish') ?? false;
    publishHome(ownHome(asked, asked.id('adIds')), on);
    return told(asked, on ? said.home.published : said.home.unpublished);
  })
  .post('/properties/:id/unpublish', (c) => {
    publishHome(ownHome(c.var.asked, Number(c.req.param('id'))), false);
    return told(c.var.asked, said.home.unpublished);
  })
  .patch('/properties/feature', (c) => {
    promote(ownHome(c.var.asked, c.var.asked.id('adId')), true);
    return told(c.var.asked, said.home.promoted);
  })
  .post('/properties/unfeature', (c) => {
    promote(ownHome(c.var.asked, c.var.asked.id('adId')), false);
    return told(c.var.asked, said.home.unpromoted);
  });
