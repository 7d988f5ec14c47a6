import { useScrollToTop } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { useAnimatedScrollView } from '@/components/hooks/useAnimatedScrollView';
import { PullToRefresh } from '@/components/PullToRefresh';
import { __iOS__ } from '@/platform/flags';
import { Animated } from '@/platform/motion';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  /** From the screen, whose header follows its offset. */
  scroll: ReturnType<typeof useAnimatedScrollView>;
  header: ReactNode;
  refreshing: boolean;
  onRefresh: () => void;
  scrollEnabled?: boolean;
  children: ReactNode;
};

/** Android shows the sign of a pull below the header. */
const PULL_OFFSET = __iOS__ ? 0 : 165;

/** A page under a header that closes as the page scrolls, and comes back by a pull, which also loads anew. */
export function CollapsingPage({ scroll, header, refreshing, onRefresh, scrollEnabled, children }: Props) {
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
          <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={PULL_OFFSET} />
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

const useStyle = themedStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  content: { flexGrow: 1, paddingBottom: Metrics.icons.xl + 10 },
}));
