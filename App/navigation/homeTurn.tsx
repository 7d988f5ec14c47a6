import { useTheme } from '@react-navigation/native';
import {
  type StackCardInterpolationProps,
  type StackNavigationOptions,
  useCardAnimation,
} from '@react-navigation/stack';
import { type ReactElement, startTransition, useEffect, useState } from 'react';
import { Animated, Easing, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { offThread, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { useReducedMotion } from '@/components/hooks/useReducedMotion';
import { beginInteraction } from '@/platform/interactions';

const DURATION = 800;
const EASING = Easing.bezier(0.42, 0, 1, 1);
/** The share of that time after which the home is turned half way. */
const HALF_WAY = 0.658;

type Progress = StackCardInterpolationProps['current']['progress'];

const between = <Value extends number | string>(progress: Progress, outputRange: Value[]) =>
  progress.interpolate({
    inputRange: outputRange.length === 3 ? [0, 0.5, 1] : [0, 1],
    outputRange: outputRange as number[],
    extrapolate: 'clamp',
  });

/** The splash fades into its own ground while the home turns in. */
export const homeOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'default',
  // Transparent, so that the cover below it shows.
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
  transitionSpec: {
    open: { animation: 'timing', config: { duration: DURATION, easing: EASING } },
    close: { animation: 'timing', config: { duration: DURATION, easing: Easing.out(Easing.poly(4)) } },
  },
  cardOverlay: ({ style }) => <Veil style={style} />,
  cardStyleInterpolator: ({ current: { progress } }) => ({ overlayStyle: { opacity: between(progress, [0, 1]) } }),
};

function Veil({ style }: { style: Animated.WithAnimatedValue<StyleProp<ViewStyle>> }) {
  const { colors } = useTheme();
  return <Animated.View style={[styles.veil, { backgroundColor: colors.background }, style]} />;
}

/**
 * The home enters by turning round its upright axis. It is invisible in the first half: a phone draws it meanwhile, and
 * the second half waits for it.
 */
function useEntrance() {
  const progress = useAnimatedValue(0.5);
  const [start] = useState(Date.now);
  const [isDrawn, setDrawn] = useState(Platform.OS === 'web');
  useEffect(() => {
    if (!isDrawn) return startTransition(() => setDrawn(true));
    const end = beginInteraction();
    const secondHalf = Animated.timing(progress, {
      toValue: 1,
      delay: Math.max(0, start + HALF_WAY * DURATION - Date.now()),
      duration: (1 - HALF_WAY) * DURATION,
      easing: (time) => 2 * EASING(HALF_WAY + (1 - HALF_WAY) * time) - 1,
      ...offThread,
    });
    secondHalf.start(end);
    return () => secondHalf.stop();
  }, [isDrawn, progress, start]);
  return { progress, isDrawn };
}

/** While another screen comes over it, the home turns away, and back when that screen leaves. */
export function TurningHome({ children }: { children: ReactElement }) {
  const { progress, isDrawn } = useEntrance();
  const above = useCardAnimation().next?.progress;
  const calm = useReducedMotion();
  const opacity = between(progress, [0, 0, 1]);
  // With reduced motion it fades in and does not turn.
  const look = calm
    ? { opacity }
    : {
        opacity: above ? Animated.multiply(opacity, between(above, [1, 1, 0])) : opacity,
        transform: [
          { rotateY: between(progress, ['180deg', '0deg']) },
          { scaleY: between(progress, [0.7, 1]) },
          ...(above ? [{ rotateY: between(above, ['0deg', '-180deg']) }, { scaleY: between(above, [1, 0.7]) }] : []),
        ],
      };
  return <Animated.View style={[styles.fill, look]}>{isDrawn && children}</Animated.View>;
}

const styles = StyleSheet.create({
  // Beyond half a turn the back would show, with mirrored text.
  fill: { flex: 1, backfaceVisibility: 'hidden' },
  veil: { flex: 1, pointerEvents: 'none' },
});
