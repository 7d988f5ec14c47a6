import { Hono } from 'hono';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { FilterOption, FilterOrderEntry, OptionsByField } from '@/services/records/options';
import type { Infer } from '@/services/records/schema';
import type { VehicleAd, vehicleAdsSchema } from '@/services/records/vehicles';
import { getObjectProperty } from '@/utils/ValueHelpers';
import { type CarMake, carOptions, getYearOptions, makes } from '../data/carModels';
import type { Car } from '../data/cars';
import { carFilters } from '../data/filters';
import { districtOptions } from '../data/jobFields';
import { options } from '../localization';
import { type ApiRequest, type Env, getPage, HttpError, matchesKeywords } from '../request';
import { toCarDetails, toCarSummary } from '../responseRecords';
import { vehicleOwnerRoutes } from './owners';
import { vehiclePaymentRoutes } from './payments';
import { vehiclePostingRoutes } from './posting';
import { vehiclePermissionRoutes } from './postingPermissions';
import { createUploadUrls } from './uploads';

const { PUBLISHED, UNPUBLISHED, SOLD } = NEXT_AD_STATUS;

const toNumber = (value: unknown) => Number(value);

const comparators: Record<string, (a: Car, b: Car) => number> = {
  price_asc: (a, b) => a.price - b.price,
  price_desc: (a, b) => b.price - a.price,
  milage_asc: (a, b) => a.milage - b.milage,
  milage_desc: (a, b) => b.milage - a.milage,
  yearId_asc: (a, b) => toNumber(a.year.yearName) - toNumber(b.year.yearName),
  yearId_desc: (a, b) => toNumber(b.year.yearName) - toNumber(a.year.yearName),
  createdDate_desc: (a, b) => b.publishDate.localeCompare(a.publishDate),
  createdDate_asc: (a, b) => a.publishDate.localeCompare(b.publishDate),
  updatedAt_desc: (a, b) => b.updatedAt.localeCompare(a.updatedAt),
  updatedAt_asc: (a, b) => a.updatedAt.localeCompare(b.updatedAt),
};

const compareByDefault = (a: Car, b: Car) =>
  Number(b.isFeatured) - Number(a.isFeatured) || b.publishDate.localeCompare(a.publishDate);

/** An empty list of wanted values doesn't filter anything. */
const isWanted = (wanted: readonly (string | number)[], value: unknown) =>
  wanted.length === 0 || wanted.map(String).includes(String(value));

function isSoldBy({ user }: Car, seller: string) {
  const { name, username } = user as { name: string; username: string };
  return name === seller || username === seller;
}

const arabicMakes = new Map(makes.map(({ id, arabic }) => [id, arabic]));

/** The name that users search for, with the make in English and Arabic. */
const getSearchName = ({ vehicleMake: { makeId, makeName }, vehicleModel, vehicleTrim, year }: Car) =>
  [makeName, arabicMakes.get(makeId), vehicleModel.modelName, vehicleTrim?.trimName, year.yearName].join(' ');

function createFilter(request: ApiRequest): (car: Car) => boolean {
  const createRangeFilter = (minField: string, maxField: string) => {
    const [min, max] = [request.number(minField), request.number(maxField)];
    // Cars without this value only match if there is no limit.
    return (value: unknown) =>
      (min === undefined || toNumber(value) >= min) && (max === undefined || toNumber(value) <= max);
  };
  const isPriceInRange = createRangeFilter('priceMin', 'priceMax');
  const isMileageInRange = createRangeFilter('milageMin', 'milageMax');
  const isYearInRange = createRangeFilter('yearMin', 'yearMax');
  const isEngineInRange = createRangeFilter('engineSizeMin', 'engineSizeMax');
  const getTexts = (...keys: string[]) => keys.flatMap((key) => request.texts(key));
  const makes = getTexts('vehicleMakes', 'make');
  const models = getTexts('vehicleModels', 'model');
  const trims = getTexts('vehicleTrims', 'trim');
  /** Compares the ids in a field of the request with one in the car, such as `car.color.colorId`. */
  const matchesId = (requestField: string, carField: string, idField: string) => {
    const wantedIds = request.texts(requestField);
    return (car: Car) => isWanted(wantedIds, getObjectProperty(car[carField], idField));
  };
  const optionFilters = [
    matchesId('colorIds', 'color', 'colorId'),
    matchesId('fuelTypeIds', 'fuelType', 'fuelTypeId'),
    matchesId('gearTypeIds', 'gearType', 'gearTypeId'),
    matchesId('cylinderIds', 'cylinder', 'cylinderId'),
    matchesId('vehicleMakeIds', 'vehicleMake', 'makeId'),
  ];
  const isBrandNew = request.flag('isBrandNew');
  const seller = request.text('user');
  const keyword = request.text('keyword');
  return (car) =>
    isPriceInRange(car.price) &&
    isMileageInRange(car.milage) &&
    isYearInRange(car.year.yearName) &&
    isEngineInRange(car.engineSize) &&
    isWanted(makes, car.vehicleMake.makeName) &&
    isWanted(models, car.vehicleModel.modelName) &&
    isWanted(trims, car.vehicleTrim?.trimName) &&
    optionFilters.every((matchesOption) => matchesOption(car)) &&
    (isBrandNew === undefined || car.isBrandNew === isBrandNew) &&
    (seller === '' || isSoldBy(car, seller)) &&
    matchesKeywords(keyword, getSearchName(car), car.title, car.description, car.color, car.location.locationName);
}

function replyWithCars(request: ApiRequest, cars: readonly Car[], extraFields: { isFavorite?: boolean } = {}) {
  const order = request.text('sort_by');
  const sorted = [...cars].sort(comparators[order] ?? compareByDefault);
  const { rows, total } = getPage(sorted, request.number('cur_page'), request.number('per_page'));
  return request.respond<Infer<typeof vehicleAdsSchema>>({
    adsCar: rows.map((car) => ({ ...toCarSummary(request, car), ...extraFields })),
    meta: { totalResults: total },
  });
}

/** Throws a 404 error if there is no such car, or if it is another user's unpublished one. */
function requireCar(request: ApiRequest, id: number): Car {
  const car = request.market.cars.find((candidate) => candidate.adId === id);
  if (!car || (car.status === UNPUBLISHED && car.ownerUid !== request.person?.uid)) {
    throw new HttpError(404, 'This car is no longer here.');
  }
  return car;
}

const equalsIgnoringCase = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();
const toUntranslatedOptions = (rows: readonly { id: number; name: string }[]) =>
  rows.map(({ id, name }) => ({ id, name, translation: { en: name, ar: name } }));

export const vehicleRoutes = new Hono<Env>()
  .route('/', vehicleOwnerRoutes)
  .route('/', vehiclePaymentRoutes)
  .route('/', vehiclePostingRoutes)
  .route('/', vehiclePermissionRoutes)
  .get('/filters', (c) => {
    const { request } = c.var;
    return request.respond<OptionsByField>({
      vehicleMakes: makes.map(({ id, name, arabic }) => ({ id, name, translation: { en: name, ar: arabic } })),
      years: getYearOptions(request.market.start.getUTCFullYear()),
      location: districtOptions,
      ...Object.fromEntries(Object.entries(carOptions).map(([name, rows]) => [name, options(rows)])),
    });
  })
  .get('/filters/vehicle-models', (c) => {
    const { request } = c.var;
    const id = request.number('make-id');
    const wantedNames = request.texts('make-name');
    const matching = makes.filter(
      (make) => make.id === id || wantedNames.some((name) => equalsIgnoringCase(name, make.name)),
    );
    // More models than usual, to try long lists.
    const createExtraModels = ({ id, name }: CarMake) =>
      Array.from({ length: request.market.size.models }, (_, index) => ({
        id: id * 100_000 + index,
        name: `${name} Series ${index + 1}`,
      }));
    return request.respond<readonly FilterOption[]>(
      toUntranslatedOptions(matching.flatMap((make) => [...make.models, ...createExtraModels(make)])),
    );
  })
  .get('/filters/vehicle-trims', (c) => {
    const { request } = c.var;
    const id = request.number('model-id');
    const wantedNames = request.texts('model-name');
    const wantedMakes = request.texts('vehicle-makes');
    const models = makes
      .filter(({ id: makeId, name }) => isWanted(wantedMakes, makeId) || isWanted(wantedMakes, name))
      .flatMap((make) => make.models);
    const matching = models.filter(
      (model) => model.id === id || wantedNames.some((name) => equalsIgnoringCase(name, model.name)),
    );
    return request.respond<readonly FilterOption[]>(toUntranslatedOptions(matching.flatMap((model) => model.trims)));
  })
  .get('/vehicles/filters-order', (c) =>
    c.var.request.respond<{ data: readonly FilterOrderEntry[] }>({ data: carFilters }),
  )
  .get('/vehicles', (c) => {
    const { request } = c.var;
    const published = request.market.cars.filter((car) => car.status === PUBLISHED);
    return replyWithCars(request, published.filter(createFilter(request)));
  })
  .get('/vehicles/id', (c) => {
    const { request } = c.var;
    const car = requireCar(request, request.requireNumber('id'));
    return request.respond<VehicleAd>(toCarDetails(request, car));
  })
  // No sign-in is needed: the app opens this URL in a browser, which sends no token.
  .get('/vehicles/:id/reports', (c) => c.redirect(`/web/reports/${c.req.param('id')}`))
  .post('/vehicles/report', (c) => {
    requireCar(c.var.request, c.var.request.requireNumber('ad_id'));
    return c.var.request.respond({ message: 'Thank you. We will check this car.' });
  })
  .get('/vehicles/generateSignedURL', (c) => c.var.request.respond(createUploadUrls(c.var.request, 'vehicles')))
  .get('/favorite', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const ids = request.numbers('adIds').filter((id) => request.isFavourite('vehicles', id));
    return request.respond(ids.map((adId) => ({ adId })));
  })
  .get('/favorite/ads', (c) => {
    const { request } = c.var;
    request.requireSignedIn();
    const savedCars = request.market.cars.filter((car) => request.isFavourite('vehicles', car.adId));
    return replyWithCars(request, savedCars, { isFavorite: true });
  })
  .post('/favorite/mark', (c) => {
    const { request } = c.var;
    const { adId } = requireCar(request, request.requireNumber('adId'));
    request.setFavourite('vehicles', adId, true);
    return request.respond({ message: 'Saved.' }, 201);
  })
  .post('/favorite/un-mark', (c) => {
    c.var.request.setFavourite('vehicles', c.var.request.requireNumber('adId'), false);
    return c.var.request.respond({ message: 'Removed.' });
  })
  .get('/dashboard/list', (c) => {
    const { request } = c.var;
    const { uid } = request.requireSignedIn();
    const wantedStatuses = request.texts('status');
    const hidesSoldCars = request.flag('hide_sold_ads');
    const ownCars = request.market.cars.filter(
      (car) =>
        car.ownerUid === uid &&
        isWanted(wantedStatuses, car.status) &&
        !(hidesSoldCars && car.status === SOLD) &&
        matchesKeywords(request.text('keyword'), getSearchName(car), car.title),
    );
    return replyWithCars(request, ownCars);
  });
