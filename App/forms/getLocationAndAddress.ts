import type { LocationFieldValue } from '@/navigation/params';
import { type FormFieldSpec, type FormValues, getSelectedOptions, type SelectedOption } from './formSpec';

/** Returns an array with the selected option, or an empty one if nothing is selected. */
const toLocationValues = (field: string, selectedOptions: readonly SelectedOption[]): LocationFieldValue[] =>
  selectedOptions.slice(0, 1).map((option) => ({ ...option, field }));

/**
 * Returns the selected location and its address in the format of the map screen's parameters. A property abroad has a
 * country and a city instead of an address.
 */
export function getLocationAndAddress({ name }: FormFieldSpec, values: FormValues): LocationFieldValue[] {
  if (name === 'cityId') {
    return [
      ...toLocationValues('countryId', getSelectedOptions(values.countryId)),
      ...toLocationValues('cityId', getSelectedOptions(values.cityId)),
    ];
  }
  const toAddressPart = (field: string) => ({ field, value: typeof values[field] === 'string' ? values[field] : '' });
  return [
    ...toLocationValues('location', getSelectedOptions(values[name])),
    toAddressPart('building'),
    toAddressPart('street'),
    { field: 'approximateLocation', value: values.approximateLocation === true },
    ...toLocationValues('zones', getSelectedOptions(values.zones)),
  ];
}
