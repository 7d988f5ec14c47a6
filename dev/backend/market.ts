import { randomUUID } from 'node:crypto';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { type Calendar, type Car, makeCars } from './data/cars';
import { Dice } from './data/dice';
import { givenTo } from './data/givenTo';
import { type Home, makeHomes, soldBy } from './data/homes';
import type { Item } from './data/item';
import { makeItems } from './data/items';
import { addOddAds } from './data/oddAds';
import { makeMerchants, makeOffers, type Offer } from './data/offers';
import type { Shelf } from './data/ownerActions';
import { demo, joined, makeAccounts, makePeople, type Person } from './data/people';
import { makeRewards, type Rewards } from './data/rewards';

const day = 24 * 60 * 60 * 1000;

export interface Upload {
  bytes: Uint8Array<ArrayBuffer>;
  type: string;
}

export interface Payment {
  title: string;
  /** What the payment brings. */
  paid: () => void;
}

export interface Account {
  password: string;
  /** Signs the account's tokens. It stays when the password changes, so that nobody is signed out by that. */
  secret: string;
  /** How long the tokens last that are given from now on. */
  tokenDays: number;
}

/** How much there is of what can be long. */
export interface Size {
  cars: number;
  /** Models of each car make beyond those that there are. */
  models: number;
}
const usual: Size = { cars: 140, models: 0 };
/** For tests and the bench: lists as long as the app may ever meet. */
export const crowded: Size = { cars: 2000, models: 3000 };

/** Everything that the back ends know. It lives in memory and starts anew from the same seed. */
export interface Market {
  start: Date;
  size: Size;
  people: Person[];
  cars: Car[];
  homes: Home[];
  items: Item[];
  offers: Offer[];
  rewards: Rewards;
  /** What is to be paid for, by the last part of its page's address. */
  payments: Map<string, Payment>;
  accounts: Map<number, Account>;
  /** Saved ads by user: "vehicles:310001". */
  favourites: Map<number, Set<string>>;
  /** Uploaded files by host, folder and file name without its extension. */
  uploads: Map<string, Upload>;
  /** Who wants no push messages. */
  silent: Set<number>;
  analytics: unknown[];
  /** The states that the next posted ads get, in their order; without one an ad is published. */
  nextStates: string[];
}

function calendarFrom(start: Date): Calendar {
  const midnight = Date.UTC(start.getUTCFullYear(), start.getUTCMonth(), start.getUTCDate());
  return {
    thisYear: start.getUTCFullYear(),
    ago: (days, dice) => new Date(midnight - days * day - dice.whole(1, 12 * 60) * 60_000).toISOString(),
  };
}

const inspected = ({ adId }: Car) => ({
  isComputerChecked: true,
  reports: ['Engine check.pdf', 'Body check.pdf'].map((label, index) => ({
    image: {
      imageId: adId * 1000 + index + 1,
      type: 'application/pdf',
      label,
      uri: `reports/${adId}-${index + 1}.pdf`,
      size: 240_000,
    },
  })),
});

/** The demo user sells a little on every back end, with something on each list. */
function giveToDemo(market: Market) {
  const { people, cars, homes, items } = market;
  const owner = people.find((person) => person.uid === demo.uid)!;
  const { PUBLISHED, NEED_CHANGES, SOLD } = NEXT_AD_STATUS;
  const own = cars.filter(({ ownerUid }) => ownerUid === owner.uid);
  for (const car of own) car.contactWhatsapp_1 = owner.phone;
  for (const car of own.slice(0, 3)) {
    // The warranty of the one that is not published is over.
    const warrantyExpireDate = `${Number(car.year.yearName) + (car.status === PUBLISHED ? 4 : 2)}-03`;
    Object.assign(car, { underWarranty: true, warrantyExpireDate, ...inspected(car) });
  }
  [PUBLISHED, NEED_CHANGES, SOLD].forEach((status, index) => {
    Object.assign(homes[index * 17 + 9]!, soldBy(owner, joined(market, owner)), { status });
  });
  const give = (item: Item | undefined, shelf: Shelf) => {
    if (!item) return;
    Object.assign(item, givenTo(item, owner));
    item.hidden.shelf = shelf;
    if (shelf === 'draft') item.labels = [];
  };
  const things = items.filter((item) => item.type === 'classified' && !item.hidden.sold);
  for (const [index, shelf] of (['active', 'active', 'active', 'draft', 'archive'] as const).entries())
    give(things[index * 19 + 24], shelf);
  // One of each kind that has a form of its own.
  const first = (category: number) =>
    items.find((item) => item.category_id === category && item.hidden.shelf === 'active' && !item.hidden.sold);
  give(first(CATEGORIES_IDS.Vehicles), 'active');
  give(first(CATEGORIES_IDS.MobileDevices), 'active');
  give(first(CATEGORIES_IDS.Services), 'active');
  give(first(CATEGORIES_IDS.Jobs), 'active');
  // The role of the last job has another one, so that its category isn't empty.
  const lastJob = items.findLast(({ type }) => type === 'job');
  give(lastJob, 'draft');
  give(first(CATEGORIES_IDS.JobSeeker), 'active');
}

export const newAccount = (password: string, secret: string = randomUUID()): Account => ({
  password,
  secret,
  tokenDays: 30,
});

export function makeMarket(start: Date, size = usual): Market {
  const calendar = calendarFrom(start);
  const [demoUser, ...sellers] = makePeople();
  const customers = [demoUser!, ...makeAccounts()];
  const cars = makeCars(size.cars, [demoUser!, ...sellers], calendar, new Dice('cars'));
  const homes = makeHomes({ 1: 70, 2: 26, 3: 34, 4: 18, 5: 28 }, sellers, calendar, new Dice('homes'));
  const items = makeItems(sellers, calendar, new Dice('items'));
  const merchants = makeMerchants();
  const offers = makeOffers(
    merchants,
    customers.find(({ username }) => username === 'merchant')!,
    calendar,
    new Dice('offers'),
  );
  const saved = [
    ...cars.slice(3, 6).map((car) => key('vehicles', car.adId)),
    ...homes.slice(5, 7).map((home) => key('properties', home.adId)),
    ...items.slice(30, 34).map((item) => key('site', item.id)),
    ...offers.slice(1, 3).map((offer) => key('rewards', offer.offerId)),
  ];
  const market: Market = {
    start,
    size,
    people: [...customers, ...merchants, ...sellers],
    cars,
    homes,
    items,
    offers,
    rewards: makeRewards(start, customers, sellers, offers),
    payments: new Map(),
    // With a fixed secret, who signed in before a restart still is.
    accounts: new Map(customers.map(({ uid }) => [uid, newAccount(demo.password, demo.password)])),
    favourites: new Map([[demo.uid, new Set(saved)]]),
    uploads: new Map(),
    silent: new Set(),
    analytics: [],
    nextStates: [],
  };
  giveToDemo(market);
  addOddAds(market);
  return market;
}

export type Vertical = 'site' | 'vehicles' | 'properties' | 'rewards';
export const key = (vertical: Vertical, id: number) => `${vertical}:${id}`;
