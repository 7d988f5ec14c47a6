import { findOptionRow, type NamedOption, type OptionRow, toNamedOption, toOptionRows } from '../localization';
import type { DistrictType } from './districts';
import type { Phrase } from './phrases';

/** Option lists of the properties back end, by the keys in its `/filters` response. */
export const propertyOptions = {
  bedroom: toOptionRows(['Studio', 'استوديو'], '1', '2', '3', '4', '5', '6+'),
  bathroom: toOptionRows('1', '2', '3', '4', '5+'),
  furnishing: toOptionRows(['Furnished', 'مفروش'], ['Semi furnished', 'نصف مفروش'], ['Unfurnished', 'غير مفروش']),
  priceFrequency: toOptionRows(
    ['Per Month', 'شهريًا'],
    ['Per Day', 'يوميًا'],
    ['Per Year', 'سنويًا'],
    ['On Request', 'عند الطلب'],
  ),
  acType: toOptionRows(['Central', 'مركزي'], ['Split', 'سبليت'], ['Window', 'شباك']),
  parking: toOptionRows('1', '2', '3+'),
  kitchen: toOptionRows(['Open', 'مفتوح'], ['Closed', 'مغلق']),
  rentalPeriod: toOptionRows(['Short term', 'إيجار قصير'], ['One year', 'سنة واحدة'], ['Flexible', 'مرن']),
  deposit: toOptionRows(['None', 'لا يوجد'], ['One month', 'شهر واحد'], ['Two months', 'شهران']),
  commission: toOptionRows(['None', 'لا توجد'], 'Cash', 'Percentage'),
  downPayment: toOptionRows(['None', 'لا توجد'], 'Cash', 'Percentage'),
  freeMonth: toOptionRows(['None', 'لا يوجد'], ['1 month', 'شهر'], ['2 months', 'شهران']),
  realEstateType: toOptionRows(['Freehold', 'تملك حر'], ['Usufruct', 'حق انتفاع']),
  fitting: toOptionRows(['Shell and core', 'على العظم'], ['Fitted', 'مجهز']),
  gender: toOptionRows(['Women', 'نساء'], ['Men', 'رجال'], ['Anyone', 'الجميع']),
  feature: toOptionRows(
    ['Balcony', 'شرفة'],
    ['Sea view', 'إطلالة بحرية'],
    ['Shared pool', 'مسبح مشترك'],
    ['Gym', 'صالة رياضية'],
    ["Maid's room", 'غرفة خادمة'],
    ['Private garden', 'حديقة خاصة'],
    ['Covered parking', 'موقف مظلل'],
    ['Pets allowed', 'يسمح بالحيوانات'],
    ['Security 24/7', 'أمن على مدار الساعة'],
    ['Built-in wardrobes', 'خزائن حائط'],
  ),
};

type PropertyOptions = typeof propertyOptions;
type Feature = PropertyOptions['feature'][number][1];

/** The facts that decide which phrases fit a property. */
interface PropertyFacts {
  isBySea: boolean;
  byAgency: boolean;
  /** The property was never lived in. */
  isNew?: boolean;
}

type OptionField = 'furnishing' | 'rentalPeriod' | 'deposit' | 'freeMonth' | 'realEstateType' | 'fittings' | 'gender';

/**
 * A phrase for the title or description, with the details that it implies. `lacks` lists features that would contradict
 * it.
 */
export interface PropertyPhrase extends Phrase<PropertyFacts>, Partial<Record<OptionField, NamedOption>> {
  hasKahramaa?: true;
  hasInternet?: true;
  readyToMove?: true;
  features?: readonly Feature[];
  lacks?: readonly Feature[];
  isNew?: true;
}

const findOption = <ListName extends keyof PropertyOptions>(
  listName: ListName,
  name: PropertyOptions[ListName][number][1],
) => toNamedOption(findOptionRow<OptionRow>(propertyOptions[listName], name));

const furnished: PropertyPhrase = { furnishing: findOption('furnishing', 'Furnished') };
const billsIncluded: PropertyPhrase = { hasKahramaa: true, hasInternet: true };
const withFittings: PropertyPhrase = { fittings: findOption('fitting', 'Fitted') };
const freehold: PropertyPhrase = { realEstateType: findOption('realEstateType', 'Freehold') };
const readyToMove: PropertyPhrase = { readyToMove: true };
const forOneYear: PropertyPhrase = { rentalPeriod: findOption('rentalPeriod', 'One year') };
const shortTerm: PropertyPhrase = {
  rentalPeriod: findOption('rentalPeriod', 'Short term'),
  deposit: findOption('deposit', 'None'),
};

export type PropertyUse = 'home' | 'work' | 'land';

export interface PropertyKind {
  use: PropertyUse;
  quarters: readonly DistrictType[];
  types: readonly number[];
  /** Picture subjects: the exterior first, then the rooms. */
  pictures: readonly [outside: string, ...rooms: string[]];
  /** Price per square metre in QAR: per month for rent, in total for sale. */
  rate: readonly [from: number, to: number];
  size: readonly [from: number, to: number];
  bedrooms?: readonly [from: number, to: number];
  titles: readonly PropertyPhrase[];
  /** Replaces the default descriptions of `propertyDescriptions`. */
  texts?: readonly PropertyPhrase[];
}

const ROOM_PICTURES = ['living', 'bedroom', 'kitchen', 'bathroom'] as const;

/** In titles, `{b}` is replaced by the number of bedrooms, `{a}` by the area and `{s}` by the size in square metres. */
export const propertyKinds: readonly PropertyKind[] = [
  {
    quarters: ['towers'],
    use: 'home',
    types: [1],
    pictures: ['tower', ...ROOM_PICTURES],
    rate: [48, 78],
    size: [55, 190],
    bedrooms: [0, 3],
    titles: [
      { en: 'Bright {b} apartment in {a}, bills included', ...billsIncluded },
      { ar: 'شقة {b} للإيجار في {a}' },
      { ar: 'شقة مفروشة {b} في {a} شاملة الكهرباء والماء', ...furnished, hasKahramaa: true },
      { en: '{b} flat in {a}, high floor with balcony', ar: 'شقة راقية {b} في {a} مع شرفة', features: ['Balcony'] },
      { en: 'Fully furnished {b} in {a}, ready now', ...furnished },
      { en: '{b} in {a}, one month free', ...forOneYear, freeMonth: findOption('freeMonth', '1 month') },
    ],
  },
  {
    quarters: ['villas'],
    use: 'home',
    types: [2],
    pictures: ['villa', ...ROOM_PICTURES, 'garden'],
    rate: [26, 40],
    size: [320, 620],
    bedrooms: [3, 6],
    titles: [
      { en: '{b} compound villa in {a} with pool and gym', features: ['Shared pool', 'Gym'] },
      { ar: 'فيلا {b} داخل مجمع في {a}' },
      { en: 'Standalone {b} villa in {a}', ar: 'فيلا مستقلة {b} في {a}', lacks: ['Shared pool'] },
      {
        en: 'Family villa in {a}, {b}, private garden',
        ar: 'فيلا للعائلات {b} في {a} مع حديقة',
        features: ['Private garden'],
      },
    ],
  },
  {
    quarters: ['towers'],
    use: 'home',
    types: [3],
    pictures: ['hotel', 'bedroom', 'bathroom', 'living'],
    rate: [9, 16],
    size: [32, 60],
    titles: [
      { en: 'Hotel apartment in {a}, cleaning twice a week', ar: 'شقة فندقية في {a} مع خدمة التنظيف', ...shortTerm },
    ],
    texts: [
      {
        en: 'Reception day and night. Towels, electricity and internet are in the price.',
        ar: 'استقبال على مدار الساعة، والسعر يشمل المناشف والكهرباء والإنترنت.',
        ...billsIncluded,
      },
    ],
  },
  {
    quarters: ['towers', 'villas'],
    use: 'home',
    types: [4],
    pictures: ['bedroom', 'kitchen', 'bathroom'],
    rate: [95, 130],
    size: [12, 20],
    titles: [
      { en: 'Room with private bathroom in {a}', ar: 'غرفة مع حمام خاص في {a}' },
      { en: 'Partition for one lady in {a}, Wi-Fi included', gender: findOption('gender', 'Women'), hasInternet: true },
      { en: 'Master bedroom in {a}, near the shops', ar: 'غرفة ماستر في {a} قريبة من الخدمات' },
    ],
  },
  {
    quarters: ['towers', 'villas'],
    use: 'work',
    types: [5, 18],
    pictures: ['shop', 'emptyhall'],
    rate: [120, 190],
    size: [45, 180],
    titles: [
      { en: 'Corner shop in {a}, {s} m², main road', ar: 'محل زاوية في {a} على الشارع الرئيسي' },
      { en: 'Retail unit in {a} with glass front' },
    ],
  },
  {
    quarters: ['yards'],
    use: 'work',
    types: [6, 19, 9],
    pictures: ['warehouse', 'emptyhall'],
    rate: [32, 46],
    size: [400, 2200],
    titles: [
      {
        en: 'Warehouse in {a}, {s} m² with civil defence approval',
        ar: 'مستودع {s} م² في {a} مع موافقة الدفاع المدني',
      },
      { en: 'Store in {a}, {s} m², high ceiling' },
    ],
  },
  {
    quarters: ['yards'],
    use: 'work',
    types: [7, 20],
    pictures: ['block', 'bedroom', 'kitchen'],
    rate: [30, 42],
    size: [900, 3000],
    titles: [{ en: 'Labour accommodation in {a}, 40 rooms', ar: 'سكن عمال في {a}، 40 غرفة' }],
  },
  {
    quarters: ['villas', 'yards'],
    use: 'land',
    types: [8, 21, 28],
    pictures: ['land', 'land'],
    rate: [12, 22],
    size: [600, 4000],
    titles: [{ en: 'Commercial land in {a}, {s} m², two streets', ar: 'أرض {s} م² في {a} على شارعين' }],
  },
  {
    quarters: ['towers', 'villas'],
    use: 'work',
    types: [10, 23, 16],
    pictures: ['block', 'living', 'emptyhall'],
    rate: [34, 48],
    size: [1100, 3800],
    titles: [
      { en: 'Whole building in {a}, 24 flats', ar: 'عمارة كاملة في {a}، 24 شقة', ...withFittings },
      { en: 'New building in {a}, {s} m²' },
    ],
    texts: [
      {
        en: 'Lift, parking below and a caretaker in the house. Papers are shown on request.',
        ar: 'مصعد ومواقف وحارس مقيم، والأوراق متوفرة عند الطلب.',
        ...readyToMove,
        features: ['Covered parking'],
      },
    ],
  },
  {
    quarters: ['towers'],
    use: 'work',
    types: [11, 17, 12, 24, 26],
    pictures: ['office', 'desk', 'emptyhall'],
    rate: [85, 125],
    size: [60, 420],
    titles: [
      { en: 'Fitted office in {a}, {s} m², ready to work', ar: 'مكتب مجهز {s} م² في {a}', ...withFittings },
      { en: 'Office floor in {a} with parking', features: ['Covered parking'] },
    ],
  },
  {
    quarters: ['towers', 'villas'],
    use: 'work',
    types: [22],
    pictures: ['cafe', 'emptyhall'],
    rate: [1800, 3200],
    size: [60, 140],
    titles: [
      {
        en: 'Running café for sale in {a} with licence and staff',
        ar: 'مقهى قائم للبيع في {a} مع الرخصة',
        ...withFittings,
      },
    ],
    texts: [
      {
        en: 'Good yearly income and many regular guests. Figures are shown to serious buyers.',
        ar: 'دخل سنوي ممتاز وزبائن دائمون، الأوراق متوفرة للجادين.',
        ...readyToMove,
      },
    ],
  },
  {
    quarters: ['towers'],
    use: 'home',
    types: [14, 25],
    pictures: ['tower', ...ROOM_PICTURES],
    rate: [11500, 17500],
    size: [62, 210],
    bedrooms: [1, 3],
    titles: [
      {
        en: '{b} apartment for sale in {a}, instalments over 5 years',
        ar: 'شقة {b} للبيع في {a} بالتقسيط',
        isNew: true,
      },
      { en: 'Own your {b} home in {a}', ...freehold },
      { ar: 'تملك شقة {b} في {a} مع سند ملكية', ...freehold, ...readyToMove },
      {
        en: '{b} with sea view in {a}, title deed ready',
        fits: ({ isBySea }) => isBySea,
        ...freehold,
        ...readyToMove,
        features: ['Sea view'],
      },
      {
        en: '{b} with balcony in {a}, title deed ready',
        fits: ({ isBySea }) => !isBySea,
        ...freehold,
        ...readyToMove,
        features: ['Balcony'],
      },
    ],
  },
  {
    quarters: ['villas'],
    use: 'home',
    types: [15, 27],
    pictures: ['villa', ...ROOM_PICTURES, 'garden'],
    rate: [7200, 9800],
    size: [340, 680],
    bedrooms: [4, 6],
    titles: [
      { en: 'New {b} villa for sale in {a}', ar: 'فيلا جديدة {b} للبيع في {a}', isNew: true },
      { en: '{b} house in {a}, {s} m² plot, finished last year', ...readyToMove, isNew: true },
      { ar: 'فيلا {b} في {a} بتشطيب راقٍ' },
    ],
  },
];

export const propertyDescriptions: Record<PropertyUse, Record<'Rent' | 'Sale', readonly PropertyPhrase[]>> = {
  home: {
    Rent: [
      {
        en: 'Quiet street, 24-hour security. Two minutes to the supermarket and a short walk to the park. Viewing any day after 4 pm.',
        ar: 'موقع هادئ مع حراسة على مدار الساعة، قريب من الخدمات. المعاينة يومياً بعد العصر.',
        features: ['Security 24/7'],
      },
      {
        en: 'Well maintained, AC in every room, repairs within the day. Viewing at weekends, too.',
        ar: 'صيانة مستمرة وتكييف في كل الغرف، والسكن فوري.',
      },
      {
        en: 'Freshly painted and deep cleaned, you can move in this week. Parking for residents.',
        features: ['Covered parking'],
      },
    ],
    Sale: [
      {
        en: 'Good light from two sides, quality finishing and a practical layout. Bank finance is possible.',
        ar: 'تشطيب راقٍ وتوزيع عملي للغرف، ويمكن التمويل عن طريق البنك.',
      },
      {
        en: 'Bought for the family, now we need more space. All papers are ready, bank finance is possible.',
        fits: ({ byAgency, isNew }) => !byAgency && !isNew,
        ...readyToMove,
      },
    ],
  },
  work: {
    Rent: [
      {
        en: 'Easy access for customers and deliveries, licence can be issued on this address. The first two months are free.',
        ar: 'موقع سهل الوصول ويمكن إصدار الرخصة على العنوان، وأول شهرين مجاناً.',
        ...forOneYear,
        freeMonth: findOption('freeMonth', '2 months'),
      },
      { en: 'Civil defence approval and electricity load are in place. Contract from one year.', ...forOneYear },
    ],
    Sale: [
      {
        en: 'Good yearly income and long contracts. Figures and papers are shown to serious buyers.',
        ar: 'دخل سنوي ممتاز وعقود طويلة، الأوراق متوفرة للجادين.',
        ...withFittings,
        ...readyToMove,
      },
    ],
  },
  land: {
    Rent: [
      {
        en: 'Fenced and level, with water and power at the border. Trucks can turn inside.',
        ar: 'أرض مسورة ومستوية والخدمات واصلة.',
      },
    ],
    Sale: [
      {
        en: 'Clean papers, services at the border of the plot. The location map comes by WhatsApp.',
        ar: 'الأوراق سليمة والخدمات واصلة، يتم إرسال الموقع بالواتساب.',
      },
    ],
  },
};
