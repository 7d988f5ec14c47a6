import { OptionPicker } from '@/components/choice/OptionPicker';
import { backToFilters } from '@/navigation/backToFilters';
import type { ScreenProps } from '@/navigation/params';
import type { Id } from '@/services/records/readers';

/** What a choice was made for: another choice leaves it without a meaning. */
const DEPENDANTS: Readonly<Record<string, readonly string[]>> = {
  vehicle_make: ['vehicle_make_model', 'vehicle_trim'],
  vehicle_make_model: ['vehicle_trim'],
  vehicleMakes: ['vehicleModels', 'vehicleTrims'],
  vehicleModels: ['vehicleTrims'],
  device_make: ['device_make_model'],
  job_role: ['job_role_position'],
  country: ['city'],
};

/** Chooses the values of one filter. */
export default function FilterOptionList({ navigation, route: { params } }: ScreenProps<'FilterOptionListScreen'>) {
  const { headerTitle, options, key, valueKey, isMulti = false, selectedValues } = params;
  const done = (chosen: readonly Id[]) =>
    backToFilters({ navigation }, ({ searchValues }) => {
      const value = isMulti && chosen.length ? chosen : chosen.at(-1);
      const isSame = String(value) === String(searchValues[key]);
      const cleared = Object.fromEntries(isSame ? [] : (DEPENDANTS[key] ?? []).map((name) => [name, undefined]));
      return { searchValues: { ...searchValues, ...cleared, [key]: value } };
    });
  return (
    <OptionPicker
      title={headerTitle}
      options={options}
      selectedValues={selectedValues}
      valueKey={valueKey}
      isMulti={isMulti}
      onDone={done}
    />
  );
}
