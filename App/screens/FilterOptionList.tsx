import { OptionPicker } from '@/components/choice/OptionPicker';
import { goBackAndUpdateFilters } from '@/navigation/goBackAndUpdateFilters';
import type { ScreenProps } from '@/navigation/params';
import type { Id } from '@/services/records/schema';

/** For each filter, the filters whose options depend on it. They are cleared when it changes. */
const DEPENDENT_FILTERS: Readonly<Record<string, readonly string[]>> = {
  vehicle_make: ['vehicle_make_model', 'vehicle_trim'],
  vehicle_make_model: ['vehicle_trim'],
  vehicleMakes: ['vehicleModels', 'vehicleTrims'],
  vehicleModels: ['vehicleTrims'],
  device_make: ['device_make_model'],
  job_role: ['job_role_position'],
  country: ['city'],
};

export default function FilterOptionList({ navigation, route: { params } }: ScreenProps<'FilterOptionListScreen'>) {
  const { headerTitle, options, key, valueKey, isMulti = false, selectedValues } = params;
  const applySelection = (selectedIds: readonly Id[]) =>
    goBackAndUpdateFilters({ navigation }, ({ searchValues }) => {
      const value = isMulti && selectedIds.length ? selectedIds : selectedIds.at(-1);
      const isSame = String(value) === String(searchValues[key]);
      const resetFilters = Object.fromEntries(
        isSame ? [] : (DEPENDENT_FILTERS[key] ?? []).map((name) => [name, undefined]),
      );
      return { searchValues: { ...searchValues, ...resetFilters, [key]: value } };
    });
  return (
    <OptionPicker
      title={headerTitle}
      options={options}
      selectedValues={selectedValues}
      valueKey={valueKey}
      isMulti={isMulti}
      onDone={applySelection}
    />
  );
}
