import { useTheme } from '@react-navigation/native';
import {
  type StackCardInterpolationProps,
  type StackNavigationOptions,
  useCardAnimation,
} from '@react-navigation/stack';
import { type ReactElement, startTransition, useEffect, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useReducedMotion } from '@/components/hooks/useReducedMotion';

const DURATION = 800;

type Progress = StackCardInterpolationProps['current']['progress'];

const between = <Value extends number | string>(progress: Progress, outputRange: Value[]) =>
  progress.interpolate({
    inputRange: outputRange.length === 3 ? [0, 0.5, 1] : [0, 1],
    outputRange: outputRange as number[] | string[],
    extrapolate: 'clamp',
  });

/** The home enters by turning round its upright axis; it is seen from the half turn on. */
export const homeOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'default',
  transitionSpec: {
    open: { animation: 'timing', config: { duration: DURATION, easing: Easing.bezier(0.42, 0, 1, 1) } },
    close: { animation: 'timing', config: { duration: DURATION, easing: Easing.out(Easing.poly(4)) } },
  },
  cardOverlay: ({ style }) => <Veil style={style} />,
  cardStyleInterpolator: ({ current: { progress } }) => ({
    cardStyle: {
      opacity: between(progress, [0, 0, 1]),
      transform: [{ rotateY: between(progress, ['180deg', '0deg']) }, { scaleY: between(progress, [0.7, 1]) }],
    },
    overlayStyle: { opacity: between(progress, [0, 1]) },
  }),
};

/** For whoever has asked for less motion, it fades in. */
export const calmHomeOptions: StackNavigationOptions = {
  ...homeOptions,
  transitionSpec: {
    open: { animation: 'timing', config: { duration: DURATION / 2 } },
    close: { animation: 'timing', config: { duration: DURATION / 2 } },
  },
  cardStyleInterpolator: ({ current: { progress } }) => ({
    cardStyle: { opacity: progress },
    overlayStyle: { opacity: progress },
  }),
};

/** The splash fades into its own ground while the home turns in. */
function Veil({ style }: { style: Animated.WithAnimatedValue<StyleProp<ViewStyle>> }) {
  const { colors } = useTheme();
  return <Animated.View style={[styles.veil, { backgroundColor: colors.background }, style]} />;
}

/** While another screen comes over it, the home turns away, and back when that screen leaves. */
export function TurningHome({ children }: { children: ReactElement }) {
  const above = useCardAnimation().next?.progress;
  const calm = useReducedMotion();
  // A phone turns it by itself, and nobody sees the first half: there is time to draw what is in it.
  const [isEmpty, setEmpty] = useState(Platform.OS !== 'web');
  useEffect(() => startTransition(() => setEmpty(false)), []);
  const turned = !calm &&
    above && {
      opacity: between(above, [1, 1, 0]),
      transform: [{ rotateY: between(above, ['0deg', '-180deg']) }, { scaleY: between(above, [1, 0.7]) }],
    };
  return <Animated.View style={[styles.fill, turned]}>{!isEmpty && children}</Animated.View>;
}

const styles = StyleSheet.create({
  // Past the half turn its back would show, with mirrored writing.
  fill: { flex: 1, backfaceVisibility: 'hidden' },
  veil: { flex: 1, pointerEvents: 'none' },
});
