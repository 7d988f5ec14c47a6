import { useScrollToTop } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { MainHeader } from '@/components/headers';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { PullToRefresh } from '@/components/PullToRefresh';
import { TextDefault } from '@/components/typography';
import { t } from '@/i18n/translate';
import { __iOS__ } from '@/platform/flags';
import { Animated } from '@/platform/motion';
import { HomeAdCountSelector, HomeSectionSelector, RECENTLY_VIEWED } from '@/store/home/selectors';
import { Metrics } from '@/theme';
import { themedStyles } from '@/theme/themedStyles';
import { HomeRow } from './HomeRow';
import { useGradually } from './useGradually';

type Props = {
  header: ComponentProps<typeof MainHeader>;
  /** There is no ad in any row. */
  isEmpty: boolean;
  refreshing: boolean;
  onRefresh: () => void;
};

/** Android shows the sign of a pull below the header. */
const PULL_OFFSET = __iOS__ ? 0 : 165;

/** The rows of the home, and the header that closes as they scroll. */
export function HomeContent({ header, isEmpty, refreshing, onRefresh }: Props) {
  const styles = useStyle();
  const { homeAdItems } = useAppSelector(HomeAdCountSelector);
  const { filteringList } = useAppSelector(HomeSectionSelector);
  const [searchText, setSearchText] = useState('');
  const scroll = useAnimatedScrollView([0, 30], 20);
  useScrollToTop(scroll.scrollRef);

  const sections = filteringList.filter(
    ({ key, isActive }) => isActive && !isEmpty && (key === RECENTLY_VIEWED || (homeAdItems[key] ?? 0) > 0),
  );
  const drawn = useGradually(sections.length);

  const search = (
    <MainHeader
      {...header}
      animatedValue={scroll.scrollOffset}
      inputText={searchText}
      inputProps={{ RNInputProps: { onChange: ({ nativeEvent }) => setSearchText(nativeEvent.text) } }}
      clearAction={() => setSearchText('')}
    />
  );
  return (
    <>
      {__iOS__ && search}
      <Animated.ScrollView
        ref={scroll.scrollRef}
        onScroll={scroll.scrollHandler}
        scrollEventThrottle={16}
        onLayout={scroll.onLayout}
        onContentSizeChange={scroll.onContentSizeChange}
        stickyHeaderIndices={__iOS__ ? undefined : [0]}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={PULL_OFFSET} />
        }
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        {!__iOS__ && search}
        <Animated.View style={scroll.flatlistPadding} />
        {sections.map(({ key, title }, index) =>
          index < drawn ? (
            <HomeRow key={key} filterItemKey={key} filterCategory={title} />
          ) : (
            <View key={key} style={styles.later} />
          ),
        )}
        {isEmpty && (
          <TextDefault center style={styles.noData}>
            {t('homeScreen:noData')}
          </TextDefault>
        )}
      </Animated.ScrollView>
    </>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  scroll: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: Metrics.icons.xl + 10 },
  /** As high as a row with its button. */
  later: { height: 305 },
  noData: { color: colors.lightFontColor, marginVertical: 'auto' },
}));
