import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { type Named, named, type OptionRow } from '../words';
import { type Calendar, sellerOf } from './cars';
import { propertyCategories } from './categories';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
import { homeOptions, homeTexts, type Kind, kinds } from './homeKinds';
import { promisedDetails, promisedFeatures } from './homePromises';
import { type Label, labels } from './labels';
import type { Person } from './people';
import { type CityAbroad, citiesAbroad, homeCountry, isBySea, type Place, places } from './places';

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
const purposes: Record<1 | 2, OptionRow> = { 1: [1, 'Rent', 'إيجار'], 2: [2, 'Sale', 'بيع'] };

export function whereAtHome(place: Place): Home['location'] {
  return {
    area: named(place.area),
    city: named(place.city),
    country: named(homeCountry),
    zone: { id: place.zone, name: String(place.zone) },
    geo: { lat: place.lat, lon: place.lon },
  };
}

export const whereAbroad = ({ city, country, lat, lon }: CityAbroad): Home['location'] => ({
  city: named(city),
  country: named(country),
  geo: { lat, lon },
});

type HomeCounts = Record<1 | 2 | 3 | 4 | 5, number>;
type Group = (typeof propertyCategories)[number];

/** What is offered, and for what, by a type of the group. */
export const kindIn = ({ purpose, category }: Group, type: OptionRow) => ({
  purpose: named(purposes[purpose]),
  category: named(categoryNames[category[0]]!),
  propertyType: named(type),
});

function sizeOf({ size: [from, to], bedrooms: range }: Kind, bedrooms: number, dice: Dice): number {
  if (!range) return dice.whole(from, to);
  const share = (bedrooms - range[0] + dice.next()) / (range[1] - range[0] + 1);
  return Math.round(from + (to - from) * share);
}

/** One table of rates serves rent and sale of the same kind: about 15 years of rent buy the place. */
function priceOf({ rate: [from, to] }: Kind, size: number, sale: boolean, abroad: boolean, dice: Dice): number {
  const months = sale && to < 1000 ? 15 * 12 : 1;
  const worth = size * (from + dice.next() * (to - from)) * months * (abroad ? 0.6 : 1);
  const step = worth > 300000 ? 10000 : worth > 20000 ? 500 : 50;
  return Math.round(worth / step) * step;
}

/** What is known of a home before its details are drawn. */
interface Known {
  kind: Kind;
  bedrooms: number;
  sale: boolean;
  price: number;
  agency: boolean;
  /** What its seller says of it. */
  text: string;
  /** Features that it cannot have. */
  missing: readonly string[];
}

function terms({ kind: { use }, sale, price }: Known, dice: Dice) {
  if (!sale) {
    return {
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

/** Rooms by the day; and rooms in a shared home: only there it matters who moves in. */
const [HOTEL, SHARED] = [3, 4];

/** What else a property's form asks for. No random numbers here: they would change all demo data after it. */
function agreed({ kind: { use, types }, sale, agency }: Known, adId: number) {
  const pick = (list: readonly OptionRow[]) => named(list[adId % list.length]!);
  // Only companies are paid for what they bring about.
  const isPaid = agency && !types.includes(HOTEL);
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

/** Rooms and comfort, as far as the kind has them. */
function rooms({ kind, bedrooms, text, missing }: Known, dice: Dice) {
  const { use, size, bedrooms: range } = kind;
  if (use === 'land') return { features: [] };
  const fitting = homeOptions.feature.filter(([, name]) =>
    use === 'home' ? name !== 'Private garden' || (range?.[0] ?? 0) > 2 : /parking|Security/.test(name),
  );
  const { parking } = homeOptions;
  const promised = promisedFeatures(text);
  const drawn = (rows: OptionRow[]) => rows.filter((row) => !missing.includes(row[1]) && !promised.includes(row));
  const common = {
    acType: named(dice.pick(homeOptions.acType.slice(0, 2))),
    parking: named(dice.pick(size[1] < 100 ? parking.slice(0, 1) : parking.slice(size[0] < 900 ? 0 : 2))),
    features: [...promised, ...drawn(dice.shuffle(fitting).slice(0, dice.whole(2, 6)))].map(named),
  };
  const [studio, oneBath, furnished] = [homeOptions.bedroom[0], homeOptions.bathroom[0], homeOptions.furnishing[0]];
  if (!range && use === 'home')
    return { ...common, bedroom: named(studio!), bathroom: named(oneBath!), furnishing: named(furnished!) };
  if (!range) return common;
  return {
    ...common,
    bedroom: named(homeOptions.bedroom[Math.min(bedrooms, 6)]!),
    bathroom: named(homeOptions.bathroom[Math.min(Math.max(bedrooms, 1), 5) - 1]!),
    furnishing: named(dice.pick(homeOptions.furnishing)),
    kitchen: named(dice.pick(homeOptions.kitchen)),
  };
}

export function makeHomes(counts: HomeCounts, people: readonly Person[], calendar: Calendar, dice: Dice): Home[] {
  const agents = people.filter((person) => person.company && /Estate|Homes|Properties/.test(person.name));
  const owners = people.filter((person) => !person.company);
  const gallery = new Gallery(dice);

  const makeHome = (group: Group, index: number, adId: number): Home => {
    // Each type has an ad; most people look for flats and villas, so most ads are for them.
    const type: OptionRow =
      group.types[index] ?? (dice.chance(0.45) ? group.types[0] : dice.pick<OptionRow>(group.types));
    const kind = kinds.find((one) => one.types.includes(type[0]))!;
    const abroad = group.category[0] === 5;
    const sale = group.purpose === 2;
    const place = dice.pick(places.filter(({ quarter }) => kind.quarters.includes(quarter)));
    const city = dice.pick(citiesAbroad);
    const agency = dice.chance(0.45);
    const seller = dice.pick(agency ? agents : owners);
    const language = seller.arabic || dice.chance(0.15) ? 'ar' : 'en';
    const bedrooms = kind.bedrooms ? dice.whole(...kind.bedrooms) : 0;
    const size = sizeOf(kind, bedrooms, dice);
    const town = abroad ? city.city : place.area;
    const title = dice
      .pick(kind.titles[language])
      .replace('{b}', bedroomWords(bedrooms)[language])
      .replace('{s}', String(size))
      .replace('{a}', town[language === 'ar' ? 2 : 1])
      .replace('sea view', isBySea(town[1]) ? 'sea view' : 'balcony');
    // Companies sell no home of their own, and nobody has lived in a new one.
    const isLivedIn = !agency && !/new|finished|instalments/i.test(title);
    const texts = (kind.texts ?? homeTexts[kind.use][sale ? 'sale' : 'rent'])[language];
    const published = calendar.ago(Math.floor(dice.next() ** 1.5 * 40), dice);
    const isFeatured = dice.chance(0.3);
    const description = dice.pick(texts.filter((text) => isLivedIn || !text.startsWith('Bought for the family')));
    const text = `${title} ${description}`;
    const missing = [
      ...(isBySea(town[1]) ? [] : ['Sea view']),
      ...(bedrooms < 3 ? ["Maid's room"] : []),
      ...(/Standalone|مستقلة/.test(title) ? ['Shared pool'] : []),
    ];
    const price = priceOf(kind, size, sale, abroad, dice);
    const address = abroad ? {} : { street: String(dice.whole(100, 990)), building: String(dice.whole(1, 120)) };
    const home = { kind, bedrooms, sale, price, agency, text, missing };
    const details = { ...rooms(home, dice), ...terms(home, dice), ...agreed(home, adId), ...promisedDetails(text) };
    const hasMetro = place.quarter === 'towers' && place.city[1] !== 'Al Khor';
    return {
      adId,
      ownerUid: seller.uid,
      status: NEXT_AD_STATUS.PUBLISHED,
      title: title.charAt(0).toUpperCase() + title.slice(1),
      description,
      price,
      ...(sale ? {} : { priceFrequency: type[0] === 3 ? { id: 2, name: 'Per Day' } : { id: 1, name: 'Per Month' } }),
      ...kindIn(group, type),
      location: abroad ? whereAbroad(city) : whereAtHome(place),
      ...address,
      ...details,
      // Nothing stands yet in what is still being built.
      ...(details.readyToMove === false && details.furnishing ? { furnishing: named(homeOptions.furnishing[2]) } : {}),
      squareMeters: String(size),
      referenceNumber: `ZP-${adId}`,
      nearByAmenities: abroad
        ? []
        : dice
            .shuffle(near)
            .slice(0, 4)
            .filter(({ type }) => hasMetro || type !== 'transit_station'),
      images: gallery
        .home(kind.outside, kind.rooms)
        .map((name, at) => ({ id: adId * 100 + at + 1, uri: stored(name) })),
      styleGenerated: 1,
      urls: [{ urlAlias: `/${adId}` }],
      user: sellerOf(seller, calendar.ago(seller.memberFor, dice)),
      ...(agency ? { companyUser: { id: seller.nextId, agencyName: seller.name, name: seller.name } } : {}),
      contactMobile: seller.phone,
      contactWhatsapp: seller.phone,
      whatsAppBusiness: agency ? seller.phone : '',
      subscriptionTypeId: agency ? 1 : 0,
      userSubscriptionId: agency ? seller.nextId : 0,
      isFeatured,
      publishedDate: published,
      modifiedDate: published,
      labels: [
        ...(isFeatured ? [labels.featured] : []),
        ...(dice.chance(0.08) ? [labels.reduced] : []),
        ...(dice.chance(0.05) ? [labels.urgent] : []),
      ],
    };
  };

  return propertyCategories.flatMap((group, at) =>
    Array.from({ length: counts[group.category[0]] }, (_, index) =>
      makeHome(group, index, 520001 + at * 4000 + index * 11),
    ),
  );
}
