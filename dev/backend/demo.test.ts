import { expect, it } from 'vitest';
import type { Car } from './data/cars';
import type { Home } from './data/homes';
import type { Item } from './data/item';
import { factsOf } from './data/itemFacts';
import { jobChoicesOf, seekerChoicesOf } from './data/jobChoices';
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
const facts = (item: Item, name: string) => english(factsOf(item).filter(({ field }) => field === name));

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

const ofThings: Promises<Item> = [
  [/sealed|بالكرتون/, (item) => !/Always|Upgraded|كفر|الترقية/.test(textOf(item))],
  [/sealed|بالكرتون|لم تلبس/, (item) => facts(item, 'condition').includes('"New"')],
  [/like new|good as new|no scratches|بدون خدوش/, (item) => facts(item, 'condition').includes('Like new')],
  [/kittens|retriever|mare|plate|لوحة|phone number|رقم جوال/, (item) => facts(item, 'condition') === '[]'],
  [/plate|لوحة|rims|Sea-Doo|boat|قارب/, (item) => !/seats|Tow|Air/.test(facts(item, 'Car_Features'))],
  [
    /./,
    (item) => {
      const named = places.filter(({ area: [, en, ar] }) => textOf(item).includes(en) || textOf(item).includes(ar));
      return named.length === 0 || named.includes(item.hidden.place);
    },
  ],
];

const ofWork: Promises<Item> = [
  [
    /looking for a new role/,
    (item) => item.title.startsWith(english(seekerChoicesOf(item).position).replaceAll('"', '')),
  ],
  [/looking for|أبحث/, (item) => seekerChoicesOf(item).jobseeker_gender_id === sellerOf(item.user_id).gender],
  [/several years/, ({ hidden }) => Number(hidden.choices.years) > 2],
  [/Manager|مدير/, ({ hidden }) => Number(hidden.choices.years) > 2 && hidden.choices.level === 4],
  [/./, ({ hidden: { choices } }) => choices.level !== 1 || Number(choices.years) < 3],
  [/./, ({ hidden: { choices } }) => Number(choices.salary_range ?? 0) <= Number(choices.years)],
];

const things = items.filter(({ type }) => type === 'classified');
const work = items.filter(({ type }) => type !== 'classified');

it.each([
  ['cars', () => broken(cars, ofCars)],
  ['homes', () => broken(homes, ofHomes)],
  ['things', () => broken(things, ofThings)],
  ['jobs and who looks for one', () => broken(work, ofWork)],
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
