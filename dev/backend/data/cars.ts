import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { type OptionRow, Words, words } from '../words';
import { type Body, carOptions, type Model, makes, yearOptions } from './carModels';
import type { Dice } from './dice';
import { Gallery, stored } from './gallery';
import { type Label, labels } from './labels';
import type { Person } from './people';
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

/** What is known of a car when its text is picked. The rest follows from the text. */
interface Known {
  body: Body;
  age: number;
  isPrivate: boolean;
}
type Remark = readonly [text: string, isTrue?: (car: Known) => boolean];

interface Remarks {
  title: readonly string[];
  body: readonly Remark[];
  end: readonly string[];
  /** Of a car that nobody has driven yet. */
  fresh: readonly [title: string, body: string];
}

const isPrivate = (car: Known) => car.isPrivate;
const isFamilyCar = ({ isPrivate, age, body }: Known) => isPrivate && age > 1 && body !== 'sports';

const remarks: Record<'en' | 'ar', Remarks> = {
  en: {
    title: ['', '', 'single owner', 'agency maintained', 'very clean', 'low mileage', 'urgent sale', 'no accidents'],
    body: [
      ['First owner, all services done at the agency with invoices. Original paint, never had an accident.', isPrivate],
      ['Family car, driven mostly between home and school. New tyres and battery since last summer.', isFamilyCar],
      ['Very well kept and garaged, with two keys. You can bring your own mechanic.'],
      ['Selling because I get a company car. The Istimara has just been renewed.', isPrivate],
      ['Clean inside and out, everything works, AC is ice cold. Small scratch on the rear bumper.'],
      [
        'Bought new in Doha, GCC specs. Ceramic coating and tint done last year.',
        ({ isPrivate, age }) => isPrivate && age > 0,
      ],
    ],
    end: [
      'Price is slightly negotiable.',
      'Serious buyers only, please call after 4 pm.',
      'No exchange, thank you.',
      'WhatsApp for more pictures.',
    ],
    fresh: [
      'zero km',
      'Never registered, with full agency warranty and the first service free. Delivery on the same day.',
    ],
  },
  ar: {
    title: [''],
    body: [
      ['السيارة مالك أول وكل الصيانة في الوكالة مع الفواتير، صبغ الوكالة وبدون حوادث.', isPrivate],
      ['سيارة عائلية استعمال خفيف، التواير والبطارية جدد من الصيف الماضي.', isFamilyCar],
      ['نظيفة من الداخل والخارج والمكيف ممتاز، الفحص على حساب المشتري.'],
      ['سبب البيع السفر، والاستمارة مجددة.', isPrivate],
    ],
    end: ['السعر قابل للتفاوض البسيط.', 'الرجاء الاتصال بعد العصر.', 'للجادين فقط، ولا يوجد بدل.'],
    fresh: ['', 'السيارة جديدة لم تسجل بعد مع ضمان الوكالة الكامل، والتسليم في نفس اليوم.'],
  },
};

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

/** What the seller's text says of the car is so, and nothing is odd about a new one or a large engine. */
function history(text: string, isBrandNew: boolean, model: Model, dice: Dice) {
  const isLarge = model.cylinders > 4;
  const services = carOptions.serviceHistory.slice(0, /agency|الوكالة/.test(text) ? 1 : undefined);
  const missing = [...(pulls.includes(model.body) ? [] : ['Tow hitch']), ...(isLeather(model) ? [] : ['Cooled seats'])];
  return {
    gearType: member('gearType', carOptions.gearType[dice.chance(0.96) || isLarge ? 0 : 1]),
    fuelType: member('fuelType', carOptions.fuelType[dice.chance(0.93) || isLarge ? 0 : 2]),
    ...(isBrandNew ? {} : { serviceHistory: member('serviceHistory', dice.pick(services)) }),
    imported: member('imported', carOptions.imported[dice.chance(0.88) || isBrandNew || text.includes('GCC') ? 0 : 1]),
    insuranceType: member('insuranceType', dice.pick(carOptions.insuranceTypes.slice(0, isBrandNew ? 1 : undefined))),
    carFeatures: dice
      .shuffle(carOptions.carFeatures)
      .slice(0, dice.whole(3, 8))
      .filter(([, name]) => !missing.includes(name))
      .map(carFeature),
  };
}

function textOf(named: string, language: 'en' | 'ar', isBrandNew: boolean, car: Known, dice: Dice) {
  const { title, body, end, fresh } = remarks[language];
  const fitting = body.filter(([, isTrue]) => !isTrue || isTrue(car));
  const [remark, text] = isBrandNew ? fresh : [dice.pick(title), `${dice.pick(fitting)[0]} ${dice.pick(end)}`];
  return { title: remark ? `${named}, ${remark}` : named, description: text };
}

export function makeCars(count: number, people: readonly Person[], calendar: Calendar, dice: Dice): Car[] {
  const years = yearOptions(calendar.thisYear);
  const dealers = people.filter((person) => person.company && /Motors|Auto|Cars/.test(person.name));
  const owners = people.filter((person) => !person.company);
  const gallery = new Gallery(dice);

  const makeCar = (adId: number): Car => {
    const make = dice.pick(makes);
    const model = dice.pick(make.models.filter(({ trims }) => trims.length > 0));
    const step = dice.whole(0, model.trims.length - 1);
    const trim = model.trims[step]!;
    const age = dice.chance(0.12) ? 0 : dice.whole(1, 13);
    const year = years.find((one) => one.name === String(calendar.thisYear - age))!;
    const isBrandNew = age === 0 && dice.chance(0.7);
    const worth = model.price * (1 + step * 0.12) * 0.89 ** age;
    const colour = dice.pick(model.body === 'sports' ? carOptions.color : carOptions.color.slice(0, 7));
    const inside = dice.pick(model.body === 'sports' ? carOptions.insideColor : carOptions.insideColor.slice(0, 3));
    const dealer = dice.chance(0.3) || isBrandNew;
    const seller = dice.pick(dealer ? dealers : owners);
    const place = dice.pick(places.filter(({ quarter }) => quarter !== 'yards'));
    const published = calendar.ago(Math.floor(dice.next() ** 1.7 * 45), dice);
    const isFeatured = dice.chance(0.2);
    const isPromoted = !isFeatured && dice.chance(0.12);
    const status = dice.chance(0.04) ? NEXT_AD_STATUS.SOLD : NEXT_AD_STATUS.PUBLISHED;
    const named = `${make.name} ${model.name} ${trim.name} ${year.name}`;
    const car = { body: model.body, age, isPrivate: !dealer };
    const { title, description } = textOf(named, seller.arabic ? 'ar' : 'en', isBrandNew, car, dice);
    const text = `${title} ${description}`;
    const usage = /low mileage|home and school|استعمال خفيف/.test(text) ? 0.3 : 1;
    return {
      adId,
      ownerUid: seller.uid,
      status,
      title,
      description,
      price: Math.max(8000, Math.round(worth) * 1000 - (dice.chance(0.4) ? 500 : 0)),
      milage: isBrandNew ? dice.whole(0, 40) : Math.round(dice.whole(9, 24) * usage * (age + 0.5) * 2) * 500,
      vehicleMake: { makeId: make.id, makeName: make.name },
      vehicleModel: { modelId: model.id, modelName: model.name },
      vehicleTrim: { trimId: trim.id, trimName: trim.name },
      year: { yearId: year.id, yearName: year.name },
      color: { colorId: colour[0], colorName: words(colour) },
      insideColor: member('insideColor', inside),
      ...build(model, trim.name),
      ...history(text, isBrandNew, model, dice),
      images: gallery.car(model.body, paints[colour[0]]!, inside[1].toLowerCase()).map((name, view) => ({
        image: { uri: stored(name), imageId: adId * 100 + view + 1 },
      })),
      styleGenerated: 1,
      urls: [{ urlAlias: `/${adId}` }],
      location: placeOfCar(place),
      user: sellerOf(seller, calendar.ago(seller.memberFor, dice)),
      contactMobile_1: seller.phone,
      contactEmail: seller.mail,
      contactWhatsapp_1: dice.chance(0.7) || description.includes('WhatsApp') ? seller.phone : '',
      publishDate: published,
      updatedAt: published,
      isPromoted,
      isFeatured,
      isBrandNew,
      isBasic: !dealer,
      isComputerChecked: adId % 3 === 0,
      ...(age < 4 && { underWarranty: true, warrantyExpireDate: `${calendar.thisYear - age + 4}-11-15` }),
      labels: [
        ...(isFeatured ? [labels.featured] : []),
        ...(isPromoted ? [labels.promoted] : []),
        ...(isBrandNew ? [labels.isNew] : []),
        ...(dice.chance(0.08) ? [labels.reduced] : []),
      ],
    };
  };

  return Array.from({ length: count }, (_, index) => makeCar(310001 + index * 7));
}

export const member = (name: string, row: OptionRow) => ({ [`${name}Id`]: row[0], [`${name}Name`]: words(row) });
export const carFeature = (row: OptionRow) => ({ carFeature: { carFeatureId: row[0], carFeatureName: words(row) } });
