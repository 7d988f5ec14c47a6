import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { findOptionRow, isArabic, type LocalizedText, type OptionRow, toLocalizedText } from '../localization';
import { type CarBodyType, type CarMake, type CarModel, carOptions, getYearOptions, makes } from './carModels';
import { type District, toLocationText } from './districts';
import { type ColouredLabel, toLabels } from './labels';
import type { Person } from './people';
import { type Phrase, pickPhrase } from './phrases';
import { PicturePicker, toMediaPath } from './pictureNames';
import type { DemoRandom, SeededRandom } from './seededRandom';

export interface Car {
  adId: number;
  /** The owner's user id on the main site. */
  ownerUid: number;
  status: string;
  title: string;
  description: string;
  price: number;
  milage: number;
  vehicleMake: { makeId: number; makeName: string };
  vehicleModel: { modelId: number; modelName: string };
  vehicleTrim?: { trimId: number; trimName: string };
  year: { yearId: number; yearName: string };
  images: { image: { uri: string; imageId: number } }[];
  location: { locationId: number; locationName: LocalizedText };
  publishDate: string;
  updatedAt: string;
  isFeatured: boolean;
  isBrandNew: boolean;
  labels: ColouredLabel[];
  carFeatures: { carFeature: { carFeatureId: number } }[];
  reports?: { image: { imageId: number } }[];
  [more: string]: unknown;
}

/** The facts that decide which phrases fit a car. */
type CarFacts = ReturnType<typeof pickCar> & { seller: Person };

interface CarPhrase extends Phrase<CarFacts> {
  /** Multiplies the usual mileage of a car of this age. */
  mileageFactor?: number;
  isServicedAtAgency?: boolean;
  isFromGulf?: boolean;
  hasWhatsApp?: boolean;
}

const isPrivateSeller = ({ seller }: CarFacts) => !seller.company;
/** A renewed registration, or work done last year, doesn't fit a car from this year. */
const isOlderPrivateCar = (car: CarFacts) => isPrivateSeller(car) && car.age > 0;

/** Phrases for three parts: the end of the title, the description and its last sentence. One of each is picked. */
const usedCarPhrases: readonly (readonly CarPhrase[])[] = [
  [
    { en: '', ar: '' },
    { en: '' },
    { en: ', single owner' },
    { en: ', agency maintained', isServicedAtAgency: true },
    { en: ', very clean' },
    { en: ', low mileage', mileageFactor: 0.3 },
    { en: ', urgent sale' },
    { en: ', no accidents' },
  ],
  [
    {
      en: 'First owner, all services done at the agency with invoices. Original paint, never had an accident.',
      ar: 'السيارة مالك أول وكل الصيانة في الوكالة مع الفواتير، صبغ الوكالة وبدون حوادث.',
      fits: isPrivateSeller,
      isServicedAtAgency: true,
    },
    {
      en: 'Family car, driven mostly between home and school. New tyres and battery since last summer.',
      ar: 'سيارة عائلية استعمال خفيف، التواير والبطارية جدد من الصيف الماضي.',
      fits: (car) => isPrivateSeller(car) && car.age > 1 && car.model.body !== 'sports',
      mileageFactor: 0.3,
    },
    { en: 'Very well kept and garaged, with two keys. You can bring your own mechanic.' },
    { en: 'We have one car too many. The Istimara has just been renewed.', fits: isOlderPrivateCar },
    { en: 'Clean inside and out, everything works, AC is ice cold. Small scratch on the rear bumper.' },
    {
      en: 'Bought new in Doha, GCC specs. Ceramic coating and tint done last year.',
      fits: isOlderPrivateCar,
      isFromGulf: true,
    },
    { ar: 'نظيفة من الداخل والخارج والمكيف ممتاز، الفحص على حساب المشتري.' },
    { ar: 'سبب البيع السفر، والاستمارة مجددة.', fits: isOlderPrivateCar },
  ],
  [
    { en: ' Price is slightly negotiable.', ar: ' السعر قابل للتفاوض البسيط.' },
    { en: ' Serious buyers only, please call after 4 pm.', ar: ' الرجاء الاتصال بعد العصر.' },
    { en: ' No exchange, thank you.', ar: ' للجادين فقط، ولا يوجد بدل.' },
    { en: ' WhatsApp for more pictures.', hasWhatsApp: true },
  ],
];

/** Phrases for the title and description of cars from this year that have hardly been driven. */
const newCarPhrases: Record<'dealer' | 'owner', readonly CarPhrase[]> = {
  dealer: [
    { en: ', zero km', ar: '' },
    {
      en: 'Never registered, with full agency warranty and the first service free. Delivery on the same day.',
      ar: 'السيارة جديدة لم تسجل بعد مع ضمان الوكالة الكامل، والتسليم في نفس اليوم.',
    },
  ],
  owner: [
    { en: ', like new', ar: '' },
    {
      en: 'Driven for a few weeks only, without a scratch. The agency warranty goes over to you.',
      ar: 'استعمال أسابيع قليلة فقط وبدون خدوش، وضمان الوكالة ينتقل إلى المشتري.',
      mileageFactor: 0.1,
    },
  ],
};

/** Picks the phrases of a car's texts. `implied` contains what they say about the car, such as a low mileage. */
function pickTexts(car: CarFacts, dice: SeededRandom) {
  const language = isArabic(car.seller.name) ? 'ar' : 'en';
  const newCarTexts = isPrivateSeller(car) ? newCarPhrases.owner : newCarPhrases.dealer;
  const phrases = car.isLikeNew
    ? newCarTexts
    : usedCarPhrases.map((choices) => pickPhrase(choices, language, car, dice));
  const [titleEnding, ...descriptionParts] = phrases.map((phrase) => phrase[language]!);
  const implied: CarPhrase = Object.assign({}, ...phrases);
  return { titleEnding, description: descriptionParts.join(''), implied };
}

type SeatCount = (typeof carOptions.seats)[number][1];

/** Number of seats by model name or body type; the default is five. */
const seatCounts: Record<string, SeatCount> = {
  Jimny: '4',
  Wrangler: '5',
  'G 63': '5',
  suv: '7',
  sports: '4',
  van: '8+',
};

export const toCarLocation = (district: District) => ({
  locationId: district.area[0],
  locationName: toLocationText(district),
  mapLat: String(district.lat),
  mapLong: String(district.lon),
});

export const toSellerRecord = (person: Person, created: string) => ({
  id: person.zelNextId,
  userId: person.zelNextId,
  drupalUid: person.uid,
  username: person.username,
  name: person.name,
  mobile: person.phone,
  email: person.mail,
  createdDate: created.slice(0, 10),
  picture: person.picture,
});

/** Options that only depend on the model and its trim. */
function getModelOptions(model: CarModel, trim: string) {
  const { name, body, price, cylinders } = model;
  const isAllWheelDrive = body === 'suv' || body === 'pickup' || (body === 'crossover' && price > 170) || trim === '4S';
  const twoWheelDrive = body === 'sports' || price > 200 ? 'Rear-wheel drive' : 'Front-wheel drive';
  const doorCount = body === 'sports' ? '2' : body === 'saloon' || body === 'pickup' ? '4' : '5';
  return {
    cylinder: findOptionRow(carOptions.cylinders, `${cylinders}`),
    seat: findOptionRow(carOptions.seats, seatCounts[name] ?? seatCounts[body] ?? '5'),
    door: findOptionRow(carOptions.door, doorCount),
    seatType: findOptionRow(carOptions.seatType, hasLeatherSeats(model) ? 'Leather' : 'Fabric'),
    wheelDrive: findOptionRow(carOptions.wheelDrive, isAllWheelDrive ? 'Four-wheel drive' : twoWheelDrive),
  };
}

const BODIES_WITH_TOW_HITCH: readonly CarBodyType[] = ['suv', 'pickup', 'crossover'];
const hasLeatherSeats = ({ price }: CarModel) => price > 90;

/** Cars of other makes may have names and trims that don't exist in the US. */
const AMERICAN_MAKES: readonly string[] = ['GMC', 'Chevrolet', 'Ford', 'Jeep'];

/** Picks the other options at random. Large engines are always automatic and run on petrol. */
function pickOptions(
  { isServicedAtAgency, isFromGulf }: CarPhrase,
  { make, model, isLikeNew }: Pick<CarFacts, 'make' | 'model' | 'isLikeNew'>,
  dice: SeededRandom,
) {
  const { gearType, fuelType, serviceHistory, imported, insuranceTypes } = carOptions;
  const isLargeEngine = model.cylinders > 4;
  const [servicedAtAgency] = serviceHistory;
  const [comprehensiveInsurance] = insuranceTypes;
  const canBeImported = !isLikeNew && !isFromGulf && AMERICAN_MAKES.includes(make.name);
  return {
    gearType: findOptionRow(gearType, dice.chance(0.96) || isLargeEngine ? 'Automatic' : 'Manual'),
    fuelType: findOptionRow(fuelType, dice.chance(0.93) || isLargeEngine ? 'Petrol' : 'Hybrid'),
    ...(isLikeNew ? {} : { serviceHistory: dice.pick(isServicedAtAgency ? [servicedAtAgency] : serviceHistory) }),
    imported: findOptionRow(imported, dice.chance(0.88) || !canBeImported ? 'GCC specification' : 'US specification'),
    insuranceType: dice.pick(isLikeNew ? [comprehensiveInsurance] : insuranceTypes),
  };
}

const pickFeatures = (model: CarModel, dice: SeededRandom) =>
  dice
    .shuffle(carOptions.carFeatures)
    .slice(0, dice.integer(3, 8))
    .filter(([, name]) => name !== 'Tow hitch' || BODIES_WITH_TOW_HITCH.includes(model.body))
    .filter(([, name]) => name !== 'Cooled seats' || hasLeatherSeats(model))
    .map(carFeature);

/** Selected options as the vehicles back end sends them with a car: `{ seat: { seatId: 3, seatName: '5' } }`. */
const toOptionFields = (selectedOptions: Record<string, OptionRow>) =>
  Object.fromEntries(Object.entries(selectedOptions).map(([name, row]) => [name, toIdAndName(name, row)]));

/** Only sports cars come in these colours. */
const SPORTS_COLOURS: readonly string[] = ['Green', 'Orange'];
const SPORTS_INTERIOR_COLOUR = 'Red';

/**
 * Picks a model and trim: of `fixedMake`, or of a random make if it is undefined. `isLikeNew` is true for cars from
 * this year that have hardly been driven.
 */
function pickCar(fixedMake: CarMake | undefined, dice: DemoRandom) {
  // Picked even if it isn't used: see `SeededRandom`.
  const randomMake = dice.pick(makes);
  const make = fixedMake ?? randomMake;
  const model = dice.pick(make.models.filter(({ trims }) => trims.length > 0));
  const trimIndex = dice.integer(0, model.trims.length - 1);
  const randomAge = dice.chance(0.12) ? 0 : dice.integer(1, 13);
  const isLikeNew = randomAge === 0 && dice.chance(0.7);
  const isSports = model.body === 'sports';
  return {
    make,
    model,
    trim: model.trims[trimIndex]!,
    age: Math.min(randomAge, dice.thisYear - model.firstYear),
    isLikeNew,
    colour: dice.pick(carOptions.color.filter(([, name]) => isSports || !SPORTS_COLOURS.includes(name))),
    interiorColour: dice.pick(carOptions.insideColor.filter(([, name]) => isSports || name !== SPORTS_INTERIOR_COLOUR)),
    newPrice: model.price * (1 + trimIndex * 0.12),
  };
}

/** `newPrice` is in thousands. A car loses 11 % of its value each year, but no car is cheaper than 8,000. */
function pickPrice(newPrice: number, yearsUsed: number, dice: SeededRandom): number {
  const roundPrice = Math.round(newPrice * 0.89 ** yearsUsed) * 1000;
  return Math.max(8000, dice.chance(0.4) ? roundPrice - 500 : roundPrice);
}

/** Most cars are driven 9,000 to 24,000 km a year. The result is a multiple of 500 km. */
function pickMileage(isBrandNew: boolean, age: number, { mileageFactor = 1 }: CarPhrase, dice: SeededRandom): number {
  if (isBrandNew) return dice.integer(0, 40);
  const thousands = dice.integer(9, 24) * mileageFactor * (age + 0.5);
  return Math.round(thousands * 2) * 500;
}

const { PUBLISHED, UNPUBLISHED, SOLD } = NEXT_AD_STATUS;
/** Statuses of the demo account's cars, by car index, so that none of its ad lists is empty. */
const DEMO_CAR_STATUSES: Record<number, string> = {
  12: PUBLISHED,
  43: PUBLISHED,
  74: UNPUBLISHED,
  105: SOLD,
};

const WARRANTY_YEARS = 4;
const getColourName = ([, name]: OptionRow) => name.toLowerCase();

/** The first person must be the demo user. */
export function makeCars(count: number, people: readonly Person[], dice: DemoRandom): Car[] {
  const years = getYearOptions(dice.thisYear);
  const [demoUser, ...sellers] = people;
  const dealers = sellers.filter((person) => person.company && /Motors|Auto|Cars/.test(person.name));
  const owners = sellers.filter((person) => !person.company);
  const gallery = new PicturePicker(dice);
  const toyota = makes.find(({ name }) => name === 'Toyota');

  return Array.from({ length: count }, (_, index): Car => {
    const adId = 310001 + index * 7;
    // Toyota is the most popular make in Qatar, and private people only sell a few cars each.
    const isDealersToyota = index % 5 === 1;
    const car = pickCar(isDealersToyota ? toyota : undefined, dice);
    const { make, model, trim, age, isLikeNew, colour, interiorColour, newPrice } = car;
    const year = years.find((option) => option.name === String(dice.thisYear - age))!;
    const isSoldByDealer = dice.chance(0.3) || isLikeNew || isDealersToyota;
    // Picked even if it isn't used: see `SeededRandom`.
    const randomSeller = dice.pick(isSoldByDealer ? dealers : owners);
    const seller = index in DEMO_CAR_STATUSES ? demoUser! : randomSeller;
    const isBrandNew = isLikeNew && seller.company;
    // A car from this year loses at least half of a year's depreciation, even if it is only some weeks old.
    const yearsUsedInFirstYear = 0.5 + dice.next() / 2;
    const yearsUsed = isBrandNew ? 0 : age || yearsUsedInFirstYear;
    const publishDate = dice.pickPublishDate(45, 1.7);
    const isFeatured = dice.chance(0.2);
    const isPromoted = !isFeatured && dice.chance(0.12);
    const isSold = dice.chance(0.04);
    const { titleEnding, description, implied } = pickTexts({ ...car, seller }, dice);
    return {
      adId,
      ownerUid: seller.uid,
      status: DEMO_CAR_STATUSES[index] ?? (isSold ? SOLD : PUBLISHED),
      title: `${make.name} ${model.name} ${trim.name} ${year.name}${titleEnding}`,
      description,
      price: pickPrice(newPrice, yearsUsed, dice),
      milage: pickMileage(isBrandNew, age, implied, dice),
      vehicleMake: { makeId: make.id, makeName: make.name },
      vehicleModel: { modelId: model.id, modelName: model.name },
      vehicleTrim: { trimId: trim.id, trimName: trim.name },
      year: { yearId: year.id, yearName: year.name },
      engineSize: model.engine,
      ...toOptionFields({
        color: colour,
        insideColor: interiorColour,
        ...getModelOptions(model, trim.name),
        ...pickOptions(implied, car, dice),
      }),
      carFeatures: pickFeatures(model, dice),
      images: gallery
        .car({ body: model.body, colour: getColourName(colour), interiorColour: getColourName(interiorColour) })
        .map((name, pictureIndex) => ({
          image: { uri: toMediaPath(name), imageId: adId * 100 + pictureIndex + 1 },
        })),
      styleGenerated: 1,
      urls: [{ urlAlias: `/${adId}` }],
      location: toCarLocation(seller.district),
      user: toSellerRecord(seller, dice.ago(seller.accountAgeDays)),
      contactMobile_1: seller.phone,
      contactEmail: seller.mail,
      contactWhatsapp_1: dice.chance(0.7) || implied.hasWhatsApp ? seller.phone : '',
      publishDate,
      updatedAt: publishDate,
      isPromoted,
      isFeatured,
      isBrandNew,
      isBasic: !seller.company,
      isComputerChecked: adId % 3 === 0,
      ...(age < WARRANTY_YEARS && {
        underWarranty: true,
        warrantyExpireDate: `${dice.thisYear - age + WARRANTY_YEARS}-11-15`,
      }),
      labels: toLabels({ featured: isFeatured, promoted: isPromoted, isNew: isBrandNew, reduced: dice.chance(0.08) }),
    };
  });
}

/** Returns for example `{ seatId: 3, seatName: '5' }` for the name "seat". */
export const toIdAndName = (name: string, row: OptionRow) => ({
  [`${name}Id`]: row[0],
  [`${name}Name`]: toLocalizedText(row),
});
export const carFeature = (row: OptionRow) => ({
  carFeature: { carFeatureId: row[0], carFeatureName: toLocalizedText(row) },
});
