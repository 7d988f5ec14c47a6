import { type Calendar, type Car, makeCars } from './data/cars';
import { Dice } from './data/dice';
import { type Home, makeHomes } from './data/homes';
import { type Item, makeItems } from './data/items';
import { makeOffers, type Offer } from './data/offers';
import { demo, makePeople, type Person } from './data/people';

const day = 24 * 60 * 60 * 1000;

export interface Upload {
  bytes: Uint8Array<ArrayBuffer>;
  type: string;
}

/** Everything that the back ends know. It lives in memory and starts anew from the same seed. */
export interface Market {
  start: Date;
  people: Person[];
  cars: Car[];
  homes: Home[];
  items: Item[];
  offers: Offer[];
  passwords: Map<number, string>;
  /** Saved ads by user: "vehicles:310001". */
  favourites: Map<number, Set<string>>;
  /** Uploaded files by their stored path. */
  uploads: Map<string, Upload>;
  analytics: unknown[];
}

function calendarFrom(start: Date): Calendar {
  const midnight = Date.UTC(start.getUTCFullYear(), start.getUTCMonth(), start.getUTCDate());
  return {
    thisYear: start.getUTCFullYear(),
    ago: (days, dice) => new Date(midnight - days * day - dice.whole(0, 12 * 60) * 60_000).toISOString(),
  };
}

export function makeMarket(start: Date): Market {
  const calendar = calendarFrom(start);
  const people = makePeople();
  const sellers = people.filter((person) => person.uid !== demo.uid);
  const cars = makeCars(140, sellers, calendar, new Dice('cars'));
  const homes = makeHomes({ 1: 70, 2: 26, 3: 34, 4: 18, 5: 28 }, sellers, calendar, new Dice('homes'));
  const items = makeItems(sellers, calendar, new Dice('items'));
  const offers = makeOffers(sellers, calendar, new Dice('offers'));
  const saved = [
    ...cars.slice(3, 6).map((car) => key('vehicles', car.adId)),
    ...homes.slice(5, 7).map((home) => key('properties', home.adId)),
    ...items.slice(30, 34).map((item) => key('site', item.id)),
    ...offers.slice(1, 3).map((offer) => key('rewards', offer.offerId)),
  ];
  return {
    start,
    people,
    cars,
    homes,
    items,
    offers,
    passwords: new Map([[demo.uid, demo.password]]),
    favourites: new Map([[demo.uid, new Set(saved)]]),
    uploads: new Map(),
    analytics: [],
  };
}

export type Vertical = 'site' | 'vehicles' | 'properties' | 'rewards';
export const key = (vertical: Vertical, id: number) => `${vertical}:${id}`;
