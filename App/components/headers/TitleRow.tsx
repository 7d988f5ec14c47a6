import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { TextDefault } from '@/components/typography/TextDefault';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<AnimatedStyle<ViewStyle>>;
};

/** As wide as the back arrow with its margin. */
const LEAST_END = 45;

/** A title in the middle of the bar, however wide the buttons at its two ends are. */
export function TitleRow({ title, left, right, style, titleStyle }: Props) {
  const styles = useStyle();
  const [ends, setEnds] = useState({ left: 0, right: 0 });
  const measure =
    (end: keyof typeof ends) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      setEnds((known) => ({ ...known, [end]: nativeEvent.layout.width }));
  return (
    <View style={[styles.row, { paddingHorizontal: Math.max(LEAST_END, ends.left, ends.right) }, style]}>
      <View onLayout={measure('left')} style={[styles.end, styles.start]}>
        {left}
      </View>
      <Animated.View style={[styles.title, titleStyle]}>
        <TextDefault medium center role="heading" numberOfLines={1} style={styles.text}>
          {title}
        </TextDefault>
      </Animated.View>
      <View onLayout={measure('right')} style={[styles.end, styles.finish]}>
        {right}
      </View>
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  row: { width: '100%', justifyContent: 'center' },
  end: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  start: { left: 0 },
  finish: { right: 0, paddingRight: 5 },
  title: { pointerEvents: 'none' },
  text: { color: colors.whiteFontColor },
}));
