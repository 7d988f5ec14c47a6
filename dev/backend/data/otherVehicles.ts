import { type Option, type OptionRow, options, toOption } from '../localization';
import { makes } from './carModels';
import type { DetailRow } from './detailRows';

export interface VehicleMake {
  make: Option;
  models: { model: Option; trims: Option[] }[];
}

const motorcycles: readonly [make: OptionRow, ...models: string[]][] = [
  [[1, 'Yamaha', 'ياماها'], 'R6', 'MT-07', 'NMAX'],
  [[2, 'Honda', 'هوندا'], 'CBR 600', 'CRF 250', 'Gold Wing'],
  [[3, 'Harley-Davidson', 'هارلي ديفيدسون'], 'Iron 883', 'Fat Boy'],
  [[4, 'Vespa', 'فيسبا'], 'Primavera', 'GTS'],
];

/** Makes of motorcycles and classic cars, by sub-category id. Other cars belong to the vehicles back end. */
export const vehicleMakes: Record<number, VehicleMake[]> = {
  103001: motorcycles.map(([make, ...models]) => {
    const [makeId] = make;
    return {
      make: toOption(make),
      models: models.map((name, index) => ({ model: toOption([makeId * 10 + index + 1, name, name]), trims: [] })),
    };
  }),
  103006: makes.slice(0, 6).map(({ id, name, arabic, models }) => ({
    make: toOption([id, name, arabic]),
    models: models.map((model) => ({
      model: toOption([model.id, model.name, model.name]),
      trims: options(model.trims.map((trim): OptionRow => [trim.id, trim.name, trim.name])),
    })),
  })),
};

/** Detail rows for the form fields of a vehicle that have a value. `getField` returns the value of a field. */
export function getVehicleDetailRows(sub: number, getField: (field: string) => string): DetailRow[] {
  const isSelected = (field: string, { id }: Option) => String(id) === getField(field);
  const make = vehicleMakes[sub]?.find((option) => isSelected('vehicle_make', option.make));
  const model = make?.models.find((option) => isSelected('vehicle_model', option.model));
  const trim = model?.trims.find((option) => isSelected('vehicle_trim', option));
  const toRows = (field: string, label: string, option: Option | undefined) =>
    option ? [{ id: option.id, field, label, value: option.name }] : [];
  const year = getField('vehicle_year');
  const kilometres = getField('kilometre');
  return [
    ...toRows('vehicle_make', 'Make', make?.make),
    ...toRows('vehicle_model', 'Model', model?.model),
    ...toRows('vehicle_trim', 'Trim', trim),
    ...(year ? [{ id: Number(year), field: 'vehicle_year', label: 'Year', value: year }] : []),
    ...(kilometres ? [{ field: 'kilometers', label: 'Kilometres', value: kilometres }] : []),
  ];
}
