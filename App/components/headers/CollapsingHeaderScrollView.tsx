import { useScrollToTop } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { PullToRefresh } from '@/components/PullToRefresh';
import { __iOS__ } from '@/platform/flags';
import { Animated } from '@/platform/motion';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

type Props = {
  /** The result of `useAnimatedScrollView`. Pass its `scrollOffset` to the header, which collapses on scroll. */
  scroll: ReturnType<typeof useAnimatedScrollView>;
  header: ReactNode;
  refreshing: boolean;
  onRefresh: () => void;
  scrollEnabled?: boolean;
  children: ReactNode;
};

const IS_HEADER_INSIDE = !__iOS__;

/** Places the refresh indicator below a header that is inside the scroll view. */
const REFRESH_INDICATOR_OFFSET = IS_HEADER_INSIDE ? 165 : 0;

/**
 * A scrolling screen with pull-to-refresh, whose header collapses while the user scrolls down.
 *
 * On Android, the header is the first child of the scroll view and sticks to its top. A collapsing header above the
 * scroll view would move it during the drag, and the content would shake.
 *
 * On an iPhone, the header is above the scroll view. As a child of the scroll view, the header would move down when the
 * user pulls to refresh.
 */
export function CollapsingHeaderScrollView({ scroll, header, refreshing, onRefresh, scrollEnabled, children }: Props) {
  const styles = useStyle();
  useScrollToTop(scroll.scrollRef);
  return (
    <View style={styles.page}>
      {!IS_HEADER_INSIDE && header}
      <Animated.ScrollView
        ref={scroll.scrollRef}
        onScroll={scroll.scrollHandler}
        scrollEventThrottle={16}
        onLayout={scroll.onLayout}
        onContentSizeChange={scroll.onContentSizeChange}
        stickyHeaderIndices={IS_HEADER_INSIDE ? [0] : undefined}
        scrollEnabled={scrollEnabled}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={REFRESH_INDICATOR_OFFSET} />
        }
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {IS_HEADER_INSIDE && header}
        <Animated.View style={scroll.flatlistPadding} />
        {children}
      </Animated.ScrollView>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: Metrics.icons.xl + 10 },
}));
