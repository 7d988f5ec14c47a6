import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { type Language, type OptionRow, Words, words } from '../words';
import { type Body, carOptions, type Model, makes, yearOptions } from './carModels';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
import { type Label, labelsFor } from './labels';
import type { Person } from './people';
import { type Phrase, pickPhrase } from './phrases';
import { type Place, places } from './places';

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
interface Known {
  body: Body;
  age: number;
  isBrandNew: boolean;
  isPrivate: boolean;
}

interface Remark extends Phrase<Known> {
  /** Share of the kilometres that others of its age have. */
  usage?: number;
  isServicedAtAgency?: boolean;
  isFromGulf?: boolean;
  hasWhatsApp?: boolean;
}

const isPrivate = (car: Known) => car.isPrivate;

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
      when: ({ isPrivate, age, body }) => isPrivate && age > 1 && body !== 'sports',
      usage: 0.3,
    },
    { en: 'Very well kept and garaged, with two keys. You can bring your own mechanic.' },
    { en: 'Selling because I get a company car. The Istimara has just been renewed.', when: isPrivate },
    { en: 'Clean inside and out, everything works, AC is ice cold. Small scratch on the rear bumper.' },
    {
      en: 'Bought new in Doha, GCC specs. Ceramic coating and tint done last year.',
      when: ({ isPrivate, age }) => isPrivate && age > 0,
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

/** The same of a car that nobody has driven yet. */
const unused: readonly Remark[] = [
  { en: ', zero km', ar: '' },
  {
    en: 'Never registered, with full agency warranty and the first service free. Delivery on the same day.',
    ar: 'السيارة جديدة لم تسجل بعد مع ضمان الوكالة الكامل، والتسليم في نفس اليوم.',
  },
];

function remarksOn(car: Known, language: Language, dice: Dice) {
  const said = car.isBrandNew ? unused : remarks.map((some) => pickPhrase(some, language, car, dice));
  const [title, ...text] = said.map((remark) => remark[language]!);
  const implied: Remark = Object.assign({}, ...said);
  return { title, description: text.join(''), implied };
}

/** The picture names say what they show; `pictures/` draws them. */
const paints: Record<number, string> = {
  1: 'white',
  2: 'black',
  3: 'silver',
  4: 'grey',
  5: 'blue',
  6: 'red',
  7: 'beige',
  8: 'green',
  9: 'orange',
};
const seatsOf: Record<Body, OptionRow> = {
  suv: carOptions.seats[3],
  crossover: carOptions.seats[2],
  saloon: carOptions.seats[2],
  pickup: carOptions.seats[2],
  sports: carOptions.seats[1],
  van: carOptions.seats[4],
  compact: carOptions.seats[2],
};
/** Those that have fewer than others of their shape. */
const fewSeats: Readonly<Record<string, OptionRow>> = {
  Jimny: carOptions.seats[1],
  Wrangler: carOptions.seats[2],
  'G 63': carOptions.seats[2],
};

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
    seat: member('seat', fewSeats[name] ?? seatsOf[body]),
    door: member('door', carOptions.door[body === 'sports' ? 0 : body === 'saloon' || body === 'pickup' ? 1 : 2]),
    seatType: member('seatType', carOptions.seatType[isLeather(model) ? 0 : 1]),
    wheelDrive: member('wheelDrive', carOptions.wheelDrive[drive]),
    engineSize: engine,
  };
}

const pulls: readonly Body[] = ['suv', 'pickup', 'crossover'];
const isLeather = ({ price }: Model) => price > 90;

/** Nothing is odd about a new car or a large engine. */
function history({ isServicedAtAgency, isFromGulf }: Remark, isBrandNew: boolean, model: Model, dice: Dice) {
  const isLarge = model.cylinders > 4;
  const services = carOptions.serviceHistory.slice(0, isServicedAtAgency ? 1 : undefined);
  const missing = [...(pulls.includes(model.body) ? [] : ['Tow hitch']), ...(isLeather(model) ? [] : ['Cooled seats'])];
  return {
    gearType: member('gearType', carOptions.gearType[dice.chance(0.96) || isLarge ? 0 : 1]),
    fuelType: member('fuelType', carOptions.fuelType[dice.chance(0.93) || isLarge ? 0 : 2]),
    ...(isBrandNew ? {} : { serviceHistory: member('serviceHistory', dice.pick(services)) }),
    imported: member('imported', carOptions.imported[dice.chance(0.88) || isBrandNew || isFromGulf ? 0 : 1]),
    insuranceType: member('insuranceType', dice.pick(carOptions.insuranceTypes.slice(0, isBrandNew ? 1 : undefined))),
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
  const isBrandNew = age === 0 && dice.chance(0.7);
  const isSports = model.body === 'sports';
  return {
    make,
    model,
    trim: model.trims[step]!,
    age,
    isBrandNew,
    colour: dice.pick(carOptions.color.slice(0, isSports ? undefined : 7)),
    inside: dice.pick(carOptions.insideColor.slice(0, isSports ? undefined : 3)),
    worth: model.price * (1 + step * 0.12) * 0.89 ** age,
  };
}

const distanceOf = (dice: Dice, isBrandNew: boolean, age: number, usage = 1) =>
  isBrandNew ? dice.whole(0, 40) : Math.round(dice.whole(9, 24) * usage * (age + 0.5) * 2) * 500;

export function makeCars(count: number, people: readonly Person[], calendar: Calendar, dice: Dice): Car[] {
  const years = yearOptions(calendar.thisYear);
  const dealers = people.filter((person) => person.company && /Motors|Auto|Cars/.test(person.name));
  const owners = people.filter((person) => !person.company);
  const gallery = new Gallery(dice);

  const makeCar = (adId: number): Car => {
    const { make, model, trim, age, isBrandNew, colour, inside, worth } = pickCar(dice);
    const year = years.find((one) => one.name === String(calendar.thisYear - age))!;
    const seller = dice.pick(dice.chance(0.3) || isBrandNew ? dealers : owners);
    const place = dice.pick(places.filter(({ quarter }) => quarter !== 'yards'));
    const published = calendar.ago(Math.floor(dice.next() ** 1.7 * 45), dice);
    const isFeatured = dice.chance(0.2);
    const isPromoted = !isFeatured && dice.chance(0.12);
    const isSold = dice.chance(0.04);
    const known = { body: model.body, age, isBrandNew, isPrivate: !seller.company };
    const { title, description, implied } = remarksOn(known, seller.arabic ? 'ar' : 'en', dice);
    return {
      adId,
      ownerUid: seller.uid,
      status: isSold ? NEXT_AD_STATUS.SOLD : NEXT_AD_STATUS.PUBLISHED,
      title: `${make.name} ${model.name} ${trim.name} ${year.name}${title}`,
      description,
      price: Math.max(8000, Math.round(worth) * 1000 - (dice.chance(0.4) ? 500 : 0)),
      milage: distanceOf(dice, isBrandNew, age, implied.usage),
      vehicleMake: { makeId: make.id, makeName: make.name },
      vehicleModel: { modelId: model.id, modelName: model.name },
      vehicleTrim: { trimId: trim.id, trimName: trim.name },
      year: { yearId: year.id, yearName: year.name },
      color: { colorId: colour[0], colorName: words(colour) },
      insideColor: member('insideColor', inside),
      ...build(model, trim.name),
      ...history(implied, isBrandNew, model, dice),
      images: gallery.car(model.body, paints[colour[0]]!, inside[1].toLowerCase()).map((name, view) => ({
        image: { uri: stored(name), imageId: adId * 100 + view + 1 },
      })),
      styleGenerated: 1,
      urls: [{ urlAlias: `/${adId}` }],
      location: placeOfCar(place),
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
      labels: labelsFor({
        featured: isFeatured,
        promoted: isPromoted,
        isNew: isBrandNew,
        reduced: dice.chance(0.08),
      }),
    };
  };

  return Array.from({ length: count }, (_, index) => makeCar(310001 + index * 7));
}

export const member = (name: string, row: OptionRow) => ({ [`${name}Id`]: row[0], [`${name}Name`]: words(row) });
export const carFeature = (row: OptionRow) => ({ carFeature: { carFeatureId: row[0], carFeatureName: words(row) } });
