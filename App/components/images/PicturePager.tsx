import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PageDots } from './PageDots';
import { offsetOf, pageAt } from './pages';

type Props = {
  pages: number;
  /** The width of a page, that of the window unless given; it is as high as the pager. */
  width?: number;
  /** The page to start on, counted from 1. */
  first?: number;
  /** Told the page that is reached, counted from 1. */
  onPage?: (page: number) => void;
  /** Holds the page while a picture on it is moved. */
  held?: boolean;
  /** Something else tells which page is shown. */
  hideDots?: boolean;
  /** The pictures only decorate: a screen reader, which cannot swipe them, passes them by. */
  'aria-hidden'?: boolean;
  /** Draws a page. Only the one shown and its neighbours are drawn, so that a list of cards loads few pictures. */
  children: (index: number) => ReactNode;
};

/** Pages to swipe through, one at a time, in the direction in which one reads. */
export function PicturePager({ pages, first = 1, held = false, hideDots = false, onPage, children, ...props }: Props) {
  const window = useWindowDimensions();
  const width = props.width ?? window.width;
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const [reached, setReached] = useState(first);
  const page = Math.min(reached, pages);
  // Keeps the page when the phone is turned.
  const showPage = () => {
    if (page > 1) row.current?.scrollTo({ x: offsetOf(page, width, pages), animated: false });
  };
  return (
    <View style={styles.fill}>
      <ScrollView
        ref={row}
        horizontal
        pagingEnabled
        scrollEnabled={!held}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={1}
        onScroll={({ nativeEvent }) => {
          const now = pageAt(nativeEvent.contentOffset.x, width, pages);
          if (now !== reached) onPage?.(now);
          setReached(now);
        }}
        onLayout={showPage}
        // With the keyboard open a tap still opens the ad.
        keyboardShouldPersistTaps="always"
        aria-hidden={props['aria-hidden']}
        tabIndex={-1}
      >
        {Array.from({ length: pages }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place.
          <View key={index} style={[styles.page, { width }]}>
            {Math.abs(index + 1 - page) < 2 && children(index)}
          </View>
        ))}
      </ScrollView>
      {!hideDots && <PageDots page={page} pages={pages} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: {
    height: '100%',
    // A browser's quick swipe would run past pages.
    ...Platform.select({ web: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } }),
  },
});
