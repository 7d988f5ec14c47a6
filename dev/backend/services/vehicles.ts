import { Hono } from 'hono';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { FilterOption, FilterOrderEntry, OptionLists } from '@/services/records/options';
import type { Infer } from '@/services/records/schema';
import type { VehicleAd, vehicleAdsSchema } from '@/services/records/vehicles';
import { carOptions, type Make, makes, yearOptions } from '../data/carModels';
import type { Car } from '../data/cars';
import { carFilters } from '../data/filters';
import { areas } from '../data/jobChoices';
import { type Asked, type Env, matches, page, Refusal } from '../request';
import { sendCar, sendCarDetail } from '../sends';
import { options } from '../words';
import { vehicleOwners } from './owners';
import { vehiclePayments } from './payments';
import { vehiclePosting } from './posting';
import { vehicleRights } from './postingRights';
import { signUploads } from './uploads';

const number = (value: unknown) => Number(value);

const sorts: Record<string, (one: Car, other: Car) => number> = {
  price_asc: (one, other) => one.price - other.price,
  price_desc: (one, other) => other.price - one.price,
  milage_asc: (one, other) => one.milage - other.milage,
  milage_desc: (one, other) => other.milage - one.milage,
  yearId_asc: (one, other) => number(one.year.yearName) - number(other.year.yearName),
  yearId_desc: (one, other) => number(other.year.yearName) - number(one.year.yearName),
  createdDate_desc: (one, other) => other.publishDate.localeCompare(one.publishDate),
  createdDate_asc: (one, other) => one.publishDate.localeCompare(other.publishDate),
  updatedAt_desc: (one, other) => other.updatedAt.localeCompare(one.updatedAt),
  updatedAt_asc: (one, other) => one.updatedAt.localeCompare(other.updatedAt),
};

/** Promoted ads first, then the newest. */
const usual = (one: Car, other: Car) =>
  Number(other.isFeatured) - Number(one.isFeatured) || other.publishDate.localeCompare(one.publishDate);

/** A list in the search narrows only when it is there. */
const oneOf = (wanted: readonly (string | number)[], value: unknown) =>
  wanted.length === 0 || wanted.map(String).includes(String(value));

/** Sellers are known by either of their names. */
function sells({ user }: Car, seller: string) {
  const { name, username } = user as { name: string; username: string };
  return name === seller || username === seller;
}

const arabicMakes = new Map(makes.map(({ id, arabic }) => [id, arabic]));

/** What the app calls a car, whatever its seller has written; the make in both languages. */
const nameOf = ({ vehicleMake: { makeId, makeName }, vehicleModel, vehicleTrim, year }: Car) =>
  [makeName, arabicMakes.get(makeId), vehicleModel.modelName, vehicleTrim?.trimName, year.yearName].join(' ');

function fits(asked: Asked): (car: Car) => boolean {
  const within = (low: string, high: string) => {
    const [from, to] = [asked.number(low), asked.number(high)];
    // What a seller has left out is missed only by those who ask for it.
    return (value: unknown) =>
      (from === undefined || number(value) >= from) && (to === undefined || number(value) <= to);
  };
  const price = within('priceMin', 'priceMax');
  const milage = within('milageMin', 'milageMax');
  const year = within('yearMin', 'yearMax');
  const engine = within('engineSizeMin', 'engineSizeMax');
  const named = (...keys: string[]) => keys.flatMap((key) => asked.texts(key));
  const make = named('vehicleMakes', 'make');
  const model = named('vehicleModels', 'model');
  const trim = named('vehicleTrims', 'trim');
  const ids = (key: string, member: string, field: string) => {
    const wanted = asked.texts(key);
    return (car: Car) => oneOf(wanted, (car[member] as Record<string, unknown> | undefined)?.[field]);
  };
  const chosen = [
    ids('colorIds', 'color', 'colorId'),
    ids('fuelTypeIds', 'fuelType', 'fuelTypeId'),
    ids('gearTypeIds', 'gearType', 'gearTypeId'),
    ids('cylinderIds', 'cylinder', 'cylinderId'),
    ids('vehicleMakeIds', 'vehicleMake', 'makeId'),
  ];
  const brandNew = asked.flag('isBrandNew');
  const seller = asked.text('user');
  const keyword = asked.text('keyword');
  return (car) =>
    price(car.price) &&
    milage(car.milage) &&
    year(car.year.yearName) &&
    engine(car.engineSize) &&
    oneOf(make, car.vehicleMake.makeName) &&
    oneOf(model, car.vehicleModel.modelName) &&
    oneOf(trim, car.vehicleTrim?.trimName) &&
    chosen.every((choice) => choice(car)) &&
    (brandNew === undefined || car.isBrandNew === brandNew) &&
    (seller === '' || sells(car, seller)) &&
    matches(keyword, nameOf(car), car.title, car.description, car.color, car.location.locationName);
}

function list(asked: Asked, cars: readonly Car[]) {
  const by = asked.text('sort_by');
  const sorted = [...cars].sort(sorts[by] ?? usual);
  const { rows, total } = page(sorted, asked.number('cur_page'), asked.number('per_page'));
  return asked.reply<Infer<typeof vehicleAdsSchema>>({
    adsCar: rows.map((car) => sendCar(asked, car)),
    meta: { totalResults: total },
  });
}

function carOf(asked: Asked, name: string): Car {
  const id = asked.id(name);
  const car = asked.market.cars.find((one) => one.adId === id);
  if (!car || (car.status === NEXT_AD_STATUS.UNPUBLISHED && car.ownerUid !== asked.person?.uid)) {
    throw new Refusal(404, 'This car is no longer here.');
  }
  return car;
}

const sameText = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();
const choices = (rows: readonly { id: number; name: string }[]) =>
  rows.map(({ id, name }) => ({ id, name, translation: { en: name, ar: name } }));

export const vehicles = new Hono<Env>()
  .route('/', vehicleOwners)
  .route('/', vehiclePayments)
  .route('/', vehiclePosting)
  .route('/', vehicleRights)
  .get('/filters', (c) => {
    const { asked } = c.var;
    return asked.reply<OptionLists>({
      vehicleMakes: makes.map(({ id, name, arabic }) => ({ id, name, translation: { en: name, ar: arabic } })),
      years: yearOptions(asked.market.start.getUTCFullYear()),
      location: areas,
      ...Object.fromEntries(Object.entries(carOptions).map(([name, rows]) => [name, options(rows)])),
    });
  })
  .get('/filters/vehicle-models', (c) => {
    const { asked } = c.var;
    const id = asked.number('make-id');
    const wanted = asked.texts('make-name');
    const found = makes.filter((make) => make.id === id || wanted.some((name) => sameText(name, make.name)));
    const more = ({ id, name }: Make) =>
      Array.from({ length: asked.market.size.models }, (_, index) => ({
        id: id * 100_000 + index,
        name: `${name} Series ${index + 1}`,
      }));
    return asked.reply<readonly FilterOption[]>(choices(found.flatMap((make) => [...make.models, ...more(make)])));
  })
  .get('/filters/vehicle-trims', (c) => {
    const { asked } = c.var;
    const id = asked.number('model-id');
    const wanted = asked.texts('model-name');
    const named = asked.texts('vehicle-makes');
    const models = makes
      .filter(({ id: makeId, name }) => oneOf(named, makeId) || oneOf(named, name))
      .flatMap((make) => make.models);
    const found = models.filter((model) => model.id === id || wanted.some((name) => sameText(name, model.name)));
    return asked.reply<readonly FilterOption[]>(choices(found.flatMap((model) => model.trims)));
  })
  .get('/vehicles/filters-order', (c) => c.var.asked.reply<{ data: readonly FilterOrderEntry[] }>({ data: carFilters }))
  .get('/vehicles', (c) => {
    const { asked } = c.var;
    const published = asked.market.cars.filter((car) => car.status === NEXT_AD_STATUS.PUBLISHED);
    return list(asked, published.filter(fits(asked)));
  })
  .get('/vehicles/id', (c) => c.var.asked.reply<VehicleAd>(sendCarDetail(c.var.asked, carOf(c.var.asked, 'id'))))
  // A browser opens the report, and sends no token.
  .get('/vehicles/:id/reports', (c) => c.redirect(`/web/reports/${c.req.param('id')}`))
  .post('/vehicles/report', (c) => {
    carOf(c.var.asked, 'ad_id');
    return c.var.asked.reply({ message: 'Thank you. We will check this car.' });
  })
  .get('/vehicles/generateSignedURL', (c) => c.var.asked.reply(signUploads(c.var.asked, 'vehicles')))
  .get('/favorite', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    const ids = asked.numbers('adIds').filter((id) => asked.saved('vehicles', id));
    return asked.reply(ids.map((adId) => ({ adId })));
  })
  .get('/favorite/ads', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    return list(
      asked,
      asked.market.cars.filter((car) => asked.saved('vehicles', car.adId)),
    );
  })
  .post('/favorite/mark', (c) => {
    c.var.asked.save('vehicles', carOf(c.var.asked, 'adId').adId, true);
    return c.var.asked.reply({ message: 'Saved.' }, 201);
  })
  .post('/favorite/un-mark', (c) => {
    c.var.asked.save('vehicles', c.var.asked.id('adId'), false);
    return c.var.asked.reply({ message: 'Removed.' });
  })
  .get('/dashboard/list', (c) => {
    const { asked } = c.var;
    const { uid } = asked.signedIn;
    const status = asked.texts('status');
    const hidden = asked.flag('hide_sold_ads') ? NEXT_AD_STATUS.SOLD : undefined;
    const own = asked.market.cars.filter(
      (car) => car.ownerUid === uid && oneOf(status, car.status) && car.status !== hidden,
    );
    return list(
      asked,
      own.filter((car) => matches(asked.text('keyword'), nameOf(car), car.title)),
    );
  });
