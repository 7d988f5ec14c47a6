import { useTheme } from '@react-navigation/native';
import {
  type StackCardInterpolationProps,
  type StackNavigationOptions,
  useCardAnimation,
} from '@react-navigation/stack';
import { type ReactElement, startTransition, useEffect, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { nativeDriverConfig, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { useReducedMotion } from '@/components/hooks/useReducedMotion';
import { beginInteraction } from '@/platform/interactions';

const DURATION_MS = 800;
const EASING = Easing.bezier(0.42, 0, 1, 1);
/** With `EASING`, the first half of a rotation takes longer than the second. */
const FIRST_HALF_MS = 0.658 * DURATION_MS;
const SECOND_HALF_MS = DURATION_MS - FIRST_HALF_MS;

type Progress = StackCardInterpolationProps['current']['progress'];

/** Maps an animation's progress from 0 to 1 to two or three evenly spaced values. */
function interpolate<Value extends number | string>(progress: Progress, outputRange: Value[]) {
  return progress.interpolate({
    inputRange: outputRange.length === 3 ? [0, 0.5, 1] : [0, 1],
    outputRange: outputRange as number[],
    extrapolate: 'clamp',
  });
}

/**
 * Navigator options of the home screen. The screen rotates in, while the splash screen fades to the background colour.
 */
export const homeScreenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'default',
  // Transparent, so that the fading overlay below the screen is visible.
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
  transitionSpec: {
    open: { animation: 'timing', config: { duration: DURATION_MS, easing: EASING } },
    close: { animation: 'timing', config: { duration: DURATION_MS, easing: Easing.out(Easing.poly(4)) } },
  },
  cardOverlay: ({ style }) => <Overlay style={style} />,
  cardStyleInterpolator: ({ current: { progress } }) => ({ overlayStyle: { opacity: interpolate(progress, [0, 1]) } }),
};

function Overlay({ style }: { style: Animated.WithAnimatedValue<StyleProp<ViewStyle>> }) {
  const { colors } = useTheme();
  return <Animated.View style={[styles.overlay, { backgroundColor: colors.background }, style]} />;
}

/** The part of `EASING` after the middle of the rotation. `time` and the result are from 0 to 1. */
function easeSecondHalf(time: number) {
  const rotationTime = (FIRST_HALF_MS + time * SECOND_HALF_MS) / DURATION_MS;
  const rotationProgress = EASING(rotationTime);
  return (rotationProgress - 0.5) / 0.5;
}

/**
 * Animates the home screen's rotation from its middle (progress 0.5) to its end. The screen is invisible before the
 * middle, so phones use that time to render the content.
 */
function useEntrance() {
  const progress = useAnimatedValue(0.5);
  const [startTime] = useState(Date.now);
  const [isRendered, setRendered] = useState(Platform.OS === 'web');
  useEffect(() => {
    startTransition(() => setRendered(true));
  }, []);
  useEffect(() => {
    if (!isRendered) return;
    const endInteraction = beginInteraction();
    const remainingFirstHalf = Math.max(0, startTime + FIRST_HALF_MS - Date.now());
    const secondHalf = Animated.timing(progress, {
      toValue: 1,
      delay: remainingFirstHalf,
      duration: SECOND_HALF_MS,
      easing: easeSecondHalf,
      ...nativeDriverConfig,
    });
    secondHalf.start(endInteraction);
    return () => secondHalf.stop();
  }, [isRendered, progress, startTime]);
  return { progress, isRendered };
}

/** Rotates the home screen away while another screen opens on top of it, and back when that screen closes. */
export function HomeTransition({ children }: { children: ReactElement }) {
  const { progress, isRendered } = useEntrance();
  // Progress of the screen that opens on top.
  const coverProgress = useCardAnimation().next?.progress;
  const isReducedMotion = useReducedMotion();
  // The screen stays transparent during the first half of its rotation.
  const opacity = interpolate(progress, [0, 0, 1]);
  const animatedStyle = isReducedMotion
    ? { opacity }
    : {
        opacity: coverProgress ? Animated.multiply(opacity, interpolate(coverProgress, [1, 1, 0])) : opacity,
        transform: [
          { rotateY: interpolate(progress, ['180deg', '0deg']) },
          { scaleY: interpolate(progress, [0.7, 1]) },
          ...(coverProgress
            ? [
                { rotateY: interpolate(coverProgress, ['0deg', '-180deg']) },
                { scaleY: interpolate(coverProgress, [1, 0.7]) },
              ]
            : []),
        ],
      };
  return <Animated.View style={[styles.fill, animatedStyle]}>{isRendered && children}</Animated.View>;
}

const styles = StyleSheet.create({
  // Hides the back of the rotating screen, which would show mirrored text.
  fill: { flex: 1, backfaceVisibility: 'hidden' },
  overlay: { flex: 1, pointerEvents: 'none' },
});
