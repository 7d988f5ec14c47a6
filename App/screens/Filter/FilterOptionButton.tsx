import { useNavigation } from '@react-navigation/native';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { FlashMessageType } from '@/config/CommonEnums';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import type { FilterOrderEntry, OptionTree } from '@/services/records/options';
import type { SearchValues } from '@/store/search/searchValues';
import { showFlashMessage } from '@/utils/flash';
import { FilterEmptyCardView } from './FilterEmptyCardView';
import { getFilterState } from './getFilterState';

type Props = {
  entry: FilterOrderEntry;
  options?: OptionTree;
  search: SearchValues;
  error?: string;
  reload: () => void;
};

export function FilterOptionButton({ entry, options: optionTree, search, error, reload }: Props) {
  const navigation = useNavigation();
  const fetching = useAppSelector((state) => state.optionsList.fetching);
  const { key, valueKey, options, selectedValues, labels, missingFilterMessage, disabled } = getFilterState(
    entry,
    optionTree,
    search,
  );
  const open = () => {
    const isNotLoaded = !optionTree && !missingFilterMessage;
    if (isNotLoaded) return reload();
    if (!options.length) {
      const reason = missingFilterMessage ? `formValidation:${missingFilterMessage}` : 'alertZel:noItems';
      return showFlashMessage({ message: t(reason), alertType: FlashMessageType.WARNING });
    }
    navigation.navigate(NAVIGATION_SCREENS.filterOptionListScreen, {
      options,
      key,
      valueKey,
      isMulti: entry.multiple,
      headerTitle: optionName(entry),
      selectedValues,
    });
  };
  return (
    <FilterEmptyCardView
      title={optionName(entry)}
      values={labels}
      error={error}
      disabled={disabled}
      busy={fetching && !options.length && !missingFilterMessage}
      onPress={open}
    />
  );
}
