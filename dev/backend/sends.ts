import type { Car } from './data/cars';
import type { Home } from './data/homes';
import type { Fact, Item } from './data/items';
import type { Offer } from './data/offers';
import type { Person } from './data/people';
import type { Market } from './market';
import type { Asked } from './request';

/** What each back end sends of an ad: what it keeps for itself goes, what depends on who asks comes. */

export function sendCar(asked: Asked, { ownerUid: _owner, status: _status, ...car }: Car) {
  return { ...car, isFavorite: asked.saved('vehicles', car.adId), actions: [] };
}

export function sendHome({ ownerUid: _owner, status: _status, ...home }: Home) {
  return { ...home, actions: [] };
}

export function sendItem(asked: Asked, { hidden: _hidden, ...item }: Item) {
  return { ...item, favorite: asked.saved('site', item.id), actions: [] };
}

export function sendOffer(offer: Offer) {
  return { ...offer, actions: [] };
}

const detailRow = (fact: Fact, index: number) => ({ id: index + 1, ...fact });

export function sendItemDetail(asked: Asked, item: Item) {
  const { facts, body, place } = item.hidden;
  const seller = asked.market.people.find((person) => person.uid === item.user_id);
  return {
    ...sendItem(asked, item),
    pictures: item.pictures.map((url, index) => ({ id: index + 1, url })),
    details: facts.map(detailRow),
    body,
    phone: seller?.phone ?? '',
    url: `/ads/${item.id}`,
    updated_time: item.publishDate,
    map_location: `POINT (${place.lon} ${place.lat})`,
    ad_type: 'advert',
    poster: seller ? sendPoster(asked.market, seller) : { uid: item.user_id, name: item.poster },
  };
}

export const joined = (market: Market, person: Person) =>
  new Date(market.start.getTime() - person.memberFor * 86_400_000);

const sendPoster = (market: Market, person: Person) => ({
  uid: person.uid,
  name: person.name,
  phone: person.phone,
  mail: person.mail,
  created: joined(market, person).toISOString(),
  picture: person.picture,
});

export function sendUser(market: Market, person: Person) {
  return {
    uid: person.uid,
    name: person.name,
    mail: person.mail,
    phone: person.phone,
    picture: person.picture,
    created: joined(market, person).toISOString(),
    birthday: person.birthday ?? '',
    gender: person.gender ?? '',
    nationality_id: person.nationality?.[0] ?? '',
    nationality_name: person.nationality?.[1] ?? '',
    user_verified: 'Yes',
    zelnext_user_id: person.nextId,
    roles: ['authenticated user'],
    subscription: 0,
    subscription_type: '',
  };
}
