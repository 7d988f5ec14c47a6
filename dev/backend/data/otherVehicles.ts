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

const fact = (field: string, label: string, { id, name }: Option): Fact => ({ id, field, label, value: name });

/** What a title like "Yamaha R6 2019, 11,000 km" tells of the form that its seller has filled. */
export function vehicleFacts(sub: number, title: string): Fact[] {
  for (const { make, models } of vehicleMakes[sub] ?? []) {
    const model = models.find((one) => title.includes(one.model.name))?.model;
    if (!model) continue;
    const year = /\b(?:19|20)\d\d\b/.exec(title)?.[0];
    const distance = /([\d,]+) km/.exec(title)?.[1];
    return [
      fact('vehicle_make', 'Make', make),
      fact('vehicle_model', 'Model', model),
      ...(year ? [fact('vehicle_year', 'Year', { ...make, id: Number(year), name: year })] : []),
      ...(distance ? [{ field: 'kilometers', label: 'Kilometers', value: distance.replaceAll(',', '') }] : []),
    ];
  }
  return [];
}
