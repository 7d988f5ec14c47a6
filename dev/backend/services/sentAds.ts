import { carOptions, makes, yearOptions } from '../data/carModels';
import { type Car, carFeature, member, placeOfCar } from '../data/cars';
import { propertyCategories } from '../data/categories';
import { homeOptions } from '../data/homeKinds';
import { type Home, kindIn, locationOf } from '../data/homes';
import { citiesAbroad, places } from '../data/places';
import { type Asked, Refusal } from '../request';
import { named, type OptionRow } from '../words';

// Turns what the forms of cars and homes send into members of the ad. A member whose field was not sent stays as it was.

interface Form {
  choices: readonly (readonly [member: string, sentAs: string, rows: readonly OptionRow[]])[];
  texts: readonly string[];
  flags: readonly string[];
}

/** The members that were sent; `undefined` stands for what the seller has emptied. */
function answersTo({ choices, texts, flags }: Form, asked: Asked, write: (name: string, row: OptionRow) => unknown) {
  const isSent = (name: string) => name in asked.fields;
  return Object.fromEntries<unknown>([
    ...choices.flatMap(([name, sentAs, rows]) => {
      const row = rows.find(([id]) => id === asked.number(sentAs));
      return isSent(sentAs) ? [[name, row && write(name, row)] as const] : [];
    }),
    ...texts.filter(isSent).map((name) => [name, asked.text(name) || undefined] as const),
    ...flags.filter(isSent).map((name) => [name, asked.flag(name)] as const),
  ]);
}

/** A new ad names all its features, a changed one those that have come and gone. */
function featuresOf(asked: Asked, rows: readonly OptionRow[], had: readonly number[] = []) {
  const sent = (...names: string[]) => names.flatMap((name) => asked.numbers(name));
  const gone = sent('removeFeatures', 'removeCarFeatures');
  const has = [
    ...had.filter((id) => !gone.includes(id)),
    ...sent('features', 'carFeatures', 'addFeatures', 'addCarFeatures'),
  ];
  return has.flatMap((id) => rows.filter((row) => row[0] === id));
}

const numbersOfSeller = [1, 2, 3].flatMap((place) => [`contactMobile_${place}`, `contactWhatsapp_${place}`]);

const carForm: Form = {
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
  texts: ['engineSize', 'warrantyExpireDate', 'contactEmail', ...numbersOfSeller],
  flags: ['underWarranty', 'isComputerChecked'],
};

/** Files stay until they are taken away. */
function reportsOf(asked: Asked, had: Car['reports'] = []) {
  const gone = asked.numbers('removeReports');
  const kept = had.filter(({ image }) => !gone.includes(image.imageId));
  const last = Math.max(0, ...kept.map(({ image }) => image.imageId));
  const come = asked.fields.reports ?? asked.fields.addReports ?? [];
  return [...kept, ...come.map((file, index) => ({ image: { ...Object(file), imageId: last + 1 + index } }))];
}

export function sentCar(asked: Asked, before?: Car) {
  const make = makes.find(({ id }) => id === asked.number('makeId'));
  const model = make?.models.find(({ id }) => id === asked.number('modelId'));
  const trim = model?.trims.find(({ id }) => id === asked.number('trimId'));
  const year = yearOptions(asked.market.start.getUTCFullYear()).find(({ id }) => id === asked.number('yearId'));
  const place = places.find(({ area }) => area[0] === asked.number('locationId'));
  if (!make || !model || !year || !place) throw new Refusal(422, 'Please choose make, model, year and place.');
  const had = before?.carFeatures.map(({ carFeature }) => carFeature.carFeatureId);
  return {
    ...answersTo(carForm, asked, member),
    title: asked.text('title'),
    description: asked.text('description'),
    price: asked.number('price') ?? 0,
    milage: asked.number('milage') ?? 0,
    vehicleMake: { makeId: make.id, makeName: make.name },
    vehicleModel: { modelId: model.id, modelName: model.name },
    vehicleTrim: trim && { trimId: trim.id, trimName: trim.name },
    year: { yearId: year.id, yearName: year.name },
    isBrandNew: asked.flag('isBrandNew') ?? false,
    location: placeOfCar(place),
    carFeatures: featuresOf(asked, carOptions.carFeatures, had).map(carFeature),
    reports: reportsOf(asked, before?.reports),
  };
}

const { feature: homeFeatures, fitting, downPayment, ...others } = homeOptions;
const homeForm: Form = {
  choices: [
    ...Object.entries(others).map(([name, rows]) => [name, `${name}Id`, rows] as const),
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

/** The app reads "Per Month" in English. */
const homeChoice = (_: string, row: OptionRow) =>
  row[1].startsWith('Per ') ? { id: row[0], name: row[1] } : named(row);

function kindOf(asked: Asked) {
  const wanted = asked.number('propertyTypeId');
  for (const group of propertyCategories) {
    const type = group.types.find(([id]) => id === wanted);
    if (type) return kindIn(group, type);
  }
  throw new Refusal(422, 'Please choose a type.');
}

function placeOf(asked: Asked): Home['location'] {
  const area = places.find((place) => place.area[0] === asked.number('areaId'));
  const site = area ?? citiesAbroad.find(({ city }) => city[0] === asked.number('cityId'));
  if (!site) throw new Refusal(422, 'Please choose a place.');
  const [lat, lon] = [asked.number('latitude'), asked.number('longitude')];
  return { ...locationOf(site), geo: lat && lon ? { lat, lon } : undefined };
}

export function sentHome(asked: Asked, before?: Home) {
  const had = before?.features.map(({ id }) => id);
  return {
    ...answersTo(homeForm, asked, homeChoice),
    ...kindOf(asked),
    location: placeOf(asked),
    title: asked.text('title'),
    description: asked.text('description'),
    price: asked.number('price') ?? 0,
    features: featuresOf(asked, homeFeatures, had).map(named),
  };
}
