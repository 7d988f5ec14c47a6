import { expect, it } from 'vitest';
import type { Car } from './data/cars';
import type { Home } from './data/homes';
import type { Item } from './data/item';
import { factsOf } from './data/itemFacts';
import { jobChoicesOf, seekerChoicesOf } from './data/jobChoices';
import { joined } from './data/people';
import { places } from './data/places';
import { makeMarket } from './market';
import { write } from './words';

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

const ofCars: Promises<Car> = [
  [
    /First owner|Family car|I get a company car|Bought new|مالك أول|عائلية استعمال|السفر/,
    ({ ownerUid }) => !sellerOf(ownerUid).company,
  ],
  [/since last summer|done last year|الصيف الماضي/, ({ year }) => Number(year.yearName) < 2027],
  [/agency maintained|done at the agency|كل الصيانة/, ({ serviceHistory }) => english(serviceHistory).includes('Full')],
  [/GCC/, ({ imported }) => english(imported).includes('GCC')],
  [/WhatsApp/, ({ contactWhatsapp_1 }) => contactWhatsapp_1 !== ''],
  [/low mileage/, ({ milage }) => milage < 120_000],
  [/Camaro|Mustang|BMW M4/, ({ wheelDrive }) => english(wheelDrive).includes('Rear')],
];

const ofHomes: Promises<Home> = [
  [/urnished|مفروشة/, ({ furnishing }) => english(furnishing).includes('"Furnished"')],
  [/month free|months are free|أول شهرين/, ({ freeMonth }) => !english(freeMonth).includes('None')],
  [/private garden|مع حديقة/, ({ features }) => english(features).includes('Private garden')],
  [/balcony|شرفة/, ({ features }) => english(features).includes('Balcony')],
  [/pool and gym/, ({ features }) => /pool.*Gym/.test(english(features))],
  [/Hotel|فندقية/, ({ rentalPeriod }) => english(rentalPeriod).includes('Short term')],
  [/finished last year|deed ready|need more space/, ({ readyToMove }) => readyToMove === true],
  [/need more space/, (home) => !sellerOf(home.ownerUid).company && !/^New|finished/.test(home.title)],
  [
    /./,
    ({ location, title, features }) =>
      !/sea view/i.test(title + english(features)) || !/Al Sadd|Najma|London|Manchester|Cairo/.test(english(location)),
  ],
  [/./, ({ gender, propertyType }) => !gender || propertyType.id === 4],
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
