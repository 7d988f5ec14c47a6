import { type ReactElement, useState } from 'react';
import { searchOptions } from '@/components/hooks/useListSearch';
import { TextDefault } from '@/components/typography/TextDefault';
import { optionName } from '@/i18n/optionName';
import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/readers';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { Choice } from './Choice';
import { OptionListView } from './OptionListView';

type Props = {
  options: readonly FilterOption[];
  /** Drawn as the current choice. */
  selectedId?: Id;
  /** Stands over the list, with its search field. */
  header: (searchText: string, onSearch: (text: string) => void) => ReactElement;
  onPick: (option: FilterOption) => void;
};

/** An option without a real id stands for "none". */
const isReal = ({ id }: FilterOption) => id !== '' && Number(id) !== 0;

/** Places to search through; a tap picks one. */
export function PlaceList({ options, selectedId = '', header, onPick }: Props) {
  const styles = useStyle();
  const [searchText, setSearchText] = useState('');
  return (
    <OptionListView
      listData={searchOptions(options, searchText).filter(isReal)}
      headerView={header(searchText, setSearchText)}
      renderItem={(option) => {
        const isSelected = String(option.id) === String(selectedId);
        return (
          <Choice role="radio" checked={isSelected} onPress={() => onPick(option)} style={styles.row}>
            <TextDefault numberOfLines={1} style={isSelected && styles.chosen}>
              {optionName(option)}
            </TextDefault>
          </Choice>
        );
      }}
    />
  );
}

const useStyle = themedStyles(({ colors }) => ({
  row: { borderBottomWidth: 1, borderColor: colors.horizontalLineLight, ...Alignment.PxMedium },
  chosen: { color: colors.primary },
}));
