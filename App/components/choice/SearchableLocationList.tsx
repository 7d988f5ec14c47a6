import { type ReactElement, useState } from 'react';
import { filterOptionsByText } from '@/components/hooks/useListSearch';
import { TextDefault } from '@/components/typography/TextDefault';
import { optionName } from '@/i18n/optionName';
import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { CheckablePressable } from './CheckablePressable';
import { OptionListView } from './OptionListView';

type Props = {
  options: readonly FilterOption[];
  selectedId?: Id;
  header: (searchText: string, onSearch: (text: string) => void) => ReactElement;
  onPick: (option: FilterOption) => void;
};

/** Whether an option is a location. Options with an empty ID or the ID 0 mean "none". */
const isLocation = ({ id }: FilterOption) => id !== '' && Number(id) !== 0;

export function SearchableLocationList({ options, selectedId = '', header, onPick }: Props) {
  const styles = useStyle();
  const [searchText, setSearchText] = useState('');
  return (
    <OptionListView
      listData={filterOptionsByText(options, searchText).filter(isLocation)}
      headerView={header(searchText, setSearchText)}
      renderItem={(option) => {
        const isSelected = String(option.id) === String(selectedId);
        return (
          <CheckablePressable role="radio" checked={isSelected} onPress={() => onPick(option)} style={styles.row}>
            <TextDefault numberOfLines={1} style={isSelected && styles.selectedText}>
              {optionName(option)}
            </TextDefault>
          </CheckablePressable>
        );
      }}
    />
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: { borderBottomWidth: 1, borderColor: colors.horizontalLineLight, ...Alignment.PxMedium },
  selectedText: { color: colors.primary },
}));
