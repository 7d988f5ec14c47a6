import type { LocationFieldValue } from '@/navigation/params';
import { type FormFieldSpec, type FormValues, getSelectedOptions, type SelectedOption } from './formSpec';

const toOptionValue = (field: string, entries: readonly SelectedOption[]): LocationFieldValue[] =>
  entries.slice(0, 1).map((entry) => ({ ...entry, field }));

/** Returns the selected location and its address in the format of the map screen's parameters. */
export function getLocationAndAddress({ name }: FormFieldSpec, values: FormValues): LocationFieldValue[] {
  if (name === 'cityId') {
    return [
      ...toOptionValue('countryId', getSelectedOptions(values.countryId)),
      ...toOptionValue('cityId', getSelectedOptions(values.cityId)),
    ];
  }
  const toTypedValue = (id: number, field: string, value: string | boolean) => ({ id, label: field, field, value });
  const getText = (field: string) => (typeof values[field] === 'string' ? values[field] : '');
  return [
    ...toOptionValue('location', getSelectedOptions(values[name])),
    toTypedValue(1, 'building', getText('building')),
    toTypedValue(2, 'street', getText('street')),
    toTypedValue(3, 'approximateLocation', values.approximateLocation === true),
    ...toOptionValue('zones', getSelectedOptions(values.zones)),
  ];
}
