import { useFocusEffect } from '@react-navigation/native';
import { memo, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CollapsingHeaderScrollView } from '@/components/headers/CollapsingHeaderScrollView';
import { MainHeader } from '@/components/headers/MainHeader';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { SearchHistoryDropdown } from '@/components/searchHistory/SearchHistoryDropdown';
import { HOME_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { useGetHomeFeaturedAdsQuery } from '@/services/SharedApi';
import { LoggedInSelector } from '@/store/auth/selectors';
import { HomeAdCountSelector } from '@/store/home/selectors';
import { HomeRowList } from './HomeRowList';

/** Space between the header and the content, while the header is open and after it has collapsed. */
const CONTENT_PADDING = [0, 30] as const;
/** If a fling ends above this scroll offset, the header opens again. Otherwise, it collapses. */
const HEADER_SNAP_OFFSET = 20;

export const HomeScreen = memo(function HomeScreen() {
  const signedIn = useAppSelector(LoggedInSelector);
  const { homeAdItems } = useAppSelector(HomeAdCountSelector);
  const { isFetching, isLoading, error, refetch } = useGetHomeFeaturedAdsQuery({});
  const [searchText, setSearchText] = useState('');
  const [refreshCount, setRefreshCount] = useState(0);
  const [showsHistory, setShowsHistory] = useState(false);
  const hideHistory = () => setShowsHistory(false);
  useFocusEffect(
    useCallback(() => {
      const handleBlur = () => setShowsHistory(false);
      return handleBlur;
    }, []),
  );
  const scroll = useAnimatedScrollView(CONTENT_PADDING, HEADER_SNAP_OFFSET);
  const { scrollRef } = scroll;
  useSoftInputKeyboardDisable();

  const isEmpty = !Object.values(homeAdItems).some((count) => count > 0);
  const loading = isEmpty && isFetching;
  useEffect(() => {
    if (loading) scrollRef.current?.scrollTo({ y: 0, animated: false });
  }, [loading, scrollRef]);

  const header = (
    <MainHeader
      // After a refresh, the header starts again with its initial state.
      key={refreshCount}
      edit
      isHomeScreen
      leftIcon={signedIn ? undefined : ICONS_NAME.LOGIN}
      headerTitle={t('homeScreen:headerTitle')}
      animatedValue={scroll.scrollOffset}
      inputText={searchText}
      inputProps={{
        RNInputProps: {
          onChange: ({ nativeEvent }) => setSearchText(nativeEvent.text),
          onFocus: () => setShowsHistory(true),
        },
      }}
      hideSearchHistory={hideHistory}
      clearAction={() => setSearchText('')}
    />
  );
  const refresh = () => {
    setSearchText('');
    setRefreshCount(refreshCount + 1);
    refetch();
  };
  return (
    <>
      <CollapsingHeaderScrollView
        scroll={scroll}
        header={header}
        refreshing={isFetching && !isLoading}
        onRefresh={refresh}
      >
        {loading ? (
          <View style={styles.loading}>
            <SkeletonPlaceholder>{HOME_SCREEN}</SkeletonPlaceholder>
          </View>
        ) : (
          <HomeRowList
            isEmpty={isEmpty}
            error={error && getQueryErrorMessage(error)}
            onRetry={refetch}
            scrollRef={scrollRef}
            scrollOffset={scroll.scrollOffset}
          />
        )}
      </CollapsingHeaderScrollView>
      <SearchHistoryDropdown visible={showsHistory} searchInput={searchText} closeModal={hideHistory} />
    </>
  );
});

/** Cuts the skeleton off at the bottom of the screen, so that it can't be scrolled. */
const styles = StyleSheet.create({ loading: { flexGrow: 1, flexBasis: 0, overflow: 'hidden' } });
