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
  return EDGES.map((edge) => (
    <Animated.View key={edge} style={[styles.band, { left: edge, width: BAND - 2 * edge }, move(window)]}>
      <Animated.View style={[{ left: -edge, width }, move(content)]}>{children}</Animated.View>
    </Animated.View>
  ));
}

/** Phones cannot soften the edges of a light; a faint one within another comes close. */
const EDGES = [0, BAND / 4];

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, bottom: 0, overflow: 'hidden', opacity: 0.35 },
});
