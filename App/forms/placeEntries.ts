import type { PlaceEntry } from '@/navigation/params';
import { entriesOf, type FormFieldSpec, type FormValues, type PickedOption } from './formSpec';

const named = (field: string, entries: readonly PickedOption[]): PlaceEntry[] =>
  entries.slice(0, 1).map((entry) => ({ ...entry, field }));

/** All that is known of a place that has been chosen. */
export function placeEntries({ name }: FormFieldSpec, values: FormValues): PlaceEntry[] {
  if (name === 'cityId') {
    return [...named('countryId', entriesOf(values.countryId)), ...named('cityId', entriesOf(values.cityId))];
  }
  const typed = (id: number, field: string, value: string | boolean) => ({ id, label: field, field, value });
  const text = (field: string) => (typeof values[field] === 'string' ? values[field] : '');
  return [
    ...named('location', entriesOf(values[name])),
    typed(1, 'building', text('building')),
    typed(2, 'street', text('street')),
    typed(3, 'approximateLocation', values.approximateLocation === true),
    ...named('zones', entriesOf(values.zones)),
  ];
}
