import { type Option, type OptionRow, option, options } from '../words';
import { makes } from './carModels';
import type { Fact } from './item';

interface VehicleMake {
  make: Option;
  models: { model: Option; trims: Option[] }[];
}

const bikes: readonly [OptionRow, models: readonly string[]][] = [
  [
    [1, 'Yamaha', 'ياماها'],
    ['R6', 'MT-07', 'NMAX'],
  ],
  [
    [2, 'Honda', 'هوندا'],
    ['CBR 600', 'CRF 250', 'Gold Wing'],
  ],
  [
    [3, 'Harley-Davidson', 'هارلي ديفيدسون'],
    ['Iron 883', 'Fat Boy'],
  ],
  [
    [4, 'Vespa', 'فيسبا'],
    ['Primavera', 'GTS'],
  ],
];

/** Makes of what has wheels and is no car that the vehicles back end serves, by sub-category. */
export const vehicleMakes: Readonly<Record<number, VehicleMake[]>> = {
  103001: bikes.map(([make, models]) => ({
    make: option(make),
    models: models.map((name, index) => ({ model: option([make[0] * 10 + index + 1, name, name]), trims: [] })),
  })),
  103006: makes.slice(0, 6).map(({ id, name, arabic, models }) => ({
    make: option([id, name, arabic]),
    models: models.map((model) => ({
      model: option([model.id, model.name, model.name]),
      trims: options(model.trims.map((trim): OptionRow => [trim.id, trim.name, trim.name])),
    })),
  })),
};

interface Told {
  make?: Option;
  model?: Option;
  trim?: Option;
  year?: string;
  distance?: string;
}

const factsOf = ({ make, model, trim, year, distance }: Told): Fact[] => {
  const picked = (field: string, label: string, choice?: Option) =>
    choice ? [{ id: choice.id, field, label, value: choice.name }] : [];
  return [
    ...picked('vehicle_make', 'Make', make),
    ...picked('vehicle_model', 'Model', model),
    ...picked('vehicle_trim', 'Trim', trim),
    ...(year ? [{ id: Number(year), field: 'vehicle_year', label: 'Year', value: year }] : []),
    ...(distance ? [{ field: 'kilometers', label: 'Kilometres', value: distance }] : []),
  ];
};

/** What the form of such a vehicle has sent. */
export function pickedFacts(sub: number, answer: (field: string) => string): Fact[] {
  const isPicked = (field: string, { id }: Option) => String(id) === answer(field);
  const found = vehicleMakes[sub]?.find(({ make }) => isPicked('vehicle_make', make));
  const below = found?.models.find(({ model }) => isPicked('vehicle_model', model));
  return factsOf({
    make: found?.make,
    model: below?.model,
    trim: below?.trims.find((trim) => isPicked('vehicle_trim', trim)),
    year: answer('vehicle_year'),
    distance: answer('kilometre'),
  });
}

/** What a title like "Yamaha R6 2019, 11,000 km" tells of the form that its seller has filled. */
export function vehicleFacts(sub: number, title: string): Fact[] {
  for (const { make, models } of vehicleMakes[sub] ?? []) {
    const model = models.find((one) => title.includes(one.model.name))?.model;
    if (!model) continue;
    const year = /\b(?:19|20)\d\d\b/.exec(title)?.[0];
    const distance = /([\d,]+) km/.exec(title)?.[1]?.replaceAll(',', '');
    return factsOf({ make, model, year, distance });
  }
  return [];
}
