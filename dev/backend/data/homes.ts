import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { type Language, type Named, named, type OptionRow } from '../words';
import { type Calendar, sellerOf } from './cars';
import { propertyCategories } from './categories';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
import { type HomePhrase, homeOptions, homeTexts, type Kind, kinds } from './homeKinds';
import { type Label, labelsFor } from './labels';
import type { Person } from './people';
import { pickPhrase } from './phrases';
import { type City, citiesAbroad, isBySea, type Place, places } from './places';

export interface Home {
  adId: number;
  ownerUid: number;
  status: string;
  title: string;
  description: string;
  price: number;
  priceFrequency?: Named;
  purpose: Named;
  category: Named;
  propertyType: Named;
  location: { area?: Named; city: Named; country: Named; zone?: Named; geo?: { lat: number; lon: number } };
  images: { id: number; uri: string }[];
  isFeatured: boolean;
  readyToMove?: boolean;
  publishedDate: string;
  modifiedDate: string;
  labels: Label[];
  features: Named[];
  nearByAmenities: { type: string; displayName: string }[];
  [more: string]: unknown;
}

const bedroomWords = (count: number): Record<'en' | 'ar', string> => ({
  en: count === 0 ? 'studio' : `${count} bedroom`,
  ar: count === 0 ? 'من نوع استوديو' : count === 1 ? 'بغرفة نوم' : count === 2 ? 'بغرفتي نوم' : `بـ${count} غرف نوم`,
});

const near = [
  { type: 'school', displayName: 'Doha Grove Primary School' },
  { type: 'school', displayName: 'Sidra Street Academy' },
  { type: 'hospital', displayName: 'Corniche Family Clinic' },
  { type: 'hospital', displayName: 'North General Hospital' },
  { type: 'transit_station', displayName: 'Metro, Red Line' },
  { type: 'transit_station', displayName: 'Metro, Green Line' },
] as const;

const categoryNames: Record<number, OptionRow> = {
  1: [1, 'Residential', 'سكني'],
  2: [2, 'Commercial', 'تجاري'],
  3: [3, 'Residential', 'سكني'],
  4: [4, 'Commercial', 'تجاري'],
  5: [5, 'International', 'دولي'],
};

export const locationOf = (site: City | Place): Home['location'] => ({
  ...('area' in site && { area: named(site.area), zone: { id: site.zone, name: String(site.zone) } }),
  city: named(site.city),
  country: named(site.country),
  geo: { lat: site.lat, lon: site.lon },
});

type HomeCounts = Record<1 | 2 | 3 | 4 | 5, number>;
type Group = (typeof propertyCategories)[number];

/** What is offered, and for what, by a type of the group. */
export const kindIn = ({ purpose, category }: Group, type: OptionRow) => ({
  purpose: named([purpose, category[1], category[2]]),
  category: named(categoryNames[category[0]]!),
  propertyType: named(type),
});

function titleOf(phrase: string, language: Language, bedrooms: number, size: number, town: OptionRow) {
  const title = phrase
    .replace('{b}', bedroomWords(bedrooms)[language])
    .replace('{s}', String(size))
    .replace('{a}', town[language === 'ar' ? 2 : 1]);
  return title.charAt(0).toUpperCase() + title.slice(1);
}

function sizeOf({ size: [from, to], bedrooms: range }: Kind, bedrooms: number, dice: Dice): number {
  if (!range) return dice.whole(from, to);
  const share = (bedrooms - range[0] + dice.next()) / (range[1] - range[0] + 1);
  return Math.round(from + (to - from) * share);
}

/** One table of rates serves rent and sale of the same kind: about 15 years of rent buy the place. */
function priceOf({ rate: [from, to] }: Kind, size: number, sale: boolean, priceLevel: number, dice: Dice): number {
  const months = sale && to < 1000 ? 15 * 12 : 1;
  const worth = size * (from + dice.next() * (to - from)) * months * priceLevel;
  const step = worth > 300000 ? 10000 : worth > 20000 ? 500 : 50;
  return Math.round(worth / step) * step;
}

/** What is known of a home before its details are drawn. */
interface Known {
  kind: Kind;
  bedrooms: number;
  sale: boolean;
  price: number;
  byAgency: boolean;
  isBySea: boolean;
  /** Its title and its text. */
  said: readonly HomePhrase[];
}

/** Rooms by the day; and rooms in a shared home: only there it matters who moves in. */
const [HOTEL, SHARED] = [3, 4];

function terms({ kind: { use, types }, sale, price }: Known, dice: Dice) {
  if (!sale) {
    return {
      priceFrequency: types.includes(HOTEL) ? { id: 2, name: 'Per Day' } : { id: 1, name: 'Per Month' },
      deposit: named(dice.pick(homeOptions.deposit)),
      rentalPeriod: named(dice.pick(homeOptions.rentalPeriod)),
      hasKahramaa: dice.chance(0.5),
      hasInternet: dice.chance(0.5),
    };
  }
  const [id, name] = dice.pick(homeOptions.downPayment.slice(1));
  const value =
    name === 'Cash' ? Math.min(dice.whole(2, 12), Math.ceil(price / 100_000)) * 25000 : dice.pick([10, 15, 20]);
  const readyToMove = dice.chance(0.7);
  return { downPayment: { id, name }, downpaymentValue: String(value), ...(use === 'land' ? {} : { readyToMove }) };
}

/** What else a property's form asks for. No random numbers here: they would change all demo data after it. */
function agreed({ kind: { use, types }, sale, byAgency }: Known, adId: number) {
  const pick = (list: readonly OptionRow[]) => named(list[adId % list.length]!);
  // Only companies are paid for what they bring about.
  const isPaid = byAgency && !types.includes(HOTEL);
  const commission = pick(isPaid ? homeOptions.commission : homeOptions.commission.slice(0, 1));
  return {
    ...(use === 'land' ? {} : { realEstateType: pick(homeOptions.realEstateType) }),
    ...(use === 'work' ? { fittings: pick(homeOptions.fitting) } : {}),
    ...(sale ? {} : { freeMonth: named(homeOptions.freeMonth[0]) }),
    ...(types.includes(SHARED) ? { gender: pick(homeOptions.gender) } : {}),
    ...(types.includes(HOTEL) ? {} : { commission }),
    ...(commission.id === 1 ? {} : { commissionValue: commission.id === 2 ? '1500' : '3' }),
  };
}

/** Comfort, as far as the kind has it. */
function comfort({ kind: { use, size, bedrooms: range }, bedrooms, isBySea, said }: Known, dice: Dice) {
  const { parking, feature } = homeOptions;
  const parkingOfHome = parking.slice(bedrooms > 3 ? 1 : 0, 1 + Math.floor(bedrooms / 2));
  const fitting = feature.filter(([, name]) =>
    use === 'home' ? name !== 'Private garden' || (range?.[0] ?? 0) > 2 : /parking|Security/.test(name),
  );
  const told = said.flatMap(({ features = [] }) => features);
  const missing = said.flatMap(({ lacks = [] }) => lacks);
  if (!isBySea) missing.push('Sea view');
  if (bedrooms < 3) missing.push("Maid's room");
  return {
    acType: named(dice.pick(homeOptions.acType.slice(0, 2))),
    parking: named(dice.pick(use === 'home' ? parkingOfHome : parking.slice(size[0] < 900 ? 0 : 2))),
    features: [
      ...feature.filter(([, name]) => told.includes(name)),
      ...dice
        .shuffle(fitting)
        .slice(0, dice.whole(2, 6))
        .filter(([, name]) => !told.includes(name) && !missing.includes(name)),
    ].map(named),
  };
}

function rooms({ kind, bedrooms }: Known, dice: Dice) {
  const { bedroom, bathroom, furnishing, kitchen } = homeOptions;
  if (kind.use !== 'home') return {};
  if (!kind.bedrooms)
    return { bedroom: named(bedroom[0]), bathroom: named(bathroom[0]), furnishing: named(furnishing[0]) };
  return {
    bedroom: named(bedroom[Math.min(bedrooms, 6)]!),
    bathroom: named(bathroom[Math.min(Math.max(bedrooms, 1), 5) - 1]!),
    furnishing: named(dice.pick(furnishing)),
    kitchen: named(dice.pick(kitchen)),
  };
}

function detailsOf(home: Known, adId: number, dice: Dice) {
  const { en, ar, when, features, lacks, isNew, ...implied }: HomePhrase = Object.assign({}, ...home.said);
  const details = {
    ...(home.kind.use === 'land' ? { features: [] } : { ...comfort(home, dice), ...rooms(home, dice) }),
    ...terms(home, dice),
    ...agreed(home, adId),
    ...implied,
  };
  // Nothing stands yet in what is still being built.
  const isEmpty = details.readyToMove === false && details.furnishing;
  return isEmpty ? { ...details, furnishing: named(homeOptions.furnishing[2]) } : details;
}

/** Who sells a home, and how to reach them. */
export const soldBy = (seller: Person, created: string) => ({
  ownerUid: seller.uid,
  user: sellerOf(seller, created),
  companyUser: seller.company ? { id: seller.nextId, agencyName: seller.name, name: seller.name } : undefined,
  contactMobile: seller.phone,
  contactWhatsapp: seller.phone,
  whatsAppBusiness: seller.company ? seller.phone : '',
  subscriptionTypeId: seller.company ? 1 : 0,
  userSubscriptionId: seller.company ? seller.nextId : 0,
});

function nearBy(place: Place | undefined, dice: Dice) {
  if (!place) return [];
  const hasMetro = place.quarter === 'towers' && place.city[1] !== 'Al Khor';
  return dice
    .shuffle(near)
    .slice(0, 4)
    .filter(({ type }) => hasMetro || type !== 'transit_station');
}

/** Most people look for flats and villas, so most ads are for them. */
const pickType = ({ types }: Group, dice: Dice): OptionRow =>
  dice.chance(0.45) ? types[0] : dice.pick<OptionRow>(types);

function pickSite(kind: Kind, abroad: boolean, dice: Dice): City | Place {
  const place = dice.pick(places.filter(({ quarter }) => kind.quarters.includes(quarter)));
  const city = dice.pick(citiesAbroad);
  return abroad ? city : place;
}

export function makeHomes(counts: HomeCounts, people: readonly Person[], calendar: Calendar, dice: Dice): Home[] {
  const agents = people.filter((person) => person.company && /Estate|Homes|Properties/.test(person.name));
  const owners = people.filter((person) => !person.company);
  const gallery = new Gallery(dice);

  const makeHome = (group: Group, index: number, adId: number): Home => {
    const type = group.types[index] ?? pickType(group, dice);
    const kind = kinds.find((one) => one.types.includes(type[0]))!;
    const sale = group.purpose === 2;
    const site = pickSite(kind, group.category[0] === 5, dice);
    const place = 'area' in site ? site : undefined;
    const town = place?.area ?? site.city;
    const seller = dice.pick(dice.chance(0.45) ? agents : owners);
    const language = seller.arabic || dice.chance(0.15) ? 'ar' : 'en';
    const bedrooms = kind.bedrooms ? dice.whole(...kind.bedrooms) : 0;
    const size = sizeOf(kind, bedrooms, dice);
    const known = { isBySea: isBySea(town[1]), byAgency: seller.company };
    const title = pickPhrase(kind.titles, language, known, dice);
    const published = calendar.ago(Math.floor(dice.next() ** 1.5 * 40), dice);
    const isFeatured = dice.chance(0.3);
    const texts = kind.texts ?? homeTexts[kind.use][sale ? 'sale' : 'rent'];
    const text = pickPhrase(texts, language, { ...known, isNew: title.isNew }, dice);
    const price = priceOf(kind, size, sale, site.priceLevel, dice);
    const address = place && { street: String(dice.whole(100, 990)), building: String(dice.whole(1, 120)) };
    const home = { kind, bedrooms, sale, price, ...known, said: [title, text] };
    return {
      adId,
      status: NEXT_AD_STATUS.PUBLISHED,
      title: titleOf(title[language]!, language, bedrooms, size, town),
      description: text[language]!,
      price,
      ...kindIn(group, type),
      location: locationOf(site),
      ...address,
      ...detailsOf(home, adId, dice),
      squareMeters: String(size),
      referenceNumber: `ZP-${adId}`,
      nearByAmenities: nearBy(place, dice),
      images: gallery.home(...kind.pictures).map((name, at) => ({ id: adId * 100 + at + 1, uri: stored(name) })),
      styleGenerated: 1,
      urls: [{ urlAlias: `/${adId}` }],
      ...soldBy(seller, calendar.ago(seller.memberFor, dice)),
      isFeatured,
      publishedDate: published,
      modifiedDate: published,
      labels: labelsFor({ featured: isFeatured, reduced: dice.chance(0.08), urgent: dice.chance(0.05) }),
    };
  };

  return propertyCategories.flatMap((group, at) =>
    // The first ads are one of each type.
    Array.from({ length: counts[group.category[0]] }, (_, index) =>
      makeHome(group, index, 520001 + at * 4000 + index * 11),
    ),
  );
}
