import Reanimated from 'react-native-reanimated';

/** Styles that follow a scroll or a gesture frame by frame, without drawing the screen again. */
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
