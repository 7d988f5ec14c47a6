import { type Option, type OptionRow, option, options } from '../words';
import { makes } from './carModels';
import type { Fact } from './itemFacts';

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

/** What the form of such a vehicle has sent. */
export function pickedFacts(sub: number, answer: (field: string) => string): Fact[] {
  const isPicked = (field: string, { id }: Option) => String(id) === answer(field);
  const make = vehicleMakes[sub]?.find((one) => isPicked('vehicle_make', one.make));
  const model = make?.models.find((one) => isPicked('vehicle_model', one.model));
  const trim = model?.trims.find((one) => isPicked('vehicle_trim', one));
  const picked = (field: string, label: string, choice?: Option) =>
    choice ? [{ id: choice.id, field, label, value: choice.name }] : [];
  const [year, distance] = [answer('vehicle_year'), answer('kilometre')];
  return [
    ...picked('vehicle_make', 'Make', make?.make),
    ...picked('vehicle_model', 'Model', model?.model),
    ...picked('vehicle_trim', 'Trim', trim),
    ...(year ? [{ id: Number(year), field: 'vehicle_year', label: 'Year', value: year }] : []),
    ...(distance ? [{ field: 'kilometers', label: 'Kilometres', value: distance }] : []),
  ];
}
