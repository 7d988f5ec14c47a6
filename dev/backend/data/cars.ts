import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { type OptionRow, Words, words } from '../words';
import { type Body, carOptions, type Model, makes, yearOptions } from './carModels';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
import { type Label, labelsFor } from './labels';
import type { Person } from './people';
import { type Phrase, pickPhrase } from './phrases';
import type { Place } from './places';

export interface Car {
  adId: number;
  /** The owner's main-site id, and the ad's state as the back end counts it ("1" is published). */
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
  color?: { colorId: number; colorName: Words };
  images: { image: { uri: string; imageId: number } }[];
  location: { locationId: number; locationName: Words; mapLat: string; mapLong: string };
  publishDate: string;
  updatedAt: string;
  isPromoted: boolean;
  isFeatured: boolean;
  isBrandNew: boolean;
  labels: Label[];
  carFeatures: { carFeature: { carFeatureId: number; carFeatureName: Words } }[];
  reports?: { image: { imageId: number } }[];
  [more: string]: unknown;
}

/** What is known of a car when its text is picked. */
type Known = ReturnType<typeof pickCar> & { seller: Person };

interface Remark extends Phrase<Known> {
  /** Share of the kilometres that others of its age have. */
  usage?: number;
  isServicedAtAgency?: boolean;
  isFromGulf?: boolean;
  hasWhatsApp?: boolean;
}

const isPrivate = ({ seller }: Known) => !seller.company;

/** What follows the name of the car, and the two parts of the text below. */
const remarks: readonly (readonly Remark[])[] = [
  [
    { en: '', ar: '' },
    { en: '' },
    { en: ', single owner' },
    { en: ', agency maintained', isServicedAtAgency: true },
    { en: ', very clean' },
    { en: ', low mileage', usage: 0.3 },
    { en: ', urgent sale' },
    { en: ', no accidents' },
  ],
  [
    {
      en: 'First owner, all services done at the agency with invoices. Original paint, never had an accident.',
      ar: 'السيارة مالك أول وكل الصيانة في الوكالة مع الفواتير، صبغ الوكالة وبدون حوادث.',
      when: isPrivate,
      isServicedAtAgency: true,
    },
    {
      en: 'Family car, driven mostly between home and school. New tyres and battery since last summer.',
      ar: 'سيارة عائلية استعمال خفيف، التواير والبطارية جدد من الصيف الماضي.',
      when: (car) => isPrivate(car) && car.age > 1 && car.model.body !== 'sports',
      usage: 0.3,
    },
    { en: 'Very well kept and garaged, with two keys. You can bring your own mechanic.' },
    { en: 'Selling because I get a company car. The Istimara has just been renewed.', when: isPrivate },
    { en: 'Clean inside and out, everything works, AC is ice cold. Small scratch on the rear bumper.' },
    {
      en: 'Bought new in Doha, GCC specs. Ceramic coating and tint done last year.',
      when: (car) => isPrivate(car) && car.age > 0,
      isFromGulf: true,
    },
    { ar: 'نظيفة من الداخل والخارج والمكيف ممتاز، الفحص على حساب المشتري.' },
    { ar: 'سبب البيع السفر، والاستمارة مجددة.', when: isPrivate },
  ],
  [
    { en: ' Price is slightly negotiable.', ar: ' السعر قابل للتفاوض البسيط.' },
    { en: ' Serious buyers only, please call after 4 pm.', ar: ' الرجاء الاتصال بعد العصر.' },
    { en: ' No exchange, thank you.', ar: ' للجادين فقط، ولا يوجد بدل.' },
    { en: ' WhatsApp for more pictures.', hasWhatsApp: true },
  ],
];

/** The same of this year's cars that have hardly been driven; those of dealers have never been registered. */
const fresh: Record<'dealer' | 'owner', readonly Remark[]> = {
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
      usage: 0.1,
    },
  ],
};

function remarksOn(car: Known, dice: Dice) {
  const language = car.seller.arabic ? 'ar' : 'en';
  const ofFresh = isPrivate(car) ? fresh.owner : fresh.dealer;
  const said = car.isFresh ? ofFresh : remarks.map((some) => pickPhrase(some, language, car, dice));
  const [title, ...text] = said.map((remark) => remark[language]!);
  const implied: Remark = Object.assign({}, ...said);
  return { title, description: text.join(''), implied };
}

/** Which of the options for seats a model has, or else its shape; most cars have five seats. */
const seats: Readonly<Record<string, number>> = { Jimny: 1, Wrangler: 2, 'G 63': 2, suv: 3, sports: 1, van: 4 };

export const placeOfCar = (place: Place) => ({
  locationId: place.area[0],
  locationName: new Words(`${place.area[1]}, ${place.city[1]}`, `${place.area[2]}، ${place.city[2]}`),
  mapLat: String(place.lat),
  mapLong: String(place.lon),
});

export interface Calendar {
  thisYear: number;
  /** ISO text of a moment on the day before the start day, or on one that many days earlier. */
  ago(days: number, dice: Dice): string;
}

export const sellerOf = (person: Person, created: string) => ({
  id: person.nextId,
  userId: person.nextId,
  drupalUid: person.uid,
  username: person.username,
  name: person.name,
  mobile: person.phone,
  email: person.mail,
  createdDate: created.slice(0, 10),
  picture: person.picture,
});

/** What follows from the model alone. */
function build(model: Model, trim: string) {
  const { name, body, price, cylinders, engine } = model;
  const isAllWheel = body === 'suv' || body === 'pickup' || (body === 'crossover' && price > 170) || trim === '4S';
  const drive = isAllWheel ? 0 : body === 'sports' || price > 200 ? 2 : 1;
  return {
    cylinder: member('cylinder', carOptions.cylinders[cylinders === 4 ? 0 : cylinders === 6 ? 1 : 2]),
    seat: member('seat', carOptions.seats[seats[name] ?? seats[body] ?? 2]!),
    door: member('door', carOptions.door[body === 'sports' ? 0 : body === 'saloon' || body === 'pickup' ? 1 : 2]),
    seatType: member('seatType', carOptions.seatType[isLeather(model) ? 0 : 1]),
    wheelDrive: member('wheelDrive', carOptions.wheelDrive[drive]),
    engineSize: engine,
  };
}

const pulls: readonly Body[] = ['suv', 'pickup', 'crossover'];
const isLeather = ({ price }: Model) => price > 90;

/** Nothing is odd about a new car or a large engine. */
function history({ isServicedAtAgency, isFromGulf }: Remark, isFresh: boolean, model: Model, dice: Dice) {
  const isLarge = model.cylinders > 4;
  const services = carOptions.serviceHistory.slice(0, isServicedAtAgency ? 1 : undefined);
  const missing = [...(pulls.includes(model.body) ? [] : ['Tow hitch']), ...(isLeather(model) ? [] : ['Cooled seats'])];
  return {
    gearType: member('gearType', carOptions.gearType[dice.chance(0.96) || isLarge ? 0 : 1]),
    fuelType: member('fuelType', carOptions.fuelType[dice.chance(0.93) || isLarge ? 0 : 2]),
    ...(isFresh ? {} : { serviceHistory: member('serviceHistory', dice.pick(services)) }),
    imported: member('imported', carOptions.imported[dice.chance(0.88) || isFresh || isFromGulf ? 0 : 1]),
    insuranceType: member('insuranceType', dice.pick(carOptions.insuranceTypes.slice(0, isFresh ? 1 : undefined))),
    carFeatures: dice
      .shuffle(carOptions.carFeatures)
      .slice(0, dice.whole(3, 8))
      .filter(([, name]) => !missing.includes(name))
      .map(carFeature),
  };
}

/** A car as the factory made it, with its age in years. */
function pickCar(dice: Dice) {
  const make = dice.pick(makes);
  const model = dice.pick(make.models.filter(({ trims }) => trims.length > 0));
  const step = dice.whole(0, model.trims.length - 1);
  const age = dice.chance(0.12) ? 0 : dice.whole(1, 13);
  const isFresh = age === 0 && dice.chance(0.7);
  const isSports = model.body === 'sports';
  return {
    make,
    model,
    trim: model.trims[step]!,
    age,
    isFresh,
    colour: dice.pick(carOptions.color.slice(0, isSports ? undefined : 7)),
    inside: dice.pick(carOptions.insideColor.slice(0, isSports ? undefined : 3)),
    newPrice: model.price * (1 + step * 0.12),
  };
}

const priceOf = (newPrice: number, yearsUsed: number, dice: Dice) =>
  Math.max(8000, Math.round(newPrice * 0.89 ** yearsUsed) * 1000 - (dice.chance(0.4) ? 500 : 0));

const distanceOf = (isBrandNew: boolean, age: number, { usage = 1 }: Remark, dice: Dice) =>
  isBrandNew ? dice.whole(0, 40) : Math.round(dice.whole(9, 24) * usage * (age + 0.5) * 2) * 500;

const { PUBLISHED, UNPUBLISHED, SOLD } = NEXT_AD_STATUS;
/** The states of the cars that the demo user sells, by their index: each list of hers has some. */
const demoCars: Readonly<Record<number, string>> = { 12: PUBLISHED, 43: PUBLISHED, 74: UNPUBLISHED, 105: SOLD };

/** The first of the people is the demo user. */
export function makeCars(count: number, people: readonly Person[], calendar: Calendar, dice: Dice): Car[] {
  const years = yearOptions(calendar.thisYear);
  const [demoUser, ...sellers] = people;
  const dealers = sellers.filter((person) => person.company && /Motors|Auto|Cars/.test(person.name));
  const owners = sellers.filter((person) => !person.company);
  const gallery = new Gallery(dice);

  const pickSeller = (isFresh: boolean) => dice.pick(dice.chance(0.3) || isFresh ? dealers : owners);

  const makeCar = (index: number): Car => {
    const adId = 310001 + index * 7;
    const car = pickCar(dice);
    const { make, model, trim, age, isFresh, colour, inside, newPrice } = car;
    const year = years.find((one) => one.name === String(calendar.thisYear - age))!;
    const drawn = pickSeller(isFresh);
    const seller = index in demoCars ? demoUser! : drawn;
    const isBrandNew = isFresh && seller.company;
    const firstYear = 0.5 + dice.next() / 2;
    const yearsUsed = isBrandNew ? 0 : age || firstYear;
    const published = calendar.ago(Math.floor(dice.next() ** 1.7 * 45), dice);
    const isFeatured = dice.chance(0.2);
    const isPromoted = !isFeatured && dice.chance(0.12);
    const isSold = dice.chance(0.04);
    const { title, description, implied } = remarksOn({ ...car, seller }, dice);
    return {
      adId,
      ownerUid: seller.uid,
      status: demoCars[index] ?? (isSold ? SOLD : PUBLISHED),
      title: `${make.name} ${model.name} ${trim.name} ${year.name}${title}`,
      description,
      price: priceOf(newPrice, yearsUsed, dice),
      milage: distanceOf(isBrandNew, age, implied, dice),
      vehicleMake: { makeId: make.id, makeName: make.name },
      vehicleModel: { modelId: model.id, modelName: model.name },
      vehicleTrim: { trimId: trim.id, trimName: trim.name },
      year: { yearId: year.id, yearName: year.name },
      color: { colorId: colour[0], colorName: words(colour) },
      insideColor: member('insideColor', inside),
      ...build(model, trim.name),
      ...history(implied, isFresh, model, dice),
      images: gallery.car(model.body, colour[1].toLowerCase(), inside[1].toLowerCase()).map((name, view) => ({
        image: { uri: stored(name), imageId: adId * 100 + view + 1 },
      })),
      styleGenerated: 1,
      urls: [{ urlAlias: `/${adId}` }],
      location: placeOfCar(seller.place),
      user: sellerOf(seller, calendar.ago(seller.memberFor, dice)),
      contactMobile_1: seller.phone,
      contactEmail: seller.mail,
      contactWhatsapp_1: dice.chance(0.7) || implied.hasWhatsApp ? seller.phone : '',
      publishDate: published,
      updatedAt: published,
      isPromoted,
      isFeatured,
      isBrandNew,
      isBasic: !seller.company,
      isComputerChecked: adId % 3 === 0,
      ...(age < 4 && { underWarranty: true, warrantyExpireDate: `${calendar.thisYear - age + 4}-11-15` }),
      labels: labelsFor({ featured: isFeatured, promoted: isPromoted, isNew: isBrandNew, reduced: dice.chance(0.08) }),
    };
  };

  return Array.from({ length: count }, (_, index) => makeCar(index));
}

export const member = (name: string, row: OptionRow) => ({ [`${name}Id`]: row[0], [`${name}Name`]: words(row) });
export const carFeature = (row: OptionRow) => ({ carFeature: { carFeatureId: row[0], carFeatureName: words(row) } });
