import { useTheme } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { isRTL } from '@/platform/flags';
import { Alignment } from '@/theme/alignment';

type Props = {
  /** The page of this dot; the first is 0. */
  index: number;
  length: number;
  backgroundColor: string;
  /** Where the carousel stands, in pages. */
  animValue: SharedValue<number>;
};

/** How far a page moves the fill: the dot is empty long before the page has turned. */
const SHIFT = isRTL ? -100 : 100;

/** One dot of a carousel, filled while the carousel stands at its page. */
export function Pagination({ index, length, backgroundColor, animValue }: Props) {
  const { colors } = useTheme();
  const fill = useAnimatedStyle(() => {
    // A carousel that goes round comes back to its first page after the last.
    const page = index === 0 && animValue.value > length - 1 ? length : index;
    const shift = interpolate(animValue.value, [page - 1, page, page + 1], [-SHIFT, 0, SHIFT], Extrapolation.CLAMP);
    return { transform: [{ translateX: shift }] };
  });
  return (
    <View style={[styles.dot, { backgroundColor: colors.inActiveDot }]}>
      <Animated.View style={[styles.fill, { backgroundColor }, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, overflow: 'hidden', ...Alignment.MHxSmall },
  fill: { flex: 1 },
});
