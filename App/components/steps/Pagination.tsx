import { useTheme } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { isRTL } from '@/platform/flags';
import { Alignment } from '@/theme/alignment';

type Props = {
  index: number;
  length: number;
  backgroundColor: string;
  /** Scroll position of the carousel, in pages. */
  animValue: SharedValue<number>;
};

/**
 * A dot is emptied by moving its coloured fill sideways out of it. This is the distance for one scrolled page. It is
 * much larger than the dot, so that the dot is empty soon after the scrolling starts.
 */
const FILL_SHIFT = isRTL ? -100 : 100;

/** One dot of a carousel's page indicator, filled while its page is shown. */
export function Pagination({ index, length, backgroundColor, animValue }: Props) {
  const { colors } = useTheme();
  const fillStyle = useAnimatedStyle(() => {
    // In a looping carousel, the first page follows the last one.
    const page = index === 0 && animValue.value > length - 1 ? length : index;
    const shift = interpolate(
      animValue.value,
      [page - 1, page, page + 1],
      [-FILL_SHIFT, 0, FILL_SHIFT],
      Extrapolation.CLAMP,
    );
    return { transform: [{ translateX: shift }] };
  });
  return (
    <View style={[styles.dot, { backgroundColor: colors.inActiveDot }]}>
      <Animated.View style={[styles.fill, { backgroundColor }, fillStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, overflow: 'hidden', ...Alignment.MHxSmall },
  fill: { flex: 1 },
});
