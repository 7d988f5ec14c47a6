import { useEffect } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet } from 'react-native';
import { useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { BAND, DURATION, path, type SweepProps } from './sweepPath';

export function Sweep({ width, children }: SweepProps) {
  const progress = useAnimatedValue(0);
  useEffect(() => {
    const turn = { toValue: 1, duration: DURATION, easing: Easing.linear, useNativeDriver: true, isInteraction: false };
    const loop = Animated.loop(Animated.timing(progress, turn));
    let gone = false;
    AccessibilityInfo.isReduceMotionEnabled().then((calm) => {
      if (!calm && !gone) loop.start();
    });
    return () => {
      gone = true;
      loop.stop();
    };
  }, [progress]);

  const { window, content } = path(width);
  const move = ([from, to]: readonly [number, number]) => ({
    transform: [{ translateX: progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  });
  return (
    <Animated.View style={[styles.band, move(window)]}>
      <Animated.View style={[{ width }, move(content)]}>{children}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Phones cannot soften its edges; a fainter light has none to speak of.
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: BAND, overflow: 'hidden', opacity: 0.6 },
});
