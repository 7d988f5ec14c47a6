import { useScrollToTop } from '@react-navigation/native';
import { memo, useEffect, useState } from 'react';
import { View } from 'react-native';
import { MainHeader } from '@/components/headers/MainHeader';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { useSoftInputKeyboardDisable } from '@/components/hooks/useSoftInputAvoider';
import { PullToRefresh } from '@/components/PullToRefresh';
import { HOME_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { SkeletonPlaceholder } from '@/components/skeletons/SkeletonPlaceholder';
import { ICONS_NAME } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import { __iOS__ } from '@/platform/flags';
import { Animated } from '@/platform/motion';
import { SharedApi, useGetHomeFeaturedAdsQuery } from '@/services/SharedApi';
import { LoggedInSelector } from '@/store/auth/selectors';
import { HomeAdCountSelector } from '@/store/home/selectors';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';
import { onReconnect } from '@/utils/connection';
import { HomeRows } from './HomeRows';

/** Android shows the sign of a pull below the header. */
const PULL_OFFSET = __iOS__ ? 0 : 165;

/** The first screen: a search over the rows of ads that the user has chosen. */
export const HomeScreen = memo(function HomeScreen() {
  const styles = useStyle();
  const dispatch = useAppDispatch();
  const signedIn = useAppSelector(LoggedInSelector);
  const { homeAdItems } = useAppSelector(HomeAdCountSelector);
  const { isFetching, isLoading, isError, refetch } = useGetHomeFeaturedAdsQuery({});
  const [searchText, setSearchText] = useState('');
  const [pulls, setPulls] = useState(0);
  const scroll = useAnimatedScrollView([0, 30], 20);
  const { scrollRef } = scroll;
  useScrollToTop(scrollRef);
  useSoftInputKeyboardDisable();

  const isEmpty = !Object.values(homeAdItems).some((count) => count > 0);
  const loading = isEmpty && isFetching;
  useEffect(() => {
    if (loading) scrollRef.current?.scrollTo({ y: 0, animated: false });
  }, [loading, scrollRef]);

  // What could not be loaded comes with the network; rows that are there stay until then.
  useEffect(() => {
    if (isError) return onReconnect(() => dispatch(SharedApi.util.prefetch('getHomeFeaturedAds', {}, {})));
  }, [isError, dispatch]);

  // One header for all that the screen may show: what is typed outlives the loading.
  const header = (
    <MainHeader
      key={pulls}
      edit
      isHomeScreen
      leftIcon={signedIn ? undefined : ICONS_NAME.LOGIN}
      headerTitle={t('homeScreen:headerTitle')}
      animatedValue={scroll.scrollOffset}
      inputText={searchText}
      inputProps={{ RNInputProps: { onChange: ({ nativeEvent }) => setSearchText(nativeEvent.text) } }}
      clearAction={() => setSearchText('')}
    />
  );
  const pull = () => {
    setSearchText('');
    setPulls(pulls + 1);
    refetch();
  };
  return (
    <View style={styles.screen}>
      {__iOS__ && header}
      <Animated.ScrollView
        ref={scrollRef}
        onScroll={scroll.scrollHandler}
        scrollEventThrottle={16}
        onLayout={scroll.onLayout}
        onContentSizeChange={scroll.onContentSizeChange}
        stickyHeaderIndices={__iOS__ ? undefined : [0]}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <PullToRefresh refreshing={isFetching && !isLoading} onRefresh={pull} progressViewOffset={PULL_OFFSET} />
        }
        style={styles.screen}
        contentContainerStyle={styles.content}
      >
        {!__iOS__ && header}
        <Animated.View style={scroll.flatlistPadding} />
        {loading ? (
          <View style={styles.loading}>
            <SkeletonPlaceholder>{HOME_SCREEN}</SkeletonPlaceholder>
          </View>
        ) : (
          <HomeRows isEmpty={isEmpty} scrollRef={scrollRef} scrollOffset={scroll.scrollOffset} />
        )}
      </Animated.ScrollView>
    </View>
  );
});

const useStyle = themedStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: Metrics.icons.xl + 10 },
  /** Fills what the header leaves, and no more: there is nothing to scroll to. */
  loading: { flexGrow: 1, flexBasis: 0, overflow: 'hidden' },
}));
