import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { Car } from './data/cars';
import type { Home } from './data/homes';
import type { Item } from './data/item';
import { labels } from './data/labels';
import type { Offer } from './data/offers';
import { newerActions, offerActions, type Shelf, siteActions } from './data/ownerActions';
import { joined, looksAfter, type Person } from './data/people';
import type { Market } from './market';
import type { Asked } from './request';

/** What each back end sends of an ad: what it keeps for itself goes, what depends on who asks comes. */

const { PUBLISHED, APPROVED, SOLD, REJECTED } = NEXT_AD_STATUS;
const { MARK_AS_SOLD } = STATUS_ACTIONS_IDS;

const shelfOf = (status: string): Shelf =>
  status === PUBLISHED || status === APPROVED ? 'active' : status === SOLD || status === REJECTED ? 'archive' : 'draft';

function actionsOf({ market, person }: Asked, ad: Car | Home) {
  const owner = market.people.find(({ uid }) => uid === ad.ownerUid);
  const isKept = owner && ('milage' in ad ? person === owner : looksAfter(person, owner));
  if (!isKept) return [];
  const isPromoted = ad.isFeatured || ad.isPromoted === true;
  return newerActions({ shelf: shelfOf(ad.status), isCar: 'milage' in ad, isPromoted, isPaid: ad.adId % 2 === 0 });
}

const marked = ({ labels: before }: Car | Item, isSold: boolean) => (isSold ? [labels.sold, ...before] : before);

export function sendCarDetail(asked: Asked, car: Car) {
  const { ownerUid: _owner, ...sent } = car;
  return {
    ...sent,
    labels: marked(car, car.status === SOLD),
    isFavorite: asked.saved('vehicles', car.adId),
    actions: actionsOf(asked, car),
  };
}

/** As lists carry it: without the long texts. */
export function sendCar(asked: Asked, car: Car) {
  const { description: _text, carFeatures: _features, ...sent } = sendCarDetail(asked, car);
  return sent;
}

export function sendHomeDetail(asked: Asked, home: Home) {
  const { ownerUid: _owner, ...sent } = home;
  return { ...sent, actions: actionsOf(asked, home) };
}

export function sendHome(asked: Asked, home: Home) {
  const { description: _text, features: _features, nearByAmenities: _near, ...sent } = sendHomeDetail(asked, home);
  return sent;
}

export function sendItem(asked: Asked, item: Item) {
  const { hidden, ...sent } = item;
  const own = asked.person?.uid === item.user_id;
  return {
    ...sent,
    labels: marked(item, hidden.sold),
    ...(hidden.shelf === 'draft' ? { type: 'drafts' } : {}),
    favorite: asked.saved('site', item.id),
    // Work is not sold.
    actions: own ? siteActions[hidden.shelf].filter(({ id }) => item.type === 'classified' || id !== MARK_AS_SOLD) : [],
  };
}

export const sendOffer = (asked: Asked, offer: Offer) => ({
  ...offer,
  labels: [...(offer.isFeatured ? [labels.featured] : []), ...offer.labels],
  actions: asked.person?.uid === offer.user.drupalUid ? offerActions(offer) : [],
});

export const sendUser = (market: Market, person: Person) => ({
  uid: person.uid,
  name: person.name,
  mail: person.mail,
  phone: person.phone,
  picture: person.picture,
  created: joined(market, person),
  birthday: person.birthday,
  gender: person.gender,
  nationality_id: person.nationality?.id,
  nationality_name: person.nationality?.name,
  user_verified: person.verified ? ('Yes' as const) : ('No' as const),
  zelnext_user_id: person.nextId,
  roles: person.roles,
  subscription: person.hires ? 1 : 0,
  subscription_type: person.hires ? 'job' : '',
});
