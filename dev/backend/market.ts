import { randomUUID } from 'node:crypto';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { addAds } from './data/addedAds';
import { assignToOwner } from './data/assignToOwner';
import { type Car, makeCars } from './data/cars';
import { type Home, makeHomes, toPropertySellerFields } from './data/homes';
import { addOddAds } from './data/oddAds';
import { makeMerchants, makeOffers, type Offer } from './data/offers';
import type { AdListName } from './data/ownerActions';
import { demoAccount, getSignUpDate, makePeople, makeTestAccounts, type Person } from './data/people';
import { makeRewards, type Rewards } from './data/rewards';
import { DemoRandom } from './data/seededRandom';
import { isActive, makeSiteAds, type StoredSiteAd } from './data/siteAd';
import type { Language } from './localization';

export interface UploadedFile {
  bytes: Uint8Array<ArrayBuffer>;
  type: string;
}

export interface PendingPayment {
  title: string;
  language: Language;
  /** Called when the payment succeeds. */
  onPaid: () => void;
}

export interface Account {
  password: string;
  /** Signs the account's tokens. A new password doesn't change it, so that the user stays signed in. */
  secret: string;
  tokenDays: number;
}

export interface MarketSize {
  cars: number;
  /** Number of additional models for each car make. */
  models: number;
}
const DEFAULT_SIZE: MarketSize = { cars: 140, models: 0 };
/** The largest amount of data that the app should handle, for tests and benchmarks. */
export const LARGE_MARKET: MarketSize = { cars: 2000, models: 3000 };

/** The data of all back ends, in memory. */
export interface MarketData {
  start: Date;
  size: MarketSize;
  people: Person[];
  cars: Car[];
  homes: Home[];
  items: StoredSiteAd[];
  offers: Offer[];
  rewards: Rewards;
  /** Pending payments by the id in their checkout URL. */
  pendingPayments: Map<string, PendingPayment>;
  accounts: Map<number, Account>;
  /** Keys of saved ads, such as "vehicles:310001", by user id. */
  favourites: Map<number, Set<string>>;
  /** Uploaded files by the key that `toUploadKey` creates. */
  uploads: Map<string, UploadedFile>;
  /** Ids of users who turned push notifications off. */
  usersWithoutPush: Set<number>;
  analytics: unknown[];
  /** Statuses for the next ads that are posted. When the list is empty, ads are published at once. */
  nextAdStatuses: string[];
}

const createReports = ({ adId }: Car) =>
  ['Engine check.pdf', 'Body check.pdf'].map((label, index) => ({
    image: {
      imageId: adId * 1000 + index + 1,
      type: 'application/pdf',
      label,
      uri: `reports/${adId}-${index + 1}.pdf`,
      size: 240_000,
    },
  }));

/**
 * Gives the demo account properties and ads of the main site, so that each of its lists has some. `makeCars` has given
 * it cars, which get warranties and reports here.
 */
function assignAdsToDemoAccount(market: MarketData) {
  const { people, cars, homes, items } = market;
  const owner = people.find((person) => person.uid === demoAccount.uid)!;
  const { PUBLISHED, NEED_CHANGES, SOLD } = NEXT_AD_STATUS;

  const ownCars = cars.filter(({ ownerUid }) => ownerUid === owner.uid);
  for (const car of ownCars) car.contactWhatsapp_1 = owner.phone;
  for (const car of ownCars.slice(0, 3)) {
    // The warranty of the unpublished car has expired.
    const warrantyYears = car.status === PUBLISHED ? 4 : 2;
    const warrantyExpireDate = `${Number(car.year.yearName) + warrantyYears}-03`;
    Object.assign(car, {
      underWarranty: true,
      warrantyExpireDate,
      isComputerChecked: true,
      reports: createReports(car),
    });
  }

  // Any properties and classifieds will do. They are far apart in the lists, and so of different kinds.
  [PUBLISHED, NEED_CHANGES, SOLD].forEach((status, index) => {
    const home = homes[9 + index * 17]!;
    Object.assign(home, toPropertySellerFields(owner, getSignUpDate(market, owner)), { status });
  });

  const assignSiteAd = (ad: StoredSiteAd, listName: AdListName) => {
    Object.assign(ad, assignToOwner(ad, owner));
    ad.internal.listName = listName;
    if (listName === 'draft') ad.labels = [];
  };
  const unsoldAds = items.filter(({ internal }) => !internal.sold);
  const classifieds = unsoldAds.filter(({ type }) => type === 'classified');
  (['active', 'active', 'active', 'draft', 'archive'] as const).forEach((listName, index) => {
    assignSiteAd(classifieds[24 + index * 19]!, listName);
  });
  // One ad for each of the other posting forms.
  const { Vehicles, MobileDevices, Services, Jobs, JobSeeker } = CATEGORIES_IDS;
  for (const category of [Vehicles, MobileDevices, Services, Jobs, JobSeeker])
    assignSiteAd(unsoldAds.find((ad) => ad.category_id === category && isActive(ad))!, 'active');
  // The last job: there are more jobs in its role, so its category doesn't become empty.
  assignSiteAd(items.findLast(({ type }) => type === 'job')!, 'draft');
}

export const createAccount = (password: string, secret: string = randomUUID()): Account => ({
  password,
  secret,
  tokenDays: 30,
});

export function makeMarket(start: Date, size = DEFAULT_SIZE): MarketData {
  const people = makePeople();
  const [demoUser, ...sellers] = people;
  const customers = [demoUser!, ...makeTestAccounts()];
  const cars = makeCars(size.cars, people, new DemoRandom('cars', start));
  const homes = makeHomes(sellers, new DemoRandom('homes', start));
  const items = makeSiteAds(sellers, new DemoRandom('items', start));
  const merchants = makeMerchants();
  const demoMerchant = customers.find(({ username }) => username === 'merchant')!;
  const offers = makeOffers(merchants, demoMerchant, new DemoRandom('offers', start));
  // Some ads of each back end.
  const favouriteKeys = [
    ...cars.slice(3, 6).map((car) => key('vehicles', car.adId)),
    ...homes.slice(5, 7).map((home) => key('properties', home.adId)),
    ...items.slice(30, 34).map((ad) => key('site', ad.id)),
    ...offers.slice(1, 3).map((offer) => key('rewards', offer.offerId)),
  ];
  const market: MarketData = {
    start,
    size,
    people: [...customers, ...merchants, ...sellers],
    cars,
    homes,
    items,
    offers,
    rewards: makeRewards(start, customers, sellers, offers),
    pendingPayments: new Map(),
    // A fixed secret: users stay signed in when the back end restarts.
    accounts: new Map(customers.map(({ uid }) => [uid, createAccount(demoAccount.password, demoAccount.password)])),
    favourites: new Map([[demoAccount.uid, new Set(favouriteKeys)]]),
    uploads: new Map(),
    usersWithoutPush: new Set(),
    analytics: [],
    nextAdStatuses: [],
  };
  assignAdsToDemoAccount(market);
  addOddAds(market);
  addAds(market);
  return market;
}

export type BackEndName = 'site' | 'vehicles' | 'properties' | 'rewards';
export const key = (vertical: BackEndName, id: number) => `${vertical}:${id}`;
