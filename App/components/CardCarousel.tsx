import { type ReactNode, useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { isRTL } from '@/platform/flags';
import { getLeftEndOffset } from './getLeftEndOffset';

type Props = {
  count: number;
  /** Width of a card plus the gap after it. */
  cardWidthWithGap: number;
  children: (index: number) => ReactNode;
  /** Called when fewer than two screen widths of cards are left to scroll. */
  onEndReached?: () => void;
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * Horizontal list that renders its cards lazily: a card is mounted shortly before it scrolls into view, and then stays
 * mounted.
 */
export function CardCarousel({ count, cardWidthWithGap, children, onEndReached, footer, style }: Props) {
  const { width } = useWindowDimensions();
  const [cardsToRender, setCardsToRender] = useState(Math.ceil((2 * width) / cardWidthWithGap));
  // The first render only contains the visible cards, so that the screen opens quickly.
  const visibleCards = Math.ceil(width / cardWidthWithGap);
  const renderedCards = useDeferredValue(cardsToRender, visibleCards);
  const totalWidth = count * cardWidthWithGap;

  const isAtEnd = useRef(false);
  const handleScroll = (event: NativeScrollEvent) => {
    // Render the visible cards and those of the next two screen widths.
    const preloadedWidth = getDistanceFromStart(event) + 3 * width;
    setCardsToRender((previous) => Math.max(previous, Math.ceil(preloadedWidth / cardWidthWithGap)));
    const wasAtEnd = isAtEnd.current;
    isAtEnd.current = preloadedWidth > totalWidth;
    if (isAtEnd.current && !wasAtEnd) onEndReached?.();
  };
  // If all cards fit on the screen, there are no scroll events, so `onEndReached` has to be called without one.
  const handleEndReached = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if (totalWidth < width) handleEndReached();
  }, [totalWidth, width]);

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => handleScroll(nativeEvent)}
      // Lets each new drag to the end call `onEndReached` again, because the previous request may have failed.
      onTouchStart={() => {
        isAtEnd.current = false;
      }}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={[styles.row, style]}
    >
      <View style={[styles.cards, { minWidth: totalWidth }]}>
        {Array.from({ length: Math.min(count, renderedCards) }, (_, index) => children(index))}
      </View>
      {footer}
    </ScrollView>
  );
}

/** Returns how far a horizontal list is scrolled from its first card, which is on the right in Arabic. */
function getDistanceFromStart({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  const scrollRange = contentSize.width - layoutMeasurement.width;
  const distanceFromLeft = contentOffset.x - getLeftEndOffset(scrollRange);
  return isRTL ? scrollRange - distanceFromLeft : distanceFromLeft;
}

const styles = StyleSheet.create({
  // Keeps the list as high as its cards. By default, a `ScrollView` also takes up free space.
  strip: { flexGrow: 0 },
  // Fills the width even with few cards. Otherwise, Android aligns them to the left in Arabic.
  row: { flexGrow: 1 },
  cards: { flexDirection: 'row' },
});
