import { type OptionRow, type Words, words } from '../words';
import { type Calendar, sellerOf } from './cars';
import { propertyCategories } from './categories';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
import { homeOptions, kinds } from './homeKinds';
import { type Label, labels } from './labels';
import type { Person } from './people';
import { type CityAbroad, citiesAbroad, homeCountry, type Place, places } from './places';

interface Named {
  id: number;
  name: string | Words;
}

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
  location: { area?: Named; city: Named; country: Named; zone?: Named; geo: { lat: number; lon: number } };
  images: { id: number; uri: string }[];
  isFeatured: boolean;
  readyToMove?: boolean;
  publishedDate: string;
  modifiedDate: string;
  labels: Label[];
  [more: string]: unknown;
}

const bodies: Record<'en' | 'ar', readonly string[]> = {
  en: [
    'Quiet building with 24-hour security. Two minutes to the supermarket and a short walk to the metro. Viewing any day after 4 pm.',
    'Well maintained, split AC in every room, maintenance within the day. Water, electricity and internet can be included.',
    'Owner direct, no agency fee. Cheques or bank transfer, contract registered with the municipality.',
    'Freshly painted and deep cleaned, you can move in this week. Covered parking for residents.',
  ],
  ar: [
    'موقع هادئ مع حراسة على مدار الساعة، قريب من المترو والخدمات. المعاينة يومياً بعد العصر.',
    'من المالك مباشرة بدون عمولة، العقد موثق من البلدية.',
    'صيانة مستمرة وتكييف في كل الغرف، جاهز للسكن فوراً.',
  ],
};

const bedroomWords = (count: number): Record<'en' | 'ar', string> => ({
  en: count === 0 ? 'studio' : `${count} bedroom`,
  ar: count === 0 ? 'استوديو' : count === 1 ? 'غرفة نوم' : count === 2 ? 'غرفتي نوم' : `${count} غرف نوم`,
});

const near = [
  ['school', 'Doha Grove Primary School'],
  ['school', 'Sidra Street Academy'],
  ['hospital', 'Corniche Family Clinic'],
  ['hospital', 'North General Hospital'],
  ['transit_station', 'Metro, Red Line'],
  ['transit_station', 'Metro, Green Line'],
] as const;

const named = (row: OptionRow): Named => ({ id: row[0], name: words(row) });
const categoryNames: Record<number, OptionRow> = {
  1: [1, 'Residential', 'سكني'],
  2: [2, 'Commercial', 'تجاري'],
  3: [3, 'Residential', 'سكني'],
  4: [4, 'Commercial', 'تجاري'],
  5: [5, 'International', 'دولي'],
};
const purposes: Record<1 | 2, OptionRow> = { 1: [1, 'Rent', 'إيجار'], 2: [2, 'Sale', 'بيع'] };

function whereAtHome(place: Place): Home['location'] {
  return {
    area: named(place.area),
    city: named(place.city),
    country: named(homeCountry),
    zone: { id: place.zone, name: String(place.zone) },
    geo: { lat: place.lat, lon: place.lon },
  };
}

const whereAbroad = ({ city, country, lat, lon }: CityAbroad): Home['location'] => ({
  city: named(city),
  country: named(country),
  geo: { lat, lon },
});

export type HomeCounts = Record<1 | 2 | 3 | 4 | 5, number>;

export function makeHomes(counts: HomeCounts, people: readonly Person[], calendar: Calendar, dice: Dice): Home[] {
  const agents = people.filter((person) => person.company && /Estate|Homes|Properties/.test(person.name));
  const owners = people.filter((person) => !person.company);
  const gallery = new Gallery(dice);
  return propertyCategories.flatMap((group, groupIndex) => {
    const categoryId = group.category[0];
    return Array.from({ length: counts[categoryId] }, (_, index) => {
      const adId = 520001 + groupIndex * 4000 + index * 11;
      // Most people look for flats and villas, so most ads are for them.
      const type: OptionRow = dice.chance(0.45) ? group.types[0] : dice.pick<OptionRow>(group.types);
      const kind = kinds.find((one) => one.types.includes(type[0]))!;
      const abroad = categoryId === 5;
      const sale = group.purpose === 2;
      const place = dice.pick(places.filter(({ quarter }) => kind.quarters.includes(quarter)));
      const city = dice.pick(citiesAbroad);
      const agency = dice.chance(0.45);
      const seller = dice.pick(agency ? agents : owners);
      const language = seller.arabic || dice.chance(0.15) ? 'ar' : 'en';
      const bedrooms = kind.bedrooms ? dice.whole(...kind.bedrooms) : 0;
      const size = kind.bedrooms
        ? kind.size[0] +
          Math.round(
            ((kind.size[1] - kind.size[0]) * (bedrooms - kind.bedrooms[0] + dice.next())) /
              (kind.bedrooms[1] - kind.bedrooms[0] + 1),
          )
        : dice.whole(...kind.size);
      // One table of rates serves rent and sale of the same kind: about 15 years of rent buy the place.
      const years = sale && kind.rate[1] < 1000 ? 15 * 12 : 1;
      const worth = size * (kind.rate[0] + dice.next() * (kind.rate[1] - kind.rate[0])) * years * (abroad ? 0.6 : 1);
      const round = worth > 300000 ? 10000 : worth > 20000 ? 500 : 50;
      const fill = (text: string) =>
        text
          .replace('{b}', bedroomWords(bedrooms)[language])
          .replace('{s}', String(size))
          .replace('{a}', (abroad ? city.city : place.area)[language === 'ar' ? 2 : 1]);
      const title = fill(dice.pick(kind.titles[language]));
      const days = Math.floor(dice.next() ** 1.5 * 40);
      const published = calendar.ago(days, dice);
      const isFeatured = dice.chance(0.3);
      const views = gallery.home(kind.outside, kind.rooms);
      const lives = kind.bedrooms !== undefined;
      const downPayment = sale ? dice.pick(homeOptions.downPayment.slice(1)) : undefined;
      return {
        adId,
        ownerUid: seller.uid,
        status: '1',
        title: title.charAt(0).toUpperCase() + title.slice(1),
        description: dice.pick(bodies[language]),
        price: Math.round(worth / round) * round,
        ...(sale ? {} : { priceFrequency: named(homeOptions.priceFrequency[type[0] === 3 ? 1 : 0]) }),
        purpose: named(purposes[group.purpose]),
        category: named(categoryNames[categoryId]!),
        propertyType: named(type),
        location: abroad ? whereAbroad(city) : whereAtHome(place),
        street: abroad ? '' : String(dice.whole(100, 990)),
        building: abroad ? '' : String(dice.whole(1, 120)),
        user: sellerOf(seller, calendar, dice),
        ...(agency ? { companyUser: { id: seller.nextId, agencyName: seller.name, name: seller.name } } : {}),
        images: views.map((name, at) => ({ id: adId * 100 + at + 1, uri: stored(name) })),
        styleGenerated: 1,
        urls: [{ urlAlias: `/properties/${adId}` }],
        features: dice.shuffle(homeOptions.feature).slice(0, dice.whole(2, 7)).map(named),
        nearByAmenities: abroad
          ? []
          : dice
              .shuffle(near)
              .slice(0, 4)
              .map(([kindOfPlace, displayName]) => ({ type: kindOfPlace, displayName })),
        ...(lives
          ? {
              bedroom: named(homeOptions.bedroom[Math.min(bedrooms, 6)]!),
              bathroom: named(homeOptions.bathroom[Math.min(Math.max(bedrooms, 1), 5) - 1]!),
              furnishing: named(dice.pick(homeOptions.furnishing)),
              kitchen: named(dice.pick(homeOptions.kitchen)),
            }
          : {}),
        acType: named(dice.pick(homeOptions.acType)),
        parking: named(dice.pick(homeOptions.parking)),
        ...(sale
          ? {
              downPayment: { id: downPayment![0], name: downPayment![1] },
              downpaymentValue:
                downPayment![1] === 'Cash' ? String(dice.whole(2, 12) * 25000) : String(dice.pick([10, 15, 20])),
              readyToMove: dice.chance(0.7),
            }
          : {
              deposit: named(dice.pick(homeOptions.deposit)),
              rentalPeriod: named(dice.pick(homeOptions.rentalPeriod)),
              hasKahramaa: dice.chance(0.5),
              hasInternet: dice.chance(0.5),
            }),
        squareMeters: String(size),
        referenceNumber: `ZP-${adId}`,
        contactMobile: seller.phone,
        contactWhatsapp: seller.phone,
        whatsAppBusiness: agency ? seller.phone : '',
        isFeatured,
        publishedDate: published,
        modifiedDate: published,
        subscriptionTypeId: agency ? 1 : 0,
        userSubscriptionId: agency ? seller.nextId : 0,
        labels: [
          ...(isFeatured ? [labels.featured] : []),
          ...(dice.chance(0.08) ? [labels.reduced] : []),
          ...(dice.chance(0.05) ? [labels.urgent] : []),
        ],
      };
    });
  });
}
