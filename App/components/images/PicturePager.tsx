import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { hideFromScreenReader } from '@/platform/screenReader';
import { PageDots } from './PageDots';
import { getPageAtOffset, getPageOffset } from './pageOffsets';

type Props = {
  pages: number;
  width?: number;
  /** Index of the page to show first. */
  initialIndex?: number;
  /** Called with the number of the page, counted from 1. */
  onPageChange?: (page: number) => void;
  /** Disables swiping, for example while a picture is zoomed in. */
  swipingDisabled?: boolean;
  hideDots?: boolean;
  'aria-hidden'?: boolean;
  /**
   * Renders a page. Only the current page and its neighbours are rendered, so that a list of cards loads few pictures.
   */
  children: (index: number) => ReactNode;
};

/** Pages to swipe through, one at a time. In Arabic, they run from right to left. */
export function PicturePager({
  pages,
  initialIndex = 0,
  swipingDisabled = false,
  hideDots = false,
  onPageChange,
  children,
  ...props
}: Props) {
  const window = useWindowDimensions();
  const width = props.width ?? window.width;
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  const [reachedPage, setReachedPage] = useState(initialIndex + 1);
  // There can be fewer pages than before, for example after an ad was edited.
  const page = Math.min(reachedPage, pages);
  const isNearby = (index: number) => Math.abs(index + 1 - page) <= 1;
  // Runs on layout changes, to stay on the same page when the phone is rotated.
  const scrollToPage = () => {
    if (page > 1) scrollView.current?.scrollTo({ x: getPageOffset(page, width, pages), animated: false });
  };
  return (
    <View style={styles.fill}>
      <ScrollView
        ref={scrollView}
        horizontal
        pagingEnabled
        scrollEnabled={!swipingDisabled}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={1}
        onScroll={({ nativeEvent }) => {
          const newPage = getPageAtOffset(nativeEvent.contentOffset.x, width, pages);
          if (newPage !== reachedPage) onPageChange?.(newPage);
          setReachedPage(newPage);
        }}
        onLayout={scrollToPage}
        // Lets a tap open the ad even if the keyboard is open.
        keyboardShouldPersistTaps="always"
        aria-hidden={props['aria-hidden']}
        // On phones, a `ScrollView` ignores `aria-hidden`.
        {...hideFromScreenReader(props['aria-hidden'])}
        tabIndex={-1}
      >
        {Array.from({ length: pages }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the position of a page never changes.
          <View key={index} style={[styles.page, { width }]}>
            {isNearby(index) && children(index)}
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
    // Makes a quick swipe in a browser stop at the next page instead of skipping pages.
    ...Platform.select({ web: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } }),
  },
});
