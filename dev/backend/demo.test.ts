import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Car } from './data/cars';
import type { Home } from './data/homes';
import type { Item } from './data/item';
import { jobChoicesOf } from './data/jobChoices';
import { oddAds } from './data/oddAds';
import { joined } from './data/people';
import { places } from './data/places';
import { makeMarket } from './market';
import { type Named, write } from './words';

const market = makeMarket(new Date('2027-02-10T08:00:00Z'));
const { cars, homes, items, people } = market;

const sellerOf = (uid: number) => people.find((person) => person.uid === uid)!;
const english = (value: unknown) => write(value ?? '', 'en', '');
const textOf = (ad: Car | Home | Item) => `${ad.title} ${ad.description ?? Object(ad.hidden).body}`;

/** Where these words are found, this has to be true. */
type Promises<Ad> = readonly (readonly [words: RegExp, isTrue: (ad: Ad) => boolean])[];
const broken = <Ad extends Car | Home | Item>(ads: readonly Ad[], promises: Promises<Ad>) =>
  ads.flatMap((ad) =>
    promises
      .filter(([words, isTrue]) => words.test(textOf(ad)) && !isTrue(ad))
      .map(([words]) => `${textOf(ad)} ${words}`),
  );

const isOdd = (adId: number) => Object.values<number>(oddAds).includes(adId);
const isNamedIn = (title: string, { name }: Named) =>
  title.includes(Object(name).en) || title.includes(Object(name).ar);
const rateIn = (area: string) =>
  homes
    .filter(({ location, propertyType }) => propertyType.id === 1 && english(location.area).includes(area))
    .map(({ price, squareMeters }) => price / Number(squareMeters));

const ofCars: Promises<Car> = [
  [/./, ({ location, ownerUid }) => location.locationId === sellerOf(ownerUid).place.area[0]],
  [/./, ({ adId, contactMobile_1, ownerUid }) => contactMobile_1 === sellerOf(ownerUid).phone || isOdd(adId)],
  [/./, ({ isBrandNew, ownerUid }) => !isBrandNew || sellerOf(ownerUid).company],
  [/zero km|never registered|لم تسجل/i, ({ isBrandNew }) => isBrandNew],
];

const ofHomes: Promises<Home> = [
  [/./, ({ title, location: { area, city } }) => isNamedIn(title, area ?? city)],
  [/./, ({ contactMobile, ownerUid }) => contactMobile === sellerOf(ownerUid).phone],
  [/studio|استوديو/i, ({ parking }) => Object(parking).id === 1],
  [/Al Khor|الخور/, () => Math.max(...rateIn('Al Khor')) < Math.min(...rateIn('The Pearl'))],
];

const ofItems: Promises<Item> = [
  [
    /./,
    (item) => {
      const named = places.filter(({ area: [, en, ar] }) => textOf(item).includes(en) || textOf(item).includes(ar));
      return (named.length ? named : [sellerOf(item.user_id).place]).includes(item.hidden.place);
    },
  ],
  // As many as the form asks for.
  [/./, ({ category_id, image_count }) => category_id !== CATEGORIES_IDS.Items || image_count >= 3],
];

it.each([
  ['cars', () => broken(cars, ofCars)],
  ['homes', () => broken(homes, ofHomes)],
  ['things, services and jobs', () => broken(items, ofItems)],
] as const)('the demo keeps the word of its ads: %s', (_, brokenPromises) => {
  expect(brokenPromises()).toEqual([]);
});

it('whoever has several ads is the same in all of them', () => {
  const jobs = items.filter(({ type }) => type === 'job');
  const sizes = new Set(jobs.map((job) => `${job.user_id} ${english(jobChoicesOf(job).employer_size)}`));
  expect(sizes.size).toBe(new Set(jobs.map(({ user_id }) => user_id)).size);

  for (const { title, ownerUid, user } of [...cars, ...homes])
    expect([title, Object(user).createdDate]).toEqual([title, joined(market, sellerOf(ownerUid)).slice(0, 10)]);
});
