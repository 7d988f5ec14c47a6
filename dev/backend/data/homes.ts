import { type OptionRow, type Words, words } from '../words';
import { type Calendar, sellerOf } from './cars';
import { propertyCategories } from './categories';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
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

/** Choices of the properties back end, under the keys that its filters reply has. */
export const homeOptions = {
  bedroom: [
    [1, 'Studio', 'استوديو'],
    [2, '1', '1'],
    [3, '2', '2'],
    [4, '3', '3'],
    [5, '4', '4'],
    [6, '5', '5'],
    [7, '6+', '6+'],
  ],
  bathroom: [
    [1, '1', '1'],
    [2, '2', '2'],
    [3, '3', '3'],
    [4, '4', '4'],
    [5, '5+', '5+'],
  ],
  furnishing: [
    [1, 'Furnished', 'مفروش'],
    [2, 'Semi furnished', 'نصف مفروش'],
    [3, 'Unfurnished', 'غير مفروش'],
  ],
  priceFrequency: [
    [1, 'Per Month', 'Per Month'],
    [2, 'Per Day', 'Per Day'],
    [3, 'Per Year', 'Per Year'],
  ],
  acType: [
    [1, 'Central', 'مركزي'],
    [2, 'Split', 'سبليت'],
    [3, 'Window', 'شباك'],
  ],
  parking: [
    [1, '1', '1'],
    [2, '2', '2'],
    [3, '3+', '3+'],
  ],
  kitchen: [
    [1, 'Open', 'مفتوح'],
    [2, 'Closed', 'مغلق'],
  ],
  rentalPeriod: [
    [1, 'Short term', 'إيجار قصير'],
    [2, 'One year', 'سنة واحدة'],
    [3, 'Flexible', 'مرن'],
  ],
  deposit: [
    [1, 'None', 'لا يوجد'],
    [2, 'One month', 'شهر واحد'],
    [3, 'Two months', 'شهران'],
  ],
  commission: [
    [1, 'None', 'لا توجد'],
    [2, 'Cash', 'Cash'],
    [3, 'Percentage', 'Percentage'],
  ],
  downPayment: [
    [1, 'None', 'لا توجد'],
    [2, 'Cash', 'Cash'],
    [3, 'Percentage', 'Percentage'],
  ],
  freeMonth: [
    [1, 'None', 'لا يوجد'],
    [2, '1 month', 'شهر'],
    [3, '2 months', 'شهران'],
  ],
  realEstateType: [
    [1, 'Freehold', 'تملك حر'],
    [2, 'Usufruct', 'حق انتفاع'],
  ],
  fitting: [
    [1, 'Shell and core', 'على العظم'],
    [2, 'Fitted', 'مجهز'],
  ],
  gender: [
    [1, 'Women', 'نساء'],
    [2, 'Men', 'رجال'],
    [3, 'Anyone', 'الجميع'],
  ],
  feature: [
    [1, 'Balcony', 'شرفة'],
    [2, 'Sea view', 'إطلالة بحرية'],
    [3, 'Shared pool', 'مسبح مشترك'],
    [4, 'Gym', 'صالة رياضية'],
    [5, "Maid's room", 'غرفة خادمة'],
    [6, 'Private garden', 'حديقة خاصة'],
    [7, 'Covered parking', 'موقف مظلل'],
    [8, 'Pets allowed', 'يسمح بالحيوانات'],
    [9, 'Security 24/7', 'أمن على مدار الساعة'],
    [10, 'Built-in wardrobes', 'خزائن حائط'],
  ],
} as const satisfies Record<string, readonly OptionRow[]>;

interface Kind {
  types: readonly number[];
  /** What the pictures show: the outside first, then the rooms of `pictures/`. */
  outside: string;
  rooms: readonly string[];
  /** QAR a square metre: a month for rent, in all for sale. */
  rate: readonly [from: number, to: number];
  size: readonly [from: number, to: number];
  bedrooms?: readonly [from: number, to: number];
  titles: Record<'en' | 'ar', readonly string[]>;
}

const home = ['living', 'bedroom', 'kitchen', 'bathroom'] as const;

/** `{b}` stands for the bedrooms, `{a}` for the area, `{s}` for the square metres. */
const kinds: readonly Kind[] = [
  {
    types: [1],
    outside: 'tower',
    rooms: home,
    rate: [48, 78],
    size: [55, 190],
    bedrooms: [0, 3],
    titles: {
      en: [
        'Bright {b} apartment in {a}, bills included',
        '{b} flat in {a}, high floor with balcony',
        'Fully furnished {b} in {a}, ready now',
        '{b} in {a}, one month free',
      ],
      ar: ['شقة {b} للإيجار في {a}', 'شقة مفروشة {b} في {a} شامل الكهرباء والماء', 'شقة {b} راقية في {a} مع شرفة'],
    },
  },
  {
    types: [2],
    outside: 'villa',
    rooms: [...home, 'garden'],
    rate: [26, 40],
    size: [320, 620],
    bedrooms: [3, 6],
    titles: {
      en: [
        '{b} compound villa in {a} with pool and gym',
        'Standalone {b} villa in {a}',
        'Family villa in {a}, {b}, private garden',
      ],
      ar: ['فيلا {b} داخل مجمع في {a}', 'فيلا مستقلة {b} في {a}', 'فيلا للعائلات {b} في {a} مع حديقة'],
    },
  },
  {
    types: [3],
    outside: 'hotel',
    rooms: ['bedroom', 'bathroom', 'living'],
    rate: [9, 16],
    size: [32, 60],
    titles: { en: ['Hotel apartment in {a}, cleaning twice a week'], ar: ['شقة فندقية في {a} مع خدمة التنظيف'] },
  },
  {
    types: [4],
    outside: 'bedroom',
    rooms: ['kitchen', 'bathroom'],
    rate: [95, 130],
    size: [12, 20],
    titles: {
      en: [
        'Room with private bathroom in {a}',
        'Partition for one lady in {a}, Wi-Fi included',
        'Master bedroom in {a}, near the metro',
      ],
      ar: ['غرفة مع حمام خاص في {a}', 'غرفة ماستر في {a} قريبة من المترو'],
    },
  },
  {
    types: [5, 18],
    outside: 'shop',
    rooms: ['emptyhall'],
    rate: [120, 190],
    size: [45, 180],
    titles: {
      en: ['Corner shop in {a}, {s} m², main road', 'Retail unit in {a} with glass front'],
      ar: ['محل زاوية في {a} على الشارع الرئيسي'],
    },
  },
  {
    types: [6, 19, 9],
    outside: 'warehouse',
    rooms: ['emptyhall'],
    rate: [32, 46],
    size: [400, 2200],
    titles: {
      en: ['Warehouse in {a}, {s} m² with civil defence approval', 'Store in {a}, {s} m², high ceiling'],
      ar: ['مستودع {s} م² في {a} مع موافقة الدفاع المدني'],
    },
  },
  {
    types: [7, 20],
    outside: 'block',
    rooms: ['bedroom', 'kitchen'],
    rate: [30, 42],
    size: [900, 3000],
    titles: { en: ['Labour accommodation in {a}, 40 rooms'], ar: ['سكن عمال في {a}، 40 غرفة'] },
  },
  {
    types: [8, 21, 28],
    outside: 'land',
    rooms: ['land'],
    rate: [12, 22],
    size: [600, 4000],
    titles: { en: ['Commercial land in {a}, {s} m², two streets'], ar: ['أرض {s} م² في {a} على شارعين'] },
  },
  {
    types: [10, 23, 16],
    outside: 'block',
    rooms: ['living', 'emptyhall'],
    rate: [34, 48],
    size: [1100, 3800],
    titles: {
      en: ['Whole building in {a}, 24 flats, fully let', 'New building in {a}, {s} m²'],
      ar: ['عمارة كاملة في {a}، 24 شقة مؤجرة'],
    },
  },
  {
    types: [11, 17, 12, 24, 26],
    outside: 'office',
    rooms: ['desk', 'emptyhall'],
    rate: [85, 125],
    size: [60, 420],
    titles: {
      en: ['Fitted office in {a}, {s} m², ready to work', 'Office floor in {a} with parking'],
      ar: ['مكتب مجهز {s} م² في {a}'],
    },
  },
  {
    types: [22],
    outside: 'cafe',
    rooms: ['emptyhall'],
    rate: [1800, 3200],
    size: [60, 140],
    titles: { en: ['Running café for sale in {a} with licence and staff'], ar: ['مقهى قائم للبيع في {a} مع الرخصة'] },
  },
  {
    types: [14, 25],
    outside: 'tower',
    rooms: home,
    rate: [11500, 17500],
    size: [62, 210],
    bedrooms: [1, 3],
    titles: {
      en: [
        '{b} apartment for sale in {a}, instalments over 5 years',
        'Own your {b} home in {a}',
        '{b} with sea view in {a}, title deed ready',
      ],
      ar: ['شقة {b} للبيع في {a} بالتقسيط', 'تملك شقة {b} في {a} مع سند ملكية'],
    },
  },
  {
    types: [15, 27],
    outside: 'villa',
    rooms: [...home, 'garden'],
    rate: [7200, 9800],
    size: [340, 680],
    bedrooms: [4, 6],
    titles: {
      en: ['New {b} villa for sale in {a}', '{b} house in {a}, {s} m² plot, finished last year'],
      ar: ['فيلا جديدة {b} للبيع في {a}', 'فيلا {b} في {a} تشطيب راقٍ'],
    },
  },
];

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
      const place = dice.pick(places);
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
