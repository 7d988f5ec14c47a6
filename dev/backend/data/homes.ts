import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import {
  isArabic,
  type Language,
  LocalizedText,
  type NamedOption,
  type OptionRow,
  toNamedOption,
} from '../localization';
import { toSellerRecord } from './cars';
import { propertyCategories } from './categories';
import { type City, type District, districts, foreignCities, isSeaside } from './districts';
import { type ColouredLabel, toLabels } from './labels';
import type { Person } from './people';
import { pickPhrase } from './phrases';
import { PicturePicker, toMediaPath } from './pictureNames';
import {
  type PropertyKind,
  type PropertyPhrase,
  propertyDescriptions,
  propertyKinds,
  propertyOptions,
} from './propertyKinds';
import type { DemoRandom, SeededRandom } from './seededRandom';

export interface Home {
  adId: number;
  ownerUid: number;
  status: string;
  title: string;
  description: string;
  price: number;
  category: NamedOption;
  propertyType: NamedOption;
  location: {
    area?: NamedOption;
    city: NamedOption;
    country: NamedOption;
    zone?: NamedOption;
    geo?: { lat: number; lon: number };
  };
  images: { id: number; uri: string }[];
  isFeatured: boolean;
  publishedDate: string;
  modifiedDate: string;
  labels: ColouredLabel[];
  features: NamedOption[];
  nearByAmenities: { type: string; displayName: string }[];
  [more: string]: unknown;
}

const bedroomTexts = (count: number): Record<'en' | 'ar', string> => ({
  en: count === 0 ? 'studio' : `${count} bedroom`,
  ar: count === 0 ? 'من نوع استوديو' : count === 1 ? 'بغرفة نوم' : count === 2 ? 'بغرفتي نوم' : `بـ${count} غرف نوم`,
});

const NEARBY_AMENITIES = [
  { type: 'school', displayName: 'Doha Grove Primary School' },
  { type: 'school', displayName: 'Sidra Street Academy' },
  { type: 'hospital', displayName: 'Corniche Family Clinic' },
  { type: 'hospital', displayName: 'North General Hospital' },
  { type: 'transit_station', displayName: 'Metro, Red Line' },
  { type: 'transit_station', displayName: 'Metro, Green Line' },
] as const;

const categoryNames = {
  [CATEGORIES_IDS.Properties]: new LocalizedText('Residential', 'سكني'),
  [CATEGORIES_IDS.CommercialProperties]: new LocalizedText('Commercial', 'تجاري'),
  [CATEGORIES_IDS.InternationalProperties]: new LocalizedText('International', 'دولي'),
};

export const toPropertyLocation = (location: City | District): Home['location'] => ({
  ...('area' in location && {
    area: toNamedOption(location.area),
    zone: { id: location.zone, name: String(location.zone) },
  }),
  city: toNamedOption(location.city),
  country: toNamedOption(location.country),
  geo: { lat: location.lat, lon: location.lon },
});

type PropertyCategory = (typeof propertyCategories)[number];

export const toPropertyTypeFields = ({ purpose, category, top }: PropertyCategory, type: OptionRow) => ({
  purpose: toNamedOption([purpose, category[1], category[2]]),
  category: { id: category[0], name: categoryNames[top] },
  propertyType: toNamedOption(type),
});

function formatTitle(phrase: string, language: Language, bedrooms: number, size: number, area: OptionRow) {
  const title = phrase
    .replace('{b}', bedroomTexts(bedrooms)[language])
    .replace('{s}', String(size))
    .replace('{a}', area[language === 'ar' ? 2 : 1]);
  return title.charAt(0).toUpperCase() + title.slice(1);
}

function pickSize(
  { size: [from, to], bedrooms: bedroomRange }: PropertyKind,
  bedrooms: number,
  dice: SeededRandom,
): number {
  if (!bedroomRange) return dice.integer(from, to);
  const position = (bedrooms - bedroomRange[0] + dice.next()) / (bedroomRange[1] - bedroomRange[0] + 1);
  return Math.round(from + (to - from) * position);
}

/** Kinds that are both rented out and sold only have a monthly rate. Their sale price is 15 years of rent. */
function pickPrice(
  { rate: [from, to] }: PropertyKind,
  size: number,
  isSale: boolean,
  priceLevel: number,
  dice: SeededRandom,
): number {
  const monthsPaid = isSale && to < 1000 ? 15 * 12 : 1;
  const exactPrice = size * (from + dice.next() * (to - from)) * monthsPaid * priceLevel;
  const roundTo = exactPrice > 300000 ? 10000 : exactPrice > 20000 ? 500 : 50;
  return Math.round(exactPrice / roundTo) * roundTo;
}

/** What is already decided about a property when its details are picked. */
interface PropertyFacts {
  kind: PropertyKind;
  bedrooms: number;
  isSale: boolean;
  price: number;
  byAgency: boolean;
  isBySea: boolean;
  /** The phrases of its title and description. */
  phrases: readonly PropertyPhrase[];
}

/** Ids of the property types "Hotel Stay" and "Shared". */
const [HOTEL, SHARED] = [3, 4];

function pickTerms({ kind: { use, types }, isSale, price }: PropertyFacts, dice: SeededRandom) {
  if (!isSale) {
    return {
      priceFrequency: types.includes(HOTEL) ? { id: 2, name: 'Per Day' } : { id: 1, name: 'Per Month' },
      deposit: toNamedOption(dice.pick(propertyOptions.deposit)),
      rentalPeriod: toNamedOption(dice.pick(propertyOptions.rentalPeriod)),
      hasKahramaa: dice.chance(0.5),
      hasInternet: dice.chance(0.5),
    };
  }
  const [id, name] = dice.pick(propertyOptions.downPayment.slice(1));
  const value =
    name === 'Cash' ? Math.min(dice.integer(2, 12), Math.ceil(price / 100_000)) * 25000 : dice.pick([10, 15, 20]);
  const readyToMove = dice.chance(0.7);
  return { downPayment: { id, name }, downpaymentValue: String(value), ...(use === 'land' ? {} : { readyToMove }) };
}

/** Picks options by ad id instead of random numbers: one more random number would change all demo data after it. */
function getFormChoices({ kind: { use, types }, isSale, byAgency }: PropertyFacts, adId: number) {
  const pick = (list: readonly OptionRow[]) => toNamedOption(list[adId % list.length]!);
  // Only companies charge a commission.
  const hasCommission = byAgency && !types.includes(HOTEL);
  const commission = pick(hasCommission ? propertyOptions.commission : propertyOptions.commission.slice(0, 1));
  return {
    ...(use === 'land' ? {} : { realEstateType: pick(propertyOptions.realEstateType) }),
    ...(use === 'work' ? { fittings: pick(propertyOptions.fitting) } : {}),
    ...(isSale ? {} : { freeMonth: toNamedOption(propertyOptions.freeMonth[0]) }),
    ...(types.includes(SHARED) ? { gender: pick(propertyOptions.gender) } : {}),
    ...(types.includes(HOTEL) ? {} : { commission }),
    ...(commission.id === 1 ? {} : { commissionValue: commission.id === 2 ? '1500' : '3' }),
  };
}

function pickAmenities(
  { kind: { use, size, bedrooms: bedroomRange }, bedrooms, isBySea, phrases }: PropertyFacts,
  dice: SeededRandom,
) {
  const { parking, feature } = propertyOptions;
  const residentialParking = parking.slice(bedrooms > 3 ? 1 : 0, 1 + Math.floor(bedrooms / 2));
  const possibleFeatures = feature.filter(([, name]) =>
    use === 'home' ? name !== 'Private garden' || (bedroomRange?.[0] ?? 0) > 2 : /parking|Security/.test(name),
  );
  const impliedFeatures = phrases.flatMap(({ features = [] }) => features);
  const excludedFeatures = phrases.flatMap(({ lacks = [] }) => lacks);
  if (!isBySea) excludedFeatures.push('Sea view');
  if (bedrooms < 3) excludedFeatures.push("Maid's room");
  return {
    acType: toNamedOption(dice.pick(propertyOptions.acType.slice(0, 2))),
    parking: toNamedOption(dice.pick(use === 'home' ? residentialParking : parking.slice(size[0] < 900 ? 0 : 2))),
    features: [
      ...feature.filter(([, name]) => impliedFeatures.includes(name)),
      ...dice
        .shuffle(possibleFeatures)
        .slice(0, dice.integer(2, 6))
        .filter(([, name]) => !impliedFeatures.includes(name) && !excludedFeatures.includes(name)),
    ].map(toNamedOption),
  };
}

function pickRooms({ kind, bedrooms }: PropertyFacts, dice: SeededRandom) {
  const { bedroom, bathroom, furnishing, kitchen } = propertyOptions;
  if (kind.use !== 'home') return {};
  if (!kind.bedrooms)
    return {
      bedroom: toNamedOption(bedroom[0]),
      bathroom: toNamedOption(bathroom[0]),
      furnishing: toNamedOption(furnishing[0]),
    };
  return {
    bedroom: toNamedOption(bedroom[Math.min(bedrooms, 6)]!),
    bathroom: toNamedOption(bathroom[Math.min(Math.max(bedrooms, 1), 5) - 1]!),
    furnishing: toNamedOption(dice.pick(furnishing)),
    kitchen: toNamedOption(dice.pick(kitchen)),
  };
}

const unfurnished = toNamedOption(propertyOptions.furnishing[2]);

function pickDetails(facts: PropertyFacts, adId: number, dice: SeededRandom) {
  const { en, ar, fits, features, lacks, isNew, ...implied }: PropertyPhrase = Object.assign({}, ...facts.phrases);
  const details = {
    ...(facts.kind.use === 'land' ? { features: [] } : { ...pickAmenities(facts, dice), ...pickRooms(facts, dice) }),
    ...pickTerms(facts, dice),
    ...getFormChoices(facts, adId),
    ...implied,
  };
  // A property that is still being built can't be furnished.
  const isUnfinished = details.readyToMove === false && details.furnishing;
  return isUnfinished ? { ...details, furnishing: unfurnished } : details;
}

export const toPropertySellerFields = (seller: Person, created: string) => ({
  ownerUid: seller.uid,
  user: toSellerRecord(seller, created),
  companyUser: seller.company ? { id: seller.zelNextId, agencyName: seller.name, name: seller.name } : undefined,
  contactMobile: seller.phone,
  contactWhatsapp: seller.phone,
  whatsAppBusiness: seller.company ? seller.phone : '',
  subscriptionTypeId: seller.company ? 1 : 0,
  userSubscriptionId: seller.company ? seller.zelNextId : 0,
});

function pickNearbyAmenities(district: District | undefined, dice: SeededRandom) {
  if (!district) return [];
  const hasMetro = district.quarter === 'towers' && district.city[1] !== 'Al Khor';
  return dice
    .shuffle(NEARBY_AMENITIES)
    .slice(0, 4)
    .filter(({ type }) => hasMetro || type !== 'transit_station');
}

/** Picks the first type of the category, such as apartments, more often than the others. */
const pickType = ({ types }: PropertyCategory, dice: SeededRandom): OptionRow =>
  dice.chance(0.45) ? types[0] : dice.pick<OptionRow>(types);

/** Number of ads by category id. */
const AD_COUNTS = { 1: 70, 2: 26, 3: 34, 4: 18, 5: 28 };

export function makeHomes(people: readonly Person[], dice: DemoRandom): Home[] {
  const agents = people.filter((person) => person.company && /Estate|Homes|Properties/.test(person.name));
  const owners = people.filter((person) => !person.company);
  const gallery = new PicturePicker(dice);

  const makeHome = (category: PropertyCategory, index: number, adId: number): Home => {
    // Each type has at least one ad.
    const type = category.types[index] ?? pickType(category, dice);
    const kind = propertyKinds.find((candidate) => candidate.types.includes(type[0]))!;
    const isSale = category.purpose === 2;
    const randomDistrict = dice.pick(districts.filter(({ quarter }) => kind.quarters.includes(quarter)));
    const foreignCity = dice.pick(foreignCities);
    const district = category.top === CATEGORIES_IDS.InternationalProperties ? undefined : randomDistrict;
    const location = district ?? foreignCity;
    const area = district?.area ?? foreignCity.city;
    const seller = dice.pick(dice.chance(0.45) ? agents : owners);
    const language = isArabic(seller.name) || dice.chance(0.15) ? 'ar' : 'en';
    const bedrooms = kind.bedrooms ? dice.integer(...kind.bedrooms) : 0;
    const size = pickSize(kind, bedrooms, dice);
    const phraseFacts = { isBySea: isSeaside(area[1]), byAgency: seller.company };
    const title = pickPhrase(kind.titles, language, phraseFacts, dice);
    const publishedDate = dice.ago(Math.floor(dice.next() ** 1.5 * 40));
    const isFeatured = dice.chance(0.3);
    const descriptions = kind.texts ?? propertyDescriptions[kind.use][category.category[1]];
    const description = pickPhrase(descriptions, language, { ...phraseFacts, isNew: title.isNew }, dice);
    const price = pickPrice(kind, size, isSale, location.priceLevel, dice);
    const address = district && { street: String(dice.integer(100, 990)), building: String(dice.integer(1, 120)) };
    const facts = { kind, bedrooms, isSale, price, ...phraseFacts, phrases: [title, description] };
    const details = pickDetails(facts, adId, dice);
    return {
      adId,
      status: NEXT_AD_STATUS.PUBLISHED,
      title: formatTitle(title[language]!, language, bedrooms, size, area),
      description: description[language]!,
      price,
      ...toPropertyTypeFields(category, type),
      location: toPropertyLocation(location),
      ...address,
      ...details,
      squareMeters: String(size),
      referenceNumber: `ZP-${adId}`,
      nearByAmenities: pickNearbyAmenities(district, dice),
      images: gallery
        .home(kind.pictures, details.furnishing?.id === unfurnished.id)
        .map((name, pictureIndex) => ({ id: adId * 100 + pictureIndex + 1, uri: toMediaPath(name) })),
      styleGenerated: 1,
      urls: [{ urlAlias: `/${adId}` }],
      ...toPropertySellerFields(seller, dice.ago(seller.accountAgeDays)),
      isFeatured,
      publishedDate,
      modifiedDate: publishedDate,
      labels: toLabels({ featured: isFeatured, reduced: dice.chance(0.08), urgent: dice.chance(0.05) }),
    };
  };

  return propertyCategories.flatMap((category, categoryIndex) =>
    Array.from({ length: AD_COUNTS[category.category[0]] }, (_, index) =>
      makeHome(category, index, 520001 + categoryIndex * 4000 + index * 11),
    ),
  );
}
