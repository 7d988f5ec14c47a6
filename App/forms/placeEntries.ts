import type { PlaceEntry } from '@/navigation/params';
import { entriesOf, type FormFieldSpec, type FormValues, type PickedOption } from './formSpec';

const toOptionValue = (field: string, entries: readonly PickedOption[]): PlaceEntry[] =>
  entries.slice(0, 1).map((entry) => ({ ...entry, field }));

/** The selected location with the parts of its address, as parameters for the map screen. */
export function placeEntries({ name }: FormFieldSpec, values: FormValues): PlaceEntry[] {
  if (name === 'cityId') {
    return [
      ...toOptionValue('countryId', entriesOf(values.countryId)),
      ...toOptionValue('cityId', entriesOf(values.cityId)),
    ];
  }
  const toTypedValue = (id: number, field: string, value: string | boolean) => ({ id, label: field, field, value });
  const getText = (field: string) => (typeof values[field] === 'string' ? values[field] : '');
  return [
    ...toOptionValue('location', entriesOf(values[name])),
    toTypedValue(1, 'building', getText('building')),
    toTypedValue(2, 'street', getText('street')),
    toTypedValue(3, 'approximateLocation', values.approximateLocation === true),
    ...toOptionValue('zones', entriesOf(values.zones)),
  ];
}
