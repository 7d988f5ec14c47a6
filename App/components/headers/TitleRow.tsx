import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, type Text, View, type ViewStyle } from 'react-native';
import { CLOSED_AT } from '@/components/hooks/collapse';
import { useSettled } from '@/components/hooks/useSettled';
import { TextDefault } from '@/components/typography/TextDefault';
import { Animated, Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from '@/platform/motion';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { useReadFirst } from './useReadFirst';

type Props = {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The screen's vertical scroll offset, where a larger title scrolls away before this one comes. */
  appearsAt?: SharedValue<number>;
};

/** As wide as the back arrow with its margin. */
const LEAST_END = 45;

/** A title in the middle of the bar. A long one gives way to the buttons, first by moving aside. */
export function TitleRow({ title, left, right, style, appearsAt }: Props) {
  const styles = useStyle();
  const heading = useRef<ComponentRef<typeof Text>>(null);
  useReadFirst(heading);
  const [ends, setEnds] = useState({ left: LEAST_END, right: LEAST_END });
  const measure =
    (end: keyof typeof ends) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      setEnds((known) => ({ ...known, [end]: Math.max(LEAST_END, nativeEvent.layout.width) }));
  const widest = Math.max(ends.left, ends.right);
  const name = (
    <TextDefault
      ref={heading}
      medium
      center
      forceRTL={false}
      role="heading"
      numberOfLines={1}
      maxFontSizeMultiplier={1.3}
      style={styles.text}
    >
      {title}
    </TextDefault>
  );
  const middle = (
    <>
      <View style={[styles.room, { width: widest, minWidth: ends.left }]} />
      {appearsAt ? (
        <Appearing at={appearsAt} style={styles.title}>
          {name}
        </Appearing>
      ) : (
        <View style={styles.title}>{name}</View>
      )}
      <View style={[styles.room, { width: widest, minWidth: ends.right }]} />
    </>
  );
  return (
    <View style={[styles.row, style]}>
      <View onLayout={measure('left')} style={[styles.end, styles.start]}>
        {left}
      </View>
      {appearsAt ? <OnceSettled>{middle}</OnceSettled> : middle}
      <View onLayout={measure('right')} style={[styles.end, styles.finish]}>
        {right}
      </View>
    </View>
  );
}

/** Draws what is not in sight at first when there is time. */
const OnceSettled = ({ children }: { children: ReactNode }) => useSettled() && children;

/** Comes while the larger title closes, and says the same. */
function Appearing({ at, style, children }: { at: SharedValue<number>; style: ViewStyle; children: ReactNode }) {
  const coming = useAnimatedStyle(() => ({
    opacity: interpolate(at.value, [30, CLOSED_AT], [0, 1], Extrapolation.CLAMP),
    display: at.value > 30 ? 'flex' : 'none',
  }));
  return <Animated.View style={[style, coming]}>{children}</Animated.View>;
}

const useStyle = themedStyles(({ colors }) => ({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  end: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', alignItems: 'center' },
  start: { left: 0 },
  finish: { right: 0, paddingRight: 5 },
  room: { flexShrink: 1000 },
  title: { flexShrink: 1, pointerEvents: 'none', ...Alignment.PHxSmall },
  text: { color: colors.whiteFontColor },
}));
