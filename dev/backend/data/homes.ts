import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { PROPERTIES_PURPOSE } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import {
  findOptionRow,
  isArabic,
  type Language,
  LocalizedText,
  type NamedOption,
  type OptionRow,
  toLocalizedText,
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

function getBedroomText(count: number, language: Language): string {
  if (language === 'en') return count === 0 ? 'studio' : `${count} bedroom`;
  return ['من نوع استوديو', 'بغرفة نوم', 'بغرفتي نوم'][count] ?? `بـ${count} غرف نوم`;
}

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

/** The rows of the categories are named after their purpose, "Rent" or "Sale". */
export function toPropertyTypeFields({ purpose, category, top: topCategoryId }: PropertyCategory, type: OptionRow) {
  const [categoryId, purposeEn, purposeAr] = category;
  return {
    purpose: toNamedOption([purpose, purposeEn, purposeAr]),
    category: { id: categoryId, name: categoryNames[topCategoryId] },
    propertyType: toNamedOption(type),
  };
}

function formatTitle(phrase: string, language: Language, bedrooms: number, size: number, area: OptionRow) {
  const title = phrase
    .replace('{b}', getBedroomText(bedrooms, language))
    .replace('{s}', String(size))
    .replace('{a}', toLocalizedText(area).in(language));
  return title.charAt(0).toUpperCase() + title.slice(1);
}

/** Picks a size in square metres. The more bedrooms a home has, the larger it is. */
function pickSize(kind: PropertyKind, bedrooms: number, dice: SeededRandom): number {
  const [smallest, largest] = kind.size;
  if (!kind.bedrooms) return dice.integer(smallest, largest);
  const [fewestBedrooms, mostBedrooms] = kind.bedrooms;
  const fraction = (bedrooms - fewestBedrooms + dice.next()) / (mostBedrooms - fewestBedrooms + 1);
  return Math.round(smallest + (largest - smallest) * fraction);
}

/** Kinds that are both rented out and sold only have a monthly rate. Their sale price is 15 years of rent. */
function pickPrice(kind: PropertyKind, size: number, isSale: boolean, priceLevel: number, dice: SeededRandom): number {
  const [lowestRate, highestRate] = kind.rate;
  const isMonthlyRate = highestRate < 1000;
  const monthsPaid = isSale && isMonthlyRate ? 15 * 12 : 1;
  const rate = lowestRate + dice.next() * (highestRate - lowestRate);
  const exactPrice = size * rate * monthsPaid * priceLevel;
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

/** Ids of property types. */
const HOTEL_STAY = 3;
export const SHARED = 4;

export const perMonth = { id: 1, name: 'Per Month' };

function pickRentalTerms({ types }: PropertyKind, dice: SeededRandom) {
  return {
    priceFrequency: types.includes(HOTEL_STAY) ? { id: 2, name: 'Per Day' } : perMonth,
    deposit: toNamedOption(dice.pick(propertyOptions.deposit)),
    rentalPeriod: toNamedOption(dice.pick(propertyOptions.rentalPeriod)),
    hasKahramaa: dice.chance(0.5),
    hasInternet: dice.chance(0.5),
  };
}

/** The down payment is an amount if its option is "Cash", otherwise a percentage of the price. */
function pickSaleTerms({ use }: PropertyKind, price: number, dice: SeededRandom) {
  const [id, name] = dice.pick(propertyOptions.downPayment.filter(([, optionName]) => optionName !== 'None'));
  // 50,000 to 300,000, but not much more than a quarter of the price.
  const pickAmount = () => Math.min(dice.integer(2, 12), Math.ceil(price / 100_000)) * 25_000;
  const downPayment = name === 'Cash' ? pickAmount() : dice.pick([10, 15, 20]);
  const readyToMove = dice.chance(0.7);
  return {
    downPayment: { id, name },
    downpaymentValue: String(downPayment),
    ...(use === 'land' ? {} : { readyToMove }),
  };
}

/** Picks options by ad id instead of random numbers: one more random number would change all demo data after it. */
function getFormChoices({ kind: { use, types }, isSale, byAgency }: PropertyFacts, adId: number) {
  const pick = <Row extends OptionRow>(rows: readonly Row[]) => rows[adId % rows.length]!;
  const isHotel = types.includes(HOTEL_STAY);
  const [noCommission] = propertyOptions.commission;
  // Only companies charge a commission.
  const commission = byAgency && !isHotel ? pick(propertyOptions.commission) : noCommission;
  const [, commissionName] = commission;
  const commissionValue = { None: undefined, Cash: '1500', Percentage: '3' }[commissionName];
  return {
    ...(use === 'land' ? {} : { realEstateType: toNamedOption(pick(propertyOptions.realEstateType)) }),
    ...(use === 'work' ? { fittings: toNamedOption(pick(propertyOptions.fitting)) } : {}),
    ...(isSale ? {} : { freeMonth: toNamedOption(findOptionRow(propertyOptions.freeMonth, 'None')) }),
    ...(types.includes(SHARED) ? { gender: toNamedOption(pick(propertyOptions.gender)) } : {}),
    ...(isHotel ? {} : { commission: toNamedOption(commission) }),
    ...(commissionValue && { commissionValue }),
  };
}

/** Returns the possible numbers of parking spaces. */
function getParkingChoices({ use, size: [smallestSize] }: PropertyKind, bedrooms: number): readonly OptionRow[] {
  const [one, two, threeOrMore] = propertyOptions.parking;
  if (use !== 'home') return smallestSize < 900 ? [one, two, threeOrMore] : [threeOrMore];
  if (bedrooms < 2) return [one];
  return bedrooms < 4 ? [one, two] : [two, threeOrMore];
}

function pickAmenities({ kind, bedrooms, isBySea, phrases }: PropertyFacts, dice: SeededRandom) {
  const { acType, feature } = propertyOptions;
  const hasGarden = kind.pictures.includes('garden');
  const possibleFeatures = feature.filter(([, name]) => {
    if (kind.use !== 'home') return name === 'Covered parking' || name === 'Security 24/7';
    return name !== 'Private garden' || hasGarden;
  });
  // What the title and description say goes before the random features.
  const impliedFeatures = phrases.flatMap(({ features = [] }) => features);
  const excludedFeatures = phrases.flatMap(({ lacks = [] }) => lacks);
  if (!isBySea) excludedFeatures.push('Sea view');
  if (bedrooms < 3) excludedFeatures.push("Maid's room");
  return {
    acType: toNamedOption(dice.pick(acType.filter(([, name]) => name !== 'Window'))),
    parking: toNamedOption(dice.pick(getParkingChoices(kind, bedrooms))),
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
  const isSingleRoom = !kind.bedrooms;
  if (isSingleRoom)
    return {
      bedroom: toNamedOption(findOptionRow(bedroom, 'Studio')),
      bathroom: toNamedOption(findOptionRow(bathroom, '1')),
      furnishing: toNamedOption(findOptionRow(furnishing, 'Furnished')),
    };
  // A bathroom for each bedroom, from one to five.
  const bathrooms = Math.min(Math.max(bedrooms, 1), 5);
  return {
    // The first option is a studio, which has no bedroom.
    bedroom: toNamedOption(bedroom[bedrooms]!),
    bathroom: toNamedOption(bathroom[bathrooms - 1]!),
    furnishing: toNamedOption(dice.pick(furnishing)),
    kitchen: toNamedOption(dice.pick(kitchen)),
  };
}

const unfurnished = toNamedOption(findOptionRow(propertyOptions.furnishing, 'Unfurnished'));

function pickDetails(facts: PropertyFacts, adId: number, dice: SeededRandom) {
  const { kind, isSale, price, phrases } = facts;
  // The other members of the phrases are details that the title or description mentions. They replace random ones.
  const { en, ar, fits, features, lacks, isNew, ...mentionedDetails }: PropertyPhrase = Object.assign({}, ...phrases);
  const details = {
    ...(kind.use === 'land' ? { features: [] } : { ...pickAmenities(facts, dice), ...pickRooms(facts, dice) }),
    ...(isSale ? pickSaleTerms(kind, price, dice) : pickRentalTerms(kind, dice)),
    ...getFormChoices(facts, adId),
    ...mentionedDetails,
  };
  // A property that is still being built can't be furnished.
  if (details.readyToMove === false && details.furnishing) return { ...details, furnishing: unfurnished };
  return details;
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
  const [, cityName] = district.city;
  const hasMetro = district.quarter === 'towers' && cityName !== 'Al Khor';
  return dice
    .shuffle(NEARBY_AMENITIES)
    .slice(0, 4)
    .filter(({ type }) => hasMetro || type !== 'transit_station');
}

/** Picks the first type of the category, such as apartments, more often than the others. */
function pickType({ types }: PropertyCategory, dice: SeededRandom): OptionRow {
  const [mostFrequentType] = types;
  return dice.chance(0.45) ? mostFrequentType : dice.pick<OptionRow>(types);
}

/** Number of ads by category id. */
const AD_COUNTS = { 1: 70, 2: 26, 3: 34, 4: 18, 5: 28 };

export function makeHomes(people: readonly Person[], dice: DemoRandom): Home[] {
  const agents = people.filter((person) => person.company && /Estate|Homes|Properties/.test(person.name));
  const owners = people.filter((person) => !person.company);
  const gallery = new PicturePicker(dice);

  const makeHome = (category: PropertyCategory, index: number, adId: number): Home => {
    // Each type has at least one ad.
    const type = category.types[index] ?? pickType(category, dice);
    const [typeId] = type;
    const kind = propertyKinds.find((candidate) => candidate.types.includes(typeId))!;
    const isSale = category.purpose === PROPERTIES_PURPOSE.SALE;
    const isAbroad = category.top === CATEGORIES_IDS.InternationalProperties;
    // Both are picked even if only one is used: see `SeededRandom`.
    const randomDistrict = dice.pick(districts.filter(({ quarter }) => kind.quarters.includes(quarter)));
    const foreignCity = dice.pick(foreignCities);
    const district = isAbroad ? undefined : randomDistrict;
    const location = district ?? foreignCity;
    const area = district?.area ?? foreignCity.city;
    const [, areaName] = area;
    const seller = dice.pick(dice.chance(0.45) ? agents : owners);
    const language = isArabic(seller.name) || dice.chance(0.15) ? 'ar' : 'en';
    const bedrooms = kind.bedrooms ? dice.integer(...kind.bedrooms) : 0;
    const size = pickSize(kind, bedrooms, dice);
    const phraseFacts = { isBySea: isSeaside(areaName), byAgency: seller.company };
    const title = pickPhrase(kind.titles, language, phraseFacts, dice);
    const publishedDate = dice.pickPublishDate(40, 1.5);
    const isFeatured = dice.chance(0.3);
    const descriptions = kind.texts ?? propertyDescriptions[kind.use][isSale ? 'Sale' : 'Rent'];
    const description = pickPhrase(descriptions, language, { ...phraseFacts, isNew: title.isNew }, dice);
    const price = pickPrice(kind, size, isSale, location.priceLevel, dice);
    const address = district && { street: String(dice.integer(100, 990)), building: String(dice.integer(1, 120)) };
    const facts = { kind, bedrooms, isSale, price, ...phraseFacts, phrases: [title, description] };
    const details = pickDetails(facts, adId, dice);
    const isUnfurnished = details.furnishing?.id === unfurnished.id;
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
        .home(kind.pictures, isUnfurnished)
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

  return propertyCategories.flatMap((category, categoryIndex) => {
    const [categoryId] = category.category;
    const firstAdId = 520001 + categoryIndex * 4000;
    return Array.from({ length: AD_COUNTS[categoryId] }, (_, index) =>
      makeHome(category, index, firstAdId + index * 11),
    );
  });
}
