import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { View } from 'react-native';
import { SearchableLocationList } from '@/components/choice/SearchableLocationList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderIcon } from '@/components/headers/HeaderIcon';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { RNInput } from '@/components/inputs/RNInput';
import { Dialog } from '@/components/overlay/Dialog';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { FilterOption } from '@/services/records/options';
import type { Id } from '@/services/records/schema';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = {
  modalVisible?: boolean;
  options: readonly FilterOption[];
  selectedId?: Id;
  /** Passed to `selectedOption`, so that a form can use one handler for several fields. */
  fieldName?: string;
  selectedOption?: (option: FilterOption, fieldName: string) => void;
  hideModal?: () => void;
};

/** Full-screen dialog to select a location from a searchable list. */
export const LocationPicker = memo(function LocationPicker(props: Props) {
  const { modalVisible = false, hideModal } = props;
  const styles = useStyle();
  return (
    <Dialog
      visible={modalVisible}
      slidesFrom="end"
      openDuration={500}
      label={t('adForm:location')}
      onBack={hideModal}
      style={styles.stretched}
    >
      <LocationList {...props} />
    </Dialog>
  );
});

/** Separate from `LocationPicker`, so that closing the dialog unmounts this component and resets the search text. */
function LocationList({ options, selectedId, fieldName = '', selectedOption, hideModal }: Props) {
  const styles = useStyle();
  const statusBar = useSafeAreaTop();
  const selectLocation = (option: FilterOption) => {
    selectedOption?.(option, fieldName);
    hideModal?.();
  };
  return (
    <View style={[styles.screen, { paddingTop: statusBar }]}>
      <SearchableLocationList
        options={options}
        selectedId={selectedId}
        header={(searchText, onSearch) => <SearchBar searchText={searchText} onSearch={onSearch} onBack={hideModal} />}
        onPick={selectLocation}
      />
    </View>
  );
}

type SearchBarProps = { searchText: string; onSearch: (text: string) => void; onBack?: () => void };

function SearchBar({ searchText, onSearch, onBack }: SearchBarProps) {
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <View style={styles.bar}>
      <HeaderButton shape="frame" label={t('spoken:back')} onPress={onBack}>
        <HeaderIcon icon={ICONS_NAME.BACK} iconColor={colors.whiteFontColor} />
      </HeaderButton>
      <View style={styles.search}>
        <RNInput
          iconProps={{ iconName: 'search', iconColor: colors.lightFontColor }}
          mainContainerProps={styles.field}
          RNInputProps={{
            value: searchText,
            onChangeText: onSearch,
            placeholder: t('common:search'),
            returnKeyType: 'search',
            enablesReturnKeyAutomatically: true,
            style: styles.text,
          }}
        />
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  stretched: { alignItems: 'stretch' },
  screen: { flex: 1, backgroundColor: colors.headerBackground },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: colors.horizontalLine,
    backgroundColor: colors.headerBackground,
    ...Alignment.PVmedium,
    ...Alignment.PRmedium,
  },
  search: { flex: 1 },
  field: { height: 40, borderRadius: 8, backgroundColor: colors.lightContainer, ...Alignment.PHxSmall },
  text: { height: '100%', paddingVertical: 0, textAlignVertical: 'center' },
}));
