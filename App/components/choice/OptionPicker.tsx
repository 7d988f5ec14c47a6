import { type ReactNode, startTransition, useState } from 'react';
import { SearchHeader } from '@/components/headers/SearchHeader';
import { useDebounce } from '@/components/hooks/useDebounce';
import { searchOptions } from '@/components/hooks/useListSearch';
import { Screen } from '@/components/Screen';
import { FORM_OPTIONS } from '@/components/skeletons/SkeletonLayouts';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { optionName } from '@/i18n/optionName';
import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import { OptionListView } from './OptionListView';
import { OptionSelectionCard } from './OptionSelectionCard';

type Props = {
  title?: string;
  options: readonly FilterOption[];
  /** What is chosen at first. */
  selectedValues?: readonly Id[];
  /** Which member of an option is its value. */
  valueKey?: 'id' | 'name';
  /** Any number of options may be chosen. */
  isMulti?: boolean;
  /** More options are on their way. */
  loading?: boolean;
  /** Without it, 0 counts as no choice. */
  hasZero?: boolean;
  /** "Done" waits for a choice. */
  isNeeded?: boolean;
  /** Shown under an option while it is chosen. */
  detailsOf?: (option: FilterOption) => ReactNode;
  onChoose?: (value: Id) => void;
  onDone: (chosen: readonly Id[]) => void;
};

/** An option without a real id stands for "none". */
const isReal = ({ id }: FilterOption) => id !== '' && Number(id) !== 0;

/** A screen to choose from a list that can be searched. Nothing is chosen for good before "Done". */
export function OptionPicker(props: Props) {
  const { title, options, selectedValues = [], valueKey = 'id', isMulti = false, loading = false, onDone } = props;
  const { hasZero = false, isNeeded = false, detailsOf, onChoose } = props;
  const [chosen, setChosen] = useState(selectedValues);
  const [searchText, setSearchText] = useState('');
  const done = useDebounce(() => onDone(chosen));

  const choose = (value: Id) => {
    onChoose?.(value);
    setChosen((before) => {
      const others = before.filter((one) => String(one) !== String(value));
      if (others.length < before.length) return others;
      return isMulti ? [...before, value] : [value];
    });
  };
  const isChosen = new Set(chosen.map(String));
  const header = (
    <SearchHeader
      headerTitle={title}
      leftIcon={ICONS_NAME.BACK}
      rightButtonText={ICONS_NAME.DONE}
      rightButtonDisabled={isNeeded && !chosen.length}
      nextScreen={done}
      onKeySearching
      // Typing must stay quick with thousands of options.
      setSearchText={(search) => startTransition(() => setSearchText(search.searchText))}
    />
  );
  return (
    <Screen header={header} missing={loading && !options.length && { skeleton: FORM_OPTIONS }}>
      <OptionListView
        listData={searchOptions(options, searchText).filter((option) => hasZero || isReal(option))}
        renderItem={(option) => (
          <OptionSelectionCard
            title={optionName(option)}
            itemId={option[valueKey]}
            isSelected={isChosen.has(String(option[valueKey]))}
            selectedOption={choose}
            radioBtn={!isMulti}
          >
            {detailsOf?.(option)}
          </OptionSelectionCard>
        )}
      />
    </Screen>
  );
}
