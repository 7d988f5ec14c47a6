import { carOptions, getYearOptions, makes } from '../data/carModels';
import { type Car, carFeature, toCarLocation, toIdAndName } from '../data/cars';
import { propertyCategories } from '../data/categories';
import { districts, foreignCities } from '../data/districts';
import { type Home, perMonth, SHARED, toPropertyLocation, toPropertyTypeFields } from '../data/homes';
import { propertyOptions } from '../data/propertyKinds';
import { type OptionRow, toNamedOption } from '../localization';
import { type ApiRequest, HttpError } from '../request';

// Parses the posting forms for cars and properties. When an ad is edited, fields that weren't sent keep their values.

interface AdForm {
  /** Fields in which the user selects one of the options in `rows`. The form sends the option's id in `idField`. */
  choices: readonly (readonly [name: string, idField: string, rows: readonly OptionRow[]])[];
  texts: readonly string[];
  flags: readonly string[];
}

/**
 * Returns the fields that were sent. An emptied field is undefined, which removes the old value. `toRecord` turns a
 * selected option into what the ad stores.
 */
function parseFormFields(
  { choices, texts, flags }: AdForm,
  request: ApiRequest,
  toRecord: (name: string, row: OptionRow) => unknown,
) {
  const isSent = (name: string) => name in request.fields;
  const ad: Record<string, unknown> = {};
  for (const [name, idField, rows] of choices) {
    const selectedRow = rows.find(([id]) => id === request.number(idField));
    if (isSent(idField)) ad[name] = selectedRow && toRecord(name, selectedRow);
  }
  for (const name of texts) if (isSent(name)) ad[name] = request.text(name) || undefined;
  for (const name of flags) if (isSent(name)) ad[name] = request.flag(name);
  return ad;
}

/**
 * Returns the option rows of the ad's features. New ads send all their features, edited ads only those that were added
 * or removed. Cars and properties use different field names.
 */
function parseFeatures(request: ApiRequest, rows: readonly OptionRow[], oldIds: readonly number[] = []) {
  const getIds = (...names: string[]) => names.flatMap((name) => request.numbers(name));
  const removedIds = getIds('removeFeatures', 'removeCarFeatures');
  const featureIds = [
    ...oldIds.filter((id) => !removedIds.includes(id)),
    ...getIds('features', 'carFeatures', 'addFeatures', 'addCarFeatures'),
  ];
  return featureIds.flatMap((featureId) => rows.filter(([id]) => id === featureId));
}

const CONTACT_FIELDS = [1, 2, 3].flatMap((index) => [`contactMobile_${index}`, `contactWhatsapp_${index}`]);

const carForm: AdForm = {
  choices: [
    ['color', 'colorId', carOptions.color],
    ['insideColor', 'insideColorId', carOptions.insideColor],
    ['seat', 'seatsId', carOptions.seats],
    ['seatType', 'seatTypeId', carOptions.seatType],
    ['door', 'doorId', carOptions.door],
    ['fuelType', 'fuelTypeId', carOptions.fuelType],
    ['gearType', 'gearTypeId', carOptions.gearType],
    ['wheelDrive', 'wheelDriveId', carOptions.wheelDrive],
    ['cylinder', 'cylinderId', carOptions.cylinders],
    ['serviceHistory', 'serviceHistoryId', carOptions.serviceHistory],
    ['imported', 'importedId', carOptions.imported],
    ['insuranceType', 'insuranceTypeId', carOptions.insuranceTypes],
  ],
  texts: ['engineSize', 'warrantyExpireDate', 'contactEmail', ...CONTACT_FIELDS],
  flags: ['underWarranty', 'isComputerChecked'],
};

/** Returns the car's uploaded reports: the old ones without those that the user removed, then the new ones. */
function parseReports(request: ApiRequest, oldReports: Car['reports'] = []) {
  const removedIds = request.numbers('removeReports');
  const keptReports = oldReports.filter(({ image }) => !removedIds.includes(image.imageId));
  const lastId = Math.max(0, ...keptReports.map(({ image }) => image.imageId));
  const newReports = request.fields.reports ?? request.fields.addReports ?? [];
  return [
    ...keptReports,
    ...newReports.map((file, index) => ({ image: { ...(file as object), imageId: lastId + 1 + index } })),
  ];
}

export function parseCarForm(request: ApiRequest, editedCar?: Car) {
  const make = makes.find(({ id }) => id === request.number('makeId'));
  const model = make?.models.find(({ id }) => id === request.number('modelId'));
  const trim = model?.trims.find(({ id }) => id === request.number('trimId'));
  const year = getYearOptions(request.market.start.getUTCFullYear()).find(({ id }) => id === request.number('yearId'));
  const district = districts.find(({ area: [id] }) => id === request.number('locationId'));
  if (!make || !model || !year || !district) throw new HttpError(422, 'Please choose make, model, year and place.');
  const oldFeatureIds = editedCar?.carFeatures.map(({ carFeature }) => carFeature.carFeatureId);
  return {
    ...parseFormFields(carForm, request, toIdAndName),
    title: request.text('title'),
    description: request.text('description'),
    price: request.number('price') ?? 0,
    milage: request.number('milage') ?? 0,
    vehicleMake: { makeId: make.id, makeName: make.name },
    vehicleModel: { modelId: model.id, modelName: model.name },
    vehicleTrim: trim && { trimId: trim.id, trimName: trim.name },
    year: { yearId: year.id, yearName: year.name },
    isBrandNew: request.flag('isBrandNew') ?? false,
    location: toCarLocation(district),
    carFeatures: parseFeatures(request, carOptions.carFeatures, oldFeatureIds).map(carFeature),
    reports: parseReports(request, editedCar?.reports),
  };
}

const { feature: homeFeatures, fitting, downPayment, ...otherOptions } = propertyOptions;
const propertyForm: AdForm = {
  choices: [
    ...Object.entries(otherOptions).map(([name, rows]) => [name, `${name}Id`, rows] as const),
    ['fittings', 'fittingsId', fitting],
    ['downPayment', 'downpaymentId', downPayment],
  ],
  texts: [
    'street',
    'building',
    'squareMeters',
    'referenceNumber',
    'commissionValue',
    'downpaymentValue',
    'contactMobile',
    'contactWhatsapp',
    'contactEmail',
  ],
  flags: ['approximateLocation', 'readyToMove', 'hasKahramaa', 'hasInternet'],
};

/** The app expects "Per Month" and "Per Day" in English, so they aren't translated. */
const toPropertyOption = (_: string, row: OptionRow) =>
  row[1].startsWith('Per ') ? { id: row[0], name: row[1] } : toNamedOption(row);

function parsePropertyType(request: ApiRequest) {
  const typeId = request.number('propertyTypeId');
  for (const category of propertyCategories) {
    const type = category.types.find(([id]) => id === typeId);
    if (type) return toPropertyTypeFields(category, type);
  }
  throw new HttpError(422, 'Please choose a type.');
}

function parseLocation(request: ApiRequest): Home['location'] {
  const district = districts.find(({ area: [id] }) => id === request.number('areaId'));
  const location = district ?? foreignCities.find(({ city: [id] }) => id === request.number('cityId'));
  if (!location) throw new HttpError(422, 'Please choose a place.');
  const [lat, lon] = [request.number('latitude'), request.number('longitude')];
  return { ...toPropertyLocation(location), geo: lat && lon ? { lat, lon } : undefined };
}

export function parsePropertyForm(request: ApiRequest, editedHome?: Home) {
  const oldFeatureIds = editedHome?.features.map(({ id }) => id);
  return {
    // The form for shared rooms doesn't ask for the period of the rent.
    ...(request.number('propertyTypeId') === SHARED ? { priceFrequency: perMonth } : {}),
    ...parseFormFields(propertyForm, request, toPropertyOption),
    ...parsePropertyType(request),
    location: parseLocation(request),
    title: request.text('title'),
    description: request.text('description'),
    price: request.number('price') ?? 0,
    features: parseFeatures(request, homeFeatures, oldFeatureIds).map(toNamedOption),
  };
}
