import { useEffect, useEffectEvent } from 'react';
import { BackHandler, FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getDefaultHeaderHeight } from '@/components/headers/getDefaultHeaderHeight';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useSafeAreaTop } from '@/components/hooks/useSafeAreaTop';
import { Pressable } from '@/components/Pressable';
import { TextDefault } from '@/components/typography/TextDefault';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { t } from '@/i18n/translate';
import { keyboardAvoidance } from '@/platform/keyboardAvoidance';
import { SearchHistorySelector } from '@/store/searchHistory/selectors';
import { Alignment } from '@/theme/alignment';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';
import { HistoryRow, toHistoryRowProps } from './HistoryRow';
import { useOpenSearchResults } from './useOpenSearchResults';

type Props = { visible: boolean; searchInput: string; closeModal: () => void };

/** Height of the title and the search field between the header of the home screen and this dropdown. */
const SEARCH_SECTION_HEIGHT = 105;

/** Dropdown below the search field of the home screen, with the recent searches that contain the typed text. */
export function SearchHistoryDropdown({ visible, searchInput, closeModal }: Props) {
  // "(Toyota)" finds the same searches as "Toyota".
  const searchText = searchInput.replace(/[()]/g, '').trim().toLowerCase();
  const entries = useAppSelector(SearchHistorySelector).filter(({ key }) => key.toLowerCase().includes(searchText));
  return visible && entries.length > 0 && <HistoryPanel entries={entries} closeModal={closeModal} />;
}

function HistoryPanel({
  entries,
  closeModal,
}: Pick<Props, 'closeModal'> & { entries: ReturnType<typeof SearchHistorySelector> }) {
  const styles = useStyle();
  const { height } = useWindowDimensions();
  const top = useSafeAreaTop() + getDefaultHeaderHeight() + SEARCH_SECTION_HEIGHT;
  const openSearchResults = useOpenSearchResults(ANALYTICS_EVENT.GLOBAL_SEARCH);

  const close = useEffectEvent(closeModal);
  useEffect(() => {
    const backButtonSubscription = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => backButtonSubscription.remove();
  }, []);

  return (
    <View style={[styles.layer, { top }]}>
      <Pressable tabIndex={-1} aria-hidden onPressIn={closeModal} style={StyleSheet.absoluteFill} />
      <View style={[styles.panel, { maxHeight: height / 2 }]}>
        {/* The history has no limit, so only the rows near the visible ones are rendered. */}
        <FlatList
          data={entries}
          keyExtractor={({ key }) => key}
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={keyboardAvoidance.whenDragged}
          ListHeaderComponent={
            <TextDefault small medium role="heading" style={styles.title}>
              {t('dropDownOptions:recentSearch')}
            </TextDefault>
          }
          renderItem={({ item: entry }) => (
            <HistoryRow
              {...toHistoryRowProps(entry)}
              deleteAble={false}
              action={() => {
                openSearchResults(entry);
                closeModal();
              }}
            />
          )}
        />
      </View>
    </View>
  );
}

const useStyle = createStyleHook(({ colors, dark }) => ({
  layer: { position: 'absolute', bottom: 0, left: 0, right: 0, alignItems: 'center', ...Alignment.PHmedium },
  panel: {
    width: '100%',
    maxWidth: 600,
    borderRadius: 13,
    overflow: 'hidden',
    backgroundColor: colors.cardContainer,
    boxShadow: `0px 2px 8px ${dark ? COLORS.whiteO3 : COLORS.blackO3}`,
  },
  title: { color: colors.lightFontColor, ...Alignment.PHmedium, ...Alignment.PVsmall },
}));
