import Reanimated from 'react-native-reanimated';

/** Views whose style can follow a scroll position or a gesture without rendering again. */
export const Animated = { View: Reanimated.View, ScrollView: Reanimated.ScrollView };
export {
  type AnimatedStyle,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedRef,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
