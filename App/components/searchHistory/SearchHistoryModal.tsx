import { type ComponentRef, memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type TextInput, View } from 'react-native';
import { SearchHeaderInline } from '@/components/headers/SearchHeaderInline';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { Dialog } from '@/components/overlay/Dialog';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { afterInteractions } from '@/platform/interactions';
import { softInput } from '@/platform/softInput';
import type { Id } from '@/services/records/readers';
import { tidyKeyword } from '@/store/search/searchValues';
import { pathOfEntry } from '@/store/searchHistory/searchOf';
import { SearchHistorySelector } from '@/store/searchHistory/selectors';
import { SearchHistoryActions, type SearchHistoryEntry } from '@/store/searchHistory/slice';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { HistoryRow } from './HistoryRow';
import { useReplay } from './useReplay';

export interface SearchHistoryHandle {
  showModal: () => void;
  closeModal: () => void;
}
type Scope = {
  categoryId?: number;
  categoryName?: string;
  /** The path of sub-categories, by id and by name. */
  subCategoryId?: readonly Id[];
  subCategoryArray?: readonly string[];
};

/** Searches a category for new words, or anything for words of before, over the whole screen. */
export const SearchHistoryModal = memo(function SearchHistoryModal({
  ref,
  ...scope
}: Scope & { ref: Ref<SearchHistoryHandle> }) {
  const styles = useStyle();
  const [visible, setVisible] = useState(false);
  const closeModal = () => setVisible(false);
  useImperativeHandle(ref, () => ({ showModal: () => setVisible(true), closeModal }));
  return (
    <Dialog
      visible={visible}
      label={t('browseCategoryScreen:search')}
      enter={100}
      leave={50}
      onBack={closeModal}
      style={styles.stretched}
    >
      <SearchBox {...scope} close={closeModal} />
    </Dialog>
  );
});

/** Lives as long as the dialog is open, so each opening starts with an empty field. */
function SearchBox({ close, categoryId, categoryName, subCategoryId = [], subCategoryArray = [] }: BoxProps) {
  const styles = useStyle();
  const statusBar = useSafeAreaTop();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const dispatch = useAppDispatch();
  const history = useAppSelector(SearchHistorySelector);
  const replay = useReplay(ANALYTICS_EVENT.BROWSE_SEARCH);
  // Android opens no keyboard for a window that is still on its way.
  useEffect(() => afterInteractions(() => field.current?.focus()), []);

  const search = (entry: SearchHistoryEntry) => {
    close();
    replay(entry);
  };
  const submit = (text: string) => {
    const key = tidyKeyword(text);
    const entry = { key, categoryId, categoryName, subCategoryId, subCategoryName: subCategoryArray.at(-1) };
    dispatch(SearchHistoryActions.addSearchRequest(entry));
    search(entry);
  };
  return (
    <View style={[styles.screen, { paddingTop: statusBar }]}>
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
        keyboardDismissMode={softInput.whenDragged}
        style={styles.list}
        ListHeaderComponent={
          <TextDefault small upperCase role="heading" style={styles.title}>
            {t('browseCategoryScreen:recentSearch')}
          </TextDefault>
        }
        renderItem={({ item }) => (
          <HistoryRow
            title={item.key}
            categoryId={item.categoryId}
            categoryName={item.categoryName}
            subCategoryName={pathOfEntry(item).length ? item.subCategoryName : ''}
            action={() => search(item)}
          />
        )}
      />
    </View>
  );
}
type BoxProps = Scope & { close: () => void };

const useStyle = themedStyles(({ colors }) => ({
  stretched: { alignItems: 'stretch' },
  screen: { flex: 1, backgroundColor: colors.headerBackground },
  list: { flex: 1, backgroundColor: colors.background },
  title: { color: colors.lightFontColor, ...Alignment.PHmedium, ...Alignment.PTmedium, ...Alignment.PBxSmall },
}));
