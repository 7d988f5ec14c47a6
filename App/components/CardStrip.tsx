import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  type NativeScrollEvent,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { isRTL } from '@/platform/flags';

type Props = {
  /** How many cards there are, each `extent` wide with the space after it. */
  count: number;
  extent: number;
  /** Draws a card, with a key that belongs to what it shows. */
  children: (index: number) => ReactNode;
  /** Called while less than two widths of the strip are left to come, again and again. */
  onEndReached?: () => void;
  /** Stands behind the last card. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A row of cards that scrolls sideways. A card is drawn when it comes near, and then stays. */
export function CardStrip({ count, extent, children, onEndReached, footer, style }: Props) {
  const { width } = useWindowDimensions();
  const [near, setNear] = useState(Math.ceil(width / extent));
  const length = count * extent;

  const follow = (event: NativeScrollEvent) => {
    const passed = offsetFromStart(event);
    setNear((before) => Math.max(before, Math.ceil((passed + 3 * width) / extent)));
    if (passed + 3 * width > length) onEndReached?.();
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
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={style}
    >
      <View style={[styles.cards, { minWidth: length }]}>
        {Array.from({ length: Math.min(count, near) }, (_, index) => children(index))}
      </View>
      {footer}
    </ScrollView>
  );
}

/** In a row that runs from right to left, phones still count from the left; browsers go down from 0. */
function offsetFromStart({ contentOffset: { x }, contentSize, layoutMeasurement }: NativeScrollEvent) {
  if (!isRTL) return x;
  return Platform.OS === 'web' ? -x : contentSize.width - layoutMeasurement.width - x;
}

const styles = StyleSheet.create({ cards: { flexDirection: 'row' } });
