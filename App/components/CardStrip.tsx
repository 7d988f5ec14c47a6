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
import { leftEnd } from './leftEnd';

type Props = {
  /** How many cards there are, each `extent` wide with the space after it. */
  count: number;
  extent: number;
  /** Draws a card, with a key that belongs to what it shows. */
  children: (index: number) => ReactNode;
  /** Called each time when less than two widths of the strip are left to come. */
  onEndReached?: () => void;
  /** Stands behind the last card. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A row of cards that scrolls sideways. Those in sight are drawn at once, others when they come near; then they stay. */
export function CardStrip({ count, extent, children, onEndReached, footer, style }: Props) {
  const { width } = useWindowDimensions();
  const [near, setNear] = useState(Math.ceil((2 * width) / extent));
  const drawn = useDeferredValue(near, Math.ceil(width / extent));
  const length = count * extent;

  const isAtEnd = useRef(false);
  const follow = (event: NativeScrollEvent) => {
    const ahead = offsetFromStart(event) + 3 * width;
    setNear((before) => Math.max(before, Math.ceil(ahead / extent)));
    const wasAtEnd = isAtEnd.current;
    isAtEnd.current = ahead > length;
    if (isAtEnd.current && !wasAtEnd) onEndReached?.();
  };
  // Where all cards fit, nothing scrolls.
  const reachEnd = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if (length < width) reachEnd();
  }, [length, width]);

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => follow(nativeEvent)}
      // Pulling at the end again retries a page that failed to load.
      onTouchStart={() => {
        isAtEnd.current = false;
      }}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={[styles.row, style]}
    >
      <View style={[styles.cards, { minWidth: length }]}>
        {Array.from({ length: Math.min(count, drawn) }, (_, index) => children(index))}
      </View>
      {footer}
    </ScrollView>
  );
}

function offsetFromStart({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  const room = contentSize.width - layoutMeasurement.width;
  const fromLeft = contentOffset.x + leftEnd(room);
  return isRTL ? room - fromLeft : fromLeft;
}

const styles = StyleSheet.create({
  // As high as its cards: it would share in what a short page leaves free.
  strip: { flexGrow: 0 },
  // Without this, Android puts a short row at the left in Arabic, too.
  row: { flexGrow: 1 },
  cards: { flexDirection: 'row' },
});
