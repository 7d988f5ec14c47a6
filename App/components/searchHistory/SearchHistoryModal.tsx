import { type ComponentRef, memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type TextInput, View } from 'react-native';
import { SearchHeaderInline } from '@/components/headers/SearchHeaderInline';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { Dialog } from '@/components/overlay/Dialog';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { runAfterInteractions } from '@/platform/interactions';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';
import type { Id } from '@/services/records/schema';
import { sanitizeKeyword } from '@/store/search/searchValues';
import { SearchHistorySelector } from '@/store/searchHistory/selectors';
import { SearchHistoryActions, type SearchHistoryEntry } from '@/store/searchHistory/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { HistoryRow, toHistoryRowProps } from './HistoryRow';
import { useOpenSearchResults } from './useOpenSearchResults';

export interface SearchHistoryModalHandle {
  showModal: () => void;
  closeModal: () => void;
}
type SearchScope = {
  categoryId?: number;
  categoryName?: string;
  /** IDs and names of the selected sub-categories, from the top level down. */
  subCategoryId?: readonly Id[];
  subCategoryArray?: readonly string[];
};

/** Full-screen search dialog. Searches the given category, or repeats a recent search. */
export const SearchHistoryModal = memo(function SearchHistoryModal({
  ref,
  ...scope
}: SearchScope & { ref: Ref<SearchHistoryModalHandle> }) {
  const styles = useStyle();
  const [visible, setVisible] = useState(false);
  const closeModal = () => setVisible(false);
  useImperativeHandle(ref, () => ({ showModal: () => setVisible(true), closeModal }));
  return (
    <Dialog
      visible={visible}
      label={t('browseCategoryScreen:search')}
      openDuration={100}
      closeDuration={50}
      onBack={closeModal}
      style={styles.stretched}
    >
      <SearchBox {...scope} close={closeModal} />
    </Dialog>
  );
});

/** Content of the dialog. It is only mounted while the dialog is open, so that the search field is empty each time. */
function SearchBox({ close, categoryId, categoryName, subCategoryId = [], subCategoryArray = [] }: SearchBoxProps) {
  const styles = useStyle();
  const statusBarHeight = useSafeAreaTop();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const dispatch = useAppDispatch();
  const history = useAppSelector(SearchHistorySelector);
  const openSearchResults = useOpenSearchResults(ANALYTICS_EVENT.BROWSE_SEARCH);
  // Android can't open the keyboard until the opening animation has ended.
  useEffect(() => runAfterInteractions(() => field.current?.focus()), []);

  const search = (entry: SearchHistoryEntry) => {
    close();
    openSearchResults(entry);
  };
  const submit = (text: string) => {
    const key = sanitizeKeyword(text);
    const entry = { key, categoryId, categoryName, subCategoryId, subCategoryName: subCategoryArray.at(-1) };
    dispatch(SearchHistoryActions.addSearchRequest(entry));
    search(entry);
  };
  return (
    <View style={[styles.screen, { paddingTop: statusBarHeight }]}>
      <SearchHeaderInline
        headerTitle={subCategoryArray.at(-1) ?? categoryName}
        backAction={close}
        inputProps={{ ref: field }}
        setSearchText={({ searchText }) => submit(searchText)}
        leftButtonStyle={Alignment.MRxSmall}
      />
      <FlatList
        data={history}
        keyExtractor={({ key }) => key}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={keyboardAvoidance.whenDragged}
        style={styles.list}
        ListHeaderComponent={
          <TextDefault small upperCase role="heading" style={styles.title}>
            {t('browseCategoryScreen:recentSearch')}
          </TextDefault>
        }
        renderItem={({ item }) => <HistoryRow {...toHistoryRowProps(item)} action={() => search(item)} />}
      />
    </View>
  );
}
type SearchBoxProps = SearchScope & { close: () => void };

const useStyle = createStyleHook(({ colors }) => ({
  stretched: { alignItems: 'stretch' },
  screen: { flex: 1, backgroundColor: colors.headerBackground },
  list: { flex: 1, backgroundColor: colors.background },
  title: { color: colors.lightFontColor, ...Alignment.PHmedium, ...Alignment.PTmedium, ...Alignment.PBxSmall },
}));
