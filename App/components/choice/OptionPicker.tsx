import { type ReactNode, startTransition, useState } from 'react';
import { SearchHeader } from '@/components/headers/SearchHeader';
import { filterOptionsByText } from '@/components/hooks/useListSearch';
import { useThrottledCallback } from '@/components/hooks/useThrottledCallback';
import { ScreenLayout } from '@/components/ScreenLayout';
import { FORM_OPTIONS } from '@/components/skeletons/SkeletonLayouts';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { OptionListView } from './OptionListView';
import { OptionSelectionCard } from './OptionSelectionCard';

type Props = {
  title?: string;
  options: readonly FilterOption[];
  selectedValues?: readonly Id[];
  /** Whether `selectedValues` and the argument of `onDone` are option IDs or option names. */
  valueKey?: 'id' | 'name';
  isMulti?: boolean;
  loading?: boolean;
  /** Includes options with the ID 0. By default they are left out, because 0 usually means "none". */
  includesZeroId?: boolean;
  /** Disables "Done" until an option is selected. */
  isRequired?: boolean;
  /** Renders additional content under an option while it is selected. */
  renderDetails?: (option: FilterOption) => ReactNode;
  onToggle?: (value: Id) => void;
  onDone: (selected: readonly Id[]) => void;
};

/** Whether this is a real option: an empty ID or 0 means "none". */
const hasRealId = ({ id }: FilterOption) => id !== '' && Number(id) !== 0;

/** A screen to select options from a searchable list. `onDone` gets the selection when the user taps "Done". */
export function OptionPicker(props: Props) {
  const { title, options, selectedValues = [], valueKey = 'id', isMulti = false, loading = false, onDone } = props;
  const { includesZeroId = false, isRequired = false, renderDetails, onToggle } = props;
  const [selected, setSelected] = useState(selectedValues);
  const [searchText, setSearchText] = useState('');
  const submit = useThrottledCallback(() => onDone(selected));

  const toggleOption = (value: Id) => {
    onToggle?.(value);
    setSelected((previous) => {
      const remainingValues = previous.filter((selectedValue) => String(selectedValue) !== String(value));
      if (remainingValues.length < previous.length) return remainingValues;
      return isMulti ? [...previous, value] : [value];
    });
  };
  const selectedKeys = new Set(selected.map(String));
  const header = (
    <SearchHeader
      headerTitle={title}
      leftIcon={ICONS_NAME.BACK}
      rightButtonText={ICONS_NAME.DONE}
      rightButtonDisabled={isRequired && !selected.length}
      nextScreen={submit}
      onKeySearching
      // A transition keeps typing responsive with thousands of options.
      setSearchText={(search) => startTransition(() => setSearchText(search.searchText))}
    />
  );
  return (
    <ScreenLayout header={header} missingData={loading && !options.length && { skeleton: FORM_OPTIONS }}>
      <OptionListView
        listData={filterOptionsByText(options, searchText).filter((option) => includesZeroId || hasRealId(option))}
        renderItem={(option) => (
          <OptionSelectionCard
            title={optionName(option)}
            itemId={option[valueKey]}
            isSelected={selectedKeys.has(String(option[valueKey]))}
            selectedOption={toggleOption}
            radioBtn={!isMulti}
          >
            {renderDetails?.(option)}
          </OptionSelectionCard>
        )}
      />
    </ScreenLayout>
  );
}
