import { useEffect } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet } from 'react-native';
import { useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { getShimmerOffsets, SHIMMER_DURATION_MS, SHIMMER_WIDTH, type ShimmerEffectProps } from './shimmerAnimation';

export function ShimmerEffect({ width, children }: ShimmerEffectProps) {
  const progress = useAnimatedValue(0);
  useEffect(() => {
    const timing = {
      toValue: 1,
      duration: SHIMMER_DURATION_MS,
      easing: Easing.linear,
      useNativeDriver: true,
      isInteraction: false,
    };
    const loop = Animated.loop(Animated.timing(progress, timing));
    let isUnmounted = false;
    AccessibilityInfo.isReduceMotionEnabled().then((isMotionReduced) => {
      if (!isMotionReduced && !isUnmounted) loop.start();
    });
    return () => {
      isUnmounted = true;
      loop.stop();
    };
  }, [progress]);

  const { band, content } = getShimmerOffsets(width);
  const translate = ([from, to]: readonly [number, number]) => ({
    transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  });
  return BAND_INSETS.map((inset) => (
    <Animated.View
      key={inset}
      style={[styles.band, { left: inset, width: SHIMMER_WIDTH - 2 * inset }, translate(band)]}
    >
      <Animated.View style={[{ left: -inset, width }, translate(content)]}>{children}</Animated.View>
    </Animated.View>
  ));
}

/**
 * Insets of the two bands of light that move across a skeleton. The narrow band makes the middle of the wide one
 * brighter, because React Native can't draw a band with soft edges.
 */
const BAND_INSETS = [0, SHIMMER_WIDTH / 4];

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, bottom: 0, overflow: 'hidden', opacity: 0.35 },
});
