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

/** On Android, the refresh indicator has to appear below the header. */
const REFRESH_INDICATOR_OFFSET = __iOS__ ? 0 : 165;

export function CollapsingHeaderScrollView({ scroll, header, refreshing, onRefresh, scrollEnabled, children }: Props) {
  const styles = useStyle();
  useScrollToTop(scroll.scrollRef);
  return (
    <View style={styles.page}>
      {__iOS__ && header}
      <Animated.ScrollView
        ref={scroll.scrollRef}
        onScroll={scroll.scrollHandler}
        scrollEventThrottle={16}
        onLayout={scroll.onLayout}
        onContentSizeChange={scroll.onContentSizeChange}
        stickyHeaderIndices={__iOS__ ? undefined : [0]}
        scrollEnabled={scrollEnabled}
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={REFRESH_INDICATOR_OFFSET} />
        }
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {!__iOS__ && header}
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
