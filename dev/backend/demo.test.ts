import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Car } from './data/cars';
import { districts, foreignCities } from './data/districts';
import type { Home } from './data/homes';
import { getJobFields } from './data/jobFields';
import { oddAds } from './data/oddAds';
import { getSignUpDate } from './data/people';
import type { StoredSiteAd } from './data/siteAd';
import { serializeResponse, toLocalizedText } from './localization';
import { makeMarket } from './market';

const market = makeMarket(new Date('2027-02-10T08:00:00Z'));
const { cars, homes, items, people } = market;

const findSeller = (uid: number) => people.find((person) => person.uid === uid)!;
const toEnglish = (value: unknown) => serializeResponse(value ?? '', 'en', '');
const getText = (ad: Car | Home | StoredSiteAd) => `${ad.title} ${ad.description ?? Object(ad.internal).body}`;

/** Each rule is a pattern and a condition: an ad whose text matches the pattern has to meet the condition. */
type TextRules<Ad> = readonly (readonly [words: RegExp, isTrue: (ad: Ad) => boolean])[];
const findBrokenRules = <Ad extends Car | Home | StoredSiteAd>(ads: readonly Ad[], rules: TextRules<Ad>) =>
  ads.flatMap((ad) =>
    rules
      .filter(([pattern, isTrue]) => pattern.test(getText(ad)) && !isTrue(ad))
      .map(([pattern]) => `${getText(ad)} ${pattern}`),
  );

const isOddAd = (adId: number) => Object.values<number>(oddAds).includes(adId);

const placeNames = [...districts.map(({ area }) => area), ...foreignCities.map(({ city }) => city)];
/** Whether the text mentions this place, or no place at all. */
function fitsPlace(text: string, placeName: unknown) {
  const mentionedNames = placeNames.filter(([, en, ar]) => text.includes(en) || text.includes(ar)).map(([, en]) => en);
  return mentionedNames.length === 0 || mentionedNames.includes(Object(placeName).en);
}

const getPricesPerMetre = (area: string) =>
  homes
    .filter(({ location, propertyType }) => propertyType.id === 1 && toEnglish(location.area).includes(area))
    .map(({ price, squareMeters }) => price / Number(squareMeters));

const carRules: TextRules<Car> = [
  [/./, ({ location, ownerUid }) => location.locationId === findSeller(ownerUid).district.area[0]],
  [/./, ({ adId, contactMobile_1, ownerUid }) => contactMobile_1 === findSeller(ownerUid).phone || isOddAd(adId)],
  [/./, ({ isBrandNew, ownerUid }) => !isBrandNew || findSeller(ownerUid).company],
  [/zero km|never registered|لم تسجل/i, ({ isBrandNew }) => isBrandNew],
  // These were never sold in the US.
  [
    /^(MG|Suzuki|Nissan (Patrol|Sunny)|Toyota (Prado|Hilux)|Hyundai Staria)/,
    ({ imported }) => /GCC/.test(toEnglish(imported)),
  ],
];

const propertyRules: TextRules<Home> = [
  [/./, ({ title, location: { area, city } }) => fitsPlace(title, (area ?? city).name)],
  [/./, ({ contactMobile, ownerUid }) => contactMobile === findSeller(ownerUid).phone],
  [
    /./,
    ({ furnishing, images }) =>
      !toEnglish(furnishing).includes('Unfurnished') || !images.some(({ uri }) => /living|bedroom/.test(uri)),
  ],
  [/studio|استوديو/i, ({ parking }) => Object(parking).id === 1],
  [/Al Khor|الخور/, () => Math.max(...getPricesPerMetre('Al Khor')) < Math.min(...getPricesPerMetre('The Pearl'))],
];

const siteAdRules: TextRules<StoredSiteAd> = [
  [/./, (ad) => fitsPlace(getText(ad), toLocalizedText(ad.internal.district.area))],
  // The posting form for items requires three pictures.
  [/./, ({ category_id, image_count }) => category_id !== CATEGORIES_IDS.Items || image_count >= 3],
];

it.each([
  ['cars', () => findBrokenRules(cars, carRules)],
  ['properties', () => findBrokenRules(homes, propertyRules)],
  ['ads of the main site', () => findBrokenRules(items, siteAdRules)],
] as const)('the texts of demo ads agree with their details: %s', (_, findBroken) => {
  expect(findBroken()).toEqual([]);
});

it('all ads of a seller show the same data about the seller', () => {
  const jobs = items.filter(({ type }) => type === 'job');
  const employerSizes = new Set(jobs.map((job) => `${job.user_id} ${toEnglish(getJobFields(job).employer_size)}`));
  expect(employerSizes.size).toBe(new Set(jobs.map(({ user_id }) => user_id)).size);

  for (const { title, ownerUid, user } of [...cars, ...homes])
    expect([title, Object(user).createdDate]).toEqual([
      title,
      getSignUpDate(market, findSeller(ownerUid)).slice(0, 10),
    ]);
});
