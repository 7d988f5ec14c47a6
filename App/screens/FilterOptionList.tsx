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
      // If nothing is selected, the value is undefined, which removes the filter.
      const value = isMulti && selectedIds.length ? selectedIds : selectedIds[0];
      const newValues = { ...searchValues, [key]: value };
      // Another make, for example, clears the selected model, because each make has its own models.
      if (String(value) !== String(searchValues[key]))
        for (const name of DEPENDENT_FILTERS[key] ?? []) newValues[name] = undefined;
      return { searchValues: newValues };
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
